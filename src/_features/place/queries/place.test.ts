import type { DeliveryAddress } from '@/records';
import { localStorageItems } from '@/services/storage';
import type { AppStore } from '@/store';
import { openStore, sharedMarketplace, signIn } from '@/testing/marketplace';
import { idOf } from '../../../../sandbox/server/ids';
import { fetchPlace } from './place';

const CANTINA = idOf('b1', 1);
const CITY = idOf('c1', 1);
const address = {
  _id: idOf('a2', 1),
  bairro: 'Barra',
  municipioId: CITY,
  municipio: { _id: CITY, nome: 'Salvador', uf: 'BA' },
  latitudeLongitude: { latitude: -13.0079312, longitude: -38.53102 },
} as DeliveryAddress;
const ofAddress = { bairro: 'Barra', municipioId: CITY, latitude: '-13.00793', longitude: '-38.53102' };

const orderAddress = { bairro: 'Pituba', cityId: CITY, latitudeUsuario: -12.5, longitudeUsuario: -38.25 };
const ofOrder = { bairro: 'Pituba', municipioId: CITY, latitude: '-12.5', longitude: '-38.25' };

const sandbox = sharedMarketplace();
let store: AppStore;

beforeEach(async () => {
  store = openStore();
  await signIn(store, sandbox, '0001');
});

const queryFor = async (order?: typeof orderAddress) => {
  const since = sandbox.log.list().at(-1)?.n;
  await store.dispatch(fetchPlace(CANTINA, order));
  return sandbox.log.list({ path: `/places/place-for-app/${CANTINA}`, since })[0]?.query;
};

test.each([
  { to: 'the current address', current: address, stored: null, order: orderAddress, query: ofAddress },
  { to: 'the address of the last visit', current: null, stored: address, order: orderAddress, query: ofAddress },
  { to: 'where an order went', current: null, stored: null, order: orderAddress, query: ofOrder },
  { to: 'nowhere', current: null, stored: null, order: undefined, query: {} },
  {
    to: 'where an order went, from a city that is not served',
    current: {} as DeliveryAddress,
    stored: address,
    order: orderAddress,
    query: ofOrder,
  },
])('a place is asked whether it delivers to $to', async ({ current: payload, stored, order, query }) => {
  const userId = store.getState().auth.usuario?._id ?? '';
  await localStorageItems.destinoEntrega.set(stored, userId);
  store.dispatch({ type: 'SET_DESTINO_ENTREGA', payload });
  expect(await queryFor(order)).toEqual(query);
  expect(await localStorageItems.destinoEntrega.get(userId)).toEqual(stored);
});

test('an address without a position is no address to deliver to', async () => {
  store.dispatch({ type: 'SET_DESTINO_ENTREGA', payload: { ...address, latitudeLongitude: undefined } as never });
  await expect(queryFor()).rejects.toThrow('no coordinates');
});
