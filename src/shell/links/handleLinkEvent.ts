import type { BranchLinkParams, LinkEvent } from '@/platform/links';
import { settings } from '@/platform/settings';
import type { AppThunk } from '@/store';
import { appWasOpenedWithDeepLink } from '@/store/actions/navActions';
import {
  deepLinkRedirectedFromPlaceScreen,
  deepLinkWasOpenedOnPlaceScreen,
  openModalDoYouWantToVisitDeepLink,
  setDeepLink,
  setDeepLinkBanner,
  setDeepLinkCouponCode,
  setDeepLinkReferring,
  toggleCartListModal,
} from '@/store/actions/noticeActions';
import { deepLinkToPlaceAppOpen, deepLinkToPlaceSavePlaceIdToFetchLater } from './openLinkedPlace';
import { askToSignIn } from './signInCheck';
import { whereabouts } from './whereabouts';

const kindOf = ({ $deeplink_path, $canonical_identifier }: BranchLinkParams): string =>
  $deeplink_path || ($canonical_identifier === 'placeLink' ? 'PLACE' : '');

const isRootAddress = (link: string | undefined): boolean =>
  link?.replace(/^https?:\/\//, '').replace(/\/$/, '') === settings.LINK_DOMAIN;

/** A link that only opens the app, and events that come from no tapped link, ask for nothing. */
const asksForSomething = ({ error, params }: LinkEvent): boolean =>
  !error &&
  params?.['+non_branch_link'] === undefined &&
  params?.['+clicked_branch_link'] === true &&
  !isRootAddress(params['~referring_link']) &&
  params.initialScreen !== 'true';

/** Keeps what the link carries for whoever acts on it. */
const keepLinkData =
  (kind: string, { placeId, cupom_code, bannerTitulo, bannerSigla }: BranchLinkParams): AppThunk =>
  (dispatch) => {
    if (kind === 'CART') dispatch(setDeepLink({ placeId }));
    if (kind === 'COUPON') dispatch(setDeepLinkCouponCode(cupom_code ?? ''));
    if (kind === 'BANNER') {
      dispatch(setDeepLinkBanner({ listaNome: bannerTitulo, listaTipo: bannerSigla, listaId: bannerSigla }));
    }
  };

const KEPT_KINDS = ['CART', 'COUPON', 'BANNER'];

const deepLinkAppOpen =
  (kind: string, params: BranchLinkParams): AppThunk =>
  (dispatch, getState) => {
    if (kind === 'PLACE') dispatch(deepLinkToPlaceAppOpen(params));
    if (!KEPT_KINDS.includes(kind)) return;
    dispatch(keepLinkData(kind, params));
    const where = whereabouts(getState());
    if (where === 'elsewhere') {
      dispatch(openModalDoYouWantToVisitDeepLink());
      return;
    }
    if (where === 'signIn') dispatch(askToSignIn(kind));
    dispatch(deepLinkWasOpenedOnPlaceScreen(kind));
  };

const deepLinkAppClosed =
  (kind: string, params: BranchLinkParams): AppThunk =>
  (dispatch) => {
    dispatch(keepLinkData(kind, params));
    if (kind === 'PLACE') dispatch(deepLinkToPlaceSavePlaceIdToFetchLater(params));
    // The home list opens a cart only when it is told to.
    if (kind === 'CART') dispatch(deepLinkWasOpenedOnPlaceScreen(kind));
    dispatch(appWasOpenedWithDeepLink(true));
    dispatch(askToSignIn(kind));
  };

/** The link before this one no longer counts, whether or not anybody acted on it. */
export const replacePendingLink =
  (kind: string): AppThunk =>
  (dispatch) => {
    dispatch(deepLinkRedirectedFromPlaceScreen());
    dispatch(appWasOpenedWithDeepLink(false));
    dispatch(setDeepLinkReferring(kind));
  };

export const handleLinkEvent =
  (event: LinkEvent): AppThunk =>
  (dispatch, getState) => {
    const { params } = event;
    if (!params || !asksForSomething(event)) return;
    const kind = kindOf(params);
    const isAppOpen = whereabouts(getState()) !== 'closed';
    dispatch(replacePendingLink(kind));
    if (kind === 'CART_LIST') dispatch(toggleCartListModal({ openModal: true }));
    else if (isAppOpen) dispatch(deepLinkAppOpen(kind, params));
    else dispatch(deepLinkAppClosed(kind, params));
  };
