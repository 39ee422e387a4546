import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  type NavigationProp,
  type ParamListBase,
  StackActions,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { useRef } from 'react';
import type { CartParams, OrderParams, ParamsOf, RouteName, RouteParams } from './routeParams';
import { ORDER_SCREEN_INITIAL_PARAMS, ORDERS_STACK_ROUTES, ROOT_ROUTES, Routes } from './routes';

/** The container on show: the login navigator's or the main navigator's, never both. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

const ORDER_SCREEN_DELAY = 400;

function act(action: NavigationAction): void {
  if (navigationRef.isReady()) navigationRef.dispatch(action);
  else if (navigationRef.current) {
    // The first screen, which may lead on at once, mounts before its navigators stand.
    const stopWaiting = navigationRef.addListener('ready', () => {
      stopWaiting();
      navigationRef.dispatch(action);
    });
  }
}

/** Opens a screen, or returns to it where it is open for the same record. */
export const navigate = <Name extends RouteName>(name: Name, ...[params]: ParamsOf<Name>): void =>
  act(CommonActions.navigate(name, params));

/** Back to a screen that is open, which keeps its parameters. */
export const returnTo = (name: RouteName): void => act(CommonActions.navigate(name));

/** Opens one more screen above the one on show, to which going back returns. */
export const push = <Name extends RouteName>(name: Name, ...[params]: ParamsOf<Name>): void =>
  act(StackActions.push(name, params));

export const replace = <Name extends RouteName>(name: Name, ...[params]: ParamsOf<Name>): void =>
  act(StackActions.replace(name, params));

export const goBack = (): void => {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
};

const pop = (count?: number): void => act(StackActions.pop(count));

const popToTop = (): void => act(StackActions.popToTop());

const NO_PARAMS = {};

/** The parameters of the screen that holds the caller, which names its own route. */
export const useRouteParams = <Name extends RouteName>(_name: Name): RouteParams[Name] =>
  (useRoute().params ?? NO_PARAMS) as RouteParams[Name];

type ScreenNavigation = Pick<NavigationProp<ParamListBase>, 'addListener' | 'canGoBack' | 'goBack' | 'isFocused'> & {
  navigate: typeof navigate;
  push: typeof push;
  replace: typeof replace;
  pop: typeof pop;
  popToTop: typeof popToTop;
  /** Back to a screen of the same navigator, or on to a new one in place of this. Unlike `navigate` it brings no tab to the front. */
  popTo: typeof replace;
  /** Lays these over the parameters of the screen. */
  setParams(params: object): void;
};

/** The navigation of the screen that holds the caller: names are looked up from there, outwards. */
export const useScreenNavigation = () => useNavigation() as unknown as ScreenNavigation;

type ScreenIn<Navigator extends RouteName> = Extract<RouteParams[Navigator], { screen: RouteName }>['screen'];

/** Opens a screen inside the navigator that is registered under a route of its own. */
export const navigateNestedNavigator = <Navigator extends RouteName, Screen extends ScreenIn<Navigator>>(
  navigator: Navigator,
  params: RouteParams[Screen],
  screen: Screen,
): void => act(CommonActions.navigate(navigator, { screen, params }));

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

/** A route and its parameters: to know the name is to know the parameters. */
export type OpenRoute = {
  [Name in RouteName]: { key: string; name: Name; params?: RouteParams[Name] };
}[RouteName];

export const getRouteOnShow = (): OpenRoute | undefined =>
  navigationRef.isReady() ? (navigationRef.getCurrentRoute() as OpenRoute | undefined) : undefined;

/**
 * For the container on show: tells of every screen that follows the first one. Screens are told apart by their keys, since an
 * order can lie above another.
 */
export function useScreenChanges(onChange: (route: OpenRoute) => void) {
  const reportedKey = useRef<string>(undefined);
  return {
    onReady() {
      reportedKey.current = getRouteOnShow()?.key;
    },
    onStateChange() {
      const route = getRouteOnShow();
      if (route && route.key !== reportedKey.current) onChange(route);
      reportedKey.current = route?.key;
    },
  };
}

type RouteState = { routes: { name: string; state?: unknown }[] };

const holds = (state: RouteState | undefined, name: RouteName): boolean =>
  state?.routes.some((route) => route.name === name || holds(route.state as RouteState | undefined, name)) ?? false;

/** Whether a screen is open anywhere, on show or beneath another. */
export const isRouteOpen = (name: RouteName): boolean =>
  navigationRef.isReady() && holds(navigationRef.getRootState() as RouteState | undefined, name);
