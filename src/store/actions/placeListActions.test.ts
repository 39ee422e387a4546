/*
 * Runs the loads of the home's place list, and of the blocks around it, against a store and a
 * shared test marketplace, and checks what the store holds afterwards. Tests queue answers with
 * `sandbox.rules.add`, dispatch a load, then read the state or the log of requests. A held answer
 * waits for `release`, which lets a test decide the order in which two answers arrive. The first
 * group covers paging and its resets; the second covers blocks that must go with their address,
 * yet outlast a failed reload.
 */
import { waitFor } from '@testing-library/react-native';
import type { DeliveryAddress, Municipio, PlaceProduct, PlaceRecord } from '@/records';
import { sharedMarketplace } from '@/testing/marketplace';
import { LOCATION_ACTIONS, PLACE_ACTIONS, PRODUTO_ACTIONS } from '../actionTypes';
import { changesOf } from '../testing/changesOf';
import { BARRA, FEIRA, signedInStore } from '../testing/signedInStore';
import { getPlacesFavoritos } from './placeActions';
import {
  fetchFirstOrderPlace,
  fetchPlacesByPagamentoOnline,
  fetchPlacesByTagBusca,
  fetchPlacesCategorias,
  fetchPlacesData,
  fetchPlacesPagined,
  fetchProdutosSazonal,
  nextPageFetchPlacesPagined,
  resetPlaceByDestinoEntrega,
} from './placeListActions';

const PAGE_PATH = '/api/places/app/pagined-tag-categoria';

const sandbox = sharedMarketplace();

function open(digits?: string) {
  const opened = signedInStore(sandbox, digits);
  const { dispatch, state } = opened;
  // `places` and `ids` are functions so that each call reads the state of that moment; a value
  // taken here would stay as it was before the loads.
  return {
    ...opened,
    places: () => state().places,
    ids: () => state().places.placesList.map(({ _id }) => _id),
    deliverTo: (address: Partial<DeliveryAddress> | null) =>
      dispatch({ type: LOCATION_ACTIONS.SET_DESTINO_ENTREGA, payload: address }),
  };
}

const page = (...ids: string[]) => ({ data: ids.map((_id) => ({ _id })), totalCount: 50 });
const offsets = () => sandbox.log.list({ path: PAGE_PATH }).map(({ query }) => query.offset);

describe('the home list', () => {
  test('grows page by page until an empty one, and starts again after a reset', async () => {
    const { dispatch, places } = open();
    await dispatch(fetchPlacesPagined());
    expect(sandbox.log.list({ path: PAGE_PATH })[0]?.query).toEqual({
      municipioId: BARRA.municipioId,
      bairro: 'Barra',
      limit: '21',
      offset: '0',
      latitude: '-13.00555',
      longitude: '-38.5268',
    });
    // The flag is true while more may come. At 21 a page, 47 places fill offsets 0, 21 and 42 (21
    // + 21 + 5); only the empty answer at 63 turns the flag false, and it still counts as page 4.
    while (places().shouldNotFetchMorePlaces) await dispatch(nextPageFetchPlacesPagined());
    expect(places()).toMatchObject({ page: 4, placesLoading: false });
    expect(places().placesList).toHaveLength(47);

    dispatch(fetchPlacesData(true));
    // `fetchPlacesData` returns no promise, but it sets the loading flag before it returns, so
    // this wait cannot pass on the old false.
    await waitFor(() => expect(places().placesLoading).toBe(false));
    expect(places()).toMatchObject({ page: 1, shouldNotFetchMorePlaces: true });
    expect(places().placesList).toHaveLength(21);
    expect(offsets()).toEqual(['0', '21', '42', '63', '0']);
  });

  test('keeps a repeated place where it stood, with its new record', async () => {
    const { dispatch, places, ids } = open();
    sandbox.rules.add({ path: PAGE_PATH, body: page('a', 'b') });
    await dispatch(fetchPlacesPagined());
    sandbox.rules.add({ path: PAGE_PATH, body: { data: [{ _id: 'a', isAberto: true }, { _id: 'c' }] } });
    await dispatch(nextPageFetchPlacesPagined());
    expect(ids()).toEqual(['a', 'b', 'c']);
    expect(places().placesList[0]).toEqual({ _id: 'a', isAberto: true });
  });

  test('asks for a page again when it did not arrive', async () => {
    const { dispatch, places, state } = open();
    await dispatch(fetchPlacesPagined());
    // This answer serves one request. The page stays at 1, so the next call asks for offset 21
    // again and gets it.
    sandbox.rules.add({ path: PAGE_PATH, status: 500 });
    await dispatch(nextPageFetchPlacesPagined());
    expect(places()).toMatchObject({ page: 1, placesLoading: false });
    expect(state().system.debugErrorCodeIdentifier).toEqual([10]);
    await dispatch(nextPageFetchPlacesPagined());
    expect(places().page).toBe(2);
    expect(offsets()).toEqual(['0', '21', '21']);
  });

  test('goes on where it ended after a refresh that failed', async () => {
    const { dispatch, places } = open();
    await dispatch(fetchPlacesPagined());
    await dispatch(nextPageFetchPlacesPagined());
    // The failed refresh asks for page 1 but leaves page 2 on record, so the next page is the
    // third: (3 - 1) * 21 = 42.
    sandbox.rules.add({ path: PAGE_PATH, status: 500 });
    dispatch(fetchPlacesData(true));
    await waitFor(() => expect(places().placesLoading).toBe(false));
    await dispatch(nextPageFetchPlacesPagined());
    expect(offsets()).toEqual(['0', '21', '0', '42']);
  });

  test('is emptied by a reset that finds nothing', async () => {
    const { dispatch, places } = open();
    await dispatch(fetchPlacesPagined());
    sandbox.rules.add({ path: PAGE_PATH, body: page() });
    await dispatch(fetchPlacesPagined(true));
    expect(places()).toMatchObject({ placesList: [], shouldNotFetchMorePlaces: false, placesLoading: false });
  });

  test('takes no page of a former address, nor one from before a reset', async () => {
    const { dispatch, places, ids, deliverTo } = open();
    // The delay leaves time to change the address before the answer comes. Its places are then
    // dropped, yet the loading flag still goes off, as no newer load has taken it over.
    sandbox.rules.add({ path: PAGE_PATH, body: page('former'), delayMs: 60 });
    const former = dispatch(fetchPlacesPagined());
    deliverTo(FEIRA);
    await former;
    expect(places()).toMatchObject({ placesList: [], placesLoading: false });

    const first = sandbox.rules.add({ path: PAGE_PATH, body: page('old'), held: true });
    sandbox.rules.add({ path: PAGE_PATH, body: page('new'), held: true });
    const old = dispatch(fetchPlacesPagined());
    dispatch(resetPlaceByDestinoEntrega());
    expect(places().placesLoading).toBe(false);
    const next = dispatch(fetchPlacesPagined());
    // Lets only the old answer through. It belongs to the list from before the reset, so it may
    // neither fill the new one nor switch off the loading flag of the request still held.
    sandbox.rules.release(first);
    await old;
    expect(places()).toMatchObject({ placesList: [], placesLoading: true });
    sandbox.rules.release();
    await next;
    expect(ids()).toEqual(['new']);
    expect(places().placesLoading).toBe(false);
  });

  // The first two stop at the check for a position and change nothing. The third has a position
  // but no usable area, so the city is marked as not available; still no request goes out.
  test.each([
    ['no address', null, {}],
    ['an address without a position', { ...BARRA, latitudeLongitude: undefined }, {}],
    [
      'an address without a city id',
      { ...BARRA, municipio: { nome: 'Aracaju', uf: 'SE' } as Municipio },
      { location: { municipioDisponivel: false } },
    ],
  ])('asks nothing for %s', async (_name, address, changes) => {
    const { dispatch, state, deliverTo } = open();
    deliverTo(address);
    // Taken after the address change, so that the comparison shows only what the load itself did.
    const before = state();
    await dispatch(fetchPlacesPagined());
    expect(changesOf(before, state())).toEqual(changes);
    expect(offsets()).toEqual([]);
  });
});

describe('what stands around the home list', () => {
  test('is loaded for the address, and gone with it', async () => {
    const { dispatch, places, state, deliverTo } = open('0002');
    dispatch(fetchPlacesData());
    await waitFor(() => expect(state().banners.locationBanners).not.toEqual([]));
    await waitFor(() => expect(places().firstOrderPlace).toHaveLength(1));
    await waitFor(() => expect(state().produtos.produtosSazonais).not.toEqual([]));
    await waitFor(() => expect(places().placesLoading).toBe(false));
    expect(places().placesCategoriasList.length).toBeGreaterThan(2);
    expect(places().placesTagBusca).toHaveLength(10);
    expect(places().placeTagBuscaTotalCount).toBeGreaterThan(10);
    // `fetchPlacesData` does not load the favourites but does clear them for another area, so one
    // is put in by hand.
    dispatch({ type: PLACE_ACTIONS.PLACES_FAVORITOS_FETCHED, payload: [{ _id: 'favourite' } as PlaceRecord] });

    // With the new area's loads failing, empty blocks can only come from the clearing, not from
    // empty answers.
    sandbox.rules.add({ path: '/places/municipio/*/categorias/app-v3', status: 500 });
    sandbox.rules.add({ path: '/api/places/app/pagined-tag-busca-v2', status: 500 });
    sandbox.rules.add({ path: '/places/*/valida-place-primeiro-pedido', status: 500 });
    sandbox.rules.add({ path: '/api/places/app/banner-ativos-v2', status: 500 });
    deliverTo(FEIRA);
    dispatch(fetchPlacesData());
    // Sorting without a comparer goes by text, which puts 73 before 8. The tag search reports 8;
    // the categories and the first-order places fail without a report.
    await waitFor(() => expect([...state().system.debugErrorCodeIdentifier].sort()).toEqual([73, 8]));
    expect(places()).toMatchObject({
      placesCategoriasList: [],
      placesTagBusca: [],
      firstOrderPlace: [],
      placesFavoritos: [],
    });
    expect(state().banners.locationBanners).toEqual([]);
    expect(state().cashback.isCashbackVisible).toBe(false);
  });

  test.each([
    ['fails', { status: 500 }],
    ['is refused', { body: { r: false, errors: ['Não'] } }],
    ['is cut off', { body: '{"data":[{"_id":', headers: { 'content-type': 'application/json' } }],
  ])('stays, like the list, when its next load for the same address %s', async (_case, outcome) => {
    const { dispatch, places } = open('0002');
    const loadAll = () =>
      Promise.all([
        dispatch(fetchPlacesPagined(true)),
        dispatch(fetchPlacesCategorias()),
        dispatch(fetchPlacesByPagamentoOnline()),
        dispatch(fetchFirstOrderPlace()),
        dispatch(getPlacesFavoritos()),
      ]);
    await loadAll();
    const before = places();
    sandbox.rules.add({ path: '/*/*/*/*', times: 0, ...outcome });
    sandbox.rules.add({ path: '/*/*/*', times: 0, ...outcome });
    // The categories path has five segments, one more than the longest pattern above, so it needs
    // a rule of its own.
    sandbox.rules.add({ path: '/places/municipio/*/categorias/app-v3', ...outcome });
    await loadAll();
    expect(places()).toEqual({ ...before, placesFavoritosFailed: true });
    expect(places().firstOrderPlace).toHaveLength(1);
  });

  test('is not taken from an answer that a newer one has overtaken', async () => {
    const { dispatch, places } = open();
    const tagged = (_id: string) => ({ data: [{ _id } as PlaceRecord], totalCount: 1 });
    // The first search is held and the second answers at once, so the older answer arrives last
    // and must be ignored.
    sandbox.rules.add({ path: '/api/places/app/pagined-tag-busca-v2', body: tagged('first'), held: true });
    sandbox.rules.add({ path: '/api/places/app/pagined-tag-busca-v2', body: tagged('second') });
    const first = dispatch(fetchPlacesByTagBusca('FRETE_GRATIS', 10, 0));
    await dispatch(fetchPlacesByTagBusca('CASHBACK_ATIVO', 10, 0));
    sandbox.rules.release();
    await first;
    expect(places()).toMatchObject({ placesTagBusca: [{ _id: 'second' }], placeTagBuscaLoading: false });
  });

  // An answer that is not an array and a request that throws take different branches, told apart
  // by the codes 11 and 12.
  test.each([
    ['a reply that is no list', { body: { r: false } }, 11],
    ['a failure', { status: 500 }, 12],
  ])('keeps its seasonal products after %s, which is reported', async (_name, outcome, code) => {
    const { dispatch, state } = open();
    dispatch({ type: PRODUTO_ACTIONS.PRODUTOS_SAZONAIS_FETCHED, payload: [{ _id: 'p' } as PlaceProduct] });
    sandbox.rules.add({ path: '/api/places/app/sazonal', ...outcome });
    await dispatch(fetchProdutosSazonal());
    expect(state().produtos.produtosSazonais).toEqual([{ _id: 'p' }]);
    expect(state().system.debugErrorCodeIdentifier).toEqual([code]);
  });
});
