import type { BranchLinkParams } from '@/platform/links';
import type { PushNotificationPayload } from '@/platform/push';
import { settings } from '@/platform/settings';
import type { Usuario } from '@/records';
import appEventBus, { TD_EVENTS } from '@/services/events';
import { setupStore } from '@/store';
import { AUTH_ACTIONS, LOCATION_ACTIONS, NAV_ACTIONS } from '@/store/actionTypes';
import { changesOf } from '@/store/testing/changesOf';
import { BARRA } from '@/store/testing/signedInStore';
import { handleLinkEvent } from './handleLinkEvent';
import { readOrderAddress } from './orderAddress';
import { onNotificationOpened } from './pushOpened';
import { onNotificationReceived } from './pushReceived';

const PLACE_ID = 'b10000000000000000000001';
const ANA = 'a10000000000000000000001';

const ROUTES = {
  closed: undefined,
  home: 'placeLista',
  signIn: 'LoginScreen',
  onboarding: 'Onboarding',
  firstAddress: 'WHERE_TO_DELIVER',
  unservedCity: 'meusPedidos',
  elsewhere: 'meusPedidos',
} as const;
type Where = keyof typeof ROUTES;

const addressAt = (where: Where) => {
  if (where === 'firstAddress') return null;
  return where === 'unservedCity' ? {} : BARRA;
};

/** The app when a link arrives, with nobody signed in. */
function appAt(where: Where) {
  const store = setupStore();
  store.dispatch({ type: LOCATION_ACTIONS.SET_DESTINO_ENTREGA, payload: addressAt(where) });
  const routeName = ROUTES[where];
  if (routeName) store.dispatch({ type: NAV_ACTIONS.NAVIGATION_SCREEN_CHANGE, payload: { routeName } });
  return store;
}

/** What an event changes of what people see, or of what waits for the home list. */
async function outcomeOf(store: ReturnType<typeof setupStore>, act: () => void) {
  const before = store.getState();
  act();
  // The app looks for the stored session first.
  await new Promise((resolve) => setTimeout(resolve, 0));
  const { notification, nav } = changesOf(before, store.getState());
  return { ...notification, ...nav };
}

const tap = (where: Where, params: BranchLinkParams) => {
  const store = appAt(where);
  return outcomeOf(store, () => store.dispatch(handleLinkEvent({ params })));
};

const ASKED = { screen: 'MODAL_DO_YOU_WANT_TO_VISIT_DEEP_LINK' };
const FOR_HOME = { deepLinkWasOpenedOnPlaceScreen: true };
const AT_START = { appOpenedWithDeepLink: true };
const SIGN_IN = { screen: 'LOGIN_NECESSARY_TO_OPEN_DEEP_LINK' };
const NOT_FOUND = { screen: 'BRANCH_PLACE_NAO_ACHADO' };

describe('a tapped link', () => {
  const CART = { $deeplink_path: 'CART', placeId: PLACE_ID };
  const COUPON = { $deeplink_path: 'COUPON', cupom_code: 'BEMVINDO10' };
  const BANNER = { $deeplink_path: 'BANNER', bannerTitulo: 'Frete grátis', bannerSigla: 'FRETE' };
  const PLACE = { $canonical_identifier: 'placeLink', placeId: PLACE_ID, placeLocalizacao: '{"latitude":-13}' };
  const cart = { deepLinkReferring: 'CART', deeplink: { placeId: PLACE_ID } };
  const coupon = { deepLinkReferring: 'COUPON', deepLinkCouponCode: 'BEMVINDO10' };
  const banner = {
    deepLinkReferring: 'BANNER',
    deepLinkBanner: { listaNome: 'Frete grátis', listaTipo: 'FRETE', listaId: 'FRETE' },
  };
  const place = {
    deepLinkReferring: 'PLACE',
    branchPlaceToBeOpenedId: PLACE_ID,
    ...AT_START,
  };
  const COVER = { screen: 'BRANCH_LINK_FOI_ABERTO_TELA_INICIAL' };

  test.each<[string, Where, BranchLinkParams, object]>([
    ['cart', 'closed', CART, { ...cart, ...FOR_HOME, ...AT_START, ...SIGN_IN }],
    ['cart', 'home', CART, { ...cart, ...FOR_HOME }],
    ['cart', 'signIn', CART, { ...cart, ...FOR_HOME, ...SIGN_IN }],
    ['cart', 'elsewhere', CART, { ...cart, ...ASKED }],
    ['cart', 'onboarding', CART, { ...cart, ...FOR_HOME, ...SIGN_IN }],
    ['cart', 'firstAddress', CART, { ...cart, ...FOR_HOME }],
    ['coupon', 'closed', COUPON, { ...coupon, ...AT_START, ...SIGN_IN }],
    ['coupon', 'home', COUPON, { ...coupon, ...FOR_HOME }],
    ['coupon', 'elsewhere', COUPON, { ...coupon, ...ASKED }],
    ['promotion', 'closed', BANNER, { ...banner, ...AT_START, ...SIGN_IN }],
    ['promotion', 'home', BANNER, { ...banner, ...FOR_HOME }],
    ['promotion', 'elsewhere', BANNER, { ...banner, ...ASKED }],
    ['place', 'closed', PLACE, { ...place, ...SIGN_IN }],
    ['place', 'home', PLACE, { ...place, ...COVER }],
    ['place', 'signIn', PLACE, { ...place, ...SIGN_IN }],
    ['place', 'onboarding', PLACE, { ...place, ...SIGN_IN }],
    ['place', 'firstAddress', PLACE, place],
    ['place', 'unservedCity', PLACE, NOT_FOUND],
    ['list of carts', 'closed', { $deeplink_path: 'CART_LIST' }, { screen: 'CART_LIST_MODAL' }],
    ['list of carts', 'elsewhere', { $deeplink_path: 'CART_LIST' }, { screen: 'CART_LIST_MODAL' }],
    ['place that cannot exist', 'closed', { ...PLACE, placeId: '../users' }, NOT_FOUND],
    ['place that cannot exist', 'home', { ...PLACE, placeId: undefined }, NOT_FOUND],
    ['cart that cannot exist', 'elsewhere', { ...CART, placeId: '1' }, NOT_FOUND],
    ['unknown thing', 'elsewhere', { $deeplink_path: 'toString' }, { deepLinkReferring: 'toString' }],
  ])('to a %s finds the app %s', async (_name, where, params, expected) => {
    const outcome = await tap(where, { '+clicked_branch_link': true, ...params });
    expect(outcome).toMatchObject(expected);
    expect(outcome.screen).toBe((expected as { screen?: string }).screen);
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

  test('uncovers the home, which waited for the place of the one before', async () => {
    const store = appAt('home');
    const open = (params: BranchLinkParams) =>
      store.dispatch(handleLinkEvent({ params: { '+clicked_branch_link': true, ...params } }));
    open(PLACE);
    expect(store.getState().notification).toMatchObject(COVER);
    open(CART);
    expect(store.getState().notification.screen).toBe('');
  });

  test('takes the place of the one before', async () => {
    const store = appAt('closed');
    const open = (params: BranchLinkParams) =>
      store.dispatch(handleLinkEvent({ params: { '+clicked_branch_link': true, ...params } }));
    open(BANNER);
    store.dispatch({ type: NAV_ACTIONS.NAVIGATION_SCREEN_CHANGE, payload: { routeName: 'pedidos' } });
    open(COUPON);
    expect(store.getState().nav.appOpenedWithDeepLink).toBe(false);
    expect(store.getState().notification).toMatchObject({ deepLinkReferring: 'COUPON', deepLinkBanner: null });
  });
});

describe('a tapped push', () => {
  const open = (where: Where, additionalData: PushNotificationPayload['additionalData']) => {
    const store = appAt(where);
    return outcomeOf(store, () => store.dispatch(onNotificationOpened({ additionalData })));
  };
  const deepLinkData = { placeId: PLACE_ID };

  test.each<[string, Where, object]>([
    ['COUPON', 'home', FOR_HOME],
    ['COUPON', 'elsewhere', ASKED],
    ['COUPON', 'signIn', {}],
    ['CART', 'home', FOR_HOME],
    ['PLACE', 'home', { branchPlaceToBeOpenedId: PLACE_ID, ...AT_START }],
  ])('that links to a %s finds the app %s', async (deepLinkPath, where, expected) => {
    const outcome = await open(where, { deepLinkPath, deepLinkData });
    expect(outcome).toMatchObject({ deepLinkReferring: deepLinkPath, deeplink: deepLinkData, ...expected });
  });

  test('that links to the carts keeps no link', async () => {
    expect(await open('elsewhere', { deepLinkPath: 'CART_LIST' })).toEqual({ screen: 'CART_LIST_MODAL' });
  });

  test('that links to a place that cannot exist says so', async () => {
    const outcome = await open('elsewhere', { deepLinkPath: 'PLACE', deepLinkData: { placeId: '..' } });
    expect(outcome).toMatchObject(NOT_FOUND);
  });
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
