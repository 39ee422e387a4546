import { setApiClientUserId } from '@/services/http/apiClient';
import { HttpClientAdapter } from '@/services/http/HttpClientAdapter';
import { sharedMarketplace } from '@/testing/marketplace';
import { Requests } from '.';
import { askAheadForHomeSwitches } from './remoteSwitch';

const marketplace = sharedMarketplace();

beforeEach(() => {
  HttpClientAdapter.getInstance().setBearerToken('user-0002');
  setApiClientUserId('bia');
});

const lastHeaders = () => marketplace.log.list().at(-1)?.headers;

test('both token checks carry the token in question, and nothing of the session that is held', async () => {
  const appversion = '1.59.0';
  await expect(Requests.getUsuarioByToken('user-0001')).resolves.toMatchObject({ token: 'user-0001' });
  expect(lastHeaders()).toMatchObject({ appversion, nohandler: 'true', authorization: 'Bearer user-0001' });
  expect(lastHeaders()).not.toHaveProperty('user-id');

  await expect(Requests.validaVisitanteToken('guest-1')).resolves.toMatchObject({ r: true });
  expect(lastHeaders()).toMatchObject({ appversion, authorization: 'Bearer guest-1' });
  expect(lastHeaders()).not.toHaveProperty('nohandler');
  expect(lastHeaders()).not.toHaveProperty('user-id');
});

test("a card's number goes to its provider alone, without the app's headers", async () => {
  const card = { pan: '4111111111111111', expiry_mm: '08', expiry_yyyy: '2029' };
  marketplace.rules.add({ path: '/_out/gateway', body: { result_code: 'ACCEPTED' } });
  await expect(Requests.tokenizeCard(card, `${marketplace.url}/_out/gateway`, 'secret')).resolves.toEqual({
    result_code: 'ACCEPTED',
  });
  expect(marketplace.log.list()).toEqual([expect.objectContaining({ method: 'POST', path: '/_out/gateway' })]);
  expect(lastHeaders()).toMatchObject({ authorization: 'Basic secret' });
  expect(lastHeaders()).not.toHaveProperty('appversion');
  expect(lastHeaders()).not.toHaveProperty('user-id');
});

test('the order is sent without a time limit, and waits for the payment', async () => {
  const send = jest.spyOn(HttpClientAdapter.getInstance(), 'post').mockResolvedValue({ r: true });
  await Requests.finalizarCarrinhoV2({} as Parameters<typeof Requests.finalizarCarrinhoV2>[0]);
  expect(send).toHaveBeenCalledWith('/carrinhos/finalizar-v2', {}, expect.objectContaining({ timeout: 0 }));
  send.mockRestore();
});

test.each([
  ['getCashbackBucket', 'users-can-view-cashback.json'],
  ['getVerticalBannersBucket', 'new-banners-layout.json'],
  ['getNupayAuthBucket', 'nupay-pre-authorized-payment-v2.json'],
] as const)('%s reads the file of its build, without a header of the app', async (operation, file) => {
  for (const [environment, name] of [
    ['PROD', file],
    ['STAGE', `stg-${file}`],
    [undefined, `stg-${file}`],
  ] as const) {
    marketplace.rules.add({ path: `/_out/bucket/${name}`, body: { allowAll: true } });
    const response = await Requests[operation](environment);
    await expect(response.json()).resolves.toEqual({ allowAll: true });
    expect(lastHeaders()).not.toHaveProperty('authorization');
    expect(lastHeaders()).not.toHaveProperty('appversion');
  }
});

test('a switch file that was asked for ahead is read once, and again where that reading was lost', async () => {
  const path = '/_out/bucket/stg-users-can-view-cashback.json';
  const readings = () => marketplace.log.list({ path }).length;
  askAheadForHomeSwitches('STAGE');
  await Requests.getCashbackBucket('STAGE');
  expect(readings()).toBe(1);

  marketplace.rules.add({ path, drop: true });
  marketplace.rules.add({ path, body: { allowAll: true } });
  askAheadForHomeSwitches('STAGE');
  const file = await Requests.getCashbackBucket('STAGE');
  await expect(file.json()).resolves.toEqual({ allowAll: true });
  expect(readings()).toBe(3);
});
