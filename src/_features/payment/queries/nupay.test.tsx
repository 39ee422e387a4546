import { act, renderHook } from '@testing-library/react-native';
import { SMALL_CHANGE } from '@/services/http/lostReply';
import { pause } from '@/services/inTime';
import type { AppStore } from '@/store';
import { logOut } from '@/store/actions/authActions';
import { keepPaymentOfCart } from '@/store/actions/cartActions';
import { inApp } from '@/testing/inApp';
import { openMarketplace, openStore, signIn } from '@/testing/marketplace';
import type { Sandbox } from '../../../../sandbox/server';
import { putNupayRefreshToken, usePutDeleteNupayPreAuthorization } from './nupay';

const ANA = '0001';
/** She has authorised the bank. */
const PAULA = '0016';

const EXCHANGE = '/session/oauth2/nupay/refresh-token';
const AUTHORISATION = '/session/oauth2/nupay/pre-authorization';

let marketplace: Sandbox;
let store: AppStore;

beforeEach(async () => {
  marketplace = await openMarketplace();
  store = openStore();
});
afterEach(() => marketplace.close());
beforeEach(() => void jest.replaceProperty(SMALL_CHANGE, 'looksAfter', [1]));

const isAuthorized = () => store.getState().auth.usuario?.isNuPayAuthorized;

test("the bank's answer is not for whoever signs in meanwhile", async () => {
  const { _id: userId } = await signIn(store, marketplace, ANA);
  marketplace.rules.add({ path: EXCHANGE, held: true, body: { r: true } });
  store.dispatch(putNupayRefreshToken({ userId, code: 'code', state: 'state' }));
  await store.dispatch(logOut());
  await signIn(store, marketplace, '0002');
  marketplace.rules.release();
  await pause(100);
  expect(isAuthorized()).toBe(false);
});

test.each([
  ['its reply is lost', { drop: true }],
  ['the phone has asked for it twice', { body: { r: false, errors: ['Autorização não encontrada'] } }],
])('an authorisation counts although %s', async (_name, outcome) => {
  const { _id: userId } = await signIn(store, marketplace, ANA);
  const exchange = () => store.dispatch(putNupayRefreshToken({ userId, code: 'code', state: 'state' }));
  marketplace.rules.add({ path: EXCHANGE, ...outcome, times: 2 });
  await expect(exchange()).rejects.toThrow();
  const ana = marketplace.db.users.get(userId);
  if (ana) ana.isNuPayAuthorized = true;
  await exchange();
  expect(isAuthorized()).toBe(true);
});

test('an authorisation stays until the server has removed it', async () => {
  await signIn(store, marketplace, PAULA);
  const { result } = renderHook(usePutDeleteNupayPreAuthorization, inApp(store));
  const remove = () => act(() => result.current.putDeleteNupayPreAuthorization());
  const oneClick = { sigla: 'NUPAY', isDigitalWalletPayment: true, fundingSource: 'DEBIT' } as const;
  const inTheBanksApp = { ...oneClick, fundingSource: undefined };
  store.dispatch(keepPaymentOfCart('first', { chosenFormOfPayment: oneClick }));
  store.dispatch(keepPaymentOfCart('second', { chosenFormOfPayment: inTheBanksApp }));
  const paidCarts = () => [...store.getState().places.littleCartIdAssociatedWithFormOfPayment.keys()];

  marketplace.rules.add({ path: AUTHORISATION, body: { r: false, errors: ['Tente depois'] } });
  await remove();
  expect(isAuthorized()).toBe(true);
  expect(paidCarts()).toEqual(['first', 'second']);
  expect(store.getState().notification.generalErrorMsg).toMatch(/^Um erro inesperado ocorreu, por favor, tente/);

  await remove();
  expect(isAuthorized()).toBe(false);
  // The account can't be charged any more, but the bank's own app still pays.
  expect(paidCarts()).toEqual(['second']);
  expect(result.current.loading).toBe(false);
});
