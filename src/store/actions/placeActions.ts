import type { Id, PlaceRecord, PlaceViewInfo } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { listOf } from '@/services/dataOf';
import { latestOnly } from '@/services/latest';
import { navigate } from '@/services/navigation';
import { ENUM_PLACE_LIST_TYPE, Routes } from '@/services/navigation/routes';
import { Requests } from '@/services/requests';
import type { AppThunk } from '@/store';
import { PLACE_ACTIONS } from '../actionTypes';
import { coordinatesOf, isCurrentArea, selectDeliveryArea } from './deliveryArea';
import { eventFailureText, sendError } from './errorActions';
import { appWasOpenedWithDeepLink, setBranchPlaceToBeOpenedByModal } from './navFlags';
import {
  branchLinkFoiFechadoTelaInicial,
  branchPlaceIsWasFetched,
  openBranchPlaceNaoAchadoModal,
} from './notices/deepLinks';

/** Opens a place, and with it the person's cart there. */
export const setPlace = (place: PlaceRecord) => ({ type: PLACE_ACTIONS.SET_PLACE, payload: place });

export const setPlaceListIndex = (index: number) => ({ type: PLACE_ACTIONS.PLACE_INDEX_IN_LIST, payload: index });

/** Changes one field of a place in the home list, which is drawn again only when there is something to change. */
const updatePlaceField =
  <Field extends keyof PlaceRecord>(placeId: Id, field: Field, value: PlaceRecord[Field]): AppThunk =>
  (dispatch, getState) => {
    const { placesList } = getState().places;
    const isOutdated = (place: PlaceRecord) => place._id === placeId && place[field] !== value;
    if (!placesList.some(isOutdated)) return;
    const places = placesList.map((place) => (isOutdated(place) ? { ...place, [field]: value } : place));
    dispatch({ type: PLACE_ACTIONS.PLACES_FETCHED, payload: { places } });
  };

const endWithPlaceNotFound =
  (byModal: boolean): AppThunk =>
  (dispatch) => {
    dispatch(appWasOpenedWithDeepLink(false));
    dispatch(branchLinkFoiFechadoTelaInicial());
    dispatch(openBranchPlaceNaoAchadoModal());
    if (byModal) dispatch(branchPlaceIsWasFetched());
  };

const refreshOpenPlace =
  (place: PlaceRecord): AppThunk =>
  (dispatch, getState) => {
    const openPlace = getState().places.place;
    if (!openPlace || openPlace._id === place._id) dispatch({ type: PLACE_ACTIONS.UPDATE_PLACE, payload: place });
    dispatch(updatePlaceField(place._id, 'isAberto', place.isAberto));
  };

/**
 * Hands a fetched place to the part of the app that asked for it: the open place's screen, the link prompt or the home
 * list.
 */
const setPlaceAndNavigateToPlaceProfile =
  (place: PlaceRecord | undefined, fromDeepLink = false, byModal = false): AppThunk =>
  (dispatch) => {
    if (!fromDeepLink) {
      if (place) dispatch(refreshOpenPlace(place));
    } else if (!place) {
      dispatch(endWithPlaceNotFound(byModal));
    } else if (byModal) {
      dispatch(setBranchPlaceToBeOpenedByModal(place));
      dispatch(branchPlaceIsWasFetched());
    } else {
      navigate(Routes.placeProfile, {
        place,
        clickSourceList: 'LINK_DIRETO',
        listType: ENUM_PLACE_LIST_TYPE.SHARE_LINK_PLACE,
      });
      dispatch(branchLinkFoiFechadoTelaInicial());
      dispatch(appWasOpenedWithDeepLink(false));
    }
  };

/** The id comes out of a link, and goes into a path. */
export const isPlaceId = (id: unknown): id is Id => typeof id === 'string' && /^[\da-f]{24}$/i.test(id);

const linkedPlaces = latestOnly();

/** For when another link takes the place of the one whose place is being looked up. */
export const forgetLinkedPlace = (): AppThunk => (dispatch) => {
  linkedPlaces.begin();
  dispatch(branchPlaceIsWasFetched());
  // The cover waits for that place, which is not coming any more.
  dispatch(branchLinkFoiFechadoTelaInicial());
};

/** Reads a place for the current address: the open one again, or the one that a link names. */
export const fetchPlaceData =
  (placeId: Id, fromDeepLink = false, byModal = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const link = fromDeepLink ? linkedPlaces.begin() : undefined;
    const { destinoEntrega } = getState().location;
    const isSameAddress = () => getState().location.destinoEntrega?._id === destinoEntrega?._id;
    const handOver = (place?: PlaceRecord) => {
      const isWanted = link ? link.isCurrent() : isSameAddress();
      if (isWanted) dispatch(setPlaceAndNavigateToPlaceProfile(place, fromDeepLink, byModal));
    };
    if (!destinoEntrega || !isPlaceId(placeId)) {
      handOver();
      return;
    }
    let place: PlaceRecord | undefined;
    try {
      const { municipioId, bairro } = destinoEntrega;
      const { latitude, longitude } = coordinatesOf(destinoEntrega);
      place = (await Requests.getPlace(placeId, municipioId, bairro, latitude, longitude)).data;
    } catch {
      // As good as not found.
    }
    handOver(place);
  };

const favouriteLoads = latestOnly();

export const getPlacesFavoritos = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const area = selectDeliveryArea(getState());
  if (!area) return;
  const load = favouriteLoads.begin();
  dispatch({ type: PLACE_ACTIONS.PLACES_FAVORITOS_LOADING, payload: true });
  try {
    const { municipioId, bairro, latitude, longitude } = area;
    const { r, data } = await Requests.getAllPlaceFavoritoByUsuario(bairro, latitude, longitude, municipioId);
    if (!r) throw new Error();
    if (load.isCurrent() && isCurrentArea(getState(), area)) {
      dispatch({ type: PLACE_ACTIONS.PLACES_FAVORITOS_FETCHED, payload: listOf(data ?? []) });
    }
  } catch {
    // The favourites stay.
    if (load.isCurrent()) dispatch({ type: PLACE_ACTIONS.PLACES_FAVORITOS_FAILED, payload: true });
  }
  if (load.isCurrent()) dispatch({ type: PLACE_ACTIONS.PLACES_FAVORITOS_LOADING, payload: false });
};

type PlaceView = Omit<
  PlaceViewInfo,
  'placeIsOpen' | 'placeEvaluation' | 'clickSourceListPosition' | 'isExclusivo' | 'pagamentoOnlineIsAtivo'
> & { place: Pick<PlaceRecord, '_id'> & Partial<PlaceRecord> };

/** Records that a place's profile was opened, and from where. */
export const registerPlaceAnalytics =
  ({ place, ...view }: PlaceView): AppThunk =>
  (dispatch, getState) => {
    try {
      const info: PlaceViewInfo = {
        placeIsOpen: place.isAberto,
        placeEvaluation: place.notaAvaliacao ? String(place.notaAvaliacao) : '0.0',
        clickSourceList: view.clickSourceList,
        clickSourceListPosition: String(getState().places.placeIndexInList + 1),
        isExclusivo: place.isExclusivo,
        pagamentoOnlineIsAtivo: place.pagamentoOnlineIsAtivo,
        categoryInitials: view.categoryInitials || undefined,
        searchTerm: view.searchTerm,
        listName: view.listName,
        listType: view.listType,
        positionInList: view.positionInList,
        viewSource: view.viewSource,
        viewPosition: view.viewPosition,
        viewAux: view.viewAux,
        municipioId: view.municipioId,
        municipioNome: view.municipioNome,
        municipioUf: view.municipioUf,
      };
      // Nobody waits for the record, nor misses a lost one.
      Requests.registraPlaceProfileView(place._id, info).catch(() => undefined);
      AnalyticsAdapter.registerScreenView('PlaceProfileScreen');
    } catch (failure) {
      dispatch(sendError(eventFailureText('placeActions.registerPlaceAnalytics()', failure), 66));
    }
  };
