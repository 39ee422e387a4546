/*
 * Fills the store for the home screen with places, page by page, and with the blocks around them:
 * categories, a tag strip, seasonal products and first-order places. `fetchPlacesData` clears what
 * belongs to a former area, then starts the loads without waiting for them. A load notes the area
 * or address it asks for, and stores the answer only if that is still the current one and no newer
 * load or list has replaced it. These checks rest on module-level `latestOnly` trackers, shared by
 * all callers. A failed load leaves earlier data in place, and only the newest of its kind may
 * switch a loading flag off.
 */
import { isPeriodoSazonal, PAGAMENTO_ONLINE_DISPONIVEL } from '@/config/constants';
import type { PlaceRecord } from '@/records';
import { listOf } from '@/services/dataOf';
import { latestOnly } from '@/services/latest';
import { Requests } from '@/services/requests';
import type { AppThunk } from '@/store';
import { PLACE_ACTIONS, PRODUTO_ACTIONS } from '../actionTypes';
import { selectSignedInUsuario } from '../selectors';
import { getBanners, setBanners } from './bannersActions';
import { setIsCashbackVisible } from './cashbackActions';
import { type DeliveryArea, isCurrentArea, selectDeliveryArea } from './deliveryArea';
import { failureText, sendError } from './errorActions';
import { setMunicipioDisponivel } from './municipioActions';

export const setPlacesLoading = (loading: boolean) => ({ type: PLACE_ACTIONS.PLACES_LOADING, payload: loading });

export const setFirstOrderPlace = (places: PlaceRecord[]) => ({
  type: PLACE_ACTIONS.SET_FIRST_ORDER_PLACE,
  payload: places,
});

const setPlacesList = (places: PlaceRecord[]) => ({ type: PLACE_ACTIONS.PLACES_FETCHED, payload: { places } });

const setPage = (page: number) => ({ type: PLACE_ACTIONS.PLACELIST_CHANGE_PAGE, payload: page });

/**
 * True means that another page may exist, whatever the action type says; `fetchPage` sends false
 * once a page comes back empty.
 */
const setMayHaveMorePlaces = (mayHaveMore: boolean) => ({
  type: PLACE_ACTIONS.SHOULD_NOT_FETCH_MORE_PLACES,
  payload: mayHaveMore,
});

/** A place keeps its position and takes its newer record. */
const mergePlaces = (listed: PlaceRecord[], page: PlaceRecord[]): PlaceRecord[] => [
  ...new Map([...listed, ...page].map((place) => [place._id, place])).values(),
];

const pageLoads = latestOnly();

/** Every reset begins another list: pages that were asked for before it are dropped. */
const lists = latestOnly();
/**
 * Stands for the list being built. It is replaced on a reset, so a load must keep the one it
 * started with to learn whether it is outdated.
 */
let list = lists.begin();

/**
 * Loads one page and merges it into the list, or puts it in the list's place. Two trackers are at
 * work: `list` decides whether the places are still wanted, `pageLoads` only who ends the loading
 * flag. A page overtaken by another page of the same list is thus still merged.
 */
const fetchPage =
  (page: number, replace: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { location, places } = getState();
    if (!location.destinoEntrega?.latitudeLongitude) return;
    const area = selectDeliveryArea(getState());
    dispatch(setMunicipioDisponivel(area !== null));
    if (!area) return;

    if (replace) list = lists.begin();
    const listAskedFor = list;
    const load = pageLoads.begin();
    const isWanted = () => listAskedFor.isCurrent() && isCurrentArea(getState(), area);
    dispatch(setPlacesLoading(true));
    try {
      const { municipioId, bairro, latitude, longitude } = area;
      const { limit } = places;
      // Pages count from 1: with a limit of 21, page 1 starts at 0 and page 3 at 42.
      const offset = (page - 1) * limit;
      const reply = await Requests.getPlaceByMunicipioIdV2(
        municipioId,
        bairro,
        undefined,
        limit,
        offset,
        latitude,
        longitude,
      );
      const data = listOf(reply.data);
      if (isWanted()) {
        // Read again after the wait: another page may have arrived meanwhile, and merging into the
        // older `places` would lose it.
        const { placesList, page: lastPage } = getState().places;
        // Only an empty page ends the list. A short one, such as 5 of 21, leaves the flag alone
        // and costs one more request.
        if (data.length === 0) dispatch(setMayHaveMorePlaces(false));
        if (replace) dispatch(setPlacesList(data));
        else if (data.length > 0) dispatch(setPlacesList(mergePlaces(placesList, data)));
        // An empty page counts too. Without `replace` the number only grows: a reload of page 2
        // that lands after page 3 leaves it at 3.
        if (replace || page > lastPage) dispatch(setPage(page));
      }
    } catch (failure) {
      // The list and the page number are untouched, so the next call asks for the same page again.
      // The failure is reported even if the answer was no longer wanted.
      dispatch(sendError(`placeActions.fetchPlacesPagined(). ${failureText(failure)}`, 10));
    }
    if (load.isCurrent()) dispatch(setPlacesLoading(false));
  };

/** Loads the page on record again, merged into the list or in place of it. */
export const fetchPlacesPagined =
  (replace = false): AppThunk<Promise<void>> =>
  (dispatch, getState) =>
    dispatch(fetchPage(getState().places.page, replace));

/**
 * The page on record moves only when an answer is taken. A second call before that asks for the
 * same page, and merging by `_id` keeps its places from appearing twice.
 */
export const nextPageFetchPlacesPagined = (): AppThunk<Promise<void>> => (dispatch, getState) =>
  dispatch(fetchPage(getState().places.page + 1, false));

export const resetPlaceByDestinoEntrega = (): AppThunk => (dispatch) => {
  dispatch(forgetFormerArea());
  list = lists.begin();
  // Drops what is still under way for the old list, however late its answer comes.
  pageLoads.begin();
  // The calls above made every running page load outdated, so none of them will switch the flag
  // off; it has to happen here.
  dispatch(setPlacesLoading(false));
  dispatch(setMayHaveMorePlaces(true));
  dispatch(setPage(1));
  dispatch(setPlacesList([]));
};

const categoryLoads = latestOnly();

export const fetchPlacesCategorias = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const area = selectDeliveryArea(getState());
  if (!area) return;
  const load = categoryLoads.begin();
  dispatch({ type: PLACE_ACTIONS.PLACES_CATEGORIAS_LOADING, payload: true });
  try {
    const categorias = listOf((await Requests.getPlaceCategoriaByMunicipioId(area.municipioId, area.bairro)) ?? []);
    if (load.isCurrent() && isCurrentArea(getState(), area)) {
      dispatch({ type: PLACE_ACTIONS.PLACES_CATEGORIAS_FETCHED, payload: categorias });
    }
  } catch {
    // The categories stay.
  }
  if (load.isCurrent()) dispatch({ type: PLACE_ACTIONS.PLACES_CATEGORIAS_LOADING, payload: false });
};

/**
 * One tracker for all tags, since they share one place in the store: the latest search wins,
 * whichever tag it was for.
 */
const tagLoads = latestOnly();

export const fetchPlacesByTagBusca =
  (tag: string, limit: number, offset: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!getState().location.destinoEntrega) return;
    const area = selectDeliveryArea(getState());
    if (!area) {
      dispatch(setMunicipioDisponivel(false));
      return;
    }
    const load = tagLoads.begin();
    dispatch({ type: PLACE_ACTIONS.PLACES_BY_TAG_BUSCA_LOADING, payload: true });
    try {
      const { municipioId, bairro, latitude, longitude } = area;
      const reply = await Requests.getPlaceByMunicipioIdAndBairroAndTag(
        municipioId,
        bairro,
        tag,
        limit,
        offset,
        latitude,
        longitude,
      );
      if (load.isCurrent() && isCurrentArea(getState(), area)) {
        dispatch({ type: PLACE_ACTIONS.PLACES_BY_TAG_BUSCA_FETCHED, payload: { ...reply, data: listOf(reply.data) } });
      }
    } catch (failure) {
      dispatch(sendError(`placeActions.fetchPlacesByTagBusca(${tag}). ${failureText(failure)}`, 8));
    }
    if (load.isCurrent()) dispatch({ type: PLACE_ACTIONS.PLACES_BY_TAG_BUSCA_LOADING, payload: false });
  };

export const fetchPlacesByPagamentoOnline = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (selectDeliveryArea(getState())?.bairro) await dispatch(fetchPlacesByTagBusca(PAGAMENTO_ONLINE_DISPONIVEL, 10, 0));
};

const seasonalLoads = latestOnly();

export const fetchProdutosSazonal = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const area = selectDeliveryArea(getState());
  if (!area) return;
  const load = seasonalLoads.begin();
  const { municipioId, bairro, latitude, longitude } = area;
  try {
    const resultRequest = await Requests.getProdutosSazonais(municipioId, bairro, latitude, longitude);
    // Anything but an array is reported with code 11 and a failed request with 12; both leave the
    // products as they are. The reports go out even when a newer load has begun.
    if (Array.isArray(resultRequest)) {
      if (load.isCurrent() && isCurrentArea(getState(), area)) {
        dispatch({ type: PRODUTO_ACTIONS.PRODUTOS_SAZONAIS_FETCHED, payload: resultRequest });
      }
      return;
    }
    const report = JSON.stringify({ resultRequest, municipioId, bairro });
    dispatch(
      sendError(
        `placeActions.fetchProdutosSazonal(). ${report}\n O APP NÃO DEU CRASH, PROBLEMA DEVE SER ANALISADO \n`,
        11,
      ),
    );
  } catch (failure) {
    const report = `${JSON.stringify({ municipioId, bairro })} ${failureText(failure)}`;
    dispatch(
      sendError(
        `placeActions.fetchProdutosSazonal(). ${report} *O APP NÃO DEU CRASH, PROBLEMA DEVE SER ANALISADO*`,
        12,
      ),
    );
  }
};

const firstOrderLoads = latestOnly();

const setFirstOrderPlaceLoading = (loading: boolean) => ({
  type: PLACE_ACTIONS.FIRST_ORDER_PLACE_LOADING,
  payload: loading,
});

export const fetchFirstOrderPlace = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { destinoEntrega } = getState().location;
  const usuarioId = selectSignedInUsuario(getState())?._id;
  if (!destinoEntrega || !usuarioId) return;
  const load = firstOrderLoads.begin();
  dispatch(setFirstOrderPlaceLoading(true));
  try {
    const { r, data } = await Requests.getFirstOrderPlace({ enderecoEntregaId: destinoEntrega._id }, usuarioId);
    // The request names an address, not an area, so moving to another address in the same area
    // also makes the answer outdated.
    const isSameAddress = getState().location.destinoEntrega?._id === destinoEntrega._id;
    if (r && load.isCurrent() && isSameAddress) dispatch(setFirstOrderPlace(listOf(data)));
  } catch {
    // The places stay.
  }
  if (load.isCurrent()) dispatch(setFirstOrderPlaceLoading(false));
};

/** The area whose banners, categories, strips and offers the store holds. */
let areaOnShow: DeliveryArea | null = null;

/**
 * Clears what the home shows beside its list if it belongs to another area than the current one: it must not stay there
 * until the new area's has loaded, or when that fails.
 */
const forgetFormerArea = (): AppThunk => (dispatch, getState) => {
  // Must come before the next line, which overwrites the area it compares with. With no area
  // recorded, as on the first run, the blocks are cleared.
  const isSameArea = areaOnShow !== null && isCurrentArea(getState(), areaOnShow);
  areaOnShow = selectDeliveryArea(getState());
  if (isSameArea) return;
  dispatch({ type: PLACE_ACTIONS.PLACES_CATEGORIAS_FETCHED, payload: [] });
  dispatch({ type: PLACE_ACTIONS.PLACES_BY_TAG_BUSCA_FETCHED, payload: { data: [] } });
  dispatch({ type: PLACE_ACTIONS.PLACES_FAVORITOS_FETCHED, payload: [] });
  dispatch({ type: PRODUTO_ACTIONS.PRODUTOS_SAZONAIS_FETCHED, payload: [] });
  dispatch(setFirstOrderPlace([]));
  dispatch(setIsCashbackVisible(false));
  dispatch(setBanners([]));
};

const blockLoads = latestOnly();

const waitForBlocks =
  (loads: Promise<void>[]): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const load = blockLoads.begin();
    dispatch({ type: PLACE_ACTIONS.HOME_BLOCKS_LOADING, payload: true });
    // `allSettled` waits for failures as well and does not reject, so one failed block neither
    // ends the wait early nor leaves the flag on.
    await Promise.allSettled(loads);
    if (load.isCurrent()) dispatch({ type: PLACE_ACTIONS.HOME_BLOCKS_LOADING, payload: false });
  };

/** Starts everything that the home shows for the current address. */
export const fetchPlacesData =
  (reset = false): AppThunk =>
  (dispatch) => {
    try {
      dispatch(forgetFormerArea());
      if (reset) dispatch(setMayHaveMorePlaces(true));
      // The places go first: the person came for them, and every request takes its time to be sent.
      dispatch(reset ? fetchPage(1, true) : fetchPlacesPagined());
      const blocks = [dispatch(fetchPlacesCategorias()), dispatch(fetchPlacesByPagamentoOnline())];
      // Not one of the blocks above the places: it stands among them.
      dispatch(fetchFirstOrderPlace());
      blocks.push(dispatch(getBanners()));
      if (isPeriodoSazonal) blocks.push(dispatch(fetchProdutosSazonal()));
      // Only these blocks keep the home's block flag on; the list and the first-order places have
      // flags of their own.
      dispatch(waitForBlocks(blocks));
    } catch (failure) {
      dispatch(sendError(`placeActions.fetchPlacesData(). ${failureText(failure)}`, 13));
    }
  };
