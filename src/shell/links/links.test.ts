import type { BranchLinkParams } from '@/platform/links';
import type { PushNotificationPayload } from '@/platform/push';
import { settings } from '@/platform/settings';
import type { Usuario } from '@/records';
import appEventBus, { TD_EVENTS } from '@/services/events';
import { pause } from '@/services/inTime';
import { Requests } from '@/services/requests';
import { type AppStore, setupStore } from '@/store';
import { logOut } from '@/store/actions/authActions';
import { AUTH_ACTIONS, LOCATION_ACTIONS, NAV_ACTIONS } from '@/store/actionTypes';
import { changesOf } from '@/store/testing/changesOf';
import { BARRA } from '@/store/testing/signedInStore';
import { idOf } from '../../../sandbox/server/ids';
import { handleLinkEvent } from './handleLinkEvent';
import { readOrderAddress } from './orderAddress';
import { onNotificationOpened } from './pushOpened';
import { onNotificationReceived } from './pushReceived';

const PLACE_ID = idOf('b1', 1);
const ANA = idOf('a1', 1);

const ROUTES = {
  closed: undefined,
  home: 'placeLista',
  signIn: 'LoginScreen',
  onboarding: 'Onboarding',
  firstAddress: 'WHERE_TO_DELIVER',
  unservedCity: 'placeLista',
  elsewhereInUnservedCity: 'meusPedidos',
  elsewhere: 'meusPedidos',
} as const;
type Where = keyof typeof ROUTES;

const addressAt = (where: Where) => {
  if (where === 'firstAddress') return null;
  return /unservedCity/i.test(where) ? {} : BARRA;
};

/** The app when a link arrives, with nobody signed in. */
function appAt(where: Where): AppStore {
  const store = setupStore();
  store.dispatch({ type: LOCATION_ACTIONS.SET_DESTINO_ENTREGA, payload: addressAt(where) });
  const routeName = ROUTES[where];
  if (routeName) store.dispatch({ type: NAV_ACTIONS.NAVIGATION_SCREEN_CHANGE, payload: { routeName } });
  return store;
}

/** What an event changes of what people see, or of what waits for the home list. */
async function outcomeOf(store: AppStore, act: () => void) {
  const before = store.getState();
  act();
  // The app looks for the stored session first.
  await pause(0);
  const { notification, nav } = changesOf(before, store.getState());
  return { ...notification, ...nav };
}

const tap = (where: Where, params: BranchLinkParams) => {
  const store = appAt(where);
  return outcomeOf(store, () => store.dispatch(handleLinkEvent({ params })));
};

const ASKED = { screen: 'MODAL_DO_YOU_WANT_TO_VISIT_DEEP_LINK' };
const SIGN_IN = { screen: 'LOGIN_NECESSARY_TO_OPEN_DEEP_LINK' };
const NOT_FOUND = { screen: 'BRANCH_PLACE_NAO_ACHADO' };
const COVER = { screen: 'BRANCH_LINK_FOI_ABERTO_TELA_INICIAL' };
const FRETE = { listaNome: 'Frete grátis', listaTipo: 'FRETE', listaId: 'FRETE' };

const waits = (kind: string, data?: object) => ({ deeplink: { kind, data, stage: 'waiting' } });
const asks = (kind: string, data?: object) => ({ deeplink: { kind, data, stage: 'asked' }, ...ASKED });

describe('a tapped link', () => {
  const CART = { $deeplink_path: 'CART', placeId: PLACE_ID };
  const COUPON = { $deeplink_path: 'COUPON', cupom_code: 'BEMVINDO10' };
  const BANNER = { $deeplink_path: 'BANNER', bannerTitulo: 'Frete grátis', bannerSigla: 'FRETE' };
  const PLACE = { $canonical_identifier: 'placeLink', placeId: PLACE_ID, placeLocalizacao: '{"latitude":-13}' };
  const CARTS = { $deeplink_path: 'CART_LIST' };
  const place = { placeId: PLACE_ID };
  const code = { deepLinkCouponCode: 'BEMVINDO10' };

  test.each<[string, Where, BranchLinkParams, object]>([
    ['cart', 'closed', CART, { ...waits('CART', place), ...SIGN_IN }],
    ['cart', 'home', CART, waits('CART', place)],
    ['cart', 'elsewhere', CART, asks('CART', place)],
    ['cart', 'onboarding', CART, { ...waits('CART', place), ...SIGN_IN }],
    ['cart', 'firstAddress', CART, waits('CART', place)],
    ['coupon', 'closed', COUPON, { ...waits('COUPON'), ...code, ...SIGN_IN }],
    ['coupon', 'home', COUPON, { ...waits('COUPON'), ...code }],
    ['coupon', 'elsewhere', COUPON, { ...asks('COUPON'), ...code }],
    ['promotion', 'closed', BANNER, { ...waits('BANNER', FRETE), ...SIGN_IN }],
    ['promotion', 'elsewhere', BANNER, asks('BANNER', FRETE)],
    ['place', 'home', PLACE, { ...waits('PLACE', place), ...COVER }],
    ['place', 'signIn', PLACE, { ...waits('PLACE', place), ...SIGN_IN }],
    ['place', 'firstAddress', PLACE, waits('PLACE', place)],
    ['place', 'unservedCity', PLACE, NOT_FOUND],
    ['place', 'elsewhereInUnservedCity', PLACE, NOT_FOUND],
    ['cart', 'elsewhereInUnservedCity', CART, NOT_FOUND],
    ['promotion', 'unservedCity', BANNER, NOT_FOUND],
    ['coupon', 'unservedCity', COUPON, { ...waits('COUPON'), ...code }],
    ['list of carts', 'unservedCity', CARTS, NOT_FOUND],
    ['list of carts', 'closed', CARTS, waits('CART_LIST')],
    ['list of carts', 'signIn', CARTS, waits('CART_LIST')],
    ['list of carts', 'elsewhere', CARTS, waits('CART_LIST')],
    ['place that cannot exist', 'signIn', { ...PLACE, placeId: '../users' }, NOT_FOUND],
    ['place that cannot exist', 'home', { ...PLACE, placeId: undefined }, NOT_FOUND],
    ['cart that cannot exist', 'elsewhere', { ...CART, placeId: '1' }, NOT_FOUND],
    ['unknown thing', 'elsewhere', { $deeplink_path: 'toString' }, {}],
  ])('to a %s finds the app %s', async (_name, where, params, expected) => {
    expect(await tap(where, { '+clicked_branch_link': true, ...params })).toEqual({
      ...((expected as { screen?: string }).screen === SIGN_IN.screen && {
        branchLinkLoginIsNecessaryMessage: expect.stringMatching(/^Você precisa/),
      }),
      ...expected,
    });
  });

  test.each<[string, BranchLinkParams]>([
    ['was not tapped', { '+clicked_branch_link': false }],
    ['is none of the service', { '+non_branch_link': 'https://example.com' }],
    ['only opens the app', { initialScreen: 'true' }],
    ['is the root address', { '~referring_link': 'https://tarvodelivery.app.link/' }],
  ])('that %s changes nothing', async (_name, params) => {
    settings.LINK_DOMAIN = 'tarvodelivery.app.link';
    expect(await tap('home', { '+clicked_branch_link': true, ...CART, ...params })).toEqual({});
  });

  test('takes the place of the one before, and of what that one has laid over the app', () => {
    const store = appAt('home');
    const open = (params: BranchLinkParams) => {
      store.dispatch(handleLinkEvent({ params: { '+clicked_branch_link': true, ...params } }));
      return store.getState().notification;
    };
    expect(open(PLACE)).toMatchObject(COVER);
    expect(open(CART)).toMatchObject({ ...waits('CART', place), screen: '' });
    // The coupon's code stays for later: it has not been entered yet.
    open(COUPON);
    expect(open(BANNER)).toMatchObject({ ...waits('BANNER', FRETE), ...code });
  });

  test('that was being asked about waits through a log-out for the next person', async () => {
    const store = appAt('elsewhere');
    store.dispatch(handleLinkEvent({ params: { '+clicked_branch_link': true, ...CART } }));
    expect(store.getState().notification).toMatchObject(ASKED);
    await store.dispatch(logOut());
    expect(store.getState().notification).toMatchObject({ ...waits('CART', place), screen: '' });
  });
});

describe('a tapped push', () => {
  const open = (where: Where, additionalData: PushNotificationPayload['additionalData']) => {
    const store = appAt(where);
    return outcomeOf(store, () => store.dispatch(onNotificationOpened({ additionalData })));
  };
  const BANNER = { bannerTitulo: 'Frete grátis', bannerSigla: 'FRETE' };
  const COUPON = { cupom_code: 'BEMVINDO10' };

  test.each<[string, Where, NonNullable<PushNotificationPayload['additionalData']>['deepLinkData'], object]>([
    ['COUPON', 'home', COUPON, { ...waits('COUPON'), deepLinkCouponCode: 'BEMVINDO10' }],
    ['BANNER', 'elsewhere', BANNER, asks('BANNER', FRETE)],
    ['BANNER', 'signIn', BANNER, waits('BANNER', FRETE)],
    ['PLACE', 'signIn', { placeId: PLACE_ID }, waits('PLACE', { placeId: PLACE_ID })],
    ['PLACE', 'elsewhere', { placeId: '..' }, NOT_FOUND],
    ['CART_LIST', 'elsewhere', undefined, waits('CART_LIST')],
  ])('acts as the link to a %s that finds the app %s', async (deepLinkPath, where, deepLinkData, expected) => {
    expect(await open(where, { deepLinkPath, deepLinkData })).toEqual(expected);
  });
});

test.each<[string, Where, (store: AppStore) => void]>([
  [
    'link that starts the app',
    'closed',
    ({ dispatch }) => dispatch(handleLinkEvent({ params: { '+clicked_branch_link': true, $deeplink_path: 'COUPON' } })),
  ],
  ['push', 'home', ({ dispatch }) => dispatch(onNotificationOpened({ additionalData: { deepLinkPath: 'COUPON' } }))],
])('who follows the %s to a coupon gets coupons', async (_name, where, follow) => {
  const activation = jest.spyOn(Requests, 'setCouponActive').mockResolvedValue({ r: true });
  const store = appAt(where);
  store.dispatch({ type: AUTH_ACTIONS.SET_USUARIO, payload: { _id: ANA, token: 'user-0001' } });
  await outcomeOf(store, () => follow(store));
  expect(activation).toHaveBeenCalledTimes(1);
  expect(store.getState().auth.usuario).toMatchObject({ isCouponActive: true });
  activation.mockRestore();
});

describe('a push in front of the person', () => {
  const launchURL = `tarvodelivery://${ANA}/pedido/AGUA01`;
  const announced = jest.fn();
  const subscriptions = [TD_EVENTS.PEDIDO_NEW_MESSAGE, TD_EVENTS.PEDIDO_STATUS_CHANGED].map((event) =>
    appEventBus.addListener(event, (order: unknown) => announced(event, order)),
  );
  beforeEach(() => announced.mockClear());
  afterAll(() => {
    for (const subscription of subscriptions) subscription.remove();
  });

  const receive = (push: PushNotificationPayload) => {
    const store = appAt('elsewhere');
    const usuario = { _id: ANA, hints: { coupon: {} }, token: 'user-0001' } as Usuario;
    store.dispatch({ type: AUTH_ACTIONS.SET_USUARIO, payload: usuario });
    store.dispatch(onNotificationReceived(push));
    return store.getState();
  };

  test.each<[string, PushNotificationPayload['additionalData'], string]>([
    ['message', { newChatMessage: true }, TD_EVENTS.PEDIDO_NEW_MESSAGE],
    ['change', {}, TD_EVENTS.PEDIDO_STATUS_CHANGED],
  ])("announces a %s of the person's order", (_name, additionalData, event) => {
    receive({ launchURL, additionalData });
    expect(announced.mock.calls).toEqual([[event, { codigo: 'AGUA01', usuarioId: ANA }]]);
  });

  test('shows a won coupon, wherever the app looks for it', () => {
    const reward = { value: 15 };
    const { usuario } = receive({ additionalData: { couponFidelityCard: reward } }).auth;
    expect(usuario).toMatchObject({
      couponFidelityCard: reward,
      hints: { coupon: {}, couponFidelityCard: reward, hasSeenCouponFidelityCard: false },
    });
  });
});

test.each([
  [`tarvodelivery://${ANA}/pedido/AGUA01`, { usuarioId: ANA, codigo: 'AGUA01' }],
  [`https://tarvo.example/x/${ANA}/pedido/AGUA01?a=1`, { usuarioId: ANA, codigo: 'AGUA01' }],
  [`tarvodelivery://${ANA}/pedido/agua01`, null],
  [`tarvodelivery://${ANA.toUpperCase()}/pedido/AGUA01`, null],
  [`${ANA}/pedido/AGUA01://`, null],
  [undefined, null],
])('the order address %s', (launchURL, expected) => {
  expect(readOrderAddress(launchURL)).toEqual(expected);
});
