import type { BranchLinkParams, LinkEvent } from '@/platform/links';
import { settings } from '@/platform/settings';
import type { AppThunk } from '@/store';
import { followCouponLink } from '@/store/actions/auth/adoption';
import { appWasOpenedWithDeepLink } from '@/store/actions/navActions';
import {
  deepLinkWasOpenedOnPlaceScreen,
  openModalDoYouWantToVisitDeepLink,
  setDeepLink,
  setDeepLinkBanner,
  setDeepLinkCouponCode,
  toggleCartListModal,
} from '@/store/actions/noticeActions';
import { beginLink } from './beginLink';
import { deepLinkVerifyIfUserIsLogged } from './deepLinkVerifyIfUserIsLogged';
import { deepLinkToPlaceAppOpen, deepLinkToPlaceSavePlaceIdToFetchLater } from './openLinkedPlace';
import { whereabouts } from './whereabouts';

const kindOf = ({ $deeplink_path, $canonical_identifier }: BranchLinkParams): string =>
  $deeplink_path || ($canonical_identifier === 'placeLink' ? 'PLACE' : '');

const isRootAddress = (link: string | undefined): boolean =>
  link !== undefined && link.replace(/^https?:\/\//, '').replace(/\/$/, '') === settings.LINK_DOMAIN;

/** A link that only opens the app, and events that come from no tapped link, ask for nothing. */
const asksForSomething = ({ error, params }: LinkEvent): boolean =>
  !error &&
  params?.['+non_branch_link'] === undefined &&
  params?.['+clicked_branch_link'] === true &&
  !isRootAddress(params['~referring_link']) &&
  params.initialScreen !== 'true';

/**
 * Keeps what a link carries until the home, or the prompt about the link, needs it. False for a kind that carries
 * nothing.
 */
const keepLinkData =
  (kind: string, { placeId, cupom_code = '', bannerTitulo, bannerSigla }: BranchLinkParams): AppThunk<boolean> =>
  (dispatch) => {
    if (kind === 'CART') dispatch(setDeepLink({ placeId }));
    else if (kind === 'COUPON') dispatch(setDeepLinkCouponCode(cupom_code));
    else if (kind === 'BANNER') {
      dispatch(setDeepLinkBanner({ listaNome: bannerTitulo, listaTipo: bannerSigla, listaId: bannerSigla }));
    } else return false;
    return true;
  };

const deepLinkAppOpen =
  (kind: string, params: BranchLinkParams): AppThunk =>
  (dispatch, getState) => {
    if (kind === 'PLACE') dispatch(deepLinkToPlaceAppOpen(params));
    else if (dispatch(keepLinkData(kind, params))) {
      if (kind === 'COUPON') dispatch(followCouponLink());
      const where = whereabouts(getState());
      if (where === 'elsewhere') {
        dispatch(openModalDoYouWantToVisitDeepLink());
        return;
      }
      dispatch(deepLinkWasOpenedOnPlaceScreen(kind));
      // A guest may look at everything but coupons.
      const isGuest = getState().auth.visitanteLogado;
      if (where === 'signIn' || (isGuest && kind === 'COUPON')) dispatch(deepLinkVerifyIfUserIsLogged(kind));
    }
  };

const deepLinkAppClosed =
  (kind: string, params: BranchLinkParams): AppThunk =>
  (dispatch) => {
    if (kind === 'PLACE') dispatch(deepLinkToPlaceSavePlaceIdToFetchLater(params));
    else dispatch(keepLinkData(kind, params));
    // The home list opens a cart only when it is told to.
    if (kind === 'CART') dispatch(deepLinkWasOpenedOnPlaceScreen(kind));
    dispatch(appWasOpenedWithDeepLink(true));
    dispatch(deepLinkVerifyIfUserIsLogged(kind));
  };

export const handleLinkEvent =
  (event: LinkEvent): AppThunk =>
  (dispatch, getState) => {
    const { params } = event;
    if (!params || !asksForSomething(event)) return;
    const kind = kindOf(params);
    if (!dispatch(beginLink(kind, params.placeId))) return;
    if (kind === 'CART_LIST') dispatch(toggleCartListModal({ openModal: true }));
    else if (whereabouts(getState()) === 'closed') dispatch(deepLinkAppClosed(kind, params));
    else dispatch(deepLinkAppOpen(kind, params));
  };
