import type { NavigationAction, NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import type { RefObject } from 'react';
import type { Id } from '@/records';
import type { CartParams, OrderParams, ParamsOf, RouteName, RouteParams } from './routeParams';
import { ORDER_SCREEN_INITIAL_PARAMS, ORDERS_STACK_ROUTES, ROOT_ROUTES, Routes, recordIdOf } from './routes';

/** The container on show: the login navigator's or the main navigator's, never both. */
export const navigationRef: RefObject<NavigationContainerRef<ParamListBase> | null> = { current: null };

const ORDER_SCREEN_DELAY = 400;

// Builds the actions by hand: the library that makes them comes with the first screen.
function act(action: NavigationAction): void {
  const container = navigationRef.current;
  if (!container) return;
  if (container.isReady()) {
    container.dispatch(action);
    return;
  }
  // The first screen, which may lead on at once, mounts before its navigators stand.
  const stopWaiting = container.addListener('ready', () => {
    stopWaiting();
    container.dispatch(action);
  });
}

const open = (type: 'NAVIGATE' | 'PUSH' | 'REPLACE', name: RouteName, params?: object): void =>
  act({ type, payload: { name, params } });

/** Opens a screen, or returns to it where it is open for the same record. */
export const navigate = <Name extends RouteName>(name: Name, ...[params]: ParamsOf<Name>): void =>
  open('NAVIGATE', name, params);

/** Back to a screen that is open, which keeps its parameters. */
export const returnTo = (name: RouteName): void => open('NAVIGATE', name);

/** Opens one more screen above the one on show, to which going back returns. */
export const push = <Name extends RouteName>(name: Name, ...[params]: ParamsOf<Name>): void =>
  open('PUSH', name, params);

export const replace = <Name extends RouteName>(name: Name, ...[params]: ParamsOf<Name>): void =>
  open('REPLACE', name, params);

export const goBack = (): void => {
  const container = navigationRef.current;
  if (container?.isReady() && container.canGoBack()) container.goBack();
};

type ScreenIn<Navigator extends RouteName> = Extract<RouteParams[Navigator], { screen: RouteName }>['screen'];

/** Opens a screen inside the navigator that is registered under a route of its own. */
export const navigateNestedNavigator = <Navigator extends RouteName, Screen extends ScreenIn<Navigator>>(
  navigator: Navigator,
  params: RouteParams[Screen],
  screen: Screen,
): void => open('NAVIGATE', navigator, { screen, params });

/** The cart at a place; it returns to that cart where it is open already. */
export const openCart = (place: CartParams['place'], more?: Omit<CartParams, 'place'>): void =>
  navigate(Routes.carrinhoLista, { place, ...more });

/** The parameters of a visit to an order, free of what an earlier visit left. */
export const orderScreenParams = (params: OrderParams): OrderParams => ({ ...ORDER_SCREEN_INITIAL_PARAMS, ...params });

export const openOrdersList = (): void => navigateNestedNavigator(Routes.pedidos, {}, ORDERS_STACK_ROUTES.ORDERS_LIST);

/** Opens an order, with the list below it. */
export const openOrderAboveList = (params: OrderParams): void =>
  navigate(Routes.pedidos, {
    screen: ORDERS_STACK_ROUTES.ORDER_DETAILS,
    params: orderScreenParams(params),
    initial: false,
  });

export const openOrderSuggestions = (params: RouteParams['orderSuggestions']): void =>
  navigateNestedNavigator(Routes.orderRoutes, params, Routes.orderSuggestions);

/** Opens an order from anywhere: its list first, so that going back leads there. */
export const rootNestedNavigateToOrder = (params: OrderParams): void => {
  openOrdersList();
  setTimeout(() => openOrderAboveList(params), ORDER_SCREEN_DELAY);
};

const COUPONS_AFTER_MENU = 100;

/** The coupons, above the menu that they belong to. */
export const openCoupons = (): void => {
  navigate(Routes.usuarioFlow, { screen: Routes.usuarioMenu });
  setTimeout(() => navigate(ROOT_ROUTES.COUPON, { screen: Routes.couponModal }), COUPONS_AFTER_MENU);
};

/** A route and its parameters: a check of the name gives their type. */
export type OpenRoute = {
  [Name in RouteName]: { key: string; name: Name; params?: RouteParams[Name] };
}[RouteName];

export const getRouteOnShow = (): OpenRoute | undefined =>
  navigationRef.current?.isReady() ? (navigationRef.current.getCurrentRoute() as OpenRoute | undefined) : undefined;

type Route = { name: string; params?: object; state?: unknown };
type RouteState = { routes: Route[] };

const holds = (state: RouteState | undefined, isSought: (route: Route) => boolean): boolean =>
  state?.routes.some((route) => isSought(route) || holds(route.state as RouteState | undefined, isSought)) ?? false;

/** Whether a screen is open anywhere, on show or beneath another; with an id, whether it is for that record. */
export const isRouteOpen = (name: RouteName, id?: Id): boolean =>
  holds(
    navigationRef.current?.getRootState() as RouteState | undefined,
    (route) => route.name === name && (id === undefined || recordIdOf(name)?.(route) === id),
  );
