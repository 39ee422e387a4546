import type { Id, PlaceRecord, PlaceViewInfo } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { listOf } from '@/services/dataOf';
import { latestOnly } from '@/services/latest';
import { Requests } from '@/services/requests';
import type { AppThunk } from '@/store';
import { PLACE_ACTIONS } from '../actionTypes';
import { selectDeliveryAddress } from '../selectors';
import { coordinatesOf, isCurrentArea, selectDeliveryArea } from './deliveryArea';
import { eventFailureText, sendError } from './errorActions';

/** Opens a place, and with it the person's cart there. */
export const setPlace = (place: PlaceRecord) => ({ type: PLACE_ACTIONS.SET_PLACE, payload: place });

export const setPlaceListIndex = (index: number) => ({ type: PLACE_ACTIONS.PLACE_INDEX_IN_LIST, payload: index });

/** The id comes out of a link, and goes into a path. */
export const isPlaceId = (id: unknown): id is Id => typeof id === 'string' && /^[\da-f]{24}$/i.test(id);

/** The place that a link names, for the current address. Undefined where there is none, or where it did not arrive. */
export const fetchPlaceData =
  (placeId: Id): AppThunk<Promise<PlaceRecord | undefined>> =>
  async (_dispatch, getState) => {
    const address = selectDeliveryAddress(getState());
    if (!address) return undefined;
    const { municipioId, bairro } = address;
    const { latitude, longitude } = coordinatesOf(address);
    try {
      return (await Requests.getPlace(placeId, municipioId, bairro, latitude, longitude)).data;
    } catch {
      return undefined;
    }
  };

const favouriteLoads = latestOnly();

/** `isQuiet`: the list on show stays there until the new one has arrived. */
export const getPlacesFavoritos =
  (isQuiet = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const area = selectDeliveryArea(getState());
    if (!area) return;
    const load = favouriteLoads.begin();
    if (!isQuiet) dispatch({ type: PLACE_ACTIONS.PLACES_FAVORITOS_LOADING, payload: true });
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
