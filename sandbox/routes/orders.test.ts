/*
 * Follows seeded orders through what a person can do with them after checkout: listing,
 * confirming, rating, cancelling, removing, and choosing replacements for missing products.
 * Requests go through ana or askAs, and read fetches an order again to show what a request has
 * left behind. Some tests first edit the stored order in sandbox.db to reach a state that the
 * seeds do not have. As they change what they find, every test gets a new sandbox.
 */
import type { ConfirmSuggestionsPayload, OrdersPage, Pedido, PlaceReviews } from '../../src/records/order';
import type { StoredOrder } from '../data/orders.ts';
import { idOf } from '../server/ids.ts';
import { type Sandbox, startSandbox } from '../server/index.ts';
import { askAs } from '../testing.ts';
import { runShort } from './replacements.ts';

let sandbox: Sandbox;
beforeEach(async () => {
  sandbox = await startSandbox();
});
afterEach(() => sandbox.close());

const ana = (method: string, path: string, body?: unknown) => askAs(sandbox, '0001', method, path, body);
/**
 * The body is the order itself. For an order that was removed it holds errors instead, so the cast
 * is true only for codes that exist.
 */
const read = async (codigo: string) =>
  (await ana('GET', `/pedidos/usuario/codigo/${codigo}?`)).body as unknown as Pedido;

// The second row is the edge case: 20 orders fill two pages exactly, so the third is empty but
// still reports the total of 20.
it.each([
  { person: '0017', number: 17, pages: [10, 10, 5], total: 25 },
  { person: '0018', number: 18, pages: [10, 10, 0], total: 20 },
])('the orders of $person come newest first, $pages at a time', async ({ person, number, pages, total }) => {
  const codes: string[] = [];
  for (const [at, length] of pages.entries()) {
    const path = `/pedidos/usuario/${idOf('a1', number)}/minimal/pagined?limit=10&offset=${at * 10}`;
    const { data, totalCount } = (await askAs(sandbox, person, 'GET', path)).body.data as OrdersPage;
    expect([data.length, totalCount]).toEqual([length, total]);
    codes.push(...data.map(({ codigo }) => codigo));
  }
  // A code that appeared on two pages would make the set smaller than the total.
  expect(new Set(codes).size).toBe(total);
  // Sorting by code gives the expected order only because the seeded codes rise from the newest
  // order to the oldest.
  expect(codes).toEqual([...codes].sort());
});

it('the orders under way are counted, and the latest of them is known; without one the reply is empty', async () => {
  const count = async (person: string) =>
    (await askAs(sandbox, person, 'GET', '/usuarios/pedidos-correntes/count')).body;
  expect([await count('0014'), await count('0015'), await count('0017')]).toEqual([11, 10, 0]);
  expect((await ana('GET', '/pedidos/last-order-ongoing')).body).toMatchObject({ codigo: 'AGUA01' });
  expect((await askAs(sandbox, '0017', 'GET', '/pedidos/last-order-ongoing')).body).toBeUndefined();
});

it('an order is confirmed only as it was seen, and can then be rated once', async () => {
  // updatedAt serves as the version of the order: it is sent back with the confirmation, and a
  // stamp that differs from the stored one is refused.
  const { _id: pedidoId, updatedAt } = await read('CAMI01');
  const confirm = (pedidoUpdatedAt: string) => ana('POST', '/pedidos/usuario/entregar', { pedidoId, pedidoUpdatedAt });
  expect((await confirm('2020-01-01T00:00:00.000Z')).body.r).toBe(false);
  expect((await confirm(updatedAt)).body.r).toBe(true);
  const order = await read('CAMI01');
  expect(order).toMatchObject({ status: 'ENTREGUE', usuarioRecebeu: true, avaliacao: { status: 'TICKET' } });

  const rate = () =>
    ana('POST', '/avaliacoes/responder/v2', {
      avaliacaoId: order.avaliacao?._id,
      respostas: [5, 4, true],
      comentario: 'Tudo certo',
    });
  expect((await rate()).body).toEqual({ r: true, data: { avaliacaoLojaApp: false } });
  // The rating is closed by the first answer, so the same payload fails the second time.
  expect((await rate()).body.r).toBe(false);
  // The mark is the mean of the two numbers, (5 + 4) / 2 = 4.5; the yes-or-no answer does not
  // count.
  expect((await read('CAMI01')).avaliacao).toMatchObject({ status: 'AVALIACAO', notaFinal: 4.5 });
  const reviews = (await ana('GET', `/avaliacoes/place/${idOf('b1', 1)}/app`)).body as unknown as PlaceReviews;
  expect(reviews.comentarios[0]).toMatchObject({ usuario: { nome: 'Ana Souza' }, comentarioUsuario: 'Tudo certo' });
});

it('a phone hears of an order that moves on, and somebody who rated the app is not asked again', async () => {
  // Calls the sandbox's own controls, which need no person. Without a body it is a GET, and
  // JSON.stringify(undefined) then gives undefined, so nothing is sent along.
  const control = (path: string, body?: unknown) =>
    fetch(`${sandbox.url}/__dev/${path}`, {
      method: body ? 'POST' : 'GET',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
    }).then((reply) => reply.json());
  await control('orders/APRO01/status', { status: 'A_CAMINHO' });
  const launchURL = `tarvodelivery://${idOf('a1', 1)}/pedido/APRO01`;
  expect(await control('pushes?since=0')).toEqual([{ n: 1, usuarioId: idOf('a1', 1), launchURL }]);
  // The pushes are numbered from 1 and since leaves out those up to that number, so a reader can
  // go on from the last it has seen.
  expect(await control('pushes?since=1')).toEqual([]);

  // Has to come before the rating, whose reply then carries avaliacaoLojaApp as true.
  await ana('PUT', '/usuarios/set-avaliacao-criada', { usuarioId: idOf('a1', 1), respostaUsuario: true });
  const { avaliacao } = await read('ENTR03');
  const answers = { avaliacaoId: avaliacao?._id, respostas: [5, 5, true], comentario: '' };
  expect((await ana('POST', '/avaliacoes/responder/v2', answers)).body.data).toEqual({ avaliacaoLojaApp: true });
});

it('an order that did not arrive is on its way again', async () => {
  const { _id: pedidoId, updatedAt: pedidoUpdatedAt } = await read('ENTR01');
  expect((await ana('POST', '/pedidos/usuario/nao-entregue', { pedidoId, pedidoUpdatedAt })).body.r).toBe(true);
  // The order goes back from delivered to A_CAMINHO and keeps a flag that tells why.
  expect(await read('ENTR01')).toMatchObject({ status: 'A_CAMINHO', usuarioNaoRecebeu: true });
});

it('cancelling and removing answer for the order they are asked for', async () => {
  // The route wants the _id and not the code, so the order is read first.
  const cancel = async (codigo: string) =>
    (await ana('POST', '/pedidos/usuario/cancelar', { pedidoId: (await read(codigo))._id })).body;
  // The three orders stand for three outcomes: a refusal with two messages, a plain refusal, and a
  // cancellation that goes through.
  expect((await cancel('AGUA03')).errors).toHaveLength(2);
  expect((await cancel('APRO01')).r).toBe(false);
  expect((await cancel('AGUA02')).r).toBe(true);
  expect(await read('AGUA02')).toMatchObject({ status: 'CANCELADO', canceladoUsuario: true });

  const remove = (codigo: string) => ana('POST', `/pedidos/usuario/${codigo}/usuario-remover-pedido`);
  expect((await remove('AGUA01')).body.r).toBe(false);
  // Works only because AGUA02 was cancelled above; AGUA01 is still under way and cannot be
  // removed.
  expect((await remove('AGUA02')).body.r).toBe(true);
  expect((await read('AGUA02')) as unknown).toEqual({ errors: [expect.any(String)] });
});

describe('missing products', () => {
  const CHEAP = 'Bolinho de feijoada';

  /** Takes so many of a proposal for the first missing product. */
  async function replace(codigo: string, nome: string, quantidade: number) {
    // Read anew at each call, because the proposals and their ids belong to the current state of
    // the order.
    const order = await read(codigo);
    const [suggestion] = order.productsSuggestions ?? [];
    // A name that no proposal has leaves replacedProducts empty, which is how the tests below take
    // no replacement at all.
    const proposal = suggestion?.productsSuggested.find((one) => one.nome === nome);
    // precoTotal is sent as 0 and the reply still names the right total, so the price is worked
    // out on the server and not taken from here.
    const payload: ConfirmSuggestionsPayload = {
      canceledProductsIds: [],
      replacedProducts:
        suggestion && proposal
          ? { [suggestion.product._id]: [{ _id: proposal._id, quantidade, preco: proposal.preco }] }
          : {},
      payment: { paymentMethod: order.formaPagamento },
      precoTotal: 0,
    };
    return (await ana('PUT', `/orders/${order._id}/products/suggestions/confirm`, payload)).body;
  }

  it('are replaced at a new price, and the difference is paid back', async () => {
    // 59 reais of products cost 70.40; two of 3.99 instead of the missing 9 make it 69.28.
    expect(await replace('TROC01', CHEAP, 2)).toMatchObject({ r: true, data: { data: { precoTotal: 69.28 } } });
    const order = await read('TROC01');
    // The products come to 59 - 9 + 2 × 3.99 = 57.98, and priceBeforeSeparation keeps the total
    // from before the choice.
    expect(order).toMatchObject({
      status: 'EM_SEPARACAO',
      precoProdutos: 57.98,
      hasUserConfirmedSuggestion: true,
      isSuggestionAvailableToUser: false,
      paymentDiff: { priceBeforeSeparation: 70.4 },
    });
    // 70.40 - 69.28 = 1.12. The comparison is a close one because such a subtraction is not exact
    // in floating point.
    expect(order.refundValue).toBeCloseTo(1.12);
    // A replacement is added at the end of the products.
    expect(order.produtos.at(-1)).toMatchObject({ nome: CHEAP, quantidade: 2 });
  });

  it('are paid back as far as they were paid, not from the cashback', async () => {
    const order = sandbox.db.orders.find(({ codigo }) => codigo === 'TROC04') as StoredOrder;
    // Written straight into the stored order, so that 65 of the 70.40 count as paid with cashback.
    order.cashbackPedido = { transactionType: 'Executada', totalValueCashbackUsed: 65 };
    // Of 70.40 the person paid 5.40, and the cashback is worth more than the 60.50 that are left.
    await replace('TROC04', '', 0);
    // Taking the product off lowers the total by 70.40 - 60.50 = 9.90, but only the 5.40 that the
    // person paid can be given back.
    expect((await read('TROC04')).refundValue).toBe(5.4);
  });

  it('end the order when nothing is left, and come with their own failures', async () => {
    expect(await replace('TROC05', '', 0)).toMatchObject({ r: true, data: { data: { status: 'CANCELADO' } } });
    // An accepted choice can still carry a message, unlike the refusal in the next line, where r
    // is false.
    expect(await replace('TROC07', CHEAP, 1)).toMatchObject({ r: true, message: expect.any(String) });
    expect(await replace('TROC02', 'Refrigerante de guaraná lata 350 ml', 3)).toMatchObject({ r: false });
  });

  it('may happen to any order, and again after the first choice', async () => {
    const order = sandbox.db.orders.find(({ codigo }) => codigo === 'FALT01') as StoredOrder;
    // The second round starts from an order whose first choice is already confirmed, so it shows
    // that the flags are set back and new proposals are made.
    for (const _round of [1, 2]) {
      // Copied before the order runs short, as the total changes with each choice.
      // priceBeforeSeparation must be the total at the start of this round, not that of the first.
      const { precoTotal } = order;
      expect(runShort(sandbox.db, order)).toBe(true);
      const short = await read('FALT01');
      expect(short).toMatchObject({ isSuggestionAvailableToUser: true, hasUserConfirmedSuggestion: false });
      expect(short.priceBeforeSeparation).toBe(precoTotal);
      // The proposals depend on which product ran short, so the name is taken from the order and
      // not written here.
      const nome = short.productsSuggestions?.[0]?.productsSuggested[0]?.nome ?? '';
      expect(await replace('FALT01', nome, 1)).toMatchObject({ r: true });
    }
  });

  it('are taken off the order when the time to choose is over', async () => {
    const order = sandbox.db.orders.find(({ codigo }) => codigo === 'TROC06');
    // Moves the end of the waiting time one second into the past, so the test need not wait for
    // it.
    Object.assign(order ?? {}, { suggestionExpiresAt: new Date(Date.now() - 1000).toISOString() });
    expect(await replace('TROC06', CHEAP, 1)).toMatchObject({ r: false });
    // The late choice is not applied, and the missing product is dropped as if nothing had been
    // chosen: the total falls to 60.50 and the product is listed as cancelled.
    expect(await read('TROC06')).toMatchObject({
      precoTotal: 60.5,
      isSuggestionAvailableToUser: false,
      productsCanceled: [{ nome: 'Água mineral 500 ml' }],
    });
  });
});
