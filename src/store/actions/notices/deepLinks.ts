import type { PlaceRecord } from '@/records';
import type { AppThunk } from '@/store';
import { BRANCH_ACTIONS, NOTIFICATION_ACTIONS } from '../../actionTypes';
import { selectDeliveryAddress } from '../../selectors';
import type { LinkTarget } from '../../slices/notification';

/** Leaves a link to the home list, in place of the one before. */
export const deepLinkWasOpenedOnPlaceScreen = (target: LinkTarget) => ({
  type: NOTIFICATION_ACTIONS.DEEP_LINK_WAS_OPENED_ON_PLACE_SCREEN,
  payload: target,
});

/** Drops the link, which was followed or could not be. */
export const deepLinkRedirectedFromPlaceScreen = () => ({
  type: NOTIFICATION_ACTIONS.DEEP_LINK_REDIRECTED_FROM_PLACE_SCREEN,
});

/** Asks whether to follow a link, which takes the place of the one before. */
export const openModalDoYouWantToVisitDeepLink = (target: LinkTarget) => ({
  type: NOTIFICATION_ACTIONS.OPEN_MODAL_DO_YOU_WANT_TO_VISIT_DEEP_LINK,
  payload: target,
});

/** The place that a link leads to has loaded, for the question whether to visit it. */
export const setBranchPlaceToBeOpenedByModal = (place: PlaceRecord) => ({
  type: BRANCH_ACTIONS.BRANCH_PLACE_TO_BE_OPENED_BY_MODAL,
  payload: place,
});

export const closeModalDoYouWantToVisitDeepLink = () => ({
  type: NOTIFICATION_ACTIONS.CLOSE_MODAL_DO_YOU_WANT_TO_VISIT_DEEP_LINK,
});

export const setDeepLinkCouponCode = (code: string) => ({
  type: NOTIFICATION_ACTIONS.SET_DEEP_LINK_COUPON_CODE,
  payload: code,
});

/** Covers the home list until the linked place opens; without an address nothing would ever open it. */
export const branchLinkFoiAbertaTelaInicial = (): AppThunk => (dispatch, getState) => {
  if (selectDeliveryAddress(getState())) {
    dispatch({ type: NOTIFICATION_ACTIONS.BRANCH_LINK_FOI_ABERTO_TELA_INICIAL });
  }
};

export const branchLinkFoiFechadoTelaInicial = () => ({
  type: NOTIFICATION_ACTIONS.BRANCH_LINK_FOI_FECHADO_TELA_INICIAL,
});

/** Says that the place of a link was not found, and drops the link. */
export const openBranchPlaceNaoAchadoModal = () => ({ type: NOTIFICATION_ACTIONS.BRANCH_PLACE_NAO_ACHADO });

export const openLoginNecessaryToOpenDeepLinkModal = (message: string) => ({
  type: NOTIFICATION_ACTIONS.OPEN_LOGIN_NECESSARY_TO_OPEN_DEEP_LINK_MODAL,
  payload: message,
});

export const closeLoginNecessaryToOpenDeepLinkModal = () => ({
  type: NOTIFICATION_ACTIONS.CLOSE_LOGIN_NECESSARY_TO_OPEN_DEEP_LINK_MODAL,
});
