import {
  CommonActions,
  createNavigationContainerRef,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import { ORDER_SCREEN_INITIAL_PARAMS, ORDERS_STACK_ROUTES, ROOT_ROUTES, Routes } from './routes';

type Params = Record<string, unknown>;

/** The container on show: the login navigator's or the main navigator's, never both. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

const ORDER_SCREEN_DELAY = 400;

function act(action: Parameters<typeof navigationRef.dispatch>[0]): void {
  if (navigationRef.isReady()) navigationRef.dispatch(action);
  else if (navigationRef.current) {
    // The first screen, which may lead on at once, mounts before its navigators stand.
    const stopWaiting = navigationRef.addListener('ready', () => {
      stopWaiting();
      navigationRef.dispatch(action);
    });
  }
}

export const navigate = (name: string, params?: Params): void => act(CommonActions.navigate(name, params));

export const goBack = (): void => {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
};

export const pop = (count?: number): void => act(StackActions.pop(count));

export const popToTop = (): void => act(StackActions.popToTop());

export const replace = (name: string, params?: Params): void => act(StackActions.replace(name, params));

/** Opens a screen inside the navigator that is registered under a route of its own. */
export const navigateNestedNavigator = (navigator: string, params: Params, screen: string): void =>
  navigate(navigator, { screen, params });

/** Leaves the tabs with the place's profile above them, whatever was open. */
export const resetToPlace = (params: Params): void => {
  if (!navigationRef.isReady()) return;
  const main = navigationRef.getRootState()?.routes.find((route) => route.name === ROOT_ROUTES.MAIN);
  const inner = {
    index: 1,
    routes: [{ name: Routes.tabMainFlow }, { name: Routes.placeProfile, params }],
  };
  act(CommonActions.reset({ index: 0, routes: [{ ...main, name: ROOT_ROUTES.MAIN, state: inner }] }));
};

/** The parameters of a visit to an order, free of what an earlier visit left. */
export const orderScreenParams = (params: Params): Params => ({ ...ORDER_SCREEN_INITIAL_PARAMS, ...params });

export const openOrdersList = (): void => navigateNestedNavigator(Routes.pedidos, {}, ORDERS_STACK_ROUTES.ORDERS_LIST);

export const openOrderAboveList = (params: Params): void =>
  navigateNestedNavigator(Routes.pedidos, orderScreenParams(params), ORDERS_STACK_ROUTES.ORDER_DETAILS);

/** Opens an order from anywhere: its list first, so that going back leads there. */
export const rootNestedNavigateToOrder = (params: Params): void => {
  openOrdersList();
  setTimeout(() => openOrderAboveList(params), ORDER_SCREEN_DELAY);
};

const COUPONS_AFTER_MENU = 100;

/** The coupons, above the menu that they belong to. */
export const openCoupons = (): void => {
  navigateNestedNavigator(Routes.usuarioFlow, {}, Routes.usuarioMenu);
  setTimeout(() => navigateNestedNavigator(ROOT_ROUTES.COUPON, {}, Routes.couponModal), COUPONS_AFTER_MENU);
};

type RouteState = { routes: { name: string; state?: unknown }[] };

const holds = (state: RouteState | undefined, name: string): boolean =>
  state?.routes.some((route) => route.name === name || holds(route.state as RouteState | undefined, name)) ?? false;

/** Whether a screen is open anywhere, on show or beneath another. */
export const isRouteOpen = (name: string): boolean =>
  navigationRef.isReady() && holds(navigationRef.getRootState() as RouteState | undefined, name);
