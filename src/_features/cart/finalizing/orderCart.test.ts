import { waitFor } from '@testing-library/react-native';
import { phone } from '@/platform/phone';
import { position } from '@/platform/position';
import type { ApiResponse, ChosenPaymentMethod, Coupon, PlaceRecord } from '@/records';
import { queryClient } from '@/services/cache';
import { pause } from '@/services/inTime';
import { logOut } from '@/store/actions/authActions';
import { setCouponsAssociatedWithCart } from '@/store/actions/couponActions';
import { signedInStore } from '@/store/testing/signedInStore';
import { sharedMarketplace } from '@/testing/marketplace';
import type { StoredCartLine } from '../../../../sandbox/data/carts';
import { availableCashback, balanceRecord, type StoredCashbackEntry } from '../../../../sandbox/data/cashback';
import { resetDatabase } from '../../../../sandbox/server/database';
import { idOf } from '../../../../sandbox/server/ids';
import { askAs } from '../../../../sandbox/testing';
import { billOf } from '../totals';
import { finalizeLittlecart } from './orderCart';
import { CARD, CART, CASH, DONA_NICE, FINALIZE, GOOGLE_PAY, hurry, openOrder, PICPAY, PIX } from './testing/openOrder';

const marketplace = sharedMarketplace();
beforeEach(() => {
  resetDatabase(marketplace.db);
  hurry();
  phone.records.alerts = [];
});

const sent = () => marketplace.log.list({ path: FINALIZE });
const vinaigrette = () => marketplace.db.products.find(({ nome }) => nome === 'Vinagrete') ?? {};

test('an order is placed for what the cart showed, and takes the cart with it', async () => {
  const { order, confirm, newOrders, notice, cartNow, state } = await openOrder(marketplace, CASH, {
    changeValue: 100,
  });
  expect(await confirm()).toEqual({ is: 'placed' });
  expect(newOrders()).toEqual([
    expect.objectContaining({ precoTotal: order.bill.total, valorParaTroco: 100, formaPagamento: 'DINHEIRO' }),
  ]);
  expect(cartNow()).toBeNull();
  expect(state().places.littleCartIdAssociatedWithFormOfPayment.size).toBe(0);
  expect(notice()).toMatchObject({ finalizingScreen: 'FINALIZACAO_CARRINHO', carrinhoFinalizandoResult: true });
});

test('an order stands, whatever fails after it', async () => {
  const { confirm, newOrders, notice } = await openOrder(marketplace);
  jest.spyOn(queryClient, 'removeQueries').mockImplementationOnce(() => {
    throw new Error('The cache is broken');
  });
  marketplace.rules.add({ path: '/analytics/*', status: 500, times: 0 });
  expect(await confirm()).toEqual({ is: 'placed' });
  expect(newOrders()).toHaveLength(1);
  expect(notice().carrinhoFinalizandoResult).toBe(true);
});

test('no notice asks to try again what has been ordered, though something less was lost before or after', async () => {
  marketplace.rules.add({ path: '/pedidos/usuario/*/minimal/pagined', drop: true, times: 2 });
  const { confirm, newOrders, notice } = await openOrder(marketplace);
  marketplace.rules.add({ path: '/usuarios/pedidos-correntes/count', drop: true });
  expect(await confirm()).toEqual({ is: 'placed' });
  expect(newOrders()).toHaveLength(1);
  await pause(50);
  expect(notice()).toMatchObject({ apiConnectionError: false, networkError: false });
});

test('a wallet payment still waits when the order stands, and knows where to pay', async () => {
  const { confirm, notice } = await openOrder(marketplace, PICPAY);
  expect(await confirm()).toEqual({ is: 'placed' });
  expect(notice()).toMatchObject({
    finalizingScreen: 'FINALIZACAO_CARRINHO_WITH_DIGITAL_WALLET_PAYMENT',
    carrinhoFinalizandoResult: { linkPagamento: expect.stringContaining('/wallet/') },
    digitalWalletPaymentType: PICPAY,
  });
});

test('nobody is sent to their wallet for an order with nothing left to pay', async () => {
  const { order } = await openOrder(marketplace, PICPAY);
  const { confirm, notice } = await openOrder(marketplace, PICPAY, { bill: { ...order.bill, total: 0 } });
  expect(await confirm()).toEqual({ is: 'placed' });
  expect(notice()).toMatchObject({ finalizingScreen: 'FINALIZACAO_CARRINHO', digitalWalletPaymentType: null });
});

test('nobody is asked for the code of a card that has nothing left to pay', async () => {
  const payment = { sigla: 'GATEWAY', pagamentoOnline: true, cartao: { _id: 'x', devices: {} } as never };
  const { order } = await openOrder(marketplace, payment);
  const { confirm } = await openOrder(marketplace, payment, { bill: { ...order.bill, total: 0 } });
  expect(await confirm()).toEqual({ is: 'placed' });
});

test('nobody pays more because their balance was spent on another phone', async () => {
  const { order: unpaid } = await openOrder(marketplace, PIX);
  const balance = balanceRecord(availableCashback(marketplace.db, idOf('a1', 1)));
  const cashback = { isOffered: true, choice: 'useCashback', earned: '', balance } as const;
  const withCashback = { cashback, bill: billOf({ ...unpaid, cashback }) };
  const { confirm, newOrders, notice, state } = await openOrder(marketplace, PIX, withCashback);
  const [spent] = marketplace.db.cashback.all();
  const debit = { ...spent, _id: 'spent', usuarioId: idOf('a1', 1), tipo: 'DEBITO', valor: 20 } as StoredCashbackEntry;
  marketplace.db.cashback.set('spent', { ...debit, liberadoEm: new Date(0).toISOString() });

  expect(await confirm()).toEqual({ is: 'changed' });
  expect(sent()).toEqual([]);
  expect(newOrders()).toEqual([]);
  expect(notice().cartDiff?.valores?.[0]).toMatchObject({ nome: 'cashback', depois: 'R$ 10,00' });
  expect(state().cashback.availableBalance).toMatchObject({ currencyNoSymbol: '10,00' });
});

test('nobody pays more because their coupon was used on another phone', async () => {
  const { body } = await askAs<ApiResponse<Coupon[]>>(marketplace, '0001', 'GET', `/coupon?placeId=${DONA_NICE}`);
  const coupon = body.data?.find(
    ({ absoluteValue, paymentMethods }) => absoluteValue && paymentMethods.includes('PIX_CARTEIRAS_DIGITAIS'),
  );
  const { order: unpaid } = await openOrder(marketplace, PIX);
  const bill = billOf({ ...unpaid, coupon });
  expect(bill.couponValue).toBeGreaterThan(0);
  const { confirm, dispatch, order, state } = await openOrder(marketplace, PIX, { coupon, bill });
  dispatch(setCouponsAssociatedWithCart([{ ...(coupon as Coupon), cartId: order.cart._id }]));
  Object.assign(marketplace.db.coupons.get(coupon?._id ?? '') ?? {}, { isAvailable: false });

  expect(await confirm()).toEqual({ is: 'changed' });
  expect(sent()).toEqual([]);
  expect(state().coupon.couponsAssociatedWithCart).toEqual([]);
});

test('nobody who signs out meanwhile is left with the view of an order', async () => {
  const { confirm, dispatch, notice } = await openOrder(marketplace);
  marketplace.rules.add({ path: FINALIZE, held: true });
  confirm();
  while (sent().length === 0) await pause(5);
  await dispatch(logOut());
  marketplace.rules.release();
  await pause(100);
  expect(notice().finalizingScreen).toBe('');
});

describe('a refusal', () => {
  test('leaves the cart and its way to pay, and takes the coupon off', async () => {
    const { confirm, dispatch, state, cartNow, order } = await openOrder(marketplace, CASH, { observacao: '#recusa' });
    dispatch(setCouponsAssociatedWithCart([{ cartId: order.cart._id } as Coupon, { cartId: 'other' } as Coupon]));
    expect(await confirm()).toEqual({ is: 'failed', isCard: false });
    expect(cartNow()?._id).toBe(order.cart._id);
    expect(state().places.littleCartIdAssociatedWithFormOfPayment.get(order.cart._id)?.chosenFormOfPayment).toEqual(
      CASH,
    );
    expect(state().coupon.couponsAssociatedWithCart).toEqual([{ cartId: 'other' }]);
  });

  test('of a saved card closes the view, so that another way can be chosen', async () => {
    const { confirm, notice } = await openOrder(marketplace, CARD, { observacao: '#recusa' });
    expect(await confirm()).toEqual({ is: 'failed', isCard: true });
    expect(notice().finalizingScreen).toBe('');
  });

  test('takes the one-click payment off the cart when another phone has taken its authorisation back', async () => {
    const payment: ChosenPaymentMethod = { nome: 'NuPay', sigla: 'NUPAY', fundingSource: 'CREDIT' };
    const { confirm, state, usuario } = await openOrder(marketplace, payment);
    usuario.isNuPayAuthorized = false;
    expect(await confirm()).toEqual({ is: 'failed', isCard: false });
    await waitFor(() => expect(state().places.littleCartIdAssociatedWithFormOfPayment.size).toBe(0));
  });

  test('brings no new price in silence: the next try tells it', async () => {
    const { confirm, cartNow, newOrders, notice, order, orderNow } = await openOrder(marketplace, CARD);
    marketplace.rules.add({ path: FINALIZE, delayMs: 50, body: { r: false, errors: ['Pagamento não autorizado'] } });
    const refused = confirm();
    while (sent().length === 0) await pause(5);
    Object.assign(vinaigrette(), { preco: 90 });
    expect(await refused).toEqual({ is: 'failed', isCard: true });
    expect(cartNow()?.precoTotal).toBe(order.cart.precoTotal);
    expect(await confirm(orderNow(CASH))).toEqual({ is: 'changed' });
    expect(notice().cartDiff).toMatchObject({ preco: [{ antes: { nome: 'Vinagrete' }, depois: { preco: 90 } }] });
    expect(newOrders()).toEqual([]);
  });

  test('for what the cart says beside its prices shows it', async () => {
    const { confirm, cartNow } = await openOrder(marketplace);
    Object.assign(marketplace.db.places.get(DONA_NICE) ?? {}, { pedidoMinimo: 200 });
    expect(await confirm()).toEqual({ is: 'failed', isCard: false });
    expect(cartNow()?.place?.pedidoMinimo).toBe(200);
  });

  test("spends a wallet's one-time token", async () => {
    const { confirm, state } = await openOrder(marketplace, GOOGLE_PAY, { observacao: '#recusa' });
    await confirm();
    expect([...state().places.littleCartIdAssociatedWithFormOfPayment.values()]).toEqual([]);
  });

  test('for what has sold out shows it, with the cart as it is now', async () => {
    const { confirm, notice, cartNow } = await openOrder(marketplace);
    Object.assign(vinaigrette(), { status: 'EM_FALTA' });
    expect(await confirm()).toEqual({ is: 'changed' });
    expect(sent()).toHaveLength(1);
    expect(notice()).toMatchObject({ screen: 'CARRINHO_DIFF', finalizingScreen: '' });
    expect(cartNow()?.produtos?.find(({ nome }) => nome === 'Vinagrete')?.isDisponivel).toBe(false);
  });

  test.each([
    ['half a report', '{"estoque": ['],
    ['no report', undefined],
  ])('with %s of differences is a failure', async (_name, report) => {
    const { confirm, newOrders } = await openOrder(marketplace);
    marketplace.rules.add({ path: FINALIZE, body: { r: false, errors: ['DIFF', report] } });
    expect(await confirm()).toEqual({ is: 'failed', isCard: false });
    expect(newOrders()).toEqual([]);
  });

  test('for differences without the cart has that read again', async () => {
    const { confirm, cartNow } = await openOrder(marketplace);
    marketplace.rules.add({ path: FINALIZE, body: { r: false, errors: ['DIFF', '{"preco":[]}'] } });
    expect(await confirm()).toEqual({ is: 'changed' });
    expect(cartNow()?.quantidadeProdutos).toBe(12);
  });
});

describe('nothing is sent of a cart that is not as it was confirmed', () => {
  afterEach(() => expect(sent()).toEqual([]));
  const lines = () => marketplace.db.carts.get(idOf('c2', 1))?.lines as StoredCartLine[];

  test('but the new prices are shown, and nothing that pays for it is lost', async () => {
    const { confirm, dispatch, notice, cartNow, order, state } = await openOrder(marketplace, GOOGLE_PAY);
    const coupon = { cartId: order.cart._id } as Coupon;
    dispatch(setCouponsAssociatedWithCart([coupon]));
    Object.assign(vinaigrette(), { preco: 9 });
    expect(await confirm()).toEqual({ is: 'changed' });
    expect(notice()).toMatchObject({
      screen: 'CARRINHO_DIFF',
      finalizingScreen: '',
      cartDiff: { preco: [{ antes: { nome: 'Vinagrete' }, depois: { preco: 9 } }] },
    });
    expect(cartNow()?.precoTotal).toBeGreaterThan(order.cart.precoTotal);
    expect(state().coupon.couponsAssociatedWithCart).toEqual([coupon]);
    const kept = state().places.littleCartIdAssociatedWithFormOfPayment.get(order.cart._id);
    expect(kept?.chosenFormOfPayment).toEqual(GOOGLE_PAY);
  });

  test.each<[string, () => unknown, object]>([
    [
      'another quantity',
      () => Object.assign(lines()[3] ?? {}, { quantidade: 7 }),
      { produtos: [{ nome: 'Vinagrete', depois: '7x' }] },
    ],
    ['other options', () => Object.assign(lines()[0] ?? {}, { chosen: lines()[1]?.chosen }), { produtos: [{}] }],
    ['another note', () => Object.assign(lines()[0] ?? {}, { observacao: 'Com linguiça' }), { produtos: [{}] }],
    [
      'another dish in place of one',
      () => Object.assign(lines()[3] ?? {}, { _id: idOf('c3', 9000) }),
      { produtos: [{ depois: '0x' }, { antes: '0x' }] },
    ],
    [
      'another delivery fee',
      () => Object.assign(marketplace.db.places.get(DONA_NICE) ?? {}, { entregaGratisAPartir: 10 }),
      { valores: [{ nome: 'taxa de entrega' }, { nome: 'taxa de serviço' }, { nome: 'total' }] },
    ],
  ])('for %s, which is named', async (_name, change, named) => {
    const { confirm, notice } = await openOrder(marketplace);
    change();
    expect(await confirm()).toEqual({ is: 'changed' });
    expect(notice()).toMatchObject({ screen: 'CARRINHO_DIFF', cartDiff: named });
  });

  test('for what a second phone adds while this one looks for its position', async () => {
    const { confirm } = await openOrder(marketplace);
    jest.spyOn(position, 'getCurrentPosition').mockImplementationOnce(async () => {
      // Time enough to read a cart.
      await pause(300);
      Object.assign(lines()[3] ?? {}, { quantidade: 7 });
      throw new Error('No position');
    });
    expect(await confirm()).toEqual({ is: 'changed' });
  });

  test('nor of one that can not be read once more', async () => {
    const { confirm, notice } = await openOrder(marketplace);
    marketplace.rules.add({ path: CART, status: 500 });
    expect(await confirm()).toEqual({ is: 'failed', isCard: false });
    expect(notice().carrinhoFinalizandoResult).toBe(false);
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
    const { order } = await openOrder(marketplace, payment);
    const { dispatch, state } = signedInStore(marketplace, digits);
    const choices = { whenProductIsLacking: 'SUGGEST', isCoverNeeded: true } as const;
    expect(await dispatch(finalizeLittlecart(order, choices))).toEqual(stop);
    expect(state().notification.finalizingScreen).toBe('');
  });

  test('while the e-mail is missing that a wallet needs', async () => {
    const { order } = await openOrder(marketplace, PIX);
    marketplace.rules.add({ path: '/usuarios/*/possui-dados-basicos', body: true });
    const { dispatch } = signedInStore(marketplace, '0002');
    const ending = await dispatch(finalizeLittlecart(order, { whenProductIsLacking: 'SUGGEST', isCoverNeeded: false }));
    expect(ending).toEqual({ is: 'email' });
  });

  test('when the server does not say whether the place is open', async () => {
    const { confirm, notice } = await openOrder(marketplace);
    marketplace.rules.add({ path: '/places/*/aberto', status: 500 });
    expect(await confirm()).toEqual({ is: 'failed', isCard: false });
    expect(notice()).toMatchObject({ screen: 'GENERAL_ERROR_MODAL', finalizingScreen: '' });
  });

  test.each([200, 500])('when it does not say whether the person is known (status %d)', async (status) => {
    const { confirm, notice } = await openOrder(marketplace);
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
    const { confirm, newOrders } = await openOrder(marketplace);
    const ending = confirm();
    const alerts = () => (phone.records.alerts ?? []) as Shown[];
    while (alerts().length === 0) await pause(5);
    expect(alerts()).toEqual([expect.objectContaining({ title, message })]);
    expect(sent()).toEqual([]);
    alerts()[0]?.buttons[0]?.onPress();
    expect((await ending).is).toBe(members.aceitaPedidosFechado ? 'placed' : 'closed');
    expect(newOrders()).toHaveLength(members.aceitaPedidosFechado ? 1 : 0);
  });
});
