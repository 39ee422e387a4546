import type { PlaceRecord } from '@/records';
import { navigate } from '@/services/navigation';
import { openMarketplace } from '@/testing/marketplace';
import type { Sandbox } from '../../../sandbox/server';
import { idOf } from '../../../sandbox/server/ids';
import { BRANCH_ACTIONS, LOCATION_ACTIONS, PLACE_ACTIONS } from '../actionTypes';
import { changesOf } from '../testing/changesOf';
import { FEIRA, signedInStore } from '../testing/signedInStore';
import {
  fetchPlaceData,
  getPlacesFavoritos,
  registerPlaceAnalytics,
  setPlace,
  setPlaceListIndex,
} from './placeActions';

jest.mock('@/services/navigation', () => ({
  ...jest.requireActual('@/services/navigation'),
  navigate: jest.fn(),
}));

const PLACE = idOf('b1', 1);
const PLACE_PATH = `/places/place-for-app/${PLACE}`;

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await openMarketplace();
});
afterAll(() => sandbox.close());
beforeEach(() => {
  sandbox.rules.remove();
  sandbox.log.clear();
  jest.mocked(navigate).mockClear();
});

const place = (_id: string, members: Partial<PlaceRecord> = {}) => ({ _id, ...members }) as PlaceRecord;

test('opening a place opens its cart', () => {
  const { dispatch, state } = signedInStore(sandbox);
  const before = state();
  dispatch(setPlace(place('a')));
  expect(changesOf(before, state())).toEqual({ places: { place: { _id: 'a' }, openCartPlaceId: 'a' } });
});

describe('the open place read again', () => {
  test('takes the fresh record, and so does the home list', async () => {
    const { dispatch, state } = signedInStore(sandbox);
    dispatch({
      type: PLACE_ACTIONS.PLACES_FETCHED,
      payload: { places: [place(PLACE, { isAberto: true }), place('b')] },
    });
    dispatch(setPlace(place(PLACE, { nomeExibicao: 'Antigo', tempoEntrega: 'x' })));
    sandbox.rules.add({
      path: PLACE_PATH,
      body: { r: true, data: place(PLACE, { nomeExibicao: 'Novo', isAberto: false }) },
    });
    await dispatch(fetchPlaceData(PLACE));
    expect(state().places.place).toEqual({ _id: PLACE, nomeExibicao: 'Novo', tempoEntrega: 'x', isAberto: false });
    expect(state().places.placesList).toEqual([{ _id: PLACE, isAberto: false }, { _id: 'b' }]);
  });

  test('is not laid over a place opened meanwhile', async () => {
    const { dispatch, state } = signedInStore(sandbox);
    dispatch(setPlace(place(PLACE)));
    const late = dispatch(fetchPlaceData(PLACE));
    dispatch(setPlace(place('other')));
    await late;
    expect(state().places.place).toEqual({ _id: 'other' });
  });

  test('says nothing about another address', async () => {
    const { dispatch, state } = signedInStore(sandbox);
    dispatch(setPlace(place(PLACE)));
    const late = dispatch(fetchPlaceData(PLACE));
    dispatch({ type: LOCATION_ACTIONS.SET_DESTINO_ENTREGA, payload: FEIRA });
    await late;
    expect(state().places.place).toEqual({ _id: PLACE });
  });

  test('leaves a home list without it as it is', async () => {
    const { dispatch, state } = signedInStore(sandbox);
    dispatch({ type: PLACE_ACTIONS.PLACES_FETCHED, payload: { places: [place('b')] } });
    const { placesList } = state().places;
    await dispatch(fetchPlaceData(PLACE));
    expect(state().places.placesList).toBe(placesList);
  });
});

describe('a place from a link', () => {
  const open = () => {
    const opened = signedInStore(sandbox);
    opened.dispatch({ type: BRANCH_ACTIONS.APP_WAS_OPENED_WITH_DEEP_LINK, payload: true });
    return opened;
  };

  test('opens its profile from the home list', async () => {
    const { dispatch, state } = open();
    await dispatch(fetchPlaceData(PLACE, true));
    expect(navigate).toHaveBeenCalledWith('placeProfile', {
      place: expect.objectContaining({ _id: PLACE }),
      clickSourceList: 'LINK_DIRETO',
      listType: 'SHARE_LINK_PLACE',
    });
    expect(state().nav.appOpenedWithDeepLink).toBe(false);
    expect(state().notification.screen).toBe('');
  });

  test('is kept for the prompt that asks about it', async () => {
    const { dispatch, state } = open();
    await dispatch(fetchPlaceData(PLACE, true, true));
    expect(state().nav.branchPlaceToBeOpenedByModal._id).toBe(PLACE);
    expect(state().notification.branchPlaceIsBeingFetched).toBe(false);
    expect(navigate).not.toHaveBeenCalled();
  });

  test.each([
    ['is not known', PLACE, { body: { r: false } }, 1],
    ['does not arrive', PLACE, { status: 500 }, 1],
    ['has an id that is none', '../usuarios/token', {}, 0],
  ])('that %s ends in a notice', async (_name, placeId, outcome, requests) => {
    const { dispatch, state } = open();
    sandbox.rules.add({ path: PLACE_PATH, ...outcome });
    await dispatch(fetchPlaceData(placeId, true, true));
    expect(state().nav.appOpenedWithDeepLink).toBe(false);
    expect(state().notification).toMatchObject({ screen: 'BRANCH_PLACE_NAO_ACHADO', branchPlaceIsBeingFetched: false });
    expect(sandbox.log.list()).toHaveLength(requests);
  });

  test('ends in the same notice at once without an address', async () => {
    const { dispatch, state } = open();
    dispatch({ type: LOCATION_ACTIONS.SET_DESTINO_ENTREGA, payload: null });
    await dispatch(fetchPlaceData(PLACE, true));
    expect(state().notification.screen).toBe('BRANCH_PLACE_NAO_ACHADO');
  });
});

test('the favourites stay when they cannot be read', async () => {
  const { dispatch, state } = signedInStore(sandbox);
  sandbox.rules.add({ path: '/api/places/app/favoritos', body: { r: true, data: [place('a')] } });
  await dispatch(getPlacesFavoritos());
  sandbox.rules.add({ path: '/api/places/app/favoritos', status: 500 });
  await dispatch(getPlacesFavoritos());
  expect(state().places).toMatchObject({ placesFavoritos: [{ _id: 'a' }], placesFavoritosLoading: false });
});

describe('the record of a view', () => {
  test('says where the place stood, counted from one', async () => {
    const { dispatch } = signedInStore(sandbox);
    dispatch(setPlaceListIndex(2));
    dispatch(
      registerPlaceAnalytics({ place: place(PLACE, { isAberto: true, notaAvaliacao: 4.5 }), categoryInitials: '' }),
    );
    dispatch(registerPlaceAnalytics({ place: place(PLACE, { isAberto: false }), listType: 'GLOBAL_SEARCH' }));
    const path = `/analytics/registra-place-show/${PLACE}`;
    while (sandbox.log.list({ path }).length < 2) await new Promise((done) => setTimeout(done, 5));
    expect(sandbox.log.list({ path }).map(({ body }) => (body as { info: unknown }).info)).toEqual([
      { placeIsOpen: true, placeEvaluation: '4.5', clickSourceListPosition: '3' },
      { placeIsOpen: false, placeEvaluation: '0.0', clickSourceListPosition: '3', listType: 'GLOBAL_SEARCH' },
    ]);
  });

  test('without a place is reported', () => {
    const { dispatch, state } = signedInStore(sandbox);
    dispatch(registerPlaceAnalytics({ place: undefined as unknown as PlaceRecord }));
    expect(state().system.debugErrorCodeIdentifier).toEqual([66]);
  });
});
