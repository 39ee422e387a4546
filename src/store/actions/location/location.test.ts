import { device } from '@/platform/device';
import { permissions } from '@/platform/permissions';
import { phone } from '@/platform/phone';
import { position } from '@/platform/position';
import { storage } from '@/platform/storage';
import type { Banner, PlaceRecord } from '@/records';
import appEventBus, { TD_EVENTS } from '@/services/events';
import { localStorageItems } from '@/services/storage';
import type { AppStore } from '@/store';
import { openStore, sharedMarketplace, signIn } from '@/testing/marketplace';
import { PLACE_ACTIONS } from '../../actionTypes';
import { selectDeliveryAddress } from '../../selectors';
import { BARRA, FEIRA } from '../../testing/signedInStore';
import { setBanners } from '../bannersActions';
import {
  getLocation,
  replaceDestinoEntrega,
  runGps,
  setDestinoEntrega,
  setMunicipioDisponivel,
} from '../locationActions';

const sandbox = sharedMarketplace();
let store: AppStore;

beforeEach(() => {
  store = openStore();
});

const location = () => store.getState().location;
const located = () => sandbox.log.list({ path: '/usuarios/locate' }).map(({ body }) => body);

describe('the current address', () => {
  const changed = jest.fn();
  appEventBus.addListener(TD_EVENTS.DESTINO_ENTREGA_FETCHED, changed);
  beforeEach(() => changed.mockClear());

  test('is kept for its person, told to the server and announced', async () => {
    const { _id } = await signIn(store, sandbox, '0004');
    store.dispatch({
      type: PLACE_ACTIONS.PLACES_FETCHED,
      payload: { places: [{ _id: 'of the address before' } as PlaceRecord] },
    });
    expect(await store.dispatch(setDestinoEntrega(BARRA))).toBe(true);

    expect(location()).toMatchObject({ destinoEntrega: BARRA, municipioDisponivel: true });
    expect(store.getState().places.placesList).not.toContainEqual({ _id: 'of the address before' });
    expect(await localStorageItems.destinoEntrega.get(_id)).toEqual(BARRA);
    expect(await localStorageItems.destinoEntrega.get()).toBeNull();
    expect(changed).toHaveBeenCalledTimes(1);
    expect(phone.push).toMatchObject({ tags: { municipioId: BARRA.municipioId } });
    expect(located()).toEqual([{ municipioId: BARRA.municipioId, municipioNome: 'Salvador', municipioUf: 'BA' }]);
  });

  test('names its city by one id in both places', async () => {
    await store.dispatch(setDestinoEntrega({ ...BARRA, municipioId: '' }));
    expect(location().destinoEntrega).toEqual(BARRA);
  });

  test('without coordinates has still to be completed', async () => {
    const { latitudeLongitude: _, ...incomplete } = BARRA;
    await localStorageItems.destinoEntrega.set(BARRA);
    store.dispatch({
      type: PLACE_ACTIONS.PLACES_FETCHED,
      payload: { places: [{ _id: 'of the address before' } as PlaceRecord] },
    });
    expect(await store.dispatch(setDestinoEntrega(incomplete))).toBeUndefined();
    expect(store.getState().places.placesList).toEqual([]);
    expect(location()).toMatchObject({ destinoEntrega: incomplete });
    expect(await storage.getItem('TD_USUARIO_ENDERECO_ENTREGA')).toBe('null');
    expect(changed).not.toHaveBeenCalled();
  });

  test.each([null, {}])('as %j stands for none that is served', async (nowhere) => {
    await localStorageItems.destinoEntrega.set(BARRA);
    store.dispatch(setMunicipioDisponivel(false, { nome: 'Itabuna', uf: 'BA' }));
    store.dispatch(setBanners([{ titulo: 'of the address before' } as Banner]));
    expect(await store.dispatch(setDestinoEntrega(nowhere))).toBe(true);
    expect(location()).toMatchObject({ destinoEntrega: nowhere, municipioDisponivel: false });
    expect(location().municipioIndisponivelData).toBeUndefined();
    expect(store.getState().banners.locationBanners).toEqual([]);
    expect(selectDeliveryAddress(store.getState())).toBeNull();
    expect(await localStorageItems.destinoEntrega.get()).toEqual(BARRA);
    expect(changed).not.toHaveBeenCalled();
  });

  test('is the one chosen last, whichever choice is told first', async () => {
    await Promise.all([store.dispatch(setDestinoEntrega(FEIRA)), store.dispatch(setDestinoEntrega(BARRA))]);
    expect(location()).toMatchObject({ destinoEntrega: BARRA });
    expect(await localStorageItems.destinoEntrega.get()).toEqual(BARRA);
    expect(located()).toHaveLength(1);
  });

  test('is the one chosen last, also when an earlier one has been saved at last', () => {
    for (const [chosen, current] of [
      [FEIRA, FEIRA],
      [null, BARRA],
    ]) {
      const { destinoEntrega: before } = location();
      if (chosen) void store.dispatch(setDestinoEntrega(chosen));
      store.dispatch(replaceDestinoEntrega(before, BARRA));
      expect(location().destinoEntrega).toEqual(current);
    }
  });
});

describe('a position', () => {
  const ask = jest.spyOn(position, 'getCurrentPosition');
  const fix = { coords: { latitude: -12.9, longitude: -38.5 }, timestamp: 0 };
  const wasExact = () => ask.mock.lastCall?.[0].enableHighAccuracy;

  test('is asked for less exactly once after the phone could not satisfy the request', async () => {
    for (const [code, exactNext] of [
      [5, false],
      [3, true],
      [5, false],
    ] as const) {
      ask.mockRejectedValueOnce({ code, message: '' });
      await expect(runGps()).rejects.toMatchObject({ code });
      ask.mockResolvedValueOnce(fix);
      await expect(runGps()).resolves.toBe(fix);
      expect(wasExact()).toBe(exactNext);
      ask.mockResolvedValueOnce(fix);
      await runGps();
      expect(wasExact()).toBe(true);
    }
  });

  test('asks for the permission where the phone wants to be asked first', async () => {
    const request = jest.spyOn(permissions, 'request').mockResolvedValue('denied');
    ask.mockResolvedValue(fix);
    await getLocation(true);
    expect(request).not.toHaveBeenCalled();

    jest.replaceProperty(device, 'os', 'android');
    await getLocation(false);
    expect(request).not.toHaveBeenCalled();
    // The answer is left to the position service.
    expect(await getLocation(true)).toBe(fix);
    expect(request).toHaveBeenCalledTimes(1);
    request.mockRejectedValue(new Error('no activity'));
    expect(await getLocation(true)).toBe(false);
  });
});
