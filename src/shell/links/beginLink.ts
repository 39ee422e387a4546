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
 * Keeps a new link in place of the one before, whether or not that one was followed. Resolves to false when it names a
 * place that cannot exist: the person has been told, and nothing is left to do.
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
