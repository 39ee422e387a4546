import type { CartProduct, OrderStatus } from '@/records';
import { pause } from '@/services/inTime';
import { Requests } from '@/services/requests';
import { alterProdutoQuantidade, removerCarrinho, showCartOf } from '@/store/actions/cartActions';
import { closeCarrinhoFinalizandoModal, openCarrinhoFinalizandoModal } from '@/store/actions/noticeActions';
import { setActualPedido } from '@/store/actions/orderActions';
import { sharedMarketplace } from '@/testing/marketplace';
import { resetDatabase } from '../../../../sandbox/server/database';
import { idOf } from '../../../../sandbox/server/ids';
import { askAs } from '../../../../sandbox/testing';
import { loadCart, traceCart } from './fate';
import { lookAgain } from './lostOrder';
import { PACE } from './sendOrder';
import { CART, CASH, DONA_NICE, FINALIZE, GOOGLE_PAY, hurry, openOrder, PICPAY, PIX } from './testing/openOrder';

const marketplace = sharedMarketplace();
beforeEach(() => {
  resetDatabase(marketplace.db);
  hurry();
});

const ORDERS = '/pedidos/usuario/*/minimal/pagined';
const sent = () => marketplace.log.list({ path: FINALIZE });
const reads = () => marketplace.log.list({ path: CART });
const until = async (isSo: () => boolean) => {
  while (!isSo()) await pause(5);
};
const purchases = () =>
  marketplace.log.list({ path: '/analytics/app' }).filter(({ body }) => JSON.stringify(body).includes('PURCHASE'));

/** The next order gets no answer, while the server goes on working on it: `complete` is when it is done. */
function loseAnswer(loss: object = { status: 504 }) {
  marketplace.rules.add({ path: FINALIZE, ...loss });
  return async () => {
    const [{ body } = {}] = sent();
    await askAs(marketplace, '0001', 'POST', FINALIZE, body);
    marketplace.log.clear();
  };
}

/** The way up to the answer "nothing was placed", after which the server completes the order. */
async function openLostOrder(payment = CASH) {
  const opened = await openOrder(marketplace, payment);
  const complete = loseAnswer();
  expect((await opened.confirm()).is).toBe('unknown');
  expect((await opened.dispatch(lookAgain(opened.trace()))).is).toBe('failed');
  return { ...opened, complete };
}

describe('an order without an answer', () => {
  test.each([
    ['a broken line', { drop: true }],
    ['status 502', { status: 502 }],
    ['status 503', { status: 503 }],
    ['status 504', { status: 504 }],
  ])('is shown when it stands after a while (%s)', async (_name, loss) => {
    const { confirm, newOrders, notice } = await openOrder(marketplace);
    PACE.looks.unanswered = [300, 5000];
    const complete = loseAnswer(loss);
    const ordering = confirm();
    await until(() => sent().length > 0 && reads().length > 2);
    expect(notice().finalizingScreen).toBe('FINALIZACAO_CARRINHO');
    await complete();
    expect(await ordering).toEqual({ is: 'placed' });
    expect(newOrders()).toHaveLength(1);
    expect(notice()).toMatchObject({
      carrinhoFinalizandoResult: true,
      apiConnectionError: false,
      avisoManutencao: false,
    });
  });

  test('but with an error is shown when it stands after a while, and has failed when it does not', async () => {
    const { confirm, newOrders, notice, trace } = await openOrder(marketplace);
    const complete = loseAnswer({ status: 500, times: 2 });
    expect((await confirm()).is).toBe('failed');
    expect(notice().carrinhoFinalizandoResult).toBe(false);
    expect(trace().lost).toBeDefined();
    PACE.looks.error = Array(50).fill(100);
    const ordering = confirm();
    await until(() => sent().length > 1);
    await complete();
    expect(await ordering).toEqual({ is: 'placed' });
    expect(newOrders()).toHaveLength(1);
  });

  test('is asked about, and found when the person lets it be looked for', async () => {
    const { confirm, dispatch, newOrders, notice, trace } = await openOrder(marketplace);
    const complete = loseAnswer();
    expect(await confirm()).toEqual({ is: 'unknown' });
    expect(notice().finalizingScreen).toBe('');
    expect(trace().isInDoubt).toBe(true);
    await complete();
    expect(await dispatch(lookAgain(trace()))).toEqual({ is: 'placed' });
    expect(newOrders()).toHaveLength(1);
    expect(trace()).toMatchObject({ lost: undefined, isInDoubt: false });
  });

  test('is none when the person has let it be looked for, and the cart can be ordered', async () => {
    const { confirm, newOrders, notice } = await openLostOrder();
    expect(newOrders()).toEqual([]);
    expect(notice()).toMatchObject({ finalizingScreen: 'FINALIZACAO_CARRINHO', carrinhoFinalizandoResult: false });
    expect(await confirm()).toEqual({ is: 'placed' });
    expect(newOrders()).toHaveLength(1);
  });

  test('is asked about at once while the cart can not be read', async () => {
    const { confirm, dispatch, newOrders, notice, trace } = await openOrder(marketplace);
    PACE.looks.unanswered = [60_000];
    marketplace.rules.add({ path: FINALIZE, drop: 'done' });
    // The first read is that before the order.
    marketplace.rules.add({ path: CART, delayMs: 1 });
    marketplace.rules.add({ path: CART, drop: true, times: 2 });
    expect(await confirm()).toEqual({ is: 'unknown' });
    expect(notice()).toMatchObject({ finalizingScreen: '', apiConnectionError: false, networkError: false });
    expect((await dispatch(lookAgain(trace()))).is).toBe('unknown');
    expect(await dispatch(lookAgain(trace()))).toEqual({ is: 'placed' });
    expect(newOrders()).toHaveLength(1);
  });
});

describe('a second press finds the order that has come to stand since', () => {
  test('the same', async () => {
    const { complete, confirm, newOrders, notice } = await openLostOrder();
    await complete();
    expect(await confirm()).toEqual({ is: 'placed' });
    expect(sent()).toEqual([]);
    expect(newOrders()).toHaveLength(1);
    expect(notice().carrinhoFinalizandoResult).toBe(true);
    await until(() => purchases().length > 0);
  });

  test('also between the last look at the cart and the order itself', async () => {
    const { complete, confirm, newOrders } = await openLostOrder();
    const post = Requests.finalizarCarrinhoV2;
    jest.spyOn(Requests, 'finalizarCarrinhoV2').mockImplementationOnce(async (payload) => {
      await complete();
      return post(payload);
    });
    expect(await confirm()).toEqual({ is: 'placed' });
    expect(newOrders()).toHaveLength(1);
  });

  test.each([
    ['its Pix code, whatever was chosen since', PIX, CASH, { finalizingScreen: 'FINALIZACAO_CARRINHO' }],
    [
      'the wallet that pays it',
      PICPAY,
      CASH,
      {
        finalizingScreen: 'FINALIZACAO_CARRINHO_WITH_DIGITAL_WALLET_PAYMENT',
        carrinhoFinalizandoResult: expect.objectContaining({ linkPagamento: expect.stringContaining('/wallet/') }),
        digitalWalletPaymentType: PICPAY,
      },
    ],
    ['the order alone, when that is paid at the door', CASH, PIX, { finalizingScreen: 'FINALIZACAO_CARRINHO' }],
  ])('with another way to pay, and leads to %s', async (_name, first, second, expected) => {
    const { complete, confirm, orderNow, newOrders, notice } = await openLostOrder(first);
    await complete();
    expect(await confirm(orderNow(second))).toEqual({ is: 'placed' });
    expect(newOrders()).toEqual([expect.objectContaining({ formaPagamento: first.sigla })]);
    expect(notice()).toMatchObject({ ...expected, showPixModal: first === PIX ? newOrders()[0]?.codigo : '' });
  });

  test('with a changed cart', async () => {
    const { complete, confirm, dispatch, order, orderNow, newOrders } = await openLostOrder();
    const [{ _id, quantidade }] = order.cart.produtos as [CartProduct];
    await dispatch(alterProdutoQuantidade(DONA_NICE, _id, quantidade + 1));
    const changed = orderNow();
    await complete();
    expect(await confirm(changed)).toEqual({ is: 'placed' });
    expect(newOrders()).toHaveLength(1);
  });

  test('after a restart or on another phone, where nobody says that it was bought there', async () => {
    const { complete, newOrders } = await openLostOrder();
    const other = await openOrder(marketplace);
    await complete();
    expect(await other.confirm()).toEqual({ is: 'placed' });
    expect(sent()).toEqual([]);
    expect(newOrders()).toHaveLength(1);
    await pause(50);
    expect(purchases()).toEqual([]);
  });

  test.each([
    ['the cart', CART],
    ['the orders', ORDERS],
  ])('but asks while %s can not be read', async (_name, path) => {
    const { complete, confirm, dispatch, newOrders, trace } = await openLostOrder();
    await complete();
    marketplace.rules.add({ path, status: 500 });
    expect(await confirm()).toEqual({ is: 'unknown' });
    expect(await dispatch(lookAgain(trace()))).toEqual({ is: 'placed' });
    expect(newOrders()).toHaveLength(1);
  });

  test('and speaks of no success when that is canceled by now', async () => {
    const { complete, confirm, newOrders, notice } = await openLostOrder();
    await complete();
    Object.assign(newOrders()[0] ?? {}, { status: 'CANCELADO' });
    expect(await confirm()).toEqual({ is: 'placed' });
    expect(notice().finalizingScreen).toBe('');
  });

  test('also while it is not listed yet, though its cart is gone', async () => {
    const { complete, dispatch, newOrders, notice, trace } = await openLostOrder();
    await complete();
    marketplace.rules.add({ path: ORDERS, body: { r: true, data: { data: [], totalCount: 0 } } });
    expect(await dispatch(lookAgain(trace()))).toEqual({ is: 'placed' });
    expect(notice().carrinhoFinalizandoResult).toBe(true);
    expect(newOrders()).toHaveLength(1);
  });

  test('once, though its cart was left and opened again meanwhile', async () => {
    const { complete, dispatch, notice, trace } = await openLostOrder();
    await complete();
    const before = trace();
    marketplace.rules.add({ path: CART, delayMs: 1 });
    marketplace.rules.add({ path: CART, held: true });
    const [first, second] = [dispatch(lookAgain(before)), dispatch(lookAgain(before))];
    expect(await first).toEqual({ is: 'placed' });
    marketplace.rules.release();
    expect(await second).toEqual({ is: 'dropped' });
    expect(notice().carrinhoFinalizandoResult).toBe(true);
    expect(trace()).toMatchObject({ lost: undefined, isInDoubt: false });
  });

  test('also when the first of two looks was too early', async () => {
    const { complete, dispatch, trace } = await openLostOrder();
    await complete();
    const before = trace();
    marketplace.rules.add({ path: ORDERS, body: { r: true, data: { data: [], totalCount: 0 } }, times: 2 });
    expect(await dispatch(lookAgain(before))).toEqual({ is: 'dropped' });
    expect(await dispatch(lookAgain(before))).toEqual({ is: 'placed' });
  });

  test('but leads nobody there who has seen it, and comes for another cart', async () => {
    const { complete, dispatch, newOrders, notice, trace } = await openLostOrder();
    await complete();
    dispatch(setActualPedido({ codigo: newOrders()[0]?.codigo }));
    dispatch(closeCarrinhoFinalizandoModal());
    await dispatch(loadCart(DONA_NICE));
    expect(await dispatch(lookAgain(trace()))).toEqual({ is: 'dropped' });
    expect(notice().finalizingScreen).toBe('');
    expect(trace().lost).toBeUndefined();
  });

  describe('but says nothing of success over a new cart', () => {
    test.each<[OrderStatus, boolean, string, string]>([
      ['APROVADO', true, 'placed', ''],
      ['ENTREGUE', true, 'dropped', ''],
      ['ENTREGUE', false, 'placed', 'FINALIZACAO_CARRINHO'],
    ])('(order %s, new cart %s)', async (status, hasNewCart, outcome, finalizingScreen) => {
      const { complete, dispatch, newOrders, notice, trace } = await openLostOrder();
      await complete();
      Object.assign(newOrders()[0] ?? {}, { status });
      dispatch(closeCarrinhoFinalizandoModal());
      resetDatabase(marketplace.db, ['carts']);
      const cart = marketplace.db.carts.get(idOf('c2', 1));
      marketplace.db.carts.delete(idOf('c2', 1));
      if (hasNewCart) marketplace.db.carts.set('another', { ...cart!, _id: 'another' });
      await dispatch(loadCart(DONA_NICE));
      expect((await dispatch(lookAgain(trace()))).is).toBe(outcome);
      expect(notice().finalizingScreen).toBe(finalizingScreen);
      expect(trace().lost).toBeUndefined();
    });
  });

  test('also one that was placed while another phone read the cart', async () => {
    const { complete, newOrders } = await openLostOrder();
    const ask = Requests.getAllPedidosByUsuarioContext;
    jest.spyOn(Requests, 'getAllPedidosByUsuarioContext').mockImplementationOnce(async (...page) => {
      const before = reads().length;
      await until(() => reads().length > before);
      await complete();
      return ask(...page);
    });
    const other = await openOrder(marketplace);
    expect(newOrders()).toHaveLength(1);
    // Which order is the cart's own can't be told any more.
    expect(await other.confirm()).toEqual({ is: 'unknown' });
    expect(await other.dispatch(lookAgain(other.trace()))).toEqual({ is: 'listed' });
  });

  test('but one that is paid by now is not paid again', async () => {
    const { complete, confirm, newOrders, notice } = await openLostOrder(PIX);
    await complete();
    Object.assign(newOrders()[0] ?? {}, { status: 'APROVADO' });
    expect(await confirm()).toEqual({ is: 'placed' });
    expect(notice().showPixModal).toBe('');
  });
});

describe('while an order is looked for whose cart is gone', () => {
  const openGoneCart = async (isInDoubt = false) => {
    const opened = await openLostOrder();
    opened.dispatch(closeCarrinhoFinalizandoModal());
    opened.dispatch(traceCart(opened.order.cart._id, { lost: opened.order, isInDoubt }));
    const cart = marketplace.db.carts.get(idOf('c2', 1))!;
    marketplace.db.carts.delete(idOf('c2', 1));
    await opened.dispatch(loadCart(DONA_NICE));
    return { ...opened, cart };
  };

  test('what the person puts into a new cart stays there', async () => {
    const { cart, cartNow, dispatch, trace } = await openGoneCart();
    marketplace.log.clear();
    marketplace.rules.add({ path: ORDERS, delayMs: 1 });
    marketplace.rules.add({ path: ORDERS, held: true });
    const looking = dispatch(lookAgain(trace()));
    await until(() => reads().length > 1);
    marketplace.db.carts.set('another', { ...cart, _id: 'another' });
    await dispatch(loadCart(DONA_NICE));
    marketplace.rules.release();
    expect(await looking).toEqual({ is: 'dropped' });
    expect(cartNow()?._id).toBe('another');
  });

  test('a new cart that the person empties stays empty', async () => {
    const { cart, cartNow, dispatch, trace } = await openGoneCart();
    marketplace.db.carts.set('another', { ...cart, _id: 'another' });
    await dispatch(loadCart(DONA_NICE));
    marketplace.log.clear();
    marketplace.rules.add({ path: ORDERS, delayMs: 1 });
    marketplace.rules.add({ path: ORDERS, held: true });
    const looking = dispatch(lookAgain(trace()));
    await until(() => marketplace.log.list({ path: ORDERS }).length > 1);
    await dispatch(removerCarrinho(DONA_NICE));
    marketplace.rules.release();
    expect(await looking).toEqual({ is: 'dropped' });
    expect(cartNow()?.quantidadeProdutos).toBe(0);
  });

  test.each([
    ['nobody knows what became of the first', false, false, { status: 500 }],
    ['the first has failed', false, true, { delayMs: 1 }],
    ['the first stands', true, true, { delayMs: 1 }],
  ])('the view of an order at another place stays, also when %s', async (_name, isPlaced, isInDoubt, rule) => {
    const { cart, complete, dispatch, notice, trace } = await openGoneCart(isInDoubt);
    if (isPlaced) {
      marketplace.db.carts.set(cart._id, cart);
      await complete();
    }
    marketplace.rules.add({ path: ORDERS, ...rule });
    const looking = dispatch(lookAgain(trace()));
    dispatch(showCartOf('another'));
    dispatch(openCarrinhoFinalizandoModal());
    expect(await looking).toEqual({ is: 'dropped' });
    expect(notice()).toMatchObject({ finalizingScreen: 'FINALIZACAO_CARRINHO', carrinhoFinalizandoResult: null });
    expect(trace().lost).toBeDefined();
  });
});

test('the order before is not taken for that of a cart which has come back', async () => {
  const { confirm, dispatch, newOrders, notice, orderNow } = await openOrder(marketplace);
  await confirm();
  resetDatabase(marketplace.db, ['carts']);
  await dispatch(loadCart(DONA_NICE));
  marketplace.rules.add({ path: FINALIZE, drop: 'done' });
  expect(await confirm(orderNow(PIX))).toEqual({ is: 'placed' });
  expect(newOrders()).toHaveLength(2);
  expect(notice().showPixModal).toBe(newOrders()[1]?.codigo);
});

test('a refusal after a lost order reads as one', async () => {
  const { confirm, order, newOrders, trace } = await openLostOrder();
  expect(await confirm({ ...order, observacao: '#recusa' })).toEqual({ is: 'failed', isCard: false });
  expect(newOrders()).toEqual([]);
  expect(trace().isInDoubt).toBe(false);
});

test('a refusal of what the phone has sent twice is none, though the cart is read at the second try only', async () => {
  const { confirm, newOrders } = await openOrder(marketplace);
  marketplace.rules.add({ path: FINALIZE, drop: 'done' });
  marketplace.rules.add({ path: CART, delayMs: 1 });
  marketplace.rules.add({ path: CART, status: 500 });
  const post = Requests.finalizarCarrinhoV2;
  jest
    .spyOn(Requests, 'finalizarCarrinhoV2')
    .mockImplementationOnce((payload) => post(payload).catch(() => post(payload)));
  expect(await confirm()).toEqual({ is: 'placed' });
  expect(newOrders()).toHaveLength(1);
});

test('a yes without an order is no failure', async () => {
  const { confirm } = await openOrder(marketplace);
  marketplace.rules.add({ path: FINALIZE, body: { r: true } });
  expect((await confirm()).is).toBe('unknown');
});

test('the report says what came back, and nothing of what was sent', async () => {
  const { confirm } = await openOrder(marketplace, GOOGLE_PAY);
  marketplace.rules.add({ path: FINALIZE, status: 500, body: { message: 'Sem sistema' } });
  await confirm();
  const report = () =>
    marketplace.log
      .list({ path: '/analytics/app/log-error' })
      .map(({ body }) => JSON.stringify(body))
      .find((text) => text.includes('Sem sistema'));
  await until(() => report() !== undefined);
  expect(report()).toContain('finalizarCarrinho');
  expect(report()).not.toMatch(/nonce|user-0001|Bearer/);
});

describe('a cart that was emptied on another phone', () => {
  const empty = () => marketplace.db.carts.delete(idOf('c2', 1));

  test('has not become the order of another day', async () => {
    const { confirm, newOrders, cartNow } = await openOrder(marketplace);
    empty();
    expect(await confirm()).toEqual({ is: 'failed', isCard: false });
    expect(newOrders()).toEqual([]);
    expect(cartNow()?.quantidadeProdutos).toBe(0);
  });

  test('nor when the newest order has left the list since', async () => {
    const { confirm, usuario } = await openOrder(marketplace);
    const [newest] = marketplace.db.orders
      .where(({ usuarioId }) => usuarioId === usuario._id)
      .sort((one, other) => other.createdAt.localeCompare(one.createdAt));
    marketplace.db.orders.delete(newest?._id ?? '');
    empty();
    expect(await confirm()).toEqual({ is: 'failed', isCard: false });
  });

  test('nor while nobody knows which orders are new: then the person looks through them', async () => {
    marketplace.rules.add({ path: ORDERS, status: 500 });
    const { confirm, dispatch, trace, cartNow } = await openOrder(marketplace);
    empty();
    expect(await confirm()).toEqual({ is: 'unknown' });
    expect(await dispatch(lookAgain(trace()))).toEqual({ is: 'listed' });
    expect(trace().isInDoubt).toBe(false);
    expect(cartNow()?.quantidadeProdutos).toBe(0);
  });
});

test.each([
  ['without the places', { placeId: undefined, place: undefined }],
  ['while carts are told by errors', {}],
])('an order is found in a list %s', async (_name, missing) => {
  const { complete, confirm, newOrders } = await openLostOrder();
  await complete();
  const rows = marketplace.db.orders.all().map((order) => ({ ...order, serverOnly: undefined, ...missing }));
  marketplace.rules.add({
    path: ORDERS,
    body: { r: true, data: { data: rows.reverse().slice(0, 3), totalCount: rows.length } },
  });
  if (!('placeId' in missing))
    marketplace.rules.add({ path: CART, body: { errors: ['Carrinho não encontrado'] }, times: 2 });
  expect(await confirm()).toEqual({ is: 'placed' });
  expect(newOrders()).toHaveLength(1);
});
