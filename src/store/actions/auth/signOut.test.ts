import { waitFor } from '@testing-library/react-native';
import { phone } from '@/platform/phone';
import { storage } from '@/platform/storage';
import type { CashbackBalance } from '@/records';
import { queryClient } from '@/services/cache';
import { apiClient } from '@/services/http';
import { HttpClientAdapter } from '@/services/http/HttpClientAdapter';
import { localStorageItems } from '@/services/storage';
import type { AppStore } from '@/store';
import { CASHBACK_ACTIONS, EGG_TYPES, SYSTEM_ACTIONS } from '@/store/actionTypes';
import { openStore, sharedMarketplace, signIn } from '@/testing/marketplace';
import { checkVisitanteToken, enterAsGuest, logOut, setTokenChecked } from '../authActions';
import { setClientsToken } from './clientHeaders';
import { untilSignedOut } from './signOut';

const sandbox = sharedMarketplace();
let store: AppStore;

beforeEach(() => {
  store = openStore();
});

const ADDRESS = 'TD_USUARIO_ENDERECO_ENTREGA';
const KEPT = ['TD_VISITANTE_TOKEN', 'USER_HAS_SEEN_ONBOARDING', 'ORDER_SUGGESTIONS', 'notLocation', 'highAccuracy'];
const OF_SESSION = ['TD_USUARIO_TOKEN', 'TD_LOGINCODE_REQUESTED', 'TD_USUARIO_CELULAR', 'DEV_URL'];
const OF_PERSON = [
  'USER_HAS_SEEND_EMAIL_MODAL',
  'USER_HAS_SEEN_EDIT_PRODUCT_BANNER',
  'USER_HAS_SEE_NEW_CART_LIST_MODAL',
  'USER_HAS_SEEN_PICPAY_MODAL',
  'SHOW_CASHBACK_BALANCE',
];

async function remaining(keys: string[]): Promise<string[]> {
  const values = await Promise.all(keys.map(storage.getItem));
  return keys.filter((_, index) => values[index] !== null);
}

test('a person who leaves takes what the device kept for them, and leaves the rest', async () => {
  const { _id } = await signIn(store, sandbox, '0002');
  const own = [...OF_PERSON, ADDRESS].map((key) => key + _id);
  const choice = `USER_IS_SUBSCRIBED_TO_ONESIGNAL${_id}`;
  const keys = [...OF_SESSION, ...own, ...KEPT, ADDRESS, choice];
  for (const key of keys) await storage.setItem(key, 'true');

  await store.dispatch(logOut());
  expect(await remaining(keys)).toEqual([...KEPT, ADDRESS, choice]);
});

test('a guest who leaves keeps the token of the device', async () => {
  await localStorageItems.visitanteToken.set('guest-7');
  await store.dispatch(enterAsGuest());
  const keys = [...OF_SESSION, ADDRESS, ...KEPT];
  for (const key of keys) await storage.setItem(key, 'true');

  await store.dispatch(logOut());
  expect(await remaining(keys)).toEqual(KEPT);
  expect(store.getState().auth).toMatchObject({ visitanteLogado: false, visitante: null, tokenChecked: false });
});

test('nothing of the former person is left for the next one', async () => {
  const { egg, cashback, system } = store.getState();
  await signIn(store, sandbox, '0002');
  store.dispatch({
    type: CASHBACK_ACTIONS.SET_CASHBACK_AVAILABLE_BALANCE,
    payload: { currencyValue: 12 } as CashbackBalance,
  });
  store.dispatch({ type: CASHBACK_ACTIONS.SET_IS_CASHBACK_VISIBLE, payload: true });
  store.dispatch({ type: SYSTEM_ACTIONS.SET_ACTUAL_PEDIDO, payload: { codigo: 'AB12' } });
  store.dispatch({ type: SYSTEM_ACTIONS.PEDIDOS_CORRENTES_COUNT, payload: 2 });
  store.dispatch({ type: EGG_TYPES.SET_PERGUNTA_MOTIVO, payload: 'Por quê?' });
  store.dispatch({ type: EGG_TYPES.SET_SURVEY_FLAGS, payload: { isSurveyReplied: true } });
  queryClient.setQueryData(['SAVED_CARDS'], ['**** 1111']);

  await store.dispatch(logOut());
  const state = store.getState();
  expect(state.auth.usuario).toBeNull();
  expect(state.egg).toEqual(egg);
  expect(state.cashback).toEqual(cashback);
  expect(state.system.actualPedido).toEqual(system.actualPedido);
  expect(state.system.usuarioPedidosCorrentesCount).toBe(system.usuarioPedidosCorrentesCount);
  expect(queryClient.getQueryData(['SAVED_CARDS'])).toBeUndefined();
  expect(phone.push).toMatchObject({ disabled: true });
});

test('statistics and crash reports name the former person no more', async () => {
  await signIn(store, sandbox, '0004');
  phone.records = {};
  await store.dispatch(logOut());
  expect(phone.records.analytics).toEqual([
    { service: 'segment', kind: 'reset' },
    { service: 'firebase', kind: 'user', name: null },
  ]);
  expect(phone.records.crashReports).toEqual([
    { kind: 'user', user: null },
    { kind: 'extra', name: 'usuario.celular', value: undefined },
    { kind: 'extra', name: 'usuario.email', value: undefined },
  ]);
});

test('the clients speak for nobody at once, so that a guest who comes meanwhile stays', async () => {
  await signIn(store, sandbox, '0002');
  const end = store.dispatch(logOut());
  const { headers } = HttpClientAdapter.getInstance().getConfiguration();
  expect(Object.keys(headers)).toEqual(['appVersion']);
  expect(apiClient.headers).not.toHaveProperty('user-id');

  setClientsToken('guest-8');
  await end;
  sandbox.log.clear();
  await apiClient.get('/usuarios/onboarding');
  expect(sandbox.log.list({ path: '/usuarios/onboarding' })[0]?.headers.authorization).toBe('Bearer guest-8');
});

test('several refused requests end the session once, and nobody is left to hear of them', async () => {
  await signIn(store, sandbox, '0002');
  sandbox.rules.add({ path: '/usuarios/onboarding', status: 401, times: 2 });
  phone.records = {};
  const tellFailure = jest.fn();
  for (let request = 0; request < 2; request++) apiClient.get('/usuarios/onboarding').catch(tellFailure);
  await waitFor(() => expect(store.getState().auth.usuario).toBeNull());
  expect(tellFailure).not.toHaveBeenCalled();
  const isReset = (entry: unknown) => (entry as { kind: string }).kind === 'reset';
  expect(phone.records.analytics?.filter(isReset)).toHaveLength(1);
});

test('a refusal before anybody has entered leaves the first screens alone', async () => {
  await store.dispatch(checkVisitanteToken());
  store.dispatch(setTokenChecked());
  sandbox.rules.add({ path: '/usuarios/onboarding', status: 403 });
  await expect(apiClient.get('/usuarios/onboarding')).rejects.toThrow('403');
  await untilSignedOut();
  expect(store.getState().auth).toMatchObject({ tokenChecked: true, visitante: { token: expect.any(String) } });
});
