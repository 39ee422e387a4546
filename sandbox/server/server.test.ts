import { type IncomingHttpHeaders, request } from 'node:http';
import type { ApiResponse } from '../../src/records/common';
import type { PlaceRecord } from '../../src/records/place';
import { askAs, send } from '../testing.ts';
import { idOf } from './ids.ts';
import { type Sandbox, startSandbox } from './index.ts';

let sandbox: Sandbox;
beforeEach(async () => {
  sandbox = await startSandbox();
});
afterEach(() => sandbox.close());

const TOKEN = '/usuarios/token';
const HOME = `/api/places/app/pagined-tag-categoria?municipioId=${idOf('c1', 1)}&limit=21&offset=0`;

const ask = (path: string, token?: string, method = 'GET') =>
  send(sandbox.url + path, { method, headers: token ? { authorization: `Bearer ${token}` } : {} });
const raw = (method: string, path: string) =>
  new Promise<{ headers: IncomingHttpHeaders; text: string }>((done, failed) => {
    request(sandbox.url + path, { method }, async (response) => {
      const parts = await response.toArray();
      done({ headers: response.headers, text: parts.join('') });
    })
      .on('error', failed)
      .end();
  });
const status = async (path: string, token?: string) => (await ask(path, token)).status;
const control = <Body>(method: string, path: string, content?: unknown) =>
  askAs<Body>(sandbox, '0001', method, `/__dev/${path}`, content);

test('a token alone tells who asks', async () => {
  const asked = [
    [TOKEN, 'user-0001', 200],
    [TOKEN, 'user-0099', 401],
    [TOKEN, 'guest-7', 401],
    [TOKEN, undefined, 401],
    [HOME, 'guest-7', 200],
    [HOME, 'user-0001', 200],
    [HOME, 'guest-x', 401],
    ['/usuarios/onboarding', undefined, 200],
    ['/util/img-default/avatar', undefined, 200],
    ['/util/img-default/avatar', 'guest-x', 401],
  ] as const;
  for (const [path, token, wanted] of asked)
    expect([path, token, await status(path, token)]).toEqual([path, token, wanted]);
  await control('POST', 'reset');
  expect(await status(HOME, 'guest-7')).toBe(200);
});

test('a browser may read every reply, errors included', async () => {
  sandbox.rules.add({ path: TOKEN, status: 503 });
  for (const [method, path] of [
    ['GET', TOKEN],
    ['GET', '/nowhere'],
    ['OPTIONS', '/_out/gateway'],
  ] as const) {
    const { headers } = await raw(method, path);
    expect(headers['access-control-allow-origin']).toBe('*');
    expect(headers['access-control-expose-headers']).toContain('x-total-count');
    expect(headers['access-control-allow-headers']).toContain('nohandler');
  }
});

test("another site's page is refused what the control desk asks for", async () => {
  const { host } = new URL(sandbox.url);
  const asked = [
    [{}, 200],
    [{ origin: sandbox.url }, 200],
    [{ host: '10.0.2.2:8090', origin: 'http://10.0.2.2:8090' }, 200],
    [{ origin: 'http://127.0.0.1:1' }, 403],
    [{ origin: 'null' }, 403],
    [{ host: `elsewhere.example:${sandbox.port}` }, 403],
  ] as const;
  for (const [headers, wanted] of asked) {
    const { status } = await send(`${sandbox.url}/__dev/requests`, { method: 'GET', headers: { host, ...headers } });
    expect([headers, status]).toEqual([headers, wanted]);
  }
});

test('what a browser asks for without naming the site changes nothing', async () => {
  const before = sandbox.db.users.all().length;
  for (const path of ['reset', 'data/users', 'orders/APRO01/status', 'chats/1/events']) {
    for (const method of ['GET', 'HEAD']) await send(`${sandbox.url}/__dev/${path}`, { method, headers: {} });
  }
  expect(sandbox.db.users.all()).toHaveLength(before);
  expect(sandbox.db.orders.find(({ codigo }) => codigo === 'APRO01')).toMatchObject({ status: 'APROVADO' });
});

describe('rules', () => {
  test('the oldest that fits is used as often as it says', async () => {
    await control('POST', 'rules', { path: 'places/*/aberto', status: 500 });
    await control('POST', 'rules', { path: '/places/*/aberto/', method: 'get', body: 'late', times: 2 });
    const path = `/places/${idOf('b1', 1)}/aberto`;
    const replies = [];
    for (let at = 0; at < 4; at++) replies.push(await ask(path, 'user-0001'));
    expect(replies).toEqual([
      { status: 500, body: undefined },
      { status: 200, body: 'late' },
      { status: 200, body: 'late' },
      { status: 200, body: true },
    ]);
  });

  test('a held reply tells the state of the moment it was asked for, after a later one', async () => {
    const held = sandbox.rules.add({ path: '/usuarios/*/possui-dados-basicos', held: true });
    const path = `/usuarios/${idOf('a1', 1)}/possui-dados-basicos`;
    const order: unknown[] = [];
    const first = askAs(sandbox, '0001', 'GET', path).then(({ body }) => order.push(['first', body]));
    while (!sandbox.log.list({ path }).length) await new Promise((done) => setImmediate(done));
    await control('PATCH', 'data/users/0001', { cpf: null });
    await askAs(sandbox, '0001', 'GET', path).then(({ body }) => order.push(['second', body]));
    expect(sandbox.log.list({ path }).map(({ ms }) => ms > 0)).toEqual([false, true]);
    sandbox.rules.release(held);
    await first;
    expect(order).toEqual([
      ['second', false],
      ['first', true],
    ]);
  });

  test('a cut connection leaves nothing to read and nothing done', async () => {
    sandbox.rules.add({ path: '/usuarios/politica-privacidade', drop: true });
    await expect(askAs(sandbox, '0021', 'POST', '/usuarios/politica-privacidade')).rejects.toThrow();
    expect(sandbox.log.list({ path: '/usuarios/politica-privacidade' })[0]?.status).toBe(0);
    expect(sandbox.db.users.get(idOf('a1', 21))?.isCientePoliticaPrivacidade).toBe(false);
  });
});

test('the log keeps what was sent, and no card number', async () => {
  const body = { numeroCelular: '5571900000001', note: 'cartão 4111 1111 1111 1111', pan: '378282246310005' };
  await askAs(sandbox, '0001', 'POST', '//analytics/app/?tag=a', body);
  expect(sandbox.log.list({ method: 'post', path: 'analytics/app' })).toMatchObject([
    {
      path: '//analytics/app/',
      query: { tag: 'a' },
      headers: { authorization: 'Bearer user-0001' },
      body: { numeroCelular: '5571900000001', note: 'cartão **** 1111', pan: '****' },
      status: 200,
    },
  ]);
});

describe('records', () => {
  test('a change reaches every call that tells of it, and a reset takes it back', async () => {
    const place = async () => {
      const path = `/places/place-for-app/${idOf('b1', 1)}`;
      return (await askAs<ApiResponse<PlaceRecord>>(sandbox, '0001', 'GET', path)).body.data;
    };
    await control('PATCH', 'data/places/1', { isAberto: false, scheduleDelivery: { isAvailable: false } });
    expect((await ask(`/places/${idOf('b1', 1)}/aberto`, 'user-0001')).body).toBe(false);
    expect(await place()).toMatchObject({
      isAberto: false,
      scheduleDelivery: { isActive: true, isAvailable: false, isImmediateDelivery: true },
    });
    await control('PATCH', 'data/users/0001', { nome: 'Outra' });
    await control('POST', 'reset', { only: ['places'] });
    expect((await place())?.isAberto).toBe(true);
    expect((await control<{ nome: string }>('GET', 'data/users/0001')).body.nome).toBe('Outra');
    await control('POST', 'reset');
    expect((await control<{ nome: string }>('GET', 'data/users/0001')).body.nome).toBe('Ana Souza');
  });

  test('a switch file may turn into anything', async () => {
    const file = '/_out/bucket/stg-new-banners-layout.json';
    expect((await ask(file)).body).toEqual({ allowAll: true, municipioIds: [], usuarioIds: [] });
    await control('PATCH', 'data/switchFiles/new-banners-layout.json', { text: 'not JSON' });
    expect((await raw('GET', file)).text).toBe('not JSON');
    expect((await ask('/_out/bucket/municipios-scr-to-allow.json')).body).toContain(idOf('c1', 1));
  });
});
