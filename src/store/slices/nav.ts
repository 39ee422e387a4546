import { colors } from '@/config/theme';
import type { RouteName } from '@/services/navigation/routeParams';
import { LAYOUT_ACTIONS, MODAL_ACTIONS, NAV_ACTIONS, SYSTEM_ACTIONS } from '../actionTypes';
import { sliceReducer } from './sliceReducer';

export type ScreenAtual = { routeName: RouteName; params?: Record<string, unknown> };

export type OrderNotification = { orderCode?: string; wasAppOpenedWithOrderNotification: boolean };

type NavState = {
  screenAtual: ScreenAtual | null;
  /** Behind the login navigator. */
  safeAreaColor: string;
  /** Below the main navigator, under the phone's lower edge. */
  containerInferiorColor: string;
  /** The home list is to ask for the person's e-mail address. */
  emailModalMustAppear: boolean;
  /** An order push was opened before any screen stood. */
  appOpenedWithOrderNotification: OrderNotification;
};

const initialState = (): NavState => ({
  screenAtual: null,
  safeAreaColor: colors.newBrand,
  containerInferiorColor: colors.white,
  emailModalMustAppear: false,
  appOpenedWithOrderNotification: { orderCode: '', wasAppOpenedWithOrderNotification: false },
});

export const navReducer = sliceReducer(initialState, {
  [NAV_ACTIONS.NAVIGATION_SCREEN_CHANGE]: 'screenAtual',
  [NAV_ACTIONS.NAVIGATION_SAFE_AREA_COLOR]: 'safeAreaColor',
  [NAV_ACTIONS.SET_APP_OPENED_WITH_ORDER_NOTIFICATION]: 'appOpenedWithOrderNotification',
  [LAYOUT_ACTIONS.CONTAINER_INFERIOR_COLOR]: 'containerInferiorColor',
  [MODAL_ACTIONS.EMAIL_MODAL_MUST_BE_SHOWN]: 'emailModalMustAppear',
  [SYSTEM_ACTIONS.RESET_NAV_STATE]: () => ({ emailModalMustAppear: false }),
});
