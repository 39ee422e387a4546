import type { AppThunk } from '@/store';
import { appWasOpenedWithDeepLink } from '@/store/actions/navActions';
import {
  deepLinkRedirectedFromPlaceScreen,
  openBranchPlaceNaoAchadoModal,
  setDeepLinkReferring,
} from '@/store/actions/noticeActions';
import { forgetLinkedPlace, isPlaceId } from '@/store/actions/placeActions';

const KINDS_WITH_PLACE = ['PLACE', 'CART'];

/**
 * Takes the place of the link before it, whether or not anybody acted on that one. False when this one names a place that
 * cannot exist: the person has been told then, and nothing is left to do.
 */
export const beginLink =
  (kind: string, placeId: unknown): AppThunk<boolean> =>
  (dispatch) => {
    dispatch(deepLinkRedirectedFromPlaceScreen());
    dispatch(forgetLinkedPlace());
    dispatch(appWasOpenedWithDeepLink(false));
    const isUsable = !KINDS_WITH_PLACE.includes(kind) || isPlaceId(placeId);
    dispatch(isUsable ? setDeepLinkReferring(kind) : openBranchPlaceNaoAchadoModal());
    return isUsable;
  };
