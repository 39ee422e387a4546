/*
 * Runs the checkout over HTTP against a sandbox started for each test, and checks the replies as
 * well as the records in sandbox.db. Most tests go through finalize, which reads the cart, sends
 * it as a payload and hands back the raw reply; orderOf then follows the code in that reply to the
 * order. The first group looks at what one request does. The second gives the sandbox a pace, so
 * that orders move on by themselves while the test watches the stored object.
 */
import type { Cart, CartDiff, FinalizeCartPayload, FinalizeResult } from '../../src/records/cart';
import type { OrderStatus, Pedido } from '../../src/records/order';
import type { StoredOrder } from '../data/orders.ts';
import { idOf } from '../server/ids.ts';
import { type Sandbox, startSandbox } from '../server/index.ts';
import { askAs } from '../testing.ts';
import { runShort } from './replacements.ts';

let sandbox: Sandbox;
// Stands outside both groups, so it closes the sandbox of either; the beforeEach of each group
// must have set the variable by then.
afterEach(() => sandbox.close());

const ANA = idOf('a1', 1);
const ana = (method: string, path: string, body?: unknown) => askAs(sandbox, '0001', method, path, body);

/**
 * The reply body is the cart itself, without a data wrapper. Once an order has taken the cart, the
 * reply has no _id.
 */
const cart = async (place = 1) =>
  (await ana('GET', `/carrinhos/place/${idOf('b1', place)}/usuario/${ANA}`)).body as unknown as Cart;

/**
 * Pays the cart in cash to its first address unless members say otherwise. They are spread last,
 * so they replace a default of the same name.
 */
async function finalize(members: Partial<FinalizeCartPayload> = {}, place = 1) {
  const { _id = '', addresses } = await cart(place);
  const [endereco] = addresses;
  // Stops here with a clear message, since a payload without an address would be refused for a
  // reason that no test is about.
  if (!endereco) throw new Error('No address');
  const payload: FinalizeCartPayload = {
    carrinhoId: _id,
    entrega: { endereco, preco: endereco.precoEntrega ?? 0, isRetirada: false },
    formaPagamento: 'DINHEIRO',
    valorParaTroco: 0,
    observacao: '',
    cartaoId: '',
    latitude: 0,
    longitude: 0,
    isSemContato: false,
    useCashback: false,
    couponId: '',
    promotionalCampaignId: '',
    ...members,
  };
  return ana('POST', '/carrinhos/finalizar-v2', payload);
}

/**
 * Works only for a reply that carries data. The order is fetched again by its code, so the tests
 * see what the app would be shown and not the stored record.
 */
const orderOf = async ({ body }: Awaited<ReturnType<typeof finalize>>) => {
  const { codigo } = body.data as FinalizeResult;
  return (await ana('GET', `/pedidos/usuario/codigo/${codigo}?`)).body as unknown as Pedido;
};

describe('without moving orders', () => {
  beforeEach(async () => {
    sandbox = await startSandbox();
  });

  it('an order takes the cart, the coupon and the stock with it', async () => {
    const order = await orderOf(await finalize({ couponId: idOf('f1', 1), valorParaTroco: 100 }));
    // 48.50 of products, 8 for the delivery, 5 % of what is left after the coupon.
    expect(order).toMatchObject({
      status: 'AGUARDANDO_APROVACAO',
      precoProdutos: 48.5,
      precoTotal: 58.83,
      precoTotalCupomDescontado: 48.83,
      valorParaTroco: 100,
      usuarioRecebeu: false,
      place: { nomeExibicao: 'Cantina Dona Nice' },
    });
    expect((await cart())._id).toBeUndefined();
    expect(sandbox.db.coupons.get(idOf('f1', 1))?.isAvailable).toBe(false);
    // With a limit of 1 only the head of the list comes back, so this also shows that the new
    // order is first.
    const list = (await ana('GET', `/pedidos/usuario/${ANA}/minimal/pagined?limit=1&offset=0`)).body;
    expect(list.data).toMatchObject({ data: [{ codigo: order.codigo }] });
  });

  // Without a coupon the 5 % is taken of the whole 56.50, which gives 56.50 + 2.83 = 59.33; 30 of
  // cashback then leaves 29.33. Pix and the wallet start out waiting for payment, while a saved
  // card goes straight to the place for approval.
  it.each<{ by: string; members: Partial<FinalizeCartPayload>; order: Partial<Pedido> }>([
    {
      by: 'Pix',
      members: { formaPagamento: 'PIX_CARTEIRAS_DIGITAIS' },
      order: {
        status: 'PAGAMENTO_PENDENTE',
        chavePagamento: expect.any(String),
        cashbackPedido: expect.objectContaining({ totalValueCashback: 2.5 }),
      },
    },
    {
      by: 'Pix and cashback',
      members: { formaPagamento: 'PIX_CARTEIRAS_DIGITAIS', useCashback: true },
      order: { precoTotal: 59.33, precoTotalCashbackDescontado: 29.33 },
    },
    {
      by: 'a wallet',
      members: { formaPagamento: 'PICPAY_CARTEIRAS_DIGITAIS' },
      order: { status: 'PAGAMENTO_PENDENTE', linkPagamento: expect.stringMatching(/^http.*wallet/) },
    },
    {
      by: 'a saved card',
      members: { formaPagamento: 'GATEWAY', cartaoId: idOf('f2', 3) },
      order: { status: 'AGUARDANDO_APROVACAO', pagamentoOnline: { siglaCartao: 'ELO_CREDITO', lastNumber: '6610' } },
    },
  ])('is paid by $by', async ({ members, order }) => {
    expect(await orderOf(await finalize(members))).toMatchObject(order);
  });

  // Each row breaks one condition, by a payload member, by a change to the stored place, or by
  // using another place's cart. A row without a place gets undefined, which makes finalize and
  // cart fall back to place 1.
  it.each<{ why: string; members?: Partial<FinalizeCartPayload>; change?: () => void; place?: number }>([
    {
      why: 'the place has closed',
      change: () => Object.assign(sandbox.db.places.get(idOf('b1', 1)) ?? {}, { isAberto: false }),
    },
    {
      why: 'the minimum is not reached',
      // The cart holds 48.50 of products, so a minimum of 60 is out of its reach.
      change: () => Object.assign(sandbox.db.places.get(idOf('b1', 1)) ?? {}, { pedidoMinimo: 60 }),
    },
    { why: 'the payment is not accepted there', members: { formaPagamento: 'PIX_CARTEIRAS_DIGITAIS' }, place: 15 },
    { why: 'the card belongs to nobody', members: { formaPagamento: 'GATEWAY', cartaoId: idOf('f2', 99) } },
    { why: 'the coupon is for another place', members: { couponId: idOf('f1', 3) } },
    { why: 'cashback is paid with cash', members: { useCashback: true } },
    { why: 'a delivery by appointment has no hour', place: 11 },
  ])('is refused when $why, and the cart stays', async ({ members, change, place }) => {
    // Has to run before finalize, because the place is judged as it stands when the request
    // arrives.
    change?.();
    const { body } = await finalize(members, place);
    // The array must match in length too, so exactly one message is expected.
    expect(body).toMatchObject({ r: false, errors: [expect.any(String)] });
    // finalizeCart deletes the cart only after the order was made, so a refusal at any earlier
    // step leaves its products in place.
    expect((await cart(place)).quantidadeProdutos).toBeGreaterThan(0);
  });

  it("is charged by a wallet's nonce at the first attempt only", async () => {
    const members = { formaPagamento: 'GOOGLE_PAY_CARTEIRAS_DIGITAIS', nonce: 'nonce-1' };
    // The remark forces a refusal, but the nonce is spent before the remark is looked at. That is
    // why the same nonce fails in the next call, although no order was made.
    expect((await finalize({ ...members, observacao: '#recusa' })).body.r).toBe(false);
    expect((await finalize(members)).body).toMatchObject({
      r: false,
      errors: [expect.stringContaining('já foi usada')],
    });
    // The cart has survived both refusals, so a new nonce is all that is needed.
    expect((await finalize({ ...members, nonce: 'nonce-2' })).body.r).toBe(true);
  });

  it('tells what changed at the place since the cart was seen', async () => {
    const soup = sandbox.db.products.find(({ nome }) => nome === 'Caldo verde 300 ml');
    const toast = soup?.variacoes[0]?.opcoes[0];
    // The cart is read before the products change, and the payload is built by hand from that
    // reading; finalize would read the cart again after the change.
    const { _id: carrinhoId, addresses } = await cart();
    Object.assign(soup ?? {}, { preco: 12 });
    Object.assign(toast ?? {}, { status: 'EM_FALTA' });
    const { body } = await ana('POST', '/carrinhos/finalizar-v2', {
      carrinhoId,
      entrega: { endereco: addresses[0], preco: 8, isRetirada: false },
      formaPagamento: 'DINHEIRO',
    });
    // The first error is the mark DIFF and the second is a JSON text, which has to be parsed
    // before its parts can be compared.
    const [kind, text = ''] = body.errors ?? [];
    const differences = JSON.parse(text) as CartDiff;
    expect(kind).toBe('DIFF');
    expect(differences).toMatchObject({
      preco: [{ antes: { nome: 'Caldo verde 300 ml', preco: 11 }, depois: { preco: 12 } }],
      variacoes: [{ variacoes: [{ opcoes: [{ nome: 'Torradas', depois: { isDisponivel: false } }] }] }],
      cart: { precoTotal: 50.5 },
    });
  });

  // The mark may stand inside a longer remark, as in the third row. The text of "#diffquebrado" is
  // not valid JSON, so only its being a string is checked.
  it.each([
    ['#diff', 200, ['DIFF', expect.stringContaining('"cart"')]],
    ['#diffquebrado', 200, ['DIFF', expect.any(String)]],
    ['sem cebola #promo', 200, [expect.stringContaining('já participou dessa promoção')]],
    ['#recusa', 200, [expect.any(String), expect.any(String)]],
    ['#500', 500, undefined],
  ])('the remark "%s" shows its outcome', async (observacao, status, errors) => {
    // For the row without errors the expected body is an empty object, which any object matches,
    // so there the status alone decides.
    expect(await finalize({ observacao })).toMatchObject({ status, body: errors ? { r: false, errors } : {} });
  });

  it('the remark "#cair" cuts the connection', async () => {
    // No reply comes at all, so the request itself rejects and there is no status to look at.
    await expect(finalize({ observacao: '#cair' })).rejects.toThrow();
  });
});

describe('with moving orders', () => {
  beforeEach(async () => {
    // A step takes 15 ms, so a whole journey ends well within the patience of until.
    sandbox = await startSandbox({ orderPaceMs: 15 });
  });

  // Looks up to 200 times, 10 ms apart, so it gives up after about two seconds. The condition is
  // called once more in the expectation, so it must stay true once it has been reached.
  const until = async (holds: () => boolean) => {
    for (let left = 200; left > 0 && !holds(); left--) await new Promise((done) => setTimeout(done, 10));
    expect(holds()).toBe(true);
  };

  it('an order goes all the way to the door, and a seeded one stays as it is', async () => {
    const { pedidoId } = (await finalize({ formaPagamento: 'PIX_CARTEIRAS_DIGITAIS' })).body.data as FinalizeResult;
    // This is the very object that keepMoving changes, so its status can be followed without
    // further requests.
    const order = sandbox.db.orders.get(pedidoId);
    const seen = new Set<OrderStatus | undefined>();
    // Each look adds the current status, and a Set keeps the order of first insertion. Looking
    // every 10 ms at steps of 15 ms is what lets every status be caught; a slower look could miss
    // one.
    await until(() => seen.add(order?.status).has('ENTREGUE'));
    expect([...seen]).toEqual([
      'PAGAMENTO_PENDENTE',
      'AGUARDANDO_APROVACAO',
      'APROVADO',
      'EM_PRODUCAO',
      'A_CAMINHO',
      'ENTREGUE',
    ]);
    expect(order?.entregueAt).toBeDefined();
    expect(sandbox.db.orders.find(({ codigo }) => codigo === 'AGUA01')?.status).toBe('AGUARDANDO_APROVACAO');
  });

  it('an order that ran short waits for the answer, and goes on once its difference is paid', async () => {
    const { pedidoId } = (await finalize({ formaPagamento: 'PIX_CARTEIRAS_DIGITAIS' })).body.data as FinalizeResult;
    const order = sandbox.db.orders.get(pedidoId) as StoredOrder;
    runShort(sandbox.db, order);
    // Time enough for four steps, so an order that was not waiting for an answer would have left
    // this status.
    await new Promise((done) => setTimeout(done, 60));
    expect(order.status).toBe('EM_SEPARACAO');
    const [suggestion] = order.productsSuggestions ?? [];
    const [proposal] = suggestion?.productsSuggested ?? [];
    // Twenty pieces cost more than what was missing, so a difference is left to pay and the order
    // waits for payment again.
    const replacement = { _id: proposal?._id, quantidade: 20, preco: proposal?.preco };
    const reply = await ana('PUT', `/orders/${pedidoId}/products/suggestions/confirm`, {
      replacedProducts: { [suggestion?.product._id ?? '']: [replacement] },
      payment: { paymentMethod: order.formaPagamento },
    });
    expect(reply.body).toMatchObject({ data: { data: { status: 'ALTERACAO_PENDENTE_PAGAMENTO' } } });
    // A Pix difference counts as paid after one step. The order then returns to EM_SEPARACAO,
    // where keepMoving clears awaitingPaymentPrice, and goes on to the door.
    await until(() => order.status === 'ENTREGUE');
    expect(order.awaitingPaymentPrice).toBeUndefined();
  });

  it('an order that a reset took away no longer moves', async () => {
    const { pedidoId } = (await finalize()).body.data as FinalizeResult;
    const order = sandbox.db.orders.get(pedidoId);
    await askAs(sandbox, '0001', 'POST', '/__dev/reset');
    // Taken after the reset, because a step may still have happened before it. From then on
    // keepMoving finds that the database no longer holds this object and stops.
    const status = order?.status;
    await new Promise((done) => setTimeout(done, 60));
    expect(order?.status).toBe(status);
  });
});
