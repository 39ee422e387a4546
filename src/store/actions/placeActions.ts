import type { Id, PlaceRecord, PlaceViewInfo } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { listOf } from '@/services/dataOf';
import { latestOnly } from '@/services/latest';
import { Requests } from '@/services/requests';
import type { AppThunk } from '@/store';
import { PLACE_ACTIONS } from '../actionTypes';
import { selectDeliveryAddress } from '../selectors';
import type { DeepLink } from '../slices/notification';
import { statusOf } from './auth/failures';
import { coordinatesOf, isCurrentArea, selectDeliveryArea } from './deliveryArea';
import { eventFailureText, sendError } from './errorActions';
import { deepLinkRedirectedFromPlaceScreen, openBranchPlaceNaoAchadoModal } from './notices/deepLinks';
import { offerRetry } from './notices/offerRetry';

/** Opens a place, and with it the person's cart there. */
export const setPlace = (place: PlaceRecord) => ({ type: PLACE_ACTIONS.SET_PLACE, payload: place });

export const setPlaceListIndex = (index: number) => ({ type: PLACE_ACTIONS.PLACE_INDEX_IN_LIST, payload: index });

/** Checks an id that comes out of a link, and is about to go into the path of a request. */
export const isPlaceId = (id: unknown): id is Id => typeof id === 'string' && /^[\da-f]{24}$/i.test(id);

/** A place, as it is for the current address. Null: there is no such place. Undefined: the request has failed. */
const fetchPlaceData =
  (placeId: Id): AppThunk<Promise<PlaceRecord | null | undefined>> =>
  async (_dispatch, getState) => {
    const address = selectDeliveryAddress(getState());
    if (!address) return null;
    const { municipioId, bairro } = address;
    const { latitude, longitude } = coordinatesOf(address);
    try {
      return (await Requests.getPlace(placeId, municipioId, bairro, latitude, longitude)).data ?? null;
    } catch (failure) {
      return (statusOf(failure) ?? 500) < 500 ? null : undefined;
    }
  };

type PlaceLink = Extract<DeepLink, { kind: 'PLACE' }>;

/**
 * The place that a link leads to. Undefined when a notice has ended the link, or when the person has followed another
 * one meanwhile, or the same one again.
 */
export const loadLinkedPlace =
  (link: PlaceLink, followAgain: () => AppThunk<unknown>): AppThunk<Promise<PlaceRecord | undefined>> =>
  async (dispatch, getState) => {
    const place = await dispatch(fetchPlaceData(link.data.placeId));
    if (getState().notification.deeplink !== link) return undefined;
    if (place) return place;
    if (place === null) dispatch(openBranchPlaceNaoAchadoModal());
    else {
      dispatch(deepLinkRedirectedFromPlaceScreen());
      dispatch(offerRetry(followAgain));
    }
    return undefined;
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
