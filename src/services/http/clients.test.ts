import { waitFor } from '@testing-library/react-native';
import { setApiUrl } from '@/config/apiAddress';
import { sharedMarketplace } from '@/testing/marketplace';
import { pause } from '../inTime';
import {
  apiClient,
  clearSessionHeaders,
  setApiClientBaseUrl,
  setApiClientBearerToken,
  setApiClientUserId,
} from './apiClient';
import { HttpClientAdapter } from './HttpClientAdapter';

const adapter = HttpClientAdapter.getInstance();
const APP_HEADERS = ['appversion', 'authorization', 'user-id', 'nohandler'];

const marketplace = sharedMarketplace();

beforeEach(() => {
  clearSessionHeaders();
  marketplace.rules.add({ path: '/*', times: 0, body: 'ok' });
});

const lastRequest = () => {
  const request = marketplace.log.list().at(-1);
  if (!request) throw new Error('Nothing was sent');
  return request;
};

/** What of the app's own headers the next request of each client carries. */
async function headersSent() {
  const sent = async (request: Promise<unknown>) => {
    await request;
    return Object.fromEntries(Object.entries(lastRequest().headers).filter(([name]) => APP_HEADERS.includes(name)));
  };
  return { adapter: await sent(adapter.get('probe')), apiClient: await sent(apiClient.get('probe')) };
}

const appversion = '1.59.0';
const asAna = { appversion, authorization: 'Bearer user-0001', 'user-id': 'ana' };

test('each client follows the session by its own header rules', async () => {
  expect(await headersSent()).toEqual({ adapter: { appversion }, apiClient: { appversion } });

  adapter.setBearerToken('user-0001');
  setApiClientBearerToken('user-0001');
  setApiClientUserId('ana');
  expect(await headersSent()).toEqual({ adapter: asAna, apiClient: asAna });

  const authorization = 'Bearer guest-1';
  adapter.setBearerToken('guest-1');
  setApiClientBearerToken('guest-1');
  expect(await headersSent()).toEqual({
    adapter: { appversion, authorization },
    apiClient: { appversion, authorization, 'user-id': 'ana' },
  });

  clearSessionHeaders();
  expect(await headersSent()).toEqual({ adapter: { appversion }, apiClient: { appversion } });
});

test('a new address makes the adapter forget the session, and leaves the other client signed in', async () => {
  adapter.setBearerToken('user-0001');
  setApiClientBearerToken('user-0001');
  setApiClientUserId('ana');
  setApiUrl(`${marketplace.url}/`);
  setApiClientBaseUrl(`${marketplace.url}/`);
  adapter.setBaseUrl(`${marketplace.url}/`);
  expect(await headersSent()).toEqual({ adapter: { appversion }, apiClient: asAna });
});

test("a call's own headers replace the adapter's whole set, but only their namesakes on the other client", async () => {
  adapter.setBearerToken('user-0001');
  setApiClientBearerToken('user-0001');
  setApiClientUserId('ana');

  await adapter.get('probe', { headers: { Authorization: 'Basic card' } });
  expect(lastRequest().headers).toMatchObject({ authorization: 'Basic card' });
  expect(lastRequest().headers).not.toHaveProperty('appversion');
  expect(lastRequest().headers).not.toHaveProperty('user-id');

  await adapter.get('probe', { timeout: 0 });
  expect(lastRequest().headers).toMatchObject(asAna);

  await apiClient.get('probe', { headers: { Authorization: 'Bearer guest-1' } });
  expect(lastRequest().headers).toMatchObject({ ...asAna, authorization: 'Bearer guest-1' });
});

test.each(['', '/'])('joins path and address (ending in "%s") with one slash', async (end) => {
  setApiClientBaseUrl(marketplace.url + end);
  adapter.setBaseUrl(marketplace.url + end);
  marketplace.rules.add({ path: '/analytics/app', times: 0, body: 'ok' });
  for (const path of ['analytics/app', '/analytics/app']) {
    await expect(adapter.post(path, { event: 'E' })).resolves.toBe('ok');
    await expect(apiClient.post(path, 'plain text')).resolves.toMatchObject({ data: 'ok' });
  }
  expect(marketplace.log.list({ path: '/analytics/app' }).map(({ body }) => body)).toEqual([
    { event: 'E' },
    'plain text',
    { event: 'E' },
    'plain text',
  ]);
});

test('a time-out of 0 waits without a limit', async () => {
  const limit = adapter.getConfiguration().timeout;
  expect(limit).toBe(25000);
  marketplace.rules.remove();
  marketplace.rules.add({ path: '/slow', times: 0, delayMs: 60, status: 200, body: 'late' });
  await expect(adapter.get('slow', { timeout: 20 })).rejects.toThrow('timeout');
  await expect(adapter.get('slow', { timeout: 0 })).resolves.toBe('late');
});

test('what is null is missing, in refusals too; what is sent back, and the places of numbers, stay', async () => {
  const slot = { deliveryScheduleAt: { at: null }, startEnd: [null, { end: null }] };
  const lines = [null, { stock: null, price: 0 }, null];
  const body = { r: true, errors: null, data: { news: null, lines, center: [null, -12.9], slot } };
  const expected = { r: true, data: { lines: [{ price: 0 }], center: [null, -12.9], slot } };
  marketplace.rules.remove();
  marketplace.rules.add({ path: '/probe', times: 2, body });
  // Strictly: a reply whose `errors` is there but undefined would still count as a refusal.
  await expect(adapter.get('/probe')).resolves.toStrictEqual(expected);
  await expect(apiClient.get('/probe')).resolves.toHaveProperty('data', expected);
  marketplace.rules.add({ path: '/probe', status: 422, body });
  const refusal = await apiClient.get('/probe').catch((failure) => failure);
  expect(refusal.response.data).toStrictEqual(expected);
});

test('there is one adapter', () => {
  expect(HttpClientAdapter.getInstance()).toBe(adapter);
  expect(() => new HttpClientAdapter()).toThrow('getInstance');
});

test('nothing that was asked for in the name of a person is answered after they have signed out', async () => {
  const settled = jest.fn();
  const ask = () => [adapter.get('/probe'), apiClient.get('/probe')].map((reply) => reply.then(settled, settled));
  marketplace.rules.remove();
  marketplace.rules.add({ path: '/probe', times: 2, held: true, body: 'Ana' });
  marketplace.rules.add({ path: '/probe', times: 2, body: 'everybody' });
  adapter.setBearerToken('user-0001');
  setApiClientBearerToken('user-0001');
  ask();
  await waitFor(() => expect(marketplace.log.list()).toHaveLength(2));
  clearSessionHeaders();
  await Promise.all(ask());
  marketplace.rules.release();
  await pause(100);
  expect(settled).toHaveBeenCalledTimes(2);
});
