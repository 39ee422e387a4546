import { waitFor } from '@testing-library/react-native';
import { phone } from '@/platform/phone';
import { push } from '@/platform/push';
import { storage } from '@/platform/storage';
import type { CheckInInfo, Usuario } from '@/records';
import { HttpClientAdapter } from '@/services/http/HttpClientAdapter';
import { pause } from '@/services/inTime';
import { localStorageItems } from '@/services/storage';
import type { AppStore } from '@/store';
import { openStore, sharedMarketplace, signIn } from '@/testing/marketplace';
import { BARRA } from '../../testing/signedInStore';
import { logOut, refreshUsuarioData, sendUserScrAcceptation, setUsuarioData, setVisitanteLogado } from '../authActions';
import { deepLinkWasOpenedOnPlaceScreen } from '../noticeActions';

const sandbox = sharedMarketplace();
let store: AppStore;

beforeEach(async () => {
  phone.records = {};
  await storage.removeItem('notLocation');
  store = openStore();
});

const usuario = () => store.getState().auth.usuario as Usuario;
const sent = (path: string) => sandbox.log.list({ path });
const lastBody = async <Body>(path: string) => {
  await waitFor(() => expect(sent(path)).not.toHaveLength(0));
  return sent(path).at(-1)?.body as Body;
};

const MUST_UPDATE = { r: false, errors: ['USUARIO_DEVE_ATUALIZAR_O_APLICATIVO'] };

test('a person who signs in is known to the server, to pushes and to the statistics', async () => {
  store.dispatch(setVisitanteLogado());
  // The sign-in screens leave pushes switched off.
  push.disablePush(true);
  const { _id, celular, email } = await signIn(store, sandbox, '0004');

  expect(await localStorageItems.token.get()).toBe('user-0004');
  expect(HttpClientAdapter.getInstance().getConfiguration().headers).toMatchObject({ 'user-id': _id });
  expect(store.getState().auth).toMatchObject({ usuario: { _id }, usuarioCellphone: celular, visitanteLogado: false });
  expect(phone.records.crashReports).toContainEqual({ kind: 'extra', name: 'usuario.email', value: email });
  expect(await lastBody('/usuarios/notification')).toMatchObject({
    notification: { emailAddress: email, userId: 'browser', notificationsEnabled: true, userSubscriptionEnabled: true },
  });
  expect(phone.push).toMatchObject({ externalUserId: _id, disabled: false, tags: { usuarioId: _id } });
  await waitFor(() => expect(store.getState().auth.municipiosScrIsVisible).not.toHaveLength(0));
});

test('only the choice "false" of this device switches pushes off', async () => {
  const { _id } = await signIn(store, sandbox, '0004');
  await localStorageItems.userIsSubscribedToOneSignal.set(false, _id);
  await signIn(store, sandbox, '0004');
  await waitFor(() => expect(phone.push).toMatchObject({ disabled: true }));
  await localStorageItems.userIsSubscribedToOneSignal.delete(_id);
});

describe('somebody who came by a coupon link', () => {
  const withoutCoupons = () => {
    const user = sandbox.db.users.find(({ token }) => token === 'user-0004');
    if (user) user.isCouponActive = false;
    store.dispatch(deepLinkWasOpenedOnPlaceScreen({ kind: 'COUPON' }));
  };

  test.each([200, 500])('gets coupons, also when the server answers %i', async (status) => {
    withoutCoupons();
    sandbox.rules.add({ path: '/coupon/active-user', status, body: { r: status === 200 } });
    await signIn(store, sandbox, '0004');
    expect(usuario().isCouponActive).toBe(true);
    expect(sent('/coupon/active-user')).toHaveLength(1);
  });

  test('is not brought back by the answer after a log-out', async () => {
    withoutCoupons();
    sandbox.rules.add({ path: '/coupon/active-user', held: true });
    const adoption = signIn(store, sandbox, '0004');
    await store.dispatch(logOut());
    sandbox.rules.release();
    await adoption;
    expect(usuario()).toBeNull();
  });
});

describe('a refresh', () => {
  const refresh = () => store.dispatch(refreshUsuarioData(false, 'nao'));

  test('takes over what the server may have changed, and nothing else', async () => {
    const before = await signIn(store, sandbox, '0004');
    const changed = { nome: 'Davi R.', email: 'novo@exemplo.com', gender: 'Outros', cashbackAtivo: false, hints: {} };
    sandbox.rules.add({ path: '/usuarios/token', delayMs: 30, body: { ...before, token: 'another', ...changed } });
    const refreshed = refresh();
    // What the app changed meanwhile stays.
    store.dispatch(setUsuarioData({ ...usuario(), isNuPayAuthorized: true }));
    const { nome, email, gender } = changed;
    expect(await refreshed).toEqual({ ...before, nome, email, gender, isNuPayAuthorized: true });
    expect(usuario()).toEqual(await refreshed);
  });

  test.each([
    ['a must-update answer', { body: MUST_UPDATE }, 'nobody'],
    ['a refusal', { body: { r: false, errors: ['Conta bloqueada'] } }, 'nobody'],
    ['an empty answer', { status: 200 }, 'the same'],
    ['a failing server', { status: 500 }, 'the same'],
    ['no answer', { drop: true }, 'the same'],
  ])('settles after %s', async (_case, rule, expected) => {
    const before = await signIn(store, sandbox, '0004');
    sandbox.rules.add({ path: '/usuarios/token', ...rule });
    expect(await refresh()).toEqual(expected === 'nobody' ? null : before);
    expect(usuario()).toEqual(before);
  });

  test('signs out whoever has an expired session', async () => {
    await signIn(store, sandbox, '0004');
    sandbox.rules.add({ path: '/usuarios/token', status: 401 });
    refresh();
    await waitFor(() => expect(usuario()).toBeNull());
  });

  test('answered after a log-out adopts nobody', async () => {
    await signIn(store, sandbox, '0004');
    sandbox.rules.add({ path: '/usuarios/token', held: true });
    refresh();
    await store.dispatch(logOut());
    sandbox.rules.release();
    await pause(100);
    expect(usuario()).toBeNull();
  });
});

describe('a check-in', () => {
  const player = () => phone.position as { set(next: object | null): void };
  afterEach(() => player().set(null));

  test('tells where the person is and where their deliveries go', async () => {
    await storage.setItem('notLocation', 'nao');
    player().set({ latitude: -12.9, longitude: -38.5 });
    const user = sandbox.db.users.find(({ token }) => token === 'user-0004');
    await localStorageItems.destinoEntrega.set(BARRA, user?._id);
    await signIn(store, sandbox, '0004');
    const { info } = await lastBody<{ info: CheckInInfo }>('/usuarios/check-in');
    expect(info).toMatchObject({
      latitude: -12.9,
      longitude: -38.5,
      municipioId: BARRA.municipioId,
      municipioUf: 'BA',
    });
    expect(info.timezone).toMatch(/T\d\d:\d\d:\d\d-03:00$/);
    expect(await storage.getItem('notLocation')).toBeNull();
    await localStorageItems.destinoEntrega.delete(user?._id);
  });

  test('does without a position, and remembers that there was none', async () => {
    player().set({ code: 1, message: 'refused' });
    await signIn(store, sandbox, '0004');
    const { info } = await lastBody<{ info: CheckInInfo }>('/usuarios/check-in');
    expect(info).toMatchObject({ latitude: 0, longitude: 0 });
    expect(info).not.toHaveProperty('municipioId');
    expect(await storage.getItem('notLocation')).toBe('nao');
  });
});

test('no report of a failure tells the token', async () => {
  for (const path of [
    '/usuarios/check-in',
    '/usuarios/notification',
    '/usuarios/token',
    '/usuarios/*/aceitar-analise-scr',
  ]) {
    sandbox.rules.add({ path, status: 500 });
  }
  await signIn(store, sandbox, '0004');
  await store.dispatch(refreshUsuarioData(false, 'nao'));
  await store.dispatch(sendUserScrAcceptation(true, false));
  // Check-in, push registration, refresh and consent.
  await waitFor(() => expect(sent('/analytics/app/log-error')).toHaveLength(4));
  const texts = sent('/analytics/app/log-error').map(({ body }) => body);
  expect(JSON.stringify([texts, phone.records])).not.toContain('user-0004');
});
