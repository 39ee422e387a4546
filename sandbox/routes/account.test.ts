/*
 * Checks the account routes over HTTP against a sandbox server that is started anew for each test:
 * login codes, basic data, change of number, prompts and leaving. Requests before login go through
 * asGuest, those of a known person through askAs with a four-digit name. The tests count on the
 * starting data of these people. Within a test the requests build on each other, so their order
 * matters.
 */
import type { Usuario } from '../../src/records/account';
import type { ApiResponse } from '../../src/records/common';
import { idOf } from '../server/ids.ts';
import { type Sandbox, startSandbox } from '../server/index.ts';
import { askAs, send } from '../testing.ts';

let sandbox: Sandbox;
beforeEach(async () => {
  sandbox = await startSandbox();
});
// Hands back the result of close(), so that the runner can wait for it before the next server
// starts.
afterEach(() => sandbox.close());

/**
 * Without `content` no body is sent at all; everything else, even null, goes out as JSON. `Body`
 * only types the reply and checks nothing at run time.
 */
const asGuest = <Body = ApiResponse<Usuario>>(method: string, path: string, content?: unknown) =>
  send<Body>(sandbox.url + path, {
    method,
    headers: { authorization: 'Bearer guest-1', 'content-type': 'application/json' },
    body: content === undefined ? undefined : JSON.stringify(content),
  });
/**
 * Both arguments are strings, so the compiler won't notice if phone and code are swapped.
 */
const enter = (numeroCelular: string, codigoLogin: string) =>
  asGuest('POST', '/usuarios/login-v2', { numeroCelular, codigoLogin, isCientePoliticaPrivacidade: true });
/**
 * Reads the person from the server again, so that a check sees what was kept and not just what a
 * reply repeated.
 */
const me = async (person: string) => (await askAs<Usuario>(sandbox, person, 'GET', '/usuarios/token')).body;

// Each row holds the number, the status and the first error. Refusals arrive with status 200 and
// an error in the body; just one number answers 500. The last row is one digit short.
test.each([
  ['5571988887777', 200, undefined],
  ['5571900009001', 200, 'Número inválido'],
  ['5571900009002', 200, 'Seu código está chegando'],
  ['5571900009003', 200, 'Limite diário atingido'],
  ['5571900009004', 500, undefined],
  ['5501988887777', 200, 'Número inválido'],
  ['557198888777', 200, 'Número inválido'],
])('a code for %s', async (phone, status, error) => {
  const reply = await asGuest('GET', `/usuarios/codigoLogin/${phone}`);
  // Without errors the first one is undefined, which is what the table holds for such rows.
  expect([reply.status, reply.body.errors?.[0]]).toEqual([status, error]);
  if (status === 200) expect(reply.body.r).toBe(!error);
});

test('only the right code signs a person in, known or new', async () => {
  const ana = await enter('5571900000001', '1234');
  expect(ana.body.data).toMatchObject({ _id: idOf('a1', 1), token: 'user-0001', nome: 'Ana Souza' });
  expect(ana.body).not.toHaveProperty('errors');
  expect(ana.body.data).not.toHaveProperty('serverOnly');
  // Each code has its own outcome: 1111 is wrong, 2222 succeeds but brings no data, and 3333 fails
  // with 500. toEqual also makes sure that no user data slips into the first two replies.
  expect((await enter('5571900000001', '1111')).body).toEqual({ r: false, errors: ['Código incorreto'] });
  expect((await enter('5571900000001', '2222')).body).toEqual({ r: true });
  expect((await enter('5571900000001', '3333')).status).toBe(500);

  const somebody = (await enter('5571988887777', '1234')).body.data;
  expect(somebody).toMatchObject({ token: 'user-5571988887777', celular: '5571988887777' });
  expect(somebody?.nome).toBeUndefined();
  // The first login created this account; the second must find it again and not make another.
  expect((await enter('5571988887777', '1234')).body.data?._id).toBe(somebody?._id);
});

test('basic data are checked, kept and told again', async () => {
  const caio = `/usuarios/${idOf('a1', 3)}`;
  // `data` is spread last, over the id that every save needs.
  const save = async (data: object) =>
    (await askAs(sandbox, '0003', 'PUT', `${caio}/dados-basicos-v2`, { usuarioId: idOf('a1', 3), ...data })).body;
  const good = { nome: 'Caio Prado', cpf: '529.982.247-25', email: 'caio@exemplo.com', gender: 'Masculino' };
  expect((await askAs(sandbox, '0003', 'GET', `${caio}/possui-dados-basicos`)).body).toBe(false);
  // Only the last check digit differs from the good CPF, so nothing else can cause the refusal.
  expect((await save({ ...good, cpf: '529.982.247-26' })).errors).toEqual(['CPF inválido']);
  expect((await save({ ...good, email: 'usado@exemplo.com' })).r).toBe(false);
  expect((await save(good)).data).toMatchObject({ nome: 'Caio Prado' });
  expect((await askAs(sandbox, '0003', 'GET', `${caio}/possui-dados-basicos`)).body).toBe(true);
  // Read back through the login route, the CPF still has its dots and dash.
  expect(await me('0003')).toMatchObject(good);
});

test('a new number counts once its code was typed', async () => {
  const path = `/usuarios/${idOf('a1', 4)}`;
  const ask = (way: string, content: object) =>
    askAs<ApiResponse<{ celular: string }>>(sandbox, '0004', 'PUT', path + way, content);
  // The code is the right one, but no number was asked for yet, so there is nothing to confirm.
  expect((await ask('/efetivar-novo-numero', { codigoSeguranca: '1234' })).body.r).toBe(false);
  // This number belongs to Ana, who signs in with it above.
  expect((await ask('/solicitar-novo-numero', { telefoneRequisitado: '5571900000001' })).body.errors?.[0]).toContain(
    'inválido',
  );
  await ask('/solicitar-novo-numero', { telefoneRequisitado: '5571977776666' });
  expect((await ask('/efetivar-novo-numero', { codigoSeguranca: '1111' })).body.errors).toEqual(['Codigo invalido']);
  // A wrong code leaves the old number in place, and the request stays open: the right code works
  // right after it without asking again.
  expect((await me('0004')).celular).toBe('5571900000004');
  expect((await ask('/efetivar-novo-numero', { codigoSeguranca: '1234' })).body.data).toEqual({
    celular: '5571977776666',
  });
  expect((await me('0004')).celular).toBe('5571977776666');
});

test('answered prompts do not return at the next start', async () => {
  // Each person here has a different prompt waiting, so one answer can't hide the effect of
  // another.
  const write = (person: string, hint: object) => askAs(sandbox, person, 'PUT', '/usuarios/hints', hint);
  await write('0019', { hasUserSeenScheduledDelivery: true });
  await write('0014', { wasInAppUpdateAccepted: false });
  await write('0007', { wasAppReviewAccepted: true });
  await write('0008', { progressCardCsatIgnoredAt: true });
  await askAs(sandbox, '0004', 'PUT', '/usuarios/hints/coupon', { quantityNewCouponWasViewed: 2 });
  await askAs(sandbox, '0020', 'PUT', '/usuarios/hints/lottery');
  // The names differ between writing and reading: hasUserSeenScheduledDelivery is sent,
  // hasSeenScheduledDelivery comes back.
  expect((await me('0019')).hints.hasSeenScheduledDelivery).toBe(true);
  expect((await me('0014')).hints.appUpdate?.isAvailable).toBe(false);
  expect((await me('0007')).hints.storeReview?.isVisible).toBe(false);
  expect((await me('0008')).hints.metric).toBeUndefined();
  expect((await me('0004')).hints.coupon).toEqual({ hasCouponAvailable: true, quantityNewCouponWasViewed: 2 });
  // Only the floating banner goes; the lottery itself stays available.
  expect((await me('0020')).hints.lottery).toEqual({ isAvailable: true, isFloatingBannerVisible: false });
  // The prompts of other people have stayed.
  expect((await me('0015')).hints.appUpdate?.isAvailable).toBe(true);
});

test('an account goes only with its code, and not while an order is on its way', async () => {
  // One text serves twice: '0018' names the person for askAs, and as the number 18 it gives the id
  // in the path.
  const leave = (person: string, exclusionCode: string) =>
    askAs(sandbox, person, 'PUT', `/usuarios/${idOf('a1', Number(person))}/confirm-user-exclusion`, {
      exclusionCode,
      exclusionMotivation: 'Outros motivos',
      exclusionMotivationOpenText: '',
    });
  // The code is right, so it is the order on its way that stops this person.
  expect((await leave('0001', '1234')).body.r).toBe(false);
  expect((await leave('0018', '1111')).body.errors).toEqual(['Código inválido']);
  expect((await leave('0018', '1234')).body.r).toBe(true);
  // Once the account is gone, its token no longer counts.
  expect((await askAs(sandbox, '0018', 'GET', '/usuarios/token')).status).toBe(401);
});
