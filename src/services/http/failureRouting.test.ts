import { pause } from '@/services/inTime';
import { sharedMarketplace } from '@/testing/marketplace';
import { apiClient, clearSessionHeaders, setApiClientBearerToken } from './apiClient';
import { setFailureHandlers } from './failureRouting';
import { HttpClientAdapter, type RequestOptions } from './HttpClientAdapter';

const adapter = HttpClientAdapter.getInstance();

const marketplace = sharedMarketplace();
let connectionType: string | undefined;
let opened: string[];

beforeAll(() => {
  setFailureHandlers({
    getConnectionType: () => connectionType,
    getUsuario: () => null,
    logOut: () => opened.push('logOut'),
    avisoManutencao: () => opened.push('avisoManutencao'),
    withoutNetwork: () => opened.push('withoutNetwork'),
    apiConnectionError: () => opened.push('apiConnectionError'),
  });
});
beforeEach(() => {
  opened = [];
  connectionType = 'wifi';
});

function setClientsToken(token: string): void {
  adapter.setBearerToken(token);
  setApiClientBearerToken(token);
}

const noHandler = { headers: { noHandler: true } };

type Client = {
  get(path: string, options?: RequestOptions): Promise<unknown>;
  post(path: string, body?: unknown, options?: RequestOptions): Promise<unknown>;
};

describe.each<[string, Client]>([
  ['apiClient', apiClient],
  ['HttpClientAdapter', adapter],
])('%s', (_name, client) => {
  test.each([
    [401, 'user-0001', ['logOut']],
    [403, 'user-0001', ['logOut']],
    [401, undefined, []],
    [503, undefined, ['avisoManutencao']],
    [500, 'user-0001', []],
    [422, 'user-0001', []],
  ])('status %d with the token %s', async (status, token, expected) => {
    clearSessionHeaders();
    if (token) setClientsToken(token);
    marketplace.rules.add({ path: '/probe', status });
    await expect(client.get('/probe')).rejects.toMatchObject({ response: { status } });
    expect(opened).toEqual(expected);
  });

  test.each([
    ['wifi', undefined, ['apiConnectionError']],
    // The phone has not told yet.
    [undefined, undefined, ['apiConnectionError']],
    ['wifi', noHandler, []],
    ['none', undefined, ['withoutNetwork']],
    ['unknown', undefined, ['withoutNetwork']],
    ['none', noHandler, ['withoutNetwork']],
  ])('no reply over "%s", options %j', async (type, options, expected) => {
    connectionType = type;
    marketplace.rules.add({ path: '/probe', drop: true });
    await expect(client.get('/probe', options)).rejects.toThrow('Network Error');
    expect(opened).toEqual(expected);
  });

  test.each([{ status: 401 }, { status: 503 }, { drop: true }])(
    'a call with an address of its own means nothing for the session: %j',
    async (outcome) => {
      connectionType = 'none';
      marketplace.rules.add({ path: '/_out/gateway', ...outcome });
      await expect(client.post('', {}, { baseURL: `${marketplace.url}/_out/gateway` })).rejects.toThrow();
      expect(opened).toEqual([]);
    },
  );
});

test('a refusal of an earlier session leaves the present one alone', async () => {
  setClientsToken('user-0001');
  marketplace.rules.add({ path: '/probe', times: 2, status: 401, held: true });
  const late = [adapter.get('/probe'), apiClient.get('/probe')];
  while (marketplace.log.list({ path: '/probe' }).length < late.length) await pause(5);
  setClientsToken('guest-1');
  marketplace.rules.release();
  for (const request of await Promise.allSettled(late)) expect(request.status).toBe('rejected');
  expect(opened).toEqual([]);
  clearSessionHeaders();
});

const UNNAMED = 'Ocorreu um erro na sua solicitação.';

test.each([
  [{ r: false, errors: [] }, UNNAMED],
  [{ r: true, errors: [] }, UNNAMED],
  [{ r: false, errors: ['Um', 'Dois'] }, 'Um - Dois'],
  [{ r: false, errors: ['Um', 'Dois'], message: 'Outro' }, 'Outro'],
  [{ r: false, errors: ['Um'], message: '' }, 'Um'],
])('a body with errors fails on apiClient alone: %j', async (body, text) => {
  marketplace.rules.add({ path: '/probe', times: 2, body });
  await expect(apiClient.get('/probe')).rejects.toThrow(text);
  await expect(adapter.get('/probe')).resolves.toEqual(body);
  expect(opened).toEqual([]);
});

test.each([{ r: false }, false, 0, null])('a normal answer: %j', async (body) => {
  marketplace.rules.add({ path: '/probe', times: 2, body, headers: { 'x-total-count': '7' } });
  await expect(apiClient.get('/probe')).resolves.toMatchObject({ data: body, headers: { 'x-total-count': '7' } });
  await expect(adapter.get('/probe')).resolves.toEqual(body);
});

test('an empty body is nothing to callers of the adapter', async () => {
  marketplace.rules.add({ path: '/probe', status: 200 });
  await expect(adapter.get('/probe')).resolves.toBeUndefined();
});
