/*
 * Checks what happens when the app returns to the foreground, and a few small system actions:
 * dialling a number, loading the default picture and the payment methods, and reporting errors.
 * Each test builds a store with a signed-in person, dispatches actions, then reads the state, the
 * requests logged by the shared marketplace, or what `phone` recorded. `returnTo` sets the screen
 * and sends the app to the background, so a test starts at the moment of return.
 */
import { waitFor } from '@testing-library/react-native';
import { phone } from '@/platform/phone';
import type { RouteName } from '@/services/navigation/routeParams';
import { localStorageItems } from '@/services/storage';
import { sharedMarketplace } from '@/testing/marketplace';
import { AUTH_ACTIONS, NAV_ACTIONS } from '../actionTypes';
import { signedInStore } from '../testing/signedInStore';
import { sendError } from './errorActions';
import {
  entrandoEmBackground,
  entrandoEmForeground,
  getAvatarDefault,
  getFormasPagamento,
  getFormasPagamentoByPlaceId,
  phoneNumberAction,
} from './systemActions';

const sandbox = sharedMarketplace();
// `phone` is one object for the whole file; without this, calls and alerts of one test would count
// in the next.
beforeEach(() => {
  phone.records = {};
});

const CAMPAIGNS = '/engagement/campanhas/usuario/*/municipio/*/next';
const sent = (path: string) => sandbox.log.list({ path });

describe('back in the foreground', () => {
  function returnTo(routeName: RouteName | undefined, digits?: string) {
    const opened = signedInStore(sandbox, digits);
    const { dispatch } = opened;
    if (routeName) dispatch({ type: NAV_ACTIONS.NAVIGATION_SCREEN_CHANGE, payload: { routeName } });
    dispatch(entrandoEmBackground());
    return opened;
  }

  test.each([undefined, 'LoginScreen', 'InsertPhoneCode', 'SplashScreen'] as const)(
    'on %s nothing happens',
    (routeName) => {
      const { dispatch, state } = returnTo(routeName);
      const before = state();
      dispatch(entrandoEmForeground());
      // `toBe` asks for the very same object, so even an action that rebuilt the state with equal
      // values would fail here.
      expect(state()).toBe(before);
    },
  );

  test('nothing happens for a guest either', () => {
    const { dispatch, state } = returnTo('placeLista');
    dispatch({ type: AUTH_ACTIONS.CLEAR_AUTH });
    dispatch({ type: AUTH_ACTIONS.SET_VISITANTE_LOGADO, payload: true });
    const before = state();
    dispatch(entrandoEmForeground());
    expect(state()).toBe(before);
  });

  test('the first orders are read again on their list', async () => {
    const { dispatch, state } = returnTo('meusPedidos');
    dispatch(entrandoEmForeground());
    // Cleared at once, before the orders arrive.
    expect(state().system.backgroundAt).toBeNull();
    await waitFor(() => expect(state().system.pedidos).toHaveLength(10));
  });

  test('a person with an e-mail address gets the next campaign', async () => {
    const { dispatch, state } = returnTo('placeLista', '0010');
    dispatch(entrandoEmForeground());
    await waitFor(() => expect(state().egg.NPSCampaignModalIsVisible).toBe(true));
    expect(state().egg.perguntaEscala).not.toBe('');
  });

  test('a person without one is asked for it, once', async () => {
    const { dispatch, state, usuario } = returnTo('placeLista', '0002');
    dispatch(entrandoEmForeground());
    await waitFor(() => expect(state().nav.emailModalMustAppear).toBe(true));
    // The question about the e-mail address comes instead of the campaign, not along with it.
    expect(sent(CAMPAIGNS)).toEqual([]);

    // The mark is stored under the person's id; with it set, the second return goes on to the
    // campaign.
    await localStorageItems.userHasSeenEmailModal.set(true, usuario._id);
    dispatch(entrandoEmForeground());
    await waitFor(() => expect(sent(CAMPAIGNS)).toHaveLength(1));
    expect(state().nav.emailModalMustAppear).toBe(false);
  });
});

test('a number that the device cannot call is copied and shown', async () => {
  const { dispatch } = signedInStore(sandbox);
  await dispatch(phoneNumberAction('7133334444'));
  expect(phone.records).toEqual({ opened: ['tel:+557133334444'] });

  // Makes the device turn down `tel:` links, which leads to the clipboard. The copy holds bare
  // digits, while the message shows them grouped.
  (phone.opener as { refuse(prefix: string): void }).refuse('tel:');
  await dispatch(phoneNumberAction('71988887777'));
  expect(phone.records.copied).toEqual(['71988887777']);
  await waitFor(() => expect(phone.records.alerts).toHaveLength(1));
  expect(phone.records.alerts?.[0]).toMatchObject({
    title: 'Número copiado para área de transferência',
    message: 'Vá até o discador do seu celular e cole o número que foi copiado \n(71) 9 8888-7777',
  });
});

test('the default picture is asked for until it is there', async () => {
  const { dispatch, state } = signedInStore(sandbox);
  const path = '/util/img-default/avatar';
  sandbox.rules.add({ path, status: 500 });
  // The first attempt fails, the second stores the picture, and the third finds it and sends
  // nothing: two requests for three calls.
  for (const _attempt of [1, 2, 3]) await dispatch(getAvatarDefault());
  expect(state().system.avatarDefault?.publicId).toBeTruthy();
  expect(sent(path)).toHaveLength(2);
});

test('the payment methods are those asked for last', async () => {
  const { dispatch, state } = signedInStore(sandbox);
  // Held back so that the general methods arrive after the place's, although they were asked for
  // first.
  sandbox.rules.add({ path: '/util/formas-pagamento-img', body: { GERAL: {} }, held: true });
  sandbox.rules.add({ path: '/util/forma-pagamento/*', body: { DO_LUGAR: {} } });
  const general = dispatch(getFormasPagamento());
  await dispatch(getFormasPagamentoByPlaceId('a'));
  sandbox.rules.release();
  await general;
  expect(state().system.formasPagamento).toEqual({ DO_LUGAR: {} });
});

test.each([undefined, { r: false, errors: ['Erro'] }])('the ways to pay stay when the answer is %j', async (body) => {
  const { dispatch, state } = signedInStore(sandbox);
  await dispatch(getFormasPagamento());
  const known = state().system.formasPagamento;
  sandbox.rules.add({ path: '/util/formas-pagamento-img', status: 200, body });
  await dispatch(getFormasPagamento());
  // An empty answer or a refusal must leave the same object in the store, not an equal copy.
  expect(state().system.formasPagamento).toBe(known);
});

test('an error is reported once in a run, with the device behind it', async () => {
  const { dispatch, state } = signedInStore(sandbox);
  const path = '/analytics/app/log-error';
  sandbox.rules.add({ path, status: 500 });
  dispatch(sendError('lost', 1));
  dispatch(sendError('told', 2));
  // Repeats code 1 with another text. The code decides, so this one is neither recorded nor sent,
  // and two requests remain.
  dispatch(sendError('again', 1));
  expect(state().system.debugErrorCodeIdentifier).toEqual([1, 2]);
  await waitFor(() => expect(sent(path)).toHaveLength(2));
  const reports = sent(path).map(({ body }) => (body as { data: string }).data);
  expect(reports.find((report) => report.includes('told'))).toMatch(
    /^\n {10}told\n {10}app-version:1\.59\.0 -- systemName: .* -- isEmulator: (true|false)\n {8}$/,
  );
});
