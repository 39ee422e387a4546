import { DEEP_LINK_REFERRENCE } from '@/config/constants';
import type { AppThunk } from '@/store';
import { NOTIFICATION_ACTIONS } from '../../actionTypes';
import { selectDeliveryAddress } from '../../selectors';
import type { DeepLinkBanner, NotificationState } from '../../slices/notification';

export const setDeepLinkReferring = (kind: string) => ({
  type: NOTIFICATION_ACTIONS.SET_DEEP_LINK_REFERRING,
  payload: kind,
});

export const setDeepLink = (data: NotificationState['deeplink']) => ({
  type: NOTIFICATION_ACTIONS.SET_DEEP_LINK,
  payload: data,
});

export const setDeepLinkBanner = ({ listaNome, listaTipo, listaId }: DeepLinkBanner) => ({
  type: NOTIFICATION_ACTIONS.SET_DEEP_LINK_BANNER,
  payload: { listaNome, listaTipo, listaId },
});

export const setDeepLinkCouponCode = (code: string) => ({
  type: NOTIFICATION_ACTIONS.SET_DEEP_LINK_COUPON_CODE,
  payload: code,
});

/** Leaves the link to the home list. */
export const deepLinkWasOpenedOnPlaceScreen = (kind: string) => ({
  type: NOTIFICATION_ACTIONS.DEEP_LINK_WAS_OPENED_ON_PLACE_SCREEN,
  payload: kind,
});

/** The home list has acted on the link. */
export const deepLinkRedirectedFromPlaceScreen = () => ({
  type: NOTIFICATION_ACTIONS.DEEP_LINK_REDIRECTED_FROM_PLACE_SCREEN,
});

const { CART, BANNER, COUPON, PLACE } = DEEP_LINK_REFERRENCE;
const PROMPTED_KINDS: string[] = [CART, BANNER, COUPON, PLACE].map(({ REFERRENCE }) => REFERRENCE);

/** A link of a kind that the prompt has no words for is not asked about. */
export const openModalDoYouWantToVisitDeepLink = (): AppThunk => (dispatch, getState) => {
  if (PROMPTED_KINDS.includes(getState().notification.deepLinkReferring)) {
    dispatch({ type: NOTIFICATION_ACTIONS.OPEN_MODAL_DO_YOU_WANT_TO_VISIT_DEEP_LINK });
  }
};

export const closeModalDoYouWantToVisitDeepLink = () => ({
  type: NOTIFICATION_ACTIONS.CLOSE_MODAL_DO_YOU_WANT_TO_VISIT_DEEP_LINK,
});

export const branchPlaceIsBeingFetched = () => ({
  type: NOTIFICATION_ACTIONS.BRANCH_PLACE_DADOS_FETCHING,
  payload: true,
});

export const branchPlaceIsWasFetched = () => ({
  type: NOTIFICATION_ACTIONS.BRANCH_PLACE_DADOS_FETCHING,
  payload: false,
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

export const openBranchPlaceNaoAchadoModal = () => ({ type: NOTIFICATION_ACTIONS.BRANCH_PLACE_NAO_ACHADO });

export const openLoginNecessaryToOpenDeepLinkModal = () => ({
  type: NOTIFICATION_ACTIONS.OPEN_LOGIN_NECESSARY_TO_OPEN_DEEP_LINK_MODAL,
});

export const setBranchLinkLoginIsNecessaryMessage = (message: string) => ({
  type: NOTIFICATION_ACTIONS.BRANCH_LINK_LOGIN_IS_NECESSARY_MESSAGE,
  payload: message,
});

export const closeLoginNecessaryToOpenDeepLinkModal = () => ({
  type: NOTIFICATION_ACTIONS.CLOSE_LOGIN_NECESSARY_TO_OPEN_DEEP_LINK_MODAL,
});
