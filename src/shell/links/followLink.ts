import type { BranchLinkParams } from '@/platform/links';
import type { AppThunk, RootState } from '@/store';
import { followCouponLink } from '@/store/actions/auth/adoption';
import {
  branchLinkFoiAbertaTelaInicial,
  deepLinkWasOpenedOnPlaceScreen,
  openBranchPlaceNaoAchadoModal,
  openModalDoYouWantToVisitDeepLink,
  setBranchPlaceToBeOpenedByModal,
  setDeepLinkCouponCode,
} from '@/store/actions/noticeActions';
import { isPlaceId, loadLinkedPlace } from '@/store/actions/placeActions';
import { selectDeliveryAddress } from '@/store/selectors';
import type { LinkTarget } from '@/store/slices/notification';
import { deepLinkVerifyIfUserIsLogged } from './deepLinkVerifyIfUserIsLogged';
import { whereabouts } from './whereabouts';

/** What a link carries, by the names that a push uses as well. */
type LinkData = Pick<BranchLinkParams, 'placeId' | 'cupom_code' | 'bannerTitulo' | 'bannerSigla'>;

/** Undefined for a kind that the app does not know, null for a place that cannot exist. */
function targetOf(name: string, { placeId, bannerTitulo, bannerSigla = '' }: LinkData): LinkTarget | null | undefined {
  const kind = name as LinkTarget['kind'];
  switch (kind) {
    case 'PLACE':
    case 'CART':
      return isPlaceId(placeId) ? { kind, data: { placeId } } : null;
    case 'BANNER':
      return { kind, data: { listaNome: bannerTitulo, listaTipo: bannerSigla, listaId: bannerSigla } };
    case 'COUPON':
    case 'CART_LIST':
      return { kind };
    default:
      kind satisfies never;
      return undefined;
  }
}

/** The person is asked whether to visit the place by its name, so its record is loaded first. */
const loadPlaceInQuestion = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { deeplink } = getState().notification;
  if (deeplink?.kind !== 'PLACE') return;
  const place = await dispatch(loadLinkedPlace(deeplink, () => followLink('PLACE', deeplink.data)));
  if (place) dispatch(setBranchPlaceToBeOpenedByModal(place));
};

/** At an address whose city is not served there is no place, no promotion and no cart to show. */
const leadsNowhere = ({ kind }: LinkTarget, state: RootState): boolean => {
  const isCityUnserved = state.location.destinoEntrega !== null && selectDeliveryAddress(state) === null;
  // A guest may follow a link to the open carts: these then say that they need an account.
  return isCityUnserved && kind !== 'COUPON' && !(kind === 'CART_LIST' && state.auth.visitanteLogado);
};

/**
 * Follows a link or a tapped push, which takes the place of one that still waits. The home opens what it leads to, if
 * need be after the sign-in. A person who is on another screen is asked first.
 */
export const followLink =
  (kind: string, link: LinkData): AppThunk =>
  (dispatch, getState) => {
    const target = targetOf(kind, link);
    if (target === undefined) return;
    const where = whereabouts(getState());
    const isInside = where === 'home' || where === 'elsewhere';
    if (target === null || (isInside && leadsNowhere(target, getState()))) {
      dispatch(openBranchPlaceNaoAchadoModal());
      return;
    }
    // The open carts show above any screen, so nobody has to leave one for them.
    if (where === 'elsewhere' && target.kind !== 'CART_LIST') {
      dispatch(openModalDoYouWantToVisitDeepLink(target));
      dispatch(loadPlaceInQuestion());
    } else {
      dispatch(deepLinkWasOpenedOnPlaceScreen(target));
      if (where === 'home' && target.kind === 'PLACE') dispatch(branchLinkFoiAbertaTelaInicial());
    }
    if (target.kind !== 'COUPON') return;
    dispatch(setDeepLinkCouponCode(link.cupom_code ?? ''));
    dispatch(followCouponLink());
    // A guest may look at everything but coupons.
    if (where === 'home' && getState().auth.visitanteLogado) dispatch(deepLinkVerifyIfUserIsLogged());
  };
