import { waitFor } from '@testing-library/react-native';
import { apiClient } from '@/services/http';
import { Requests } from '@/services/requests';
import { localStorageItems } from '@/services/storage';
import type { AppStore } from '@/store';
import { openStore, sharedMarketplace, signIn } from '@/testing/marketplace';
import { checkVisitanteToken, ensureVisitanteToken, enterAsGuest } from '../authActions';
import { deepLinkWasOpenedOnPlaceScreen } from '../noticeActions';
import { untilSignedOut } from './signOut';

const STORED = 'guest-77';
const VALIDATION = '/usuarios/visitante-token-v2/valida';
const ISSUANCE = '/usuarios/visitante-token-v2';

const sandbox = sharedMarketplace();
let store: AppStore;

beforeEach(async () => {
  await localStorageItems.visitanteToken.set(STORED);
  store = openStore();
});

const visitante = () => store.getState().auth.visitante;
const notice = () => store.getState().notification;
const sent = (path: string) => sandbox.log.list({ path });

/** In whose name the two clients send now. */
async function speakers(): Promise<(string | undefined)[]> {
  sandbox.log.clear();
  await Promise.all([apiClient.get('/usuarios/onboarding'), Requests.getImgAvatarDefault()]);
  const requests = [...sent('/usuarios/onboarding'), ...sent('/util/img-default/avatar')];
  return [...new Set(requests.map(({ headers }) => headers.authorization))];
}

test('the first start asks for a token with a record of the device', async () => {
  await localStorageItems.visitanteToken.delete();
  await store.dispatch(checkVisitanteToken());

  expect(sent(VALIDATION)).toEqual([]);
  const [{ info }] = sent(ISSUANCE).map(({ body }) => body) as [{ info: object }];
  expect(Object.keys(info).slice(-5)).toEqual([
    'isTablet',
    'apiLevel',
    'lastInstallTime',
    'serialNumber',
    'appBundleVersion',
  ]);
  const token = await localStorageItems.visitanteToken.get();
  expect(visitante()).toEqual({ ...info, token });
  expect(await speakers()).toEqual([`Bearer ${token}`]);
  expect(store.getState().auth.loadingVisitanteToken).toBe(false);
});

test('a token that stops counting before anybody has entered is replaced', async () => {
  await store.dispatch(checkVisitanteToken());
  for (const path of [VALIDATION, '/usuarios/onboarding']) sandbox.rules.add({ path, status: 401 });
  await expect(apiClient.get('/usuarios/onboarding')).rejects.toThrow('401');
  await waitFor(() => expect(visitante()?.token).not.toBe(STORED));
  expect(await speakers()).toEqual([`Bearer ${visitante()?.token}`]);
});

test('a stored token that the server accepts is the guest', async () => {
  expect(await store.dispatch(checkVisitanteToken())).toBe(true);
  expect(visitante()).toEqual({ token: STORED });
  expect(sent(ISSUANCE)).toEqual([]);
});

test.each([
  ['refused', { body: { r: false, errors: ['Token inválido'] } }],
  ['answered with 401', { status: 401 }],
  ['answered with 403', { status: 403 }],
])('a stored token that is %s gives way to a new one, and a guest inside notices nothing', async (_case, rule) => {
  await store.dispatch(enterAsGuest());
  const { location } = store.getState();
  sandbox.rules.add({ path: VALIDATION, ...rule });
  await store.dispatch(checkVisitanteToken());
  await untilSignedOut();
  const token = await localStorageItems.visitanteToken.get();
  expect(token).not.toBe(STORED);
  expect(store.getState().auth).toMatchObject({ visitanteLogado: true, tokenChecked: true, visitante: { token } });
  expect(store.getState().location).toBe(location);
});

test.each([
  ['the check fails', STORED, { path: VALIDATION, status: 500 }],
  ['no token can be issued', null, { path: ISSUANCE, drop: true }],
  ['a token is refused', null, { path: ISSUANCE, body: { r: false, errors: ['Aparelho bloqueado'] } }],
])('when %s, a notice offers another try', async (_case, stored, rule) => {
  if (!stored) await localStorageItems.visitanteToken.delete();
  sandbox.rules.add(rule);
  expect(await store.dispatch(ensureVisitanteToken())).toBeNull();
  expect(notice().apiConnectionErrorOptions?.btnTitle).toBe('Tentar novamente');

  notice().apiConnectionErrorOptions?.fn?.();
  await waitFor(() => expect(visitante()?.token).toBeTruthy());
  expect(notice().apiConnectionError).toBe(false);
});

test('the other try stays on offer when the report of the failure is lost as well', async () => {
  const report = jest.spyOn(Requests, 'registraExecutionException');
  for (const path of [VALIDATION, '/analytics/app/log-error']) sandbox.rules.add({ path, drop: true });
  await store.dispatch(checkVisitanteToken());
  await waitFor(() => expect(report).toHaveBeenCalled());
  await expect(report.mock.results[0]?.value).rejects.toThrow('Network Error');
  expect(notice().apiConnectionErrorOptions?.btnTitle).toBe('Tentar novamente');
});

test('panels that open one after the other share one check', async () => {
  await localStorageItems.visitanteToken.delete();
  sandbox.rules.add({ path: ISSUANCE, delayMs: 30 });
  await Promise.all([store.dispatch(checkVisitanteToken()), store.dispatch(ensureVisitanteToken())]);
  expect(sent(ISSUANCE)).toHaveLength(1);
});

test('a guest enters at once; what needs the token waits for it', async () => {
  sandbox.rules.add({ path: VALIDATION, delayMs: 30 });
  const entry = store.dispatch(enterAsGuest());
  expect(store.getState().auth).toMatchObject({ visitanteLogado: true, tokenChecked: true, visitante: null });

  await entry;
  await waitFor(() => expect(sent('/analytics/visitante-entrada-app')).toHaveLength(1));
  for (const { headers } of sandbox.log.list()) expect(headers.authorization).toBe(`Bearer ${STORED}`);
});

test.each([
  ['after a sign-in', false],
  ['during a slow one', true],
])('a token that arrives %s is kept for later', async (_case, isSlow) => {
  await localStorageItems.visitanteToken.delete();
  const issuance = sandbox.rules.add({ path: ISSUANCE, held: true });
  sandbox.rules.add({ path: '/coupon/active-user', held: isSlow });
  const check = store.dispatch(checkVisitanteToken());
  await waitFor(() => expect(sent(ISSUANCE)).toHaveLength(1));
  store.dispatch(deepLinkWasOpenedOnPlaceScreen({ kind: 'COUPON' }));
  for (const user of sandbox.db.users.where(() => true)) user.isCouponActive = false;
  const signedIn = signIn(store, sandbox, '0002');
  if (isSlow) await waitFor(() => expect(sent('/coupon/active-user')).toHaveLength(1));
  else await signedIn;
  sandbox.rules.release(issuance);
  await check;
  sandbox.rules.release();
  await signedIn;
  expect(await localStorageItems.visitanteToken.get()).toMatch(/^guest-/);
  expect(visitante()).toBeNull();
  expect(await speakers()).toEqual(['Bearer user-0002']);
});
