import type { AppThunk } from '@/store';
import { appWasOpenedWithDeepLink, setBranchLinkPlaceId } from '@/store/actions/navActions';
import {
  branchLinkFoiAbertaTelaInicial,
  branchPlaceIsBeingFetched,
  openBranchPlaceNaoAchadoModal,
  openModalDoYouWantToVisitDeepLink,
  setDeepLink,
} from '@/store/actions/noticeActions';
import { fetchPlaceData } from '@/store/actions/placeActions';
import { selectDeliveryAddress } from '@/store/selectors';
import { deepLinkVerifyIfUserIsLogged } from './deepLinkVerifyIfUserIsLogged';
import { whereabouts } from './whereabouts';

type LinkedPlace = { placeId?: string };

/** The home list opens the place once it has an address. */
export const deepLinkToPlaceSavePlaceIdToFetchLater =
  ({ placeId = '' }: LinkedPlace): AppThunk =>
  (dispatch) => {
    dispatch(setBranchLinkPlaceId(placeId));
    dispatch(setDeepLink({ placeId }));
    dispatch(appWasOpenedWithDeepLink(true));
  };

const deepLinkOpenModalDoYouWantToVisitPlace =
  ({ placeId = '' }: LinkedPlace): AppThunk =>
  (dispatch) => {
    dispatch(openModalDoYouWantToVisitDeepLink());
    dispatch(branchPlaceIsBeingFetched());
    dispatch(fetchPlaceData(placeId, true, true));
  };

/** A place that a link or a tapped push names while the app is open. */
export const deepLinkToPlaceAppOpen =
  (link: LinkedPlace): AppThunk =>
  (dispatch, getState) => {
    const where = whereabouts(getState());
    if (where === 'elsewhere') {
      // From a city that is not served no place can be looked up.
      const isServed = selectDeliveryAddress(getState()) !== null;
      dispatch(isServed ? deepLinkOpenModalDoYouWantToVisitPlace(link) : openBranchPlaceNaoAchadoModal());
      return;
    }
    if (where === 'home') dispatch(branchLinkFoiAbertaTelaInicial());
    else if (where === 'signIn') dispatch(deepLinkVerifyIfUserIsLogged('PLACE'));
    dispatch(deepLinkToPlaceSavePlaceIdToFetchLater(link));
  };
