import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { useCashbackSwitch } from '@/_features/benefits/cashback/useCashbackSwitch';
import { useAddCoupon } from '@/_features/benefits/coupons/useAddCoupon';
import { OrderCardCancelOrder } from '@/_features/orders/card/actions/OrderCardCancelOrder';
import { toOrderOnShow } from '@/_features/orders/orderOnShow';
import { fetchOrder } from '@/_features/orders/queries/order';
import type { NupayPreAuthorization } from '@/records';
import { SMALL_CHANGE } from '@/services/http/lostReply';
import { pause } from '@/services/inTime';
import type { AppStore } from '@/store';
import { inApp } from '@/testing/inApp';
import { openStore, sharedMarketplace, signIn } from '@/testing/marketplace';
import { idOf } from '../../../sandbox/server/ids';
import { askAs } from '../../../sandbox/testing';
import { putNupayRefreshToken, usePutDeleteNupayPreAuthorization } from './queries/nupay';
import { removeCard } from './queries/savedCards';

const marketplace = sharedMarketplace();
beforeEach(() => void jest.replaceProperty(SMALL_CHANGE, 'looksAfter', [100, 100, 100, 100]));

const ANA = '0001';
/** She has authorised the bank. */
const PAULA = '0016';
const AUTHORISATION = '/session/oauth2/nupay/pre-authorization';

type Ask = (store: AppStore) => Promise<unknown>;

const askBy =
  <Hook,>(useHook: () => Hook, ask: (hook: Hook) => Promise<unknown>): Ask =>
  async (store) => {
    const { result } = renderHook(useHook, inApp(store));
    await act(() => ask(result.current));
  };

const authorise: Ask = async ({ dispatch }) => {
  const userId = idOf('a1', 1);
  const path = `${AUTHORISATION}?userId=${userId}`;
  const { redirectUri } = (await askAs<NupayPreAuthorization>(marketplace, ANA, 'GET', path)).body;
  const state = new URL(redirectUri).searchParams.get('state') ?? '';
  return dispatch(putNupayRefreshToken({ userId, code: 'code', state }));
};

const cancelOrder: Ask = async (store) => {
  const stored = marketplace.db.orders.find(({ codigo }) => codigo === 'APRO01');
  Object.assign(stored ?? {}, { status: 'AGUARDANDO_APROVACAO', createdAt: '2027-01-01T12:00:00Z' });
  const refreshScreen = async () => toOrderOnShow(await store.dispatch(fetchOrder('APRO01')));
  const order = await refreshScreen();
  render(<OrderCardCancelOrder order={order} refreshScreen={refreshScreen} now={Date.now()} />, inApp(store));
  fireEvent.press(screen.getByText('Cancelar o pedido'));
  fireEvent.press(screen.getByText('sim'));
  while (screen.queryByText('não')) await act(() => pause(20));
};

/** Whatever concerns money or a way to pay. */
test.each<[string, string, string, Ask]>([
  [
    'cashback that is turned off',
    ANA,
    'PUT /cashback/*',
    askBy(
      () => useCashbackSwitch(() => {}),
      (turn) => turn(false),
    ),
  ],
  [
    'a coupon that is added before the list has loaded',
    ANA,
    'POST /coupon',
    askBy(
      () => useAddCoupon(undefined, async () => {}, false),
      ({ onAddCoupon }) => onAddCoupon('BEMVINDO10'),
    ),
  ],
  ['an order that is cancelled', ANA, 'POST /pedidos/usuario/cancelar', cancelOrder],
  [
    'a card that is removed',
    ANA,
    'DELETE /usuarios/remove-cartao/*',
    ({ dispatch }) => dispatch(removeCard(idOf('f2', 1))),
  ],
  ["the bank's authorisation", ANA, 'PUT /session/oauth2/nupay/refresh-token', authorise],
  [
    'the end of that authorisation',
    PAULA,
    `PUT ${AUTHORISATION}`,
    askBy(usePutDeleteNupayPreAuthorization, ({ putDeleteNupayPreAuthorization: end }) => end()),
  ],
])('%s counts although the server fails before it has finished', async (_name, person, request, ask) => {
  const store = openStore();
  await signIn(store, marketplace, person);
  const [method = '', path = ''] = request.split(' ');
  marketplace.rules.add({ method, path, status: 500 });
  const asked = ask(store);
  const sent = () => marketplace.log.list({ method, path })[0];
  const isLookedFor = () => marketplace.log.list({ method: 'GET', since: sent()?.n }).some(({ ms }) => ms > 0);
  while (!sent() || !isLookedFor()) await pause(5);
  const { path: address, query, body } = sent() ?? {};
  const done = await askAs(marketplace, person, method, `${address}?${new URLSearchParams(query)}`, body);
  expect(done.body).toMatchObject({ r: true });
  await asked;
  expect(store.getState().notification.generalErrorMsg).toBe('');
});
