import { phone } from '@/platform/phone';
import type { Cart, ChosenPaymentMethod, Coupon, PlaceRecord } from '@/records';
import { queryClient } from '@/services/cache';
import { Requests } from '@/services/requests';
import { logOut } from '@/store/actions/authActions';
import { getCarrinho, setLittleCartIdAssociatedWithFormOfPayment } from '@/store/actions/cartActions';
import { setCouponsAssociatedWithCart } from '@/store/actions/couponActions';
import { selectPlaceCart } from '@/store/selectors';
import { signedInStore } from '@/store/testing/signedInStore';
import { openMarketplace } from '@/testing/marketplace';
import type { Sandbox } from '../../../../sandbox/server';
import { resetDatabase } from '../../../../sandbox/server/database';
import { idOf } from '../../../../sandbox/server/ids';
import { askAs } from '../../../../sandbox/testing';
import { STANDARD_DELIVERY } from '../../delivery/deliveryChoice';
import type { CartOrder } from '../order';
import { billOf } from '../totals';
import { finalizeLittlecart } from './orderCart';
import { lookAgain, PACE } from './sendOrder';

const DONA_NICE = idOf('b1', 1);
const FINALIZE = '/carrinhos/finalizar-v2';
const CASH = { nome: 'Dinheiro', sigla: 'DINHEIRO' };
const PIX = { nome: 'PIX', sigla: 'PIX_CARTEIRAS_DIGITAIS', isDigitalWalletPayment: true };
const PICPAY = { nome: 'PicPay', sigla: 'PICPAY_CARTEIRAS_DIGITAIS', isDigitalWalletPayment: true };
const GOOGLE_PAY = {
  nome: 'Google Pay',
  sigla: 'GOOGLE_PAY_CARTEIRAS_DIGITAIS',
  isDigitalWalletPayment: true,
  nonce: 'nonce-1',
};

let marketplace: Sandbox;
beforeAll(async () => {
  marketplace = await openMarketplace();
});
afterAll(() => marketplace.close());
beforeEach(() => {
  resetDatabase(marketplace.db);
  marketplace.rules.remove();
  marketplace.log.clear();
  Object.assign(PACE, { refusal: 5, lost: 5 });
  phone.records.alerts = [];
});

/** Ana's cart of soup, up to the press that confirms it. */
async function openOrder(payment: ChosenPaymentMethod = CASH, members: Partial<CartOrder> = {}, digits = '0001') {
  const opened = signedInStore(marketplace, digits);
  const { dispatch, state } = opened;
  await dispatch(getCarrinho(DONA_NICE, true));
  const cart = selectPlaceCart(DONA_NICE)(state()).cart as Cart & { _id: string };
  dispatch(
    setLittleCartIdAssociatedWithFormOfPayment(new Map([[cart._id, { chosenFormOfPayment: payment, changeValue: 0 }]])),
  );
  const address = cart.addresses[0];
  const cashback = { isOffered: false, choice: '', earned: '' } as const;
  const order: CartOrder = {
    cart,
    place: cart.place,
    isDelivery: true,
    address,
    isAddressConfirmed: true,
    delivery: STANDARD_DELIVERY,
    slot: 'free',
    payment,
    changeValue: 0,
    bill: billOf({ cart, isDelivery: true, address, payment, cashback }),
    hasFreeDelivery: false,
    cashback,
    observacao: '',
    ...members,
  };
  const choices = { whenProductIsLacking: 'SUGGEST', isCoverNeeded: false } as const;
  const placedBefore = orders().length;
  return {
    ...opened,
    order,
    confirm: () => dispatch(finalizeLittlecart(order, choices)),
    newOrders: () => orders().slice(placedBefore),
    notice: () => state().notification,
    cartNow: () => selectPlaceCart(DONA_NICE)(state()).cart,
  };
}

const orders = () => marketplace.db.orders.all();
const sent = () => marketplace.log.list({ path: FINALIZE });
const reports = () =>
  marketplace.log
    .list({ path: '/analytics/app/log-error' })
    .concat(marketplace.log.list({ path: '/analytics/*' }))
    .map(({ body }) => JSON.stringify(body));

test('an order is placed for what the cart showed, and takes the cart with it', async () => {
  const { order, confirm, newOrders, notice, cartNow, state } = await openOrder(CASH, { changeValue: 100 });
  expect(await confirm()).toEqual({ is: 'placed' });
  expect(newOrders()).toEqual([
    expect.objectContaining({ precoTotal: order.bill.total, valorParaTroco: 100, formaPagamento: 'DINHEIRO' }),
  ]);
  expect(cartNow()).toBeNull();
  expect(state().places.littleCartIdAssociatedWithFormOfPayment.size).toBe(0);
  expect(notice()).toMatchObject({ finalizingScreen: 'FINALIZACAO_CARRINHO', carrinhoFinalizandoResult: true });
});

test('an order stands, whatever fails after it', async () => {
  const { confirm, newOrders, notice } = await openOrder();
  jest.spyOn(queryClient, 'removeQueries').mockImplementationOnce(() => {
    throw new Error('The cache is broken');
  });
  marketplace.rules.add({ path: '/analytics/*', status: 500, times: 0 });
  expect(await confirm()).toEqual({ is: 'placed' });
  expect(newOrders()).toHaveLength(1);
  expect(notice().carrinhoFinalizandoResult).toBe(true);
});

test('a wallet payment still waits when the order stands, and knows where to pay', async () => {
  const { confirm, notice } = await openOrder(PICPAY);
  expect(await confirm()).toEqual({ is: 'placed' });
  expect(notice()).toMatchObject({
    finalizingScreen: 'FINALIZACAO_CARRINHO_WITH_DIGITAL_WALLET_PAYMENT',
    carrinhoFinalizandoResult: { linkPagamento: expect.stringContaining('/wallet/') },
    digitalWalletPaymentType: PICPAY,
  });
});

test('nobody is sent to their wallet for an order with nothing left to pay', async () => {
  const { order } = await openOrder(PICPAY);
  const { confirm, notice } = await openOrder(PICPAY, { bill: { ...order.bill, total: 0 } });
  expect(await confirm()).toEqual({ is: 'placed' });
  expect(notice()).toMatchObject({ finalizingScreen: 'FINALIZACAO_CARRINHO', digitalWalletPaymentType: null });
});

describe('without a usable answer', () => {
  test('the order that was placed all the same is shown, and no other is placed', async () => {
    const { confirm, newOrders, notice } = await openOrder();
    marketplace.rules.add({ path: FINALIZE, drop: 'done' });
    expect(await confirm()).toEqual({ is: 'placed' });
    expect(newOrders()).toHaveLength(1);
    expect(notice()).toMatchObject({ carrinhoFinalizandoResult: true, apiConnectionError: false });
  });

  test('a wallet payment can still be made for it', async () => {
    const { confirm, newOrders, notice } = await openOrder(PICPAY);
    marketplace.rules.add({ path: FINALIZE, drop: 'done' });
    expect(await confirm()).toEqual({ is: 'placed' });
    expect(notice().carrinhoFinalizandoResult).toMatchObject({
      codigo: newOrders()[0]?.codigo,
      linkPagamento: expect.stringContaining('/wallet/'),
    });
  });

  test('a server that is still busy with the order is given a moment', async () => {
    const { confirm, newOrders } = await openOrder();
    PACE.lost = 500;
    marketplace.rules.add({ path: FINALIZE, drop: true });
    marketplace.log.clear();
    const ordering = confirm();
    const isRead = () =>
      marketplace.log.list({ path: '/carrinhos/place/*/usuario/*' }).some(({ status }) => status === 200);
    while (!isRead()) await new Promise((done) => setTimeout(done, 5));
    await askAs(marketplace, '0001', 'POST', FINALIZE, sent()[0]?.body);
    expect(await ordering).toEqual({ is: 'placed' });
    expect(newOrders()).toHaveLength(1);
  });

  test('a refusal of what the phone has sent twice is none, though the cart is read at the second try only', async () => {
    const { confirm, newOrders } = await openOrder();
    marketplace.rules.add({ path: FINALIZE, drop: 'done' });
    marketplace.rules.add({ path: '/carrinhos/place/*/usuario/*', status: 500 });
    const post = Requests.finalizarCarrinhoV2;
    jest
      .spyOn(Requests, 'finalizarCarrinhoV2')
      .mockImplementationOnce((payload) => post(payload).catch(() => post(payload)));
    expect(await confirm()).toEqual({ is: 'placed' });
    expect(newOrders()).toHaveLength(1);
  });

  test('a cart that is still there was not ordered, and can be', async () => {
    const { confirm, newOrders, notice, cartNow } = await openOrder();
    marketplace.rules.add({ path: FINALIZE, drop: true });
    expect(await confirm()).toEqual({ is: 'failed', isCard: false });
    expect(newOrders()).toEqual([]);
    expect(notice()).toMatchObject({ finalizingScreen: 'FINALIZACAO_CARRINHO', carrinhoFinalizandoResult: false });
    expect(cartNow()?.quantidadeProdutos).toBe(12);
    expect(await confirm()).toEqual({ is: 'placed' });
    expect(newOrders()).toHaveLength(1);
  });

  test('a cart that was emptied elsewhere has not become the order of another day', async () => {
    const { confirm, newOrders, order } = await openOrder();
    marketplace.db.carts.delete(order.cart._id);
    expect(await confirm()).toEqual({ is: 'failed', isCard: false });
    expect(newOrders()).toEqual([]);
  });

  test('nothing is said of the order while nothing is known, until a second look tells', async () => {
    const { confirm, dispatch, newOrders, notice } = await openOrder();
    marketplace.rules.add({ path: FINALIZE, drop: 'done' });
    marketplace.rules.add({ path: '/carrinhos/place/*/usuario/*', drop: true, times: 2 });
    const outcome = await confirm();
    expect(outcome.is).toBe('unknown');
    expect(notice()).toMatchObject({ finalizingScreen: '', apiConnectionError: false, networkError: false });
    const { attempt } = outcome as Extract<typeof outcome, { is: 'unknown' }>;
    expect((await dispatch(lookAgain(attempt))).is).toBe('unknown');
    expect(await dispatch(lookAgain(attempt))).toEqual({ is: 'placed' });
    expect(newOrders()).toHaveLength(1);
  });

  test('a yes without an order is no failure', async () => {
    const { confirm } = await openOrder();
    marketplace.rules.add({ path: FINALIZE, body: { r: true } });
    expect((await confirm()).is).toBe('unknown');
  });

  test('the report says what came back, and nothing of what was sent', async () => {
    const { confirm } = await openOrder(GOOGLE_PAY);
    marketplace.rules.add({ path: FINALIZE, status: 500, body: { message: 'Sem sistema' } });
    await confirm();
    const report = () => reports().find((text) => text.includes('Sem sistema'));
    while (!report()) await new Promise((done) => setTimeout(done, 5));
    expect(report()).toContain('finalizarCarrinho');
    expect(report()).not.toMatch(/nonce|user-0001|Bearer/);
  });
});

test('nobody who signs out meanwhile is left with the view of an order', async () => {
  const { confirm, dispatch, notice } = await openOrder();
  marketplace.rules.add({ path: FINALIZE, delayMs: 300 });
  const ordering = confirm();
  while (sent().length === 0) await new Promise((done) => setTimeout(done, 5));
  await dispatch(logOut());
  expect(await ordering).toEqual({ is: 'dropped' });
  expect(notice().finalizingScreen).toBe('');
});

describe('a refusal', () => {
  test('leaves the cart and its way to pay, and takes the coupon off', async () => {
    const { confirm, dispatch, state, cartNow, order } = await openOrder(CASH, { observacao: '#recusa' });
    dispatch(setCouponsAssociatedWithCart([{ cartId: order.cart._id } as Coupon, { cartId: 'other' } as Coupon]));
    expect(await confirm()).toEqual({ is: 'failed', isCard: false });
    expect(cartNow()?._id).toBe(order.cart._id);
    expect(state().places.littleCartIdAssociatedWithFormOfPayment.get(order.cart._id)?.chosenFormOfPayment).toEqual(
      CASH,
    );
    expect(state().coupon.couponsAssociatedWithCart).toEqual([{ cartId: 'other' }]);
  });

  test('of a saved card closes the view, so that another way can be chosen', async () => {
    const payment = { sigla: 'GATEWAY', pagamentoOnline: true };
    const { confirm, notice } = await openOrder(payment, { observacao: '#recusa' });
    expect(await confirm()).toEqual({ is: 'failed', isCard: true });
    expect(notice().finalizingScreen).toBe('');
  });

  test("spends a wallet's one-time token", async () => {
    const { confirm, state } = await openOrder(GOOGLE_PAY, { observacao: '#recusa' });
    await confirm();
    expect([...state().places.littleCartIdAssociatedWithFormOfPayment.values()]).toEqual([]);
  });

  test('for differences shows them, with the cart as it is now', async () => {
    const { confirm, notice, cartNow } = await openOrder();
    Object.assign(marketplace.db.products.find(({ nome }) => nome === 'Vinagrete') ?? {}, { preco: 9 });
    const before = cartNow()?.precoTotal ?? 0;
    expect(await confirm()).toEqual({ is: 'changed' });
    expect(notice()).toMatchObject({ screen: 'CARRINHO_DIFF', finalizingScreen: '' });
    expect(cartNow()?.precoTotal).toBeGreaterThan(before);
  });

  test.each([
    ['half a report', '{"estoque": ['],
    ['no report', undefined],
  ])('with %s of differences is a failure', async (_name, report) => {
    const { confirm, newOrders } = await openOrder();
    marketplace.rules.add({ path: FINALIZE, body: { r: false, errors: ['DIFF', report] } });
    expect(await confirm()).toEqual({ is: 'failed', isCard: false });
    expect(newOrders()).toEqual([]);
  });

  test('for differences without the cart has that read again', async () => {
    const { confirm, cartNow } = await openOrder();
    marketplace.rules.add({ path: FINALIZE, body: { r: false, errors: ['DIFF', '{"preco":[]}'] } });
    expect(await confirm()).toEqual({ is: 'changed' });
    expect(cartNow()?.quantidadeProdutos).toBe(12);
  });
});

describe('nothing is sent', () => {
  afterEach(() => expect(sent()).toEqual([]));

  test.each<{ why: string; digits: string; payment?: ChosenPaymentMethod; stop: object }>([
    { why: 'basic data are missing', digits: '0003', stop: { is: 'basicData', isEmailNeeded: false } },
    {
      why: 'basic data are missing for an online payment',
      digits: '0003',
      payment: PIX,
      stop: { is: 'basicData', isEmailNeeded: true },
    },
    {
      why: 'a saved card is new to this device',
      digits: '0001',
      payment: { sigla: 'GATEWAY', pagamentoOnline: true, cartao: { _id: 'x', devices: {} } as never },
      stop: { is: 'cvv' },
    },
  ])('while $why', async ({ digits, payment, stop }) => {
    const { order } = await openOrder(payment);
    const { dispatch, state } = signedInStore(marketplace, digits);
    const choices = { whenProductIsLacking: 'SUGGEST', isCoverNeeded: true } as const;
    expect(await dispatch(finalizeLittlecart(order, choices))).toEqual(stop);
    expect(state().notification.finalizingScreen).toBe('');
  });

  test('while the e-mail is missing that a wallet needs', async () => {
    const { order } = await openOrder(PIX);
    marketplace.rules.add({ path: '/usuarios/*/possui-dados-basicos', body: true });
    const { dispatch } = signedInStore(marketplace, '0002');
    const ending = await dispatch(finalizeLittlecart(order, { whenProductIsLacking: 'SUGGEST', isCoverNeeded: false }));
    expect(ending).toEqual({ is: 'email' });
  });

  test('when the server does not say whether the place is open', async () => {
    const { confirm, notice } = await openOrder();
    marketplace.rules.add({ path: '/places/*/aberto', status: 500 });
    expect(await confirm()).toEqual({ is: 'failed', isCard: false });
    expect(notice()).toMatchObject({ screen: 'GENERAL_ERROR_MODAL', finalizingScreen: '' });
  });

  test.each([200, 500])('when it does not say whether the person is known (status %d)', async (status) => {
    const { confirm, notice } = await openOrder();
    marketplace.rules.add({ path: '/usuarios/*/possui-dados-basicos', status });
    expect(await confirm()).toEqual({ is: 'failed', isCard: false });
    expect(notice()).toMatchObject({ finalizingScreen: 'FINALIZACAO_CARRINHO', carrinhoFinalizandoResult: false });
  });
});

describe('a closed place', () => {
  type Shown = { title: string; message: string; buttons: { onPress(): void }[] };

  test.each<[string, Partial<PlaceRecord>, string, string]>([
    [
      'which opens today',
      { proximaAbertura: '18:00' },
      'O estabelecimento está fechado no momento 😕',
      'Abre às 18:00',
    ],
    [
      'which opens on another day',
      { proximaAbertura: 'SEX 18:00' },
      'O estabelecimento está fechado no momento 😕',
      'Abre SEX 18:00',
    ],
    ['which does not say when it opens', { proximaAbertura: '' }, 'O estabelecimento está fechado no momento 😕', ''],
    [
      'that takes orders for today',
      { proximaAbertura: '18:00', aceitaPedidosFechado: true },
      'Mesmo fechados vamos processar seu pedido.',
      'O estabelecimento irá entregar à partir das 18:00',
    ],
    [
      'that takes orders for another day',
      { proximaAbertura: 'SEX 18:00', aceitaPedidosFechado: true },
      'Mesmo fechados vamos processar seu pedido.',
      'O estabelecimento irá entregar à partir de sexta-feira às 18:00',
    ],
    [
      'that takes orders for some time',
      { proximaAbertura: '', aceitaPedidosFechado: true },
      'Mesmo fechados vamos processar seu pedido.',
      'O estabelecimento irá entregar na próxima abertura.',
    ],
  ])('%s', async (_name, members, title, message) => {
    Object.assign(marketplace.db.places.get(DONA_NICE) ?? {}, { isAberto: false, ...members });
    const { confirm, newOrders } = await openOrder();
    const ending = confirm();
    const alerts = () => (phone.records.alerts ?? []) as Shown[];
    while (alerts().length === 0) await new Promise((done) => setTimeout(done, 5));
    expect(alerts()).toEqual([expect.objectContaining({ title, message })]);
    expect(sent()).toEqual([]);
    alerts()[0]?.buttons[0]?.onPress();
    expect((await ending).is).toBe(members.aceitaPedidosFechado ? 'placed' : 'closed');
    expect(newOrders()).toHaveLength(members.aceitaPedidosFechado ? 1 : 0);
  });
});
