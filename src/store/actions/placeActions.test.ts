import type { PlaceRecord } from '@/records';
import { pause } from '@/services/inTime';
import { sharedMarketplace } from '@/testing/marketplace';
import { idOf } from '../../../sandbox/server/ids';
import { changesOf } from '../testing/changesOf';
import { signedInStore } from '../testing/signedInStore';
import { getPlacesFavoritos, registerPlaceAnalytics, setPlace, setPlaceListIndex } from './placeActions';

const PLACE = idOf('b1', 1);

const sandbox = sharedMarketplace();

const place = (_id: string, members: Partial<PlaceRecord> = {}) => ({ _id, ...members }) as PlaceRecord;

test('opening a place opens its cart', () => {
  const { dispatch, state } = signedInStore(sandbox);
  const before = state();
  dispatch(setPlace(place('a')));
  expect(changesOf(before, state())).toEqual({ places: { place: { _id: 'a' }, openCartPlaceId: 'a' } });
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
    while (sandbox.log.list({ path }).length < 2) await pause(5);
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
