import { LAYOUT_ACTIONS, MODAL_ACTIONS, NAV_ACTIONS, SYSTEM_ACTIONS } from '../actionTypes';
import type { OrderNotification } from '../slices/nav';

export const setSafeAreaColor = (color: string) => ({
  type: NAV_ACTIONS.NAVIGATION_SAFE_AREA_COLOR,
  payload: color,
});

/** Colours the strip below the main navigator, under the phone's lower edge. */
export const changeContainerInferiorColor = (color: string) => ({
  type: LAYOUT_ACTIONS.CONTAINER_INFERIOR_COLOR,
  payload: color,
});

export const setAppOpenedWithOrderNotification = ({
  orderCode = '',
  wasAppOpenedWithOrderNotification,
}: OrderNotification) => ({
  type: NAV_ACTIONS.SET_APP_OPENED_WITH_ORDER_NOTIFICATION,
  payload: { orderCode, wasAppOpenedWithOrderNotification },
});

export const emailModalMustBeShown = (mustShow: boolean) => ({
  type: MODAL_ACTIONS.EMAIL_MODAL_MUST_BE_SHOWN,
  payload: mustShow,
});

/** Has the page on which that order is paid open once the order is on show. An empty code: it has opened. */
export const setShowPixModal = (orderCode: string) => ({ type: MODAL_ACTIONS.SHOW_PIX_MODAL, payload: orderCode });

/** Log-out: what was asked of the person who leaves is not asked of the next. */
export const resetNav = () => ({ type: SYSTEM_ACTIONS.RESET_NAV_STATE });
