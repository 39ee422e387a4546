import { waitFor } from '@testing-library/react-native';
import { apiClient } from '@/services/http';
import { pause } from '@/services/inTime';
import { localStorageItems } from '@/services/storage';
import type { AppStore } from '@/store';
import { openStore, sharedMarketplace } from '@/testing/marketplace';
import { verificarAuth } from '../authActions';

const TOKEN = 'user-0002';

const sandbox = sharedMarketplace();
let store: AppStore;

beforeEach(async () => {
  await localStorageItems.token.set(TOKEN);
  store = openStore();
});

/** What the person sees once the check has ended. */
function screen() {
  const { auth, notification } = store.getState();
  if (auth.tokenChecked) return auth.usuario?.token ? 'home' : 'sign-in';
  if (notification.apiConnectionError) return notification.apiConnectionErrorOptions?.btnTitle;
  return notification.screen;
}

test('without a stored session the sign-in screens open, and nothing is sent', async () => {
  await localStorageItems.token.delete();
  await store.dispatch(verificarAuth());
  expect(screen()).toBe('sign-in');
  expect(sandbox.log.list()).toEqual([]);
});

test('a stored session opens the home, with the address that the person used last', async () => {
  const usuarioId = sandbox.db.users.find(({ token }) => token === TOKEN)?._id ?? '';
  const [address] = sandbox.db.addresses.where((one) => one.usuarioId === usuarioId);
  await localStorageItems.destinoEntrega.set(address as never, usuarioId);

  // The person is there before the check counts as done: no other screen shows in between.
  const seen = new Set<string>();
  const unsubscribe = store.subscribe(() => void seen.add(String(screen())));
  await store.dispatch(verificarAuth());
  unsubscribe();

  expect([...seen]).not.toContain('sign-in');
  expect(screen()).toBe('home');
  expect(store.getState().location.destinoEntrega?._id).toBe(address?._id);
  expect(sandbox.log.list({ path: '/usuarios/token' })[0]?.headers).toMatchObject({
    authorization: `Bearer ${TOKEN}`,
    nohandler: 'true',
  });
});

const PAGE = '<!doctype html><title>Wi-Fi</title>';
const HTML = { 'content-type': 'text/html' };
const MUST_UPDATE = { r: false, errors: ['USUARIO_DEVE_ATUALIZAR_O_APLICATIVO'] };

test.each([
  ['the session has expired', { status: 401 }, 'sign-in'],
  ['the session is forbidden', { status: 403 }, 'sign-in'],
  ['there is no such person', { status: 404 }, 'sign-in'],
  ['the answer is empty', { status: 200 }, 'sign-in'],
  ['a public network answers with a page of its own', { body: PAGE, headers: HTML }, 'Tentar novamente'],
  ['the session is refused', { body: { r: false, errors: ['Conta bloqueada'] } }, 'sign-in'],
  ['the app is too old', { body: MUST_UPDATE }, 'MUST_UPDATE_APP_MODAL'],
  ['the server is closed', { status: 503 }, 'MANUTENCAO'],
  ['the server fails', { status: 500 }, 'Tentar novamente'],
  ['no answer comes', { drop: true }, 'Tentar novamente'],
])('when %s, the person gets a screen that leads on', async (_case, rule, expected) => {
  sandbox.rules.add({ path: '/usuarios/token', ...rule });
  await store.dispatch(verificarAuth());
  // Nothing that is still under way may take the screen back.
  await pause(50);
  expect(screen()).toBe(expected);
  // A refused session stays on the device: the next start asks again.
  expect(await localStorageItems.token.get()).toBe(TOKEN);
});

test('the notice of a failed check tries again', async () => {
  sandbox.rules.add({ path: '/usuarios/token', drop: true });
  await store.dispatch(verificarAuth());
  store.getState().notification.apiConnectionErrorOptions?.fn?.();
  expect(store.getState().notification.apiConnectionError).toBe(false);
  await waitFor(() => expect(screen()).toBe('home'));
});

test('nothing is sent in the name of a person whose session was refused', async () => {
  sandbox.rules.add({ path: '/usuarios/token', body: { r: false, errors: ['Conta bloqueada'] } });
  await store.dispatch(verificarAuth());
  await apiClient.get('/usuarios/onboarding');
  expect(sandbox.log.list({ path: '/usuarios/onboarding' })[0]?.headers.authorization).toBeUndefined();
});
