/*
 * Runs the card and one-click payment routes over a running sandbox as person 0001. A card travels
 * in two steps, as in the app: its number goes to the gateway for a token, and only the token and
 * the truncated number go to the marketplace. Confirmation is then tied to the device named at
 * check-in, which is why the tests that look at `devices` check in first.
 */
import type { ApiResponse } from '../../src/records/common';
import type {
  CardTokenizeData,
  CreditCard,
  GatewayTokenizeResult,
  NupayPreAuthorization,
} from '../../src/records/payment';
import { idOf } from '../server/ids.ts';
import { type Sandbox, startSandbox } from '../server/index.ts';
import { askAs, send } from '../testing.ts';

let sandbox: Sandbox;
// A new sandbox for each test, since they save cards, confirm devices and authorise payments that
// would otherwise carry over.
beforeEach(async () => {
  sandbox = await startSandbox();
});
afterEach(() => sandbox.close());

const ana = <Body = ApiResponse>(method: string, path: string, content?: unknown) =>
  askAs<Body>(sandbox, '0001', method, path, content);
const cards = async () => (await ana<CreditCard[]>('GET', '/usuarios/cartoes')).body;

/**
 * Fetches the gateway's address and token first, then posts the number straight to it with `send`,
 * without the person's session helper. The HTTP status is put beside the body's fields so one
 * match can check both.
 */
async function tokenize(pan: string) {
  const { data } = (await ana<{ data: CardTokenizeData }>('GET', '/util/tokenize-card-data')).body;
  const { status, body } = await send<GatewayTokenizeResult>(data.tokenizeUrl, {
    method: 'POST',
    headers: { authorization: `Basic ${data.tokenizeToken}`, 'content-type': 'application/json' },
    body: JSON.stringify({ pan, expiry_mm: '08', expiry_yyyy: '2029' }),
  });
  return { status, ...body };
}

it('a card is accepted, declined or lost by its provider, and its number lies in no log', async () => {
  for (const accepted of ['4111111111111111', '5555555555554444', '378282246310005', '6011111111111117']) {
    expect(await tokenize(accepted)).toMatchObject({ status: 200, result_code: 'ACCEPTED' });
  }
  expect(await tokenize('4000000000000002')).toMatchObject({ status: 200, result_code: 'DECLINED' });
  expect(await tokenize('4000000000000010')).toMatchObject({ status: 500 });
  // Looks for one accepted number and the one that made the provider fail, so both the normal and
  // the error path are covered.
  expect(JSON.stringify(sandbox.log.list())).not.toMatch(/4111111111111111|4000000000000010/);
});

it('an accepted card is saved and confirmed by its test charge', async () => {
  await ana('POST', '/usuarios/check-in', { info: { uniqueId: 'this-phone' } });
  const { token, truncated_card: truncatedCard } = await tokenize('5555555555554444');
  const card = { cvc: '123', brand: 'mastercard', token, truncatedCard, cpf: '529.982.247-25', fingerprint: 'f' };
  const save = (nomeTitular: string) => ana('POST', '/usuarios/cartoes-v2', { ...card, nomeTitular, nickname: 'Novo' });
  // The refused name comes first, and a later look at the last card shows the one saved under the
  // good name.
  expect((await save('ERRO TESTE')).body.errors).toHaveLength(2);
  expect(await save('ANA SOUZA')).toMatchObject({ body: { r: true } });

  const charge = (valorTransacionado: number) =>
    ana('POST', '/usuarios/validar-cartao', { cvc: '123', truncatedCard, valorTransacionado });
  // The three failing amounts go before the right one: 123 is a plain refusal with status 200,
  // while 422 and 500 come back as HTTP errors.
  expect(await charge(123)).toMatchObject({ status: 200, body: { r: false } });
  expect(await charge(422)).toMatchObject({ status: 422 });
  expect(await charge(500)).toMatchObject({ status: 500 });
  expect(await charge(150)).toMatchObject({ status: 200, body: { r: true } });

  // The new card is expected last in the list. `MASTER_CREDITO` follows from the brand sent, and
  // 4444 from the end of the number.
  expect((await cards()).at(-1)).toMatchObject({
    siglaCartao: 'MASTER_CREDITO',
    lastNumber: '4444',
    nickname: 'Novo',
    devices: { 'this-phone': { isValidated: true } },
  });
});

it('the code of a saved card is asked once for each device', async () => {
  await ana('POST', '/usuarios/check-in', { info: { uniqueId: 'this-phone' } });
  const check = (cvv: string) =>
    ana('PUT', '/usuarios/cards/validate-verification-code', { cardId: idOf('f2', 2), cvv });
  // Reads the list again on each call, so it sees what the server holds after every code.
  const isConfirmed = async () =>
    (await cards()).find(({ _id }) => _id === idOf('f2', 2))?.devices?.['this-phone'] !== undefined;
  expect((await check('000')).body).toEqual({ status: 'REJECTED' });
  expect((await check('999')).body).toEqual({ status: 'BLOCKED' });
  expect((await check('888')).body).toEqual({});
  expect(await check('777')).toMatchObject({ status: 500 });
  // None of the four failing codes may leave a mark on the device, so this has to be checked
  // before the right code is sent.
  expect(await isConfirmed()).toBe(false);
  expect((await check('123')).body).toEqual({ status: 'APPROVED' });
  expect(await isConfirmed()).toBe(true);
});

it('the one-click payment is authorised only with what the bank was given for that person', async () => {
  // The caller is person 0001 whatever `person` says; the argument only changes the `userId` in
  // the body.
  const authorise = (person: number, state: string) =>
    ana('PUT', '/session/oauth2/nupay/refresh-token', { userId: idOf('a1', person), code: 'abc', state });
  const { body } = await ana<NupayPreAuthorization>(
    'GET',
    `/session/oauth2/nupay/pre-authorization?userId=${idOf('a1', 1)}`,
  );
  // The state is available only inside the redirect address, just as the bank would receive it.
  const state = new URL(body.redirectUri).searchParams.get('state') ?? '';
  expect(await authorise(1, 'made-up')).toMatchObject({ body: { r: false } });
  // A valid state does not help when the body names someone other than the caller.
  expect(await authorise(2, state)).toMatchObject({ body: { r: false } });
  expect(await authorise(1, state)).toMatchObject({ body: { r: true } });
  expect(sandbox.db.users.get(idOf('a1', 1))?.isNuPayAuthorized).toBe(true);
});
