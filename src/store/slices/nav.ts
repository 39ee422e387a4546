import { colors } from '@/config/theme';
import type { PlaceRecord } from '@/records';
import type { RouteName } from '@/services/navigation/routeParams';
import { BRANCH_ACTIONS, LAYOUT_ACTIONS, MODAL_ACTIONS, NAV_ACTIONS, SYSTEM_ACTIONS } from '../actionTypes';
import { sliceReducer } from './sliceReducer';

export type ScreenAtual = { routeName: RouteName; params?: Record<string, unknown> };

export type OrderNotification = { orderCode?: string; wasAppOpenedWithOrderNotification: boolean };

type NavState = {
  screenAtual: ScreenAtual | null;
  /** Behind the login navigator. */
  safeAreaColor: string;
  /** Below the main navigator, under the phone's lower edge. */
  containerInferiorColor: string;
  branchPlaceToBeOpenedId: string;
  /** The place that the deep-link prompt offers. */
  branchPlaceToBeOpenedByModal: Partial<PlaceRecord>;
  /** The home list is to ask for the person's e-mail address. */
  emailModalMustAppear: boolean;
  /** A link waits for the home list. */
  appOpenedWithDeepLink: boolean;
  /** An order push was opened before any screen stood. */
  appOpenedWithOrderNotification: OrderNotification;
};

const initialState = (): NavState => ({
  screenAtual: null,
  safeAreaColor: colors.newBrand,
  containerInferiorColor: colors.white,
  branchPlaceToBeOpenedId: '',
  branchPlaceToBeOpenedByModal: {},
  emailModalMustAppear: false,
  appOpenedWithDeepLink: false,
  appOpenedWithOrderNotification: { orderCode: '', wasAppOpenedWithOrderNotification: false },
});

export const navReducer = sliceReducer(initialState, {
  [NAV_ACTIONS.NAVIGATION_SCREEN_CHANGE]: 'screenAtual',
  [NAV_ACTIONS.NAVIGATION_SAFE_AREA_COLOR]: 'safeAreaColor',
  [NAV_ACTIONS.NAVIGATION_BRANCH_PLACE_ID]: 'branchPlaceToBeOpenedId',
  [NAV_ACTIONS.SET_APP_OPENED_WITH_ORDER_NOTIFICATION]: 'appOpenedWithOrderNotification',
  [LAYOUT_ACTIONS.CONTAINER_INFERIOR_COLOR]: 'containerInferiorColor',
  [BRANCH_ACTIONS.APP_WAS_OPENED_WITH_DEEP_LINK]: 'appOpenedWithDeepLink',
  [BRANCH_ACTIONS.BRANCH_PLACE_TO_BE_OPENED_BY_MODAL]: 'branchPlaceToBeOpenedByModal',
  [MODAL_ACTIONS.EMAIL_MODAL_MUST_BE_SHOWN]: 'emailModalMustAppear',
  // Log-out keeps the rest: a link may still wait for the next person who signs in.
  [SYSTEM_ACTIONS.RESET_NAV_STATE]: () => ({ emailModalMustAppear: false }),
});
