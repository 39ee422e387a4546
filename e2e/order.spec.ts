import type { Page } from '@playwright/test';
import { couponRecord } from '../sandbox/data/coupons.ts';
import { idOf } from '../sandbox/server/ids.ts';
import type { Sandbox } from '../sandbox/server/index.ts';
import { askAs } from '../sandbox/testing.ts';
import type { Pedido } from '../src/records/order.ts';
import type { ChosenPaymentMethod } from '../src/records/payment.ts';
import { button, dialog, expect, expectHome, leaveAndReturn, orderPush, tapAndType, test } from './app.ts';
import { pressBack } from './backKey.ts';
import {
  CARD,
  CASH,
  choosePayment,
  confirm,
  DONA_NICE,
  expectOrderOnShow,
  FINALIZE,
  finalize,
  openCart,
  openConfirmation,
  PICPAY,
  PIX,
  placeOrder,
} from './checkout.ts';
import { dispatch, routeOnShow } from './store.ts';

const CART = '/carrinhos/place/*/usuario/*';
const ORDERS = '/pedidos/usuario/*/minimal/pagined';
const isInDoubt = (page: Page) => page.getByText('Seu pedido foi feito?');
const failed = (page: Page) => page.getByText('O seu pedido não pôde ser finalizado.');

const seeded = new WeakMap<Sandbox, number>();
test.beforeEach(({ sandbox }) => void seeded.set(sandbox, sandbox.db.orders.all().length));
const newOrders = (sandbox: Sandbox): Omit<Pedido, 'place'>[] => sandbox.db.orders.all().slice(seeded.get(sandbox));

/** Places the order that the app has sent without an answer: the server was still busy with it. */
async function completeOrder(sandbox: Sandbox) {
  const [{ body } = {}] = sandbox.log.list({ path: FINALIZE });
  await askAs(sandbox, '0001', 'POST', FINALIZE, body);
}

/** No answer comes to an order, and after it none about the cart either. */
function loseSightOfOrder({ rules }: Sandbox) {
  rules.add({ path: FINALIZE, status: 504, times: 0 });
  // The app reads the cart once more before it sends the order.
  rules.add({ path: CART, delayMs: 1 });
  rules.add({ path: CART, status: 500, times: 0 });
}

test('cash: the change is asked for, and compared with what the order costs', async ({ page, sandbox, openAs }) => {
  await openAs('0001');
  await openCart(page);
  await choosePayment(page, CASH);
  await finalize(page).click();
  await button(page, 'sim').click();
  const field = page.getByRole('textbox', { name: 'Troco pra quanto?' });
  await expect(field).toBeFocused();
  await tapAndType(field, '5932');
  await button(page, 'confirmar').click();
  await expect(page.getByText('O valor digitado é inferior ao valor do pedido.')).toBeVisible();
  // Typing replaces what is selected.
  await field.selectText();
  await page.keyboard.type('10000');
  await button(page, 'confirmar').click();
  await expect(page.getByText('troco para R$ 100,00')).toBeVisible();
  await confirm(page).click();
  await expectOrderOnShow(page);
  expect(newOrders(sandbox)).toEqual([
    expect.objectContaining({ precoTotal: 59.33, valorParaTroco: 100, formaPagamento: 'DINHEIRO' }),
  ]);
});

test.describe('what the person sees last is what they order', () => {
  const COUPON = idOf('f1', 1);

  const cases: {
    order: string;
    payment: ChosenPaymentMethod;
    prepare?: (page: Page, sandbox: Sandbox) => Promise<void>;
    shows: string;
    placed: Record<string, unknown>;
  }[] = [
    { order: 'a card at the door', payment: CARD, shows: 'Cartão • ', placed: { formaPagamento: 'VISA_CREDITO' } },
    {
      order: 'picked up',
      payment: CARD,
      prepare: (page) => page.getByRole('tab', { name: 'retirada' }).click(),
      shows: 'Retire seu pedido em:',
      placed: { entrega: { isRetirada: true, preco: 0 } },
    },
    {
      order: 'to an address with a reduced fee',
      payment: CARD,
      prepare: async (page) => {
        const chosen = { [idOf('c2', 1)]: idOf('a2', 3) };
        await dispatch(page, { type: 'SET_ADDRESSES_ASSOCIATED_WITH_CART', payload: chosen });
        await expect(page.getByText('R$ 54,93')).toBeVisible();
        await expect(finalize(page)).toBeEnabled();
      },
      shows: 'Cartão • ',
      placed: { entrega: expect.objectContaining({ preco: 4 }) },
    },
    {
      order: 'with a coupon',
      payment: CARD,
      prepare: (page, { db }) => {
        const coupon = couponRecord(db.coupons.get(COUPON)!);
        const tied = { ...coupon, cartId: idOf('c2', 1), paymentMethods: [CARD.sigla] };
        return dispatch(page, { type: 'SET_COUPONS_ASSOCIATED_WITH_CART', payload: [{ ...tied }] });
      },
      shows: 'Cupom',
      placed: { cupomPedido: { valueOfDiscountCoupon: 10 } },
    },
    {
      order: 'with cashback',
      payment: PIX,
      prepare: async (page) => {
        await page.getByText('Cashback', { exact: true }).click();
        await page.getByText('usar saldo disponível').click();
      },
      shows: 'disponível • R$ 30,00',
      placed: { cashbackPedido: { transactionType: 'Executada', totalValueCashbackUsed: 30 } },
    },
  ];

  for (const { order, payment, prepare, shows, placed: expected } of cases) {
    test(order, async ({ page, sandbox, openAs }) => {
      await openAs('0001');
      await openCart(page);
      await prepare?.(page, sandbox);
      await choosePayment(page, payment, 0);
      await finalize(page).click();
      await expect(dialog(page).getByText(shows)).toBeVisible();
      const [, total] = /(?:Cartão|PIX) • R\$ ([\d.,]+)/.exec(await dialog(page).innerText()) ?? [];
      await confirm(page).click();
      await expectOrderOnShow(page, payment);
      expect(newOrders(sandbox)).toEqual([expect.objectContaining(expected)]);
      const [{ precoTotal, precoTotalCupomDescontado, precoTotalCashbackDescontado }] = newOrders(sandbox) as [Pedido];
      const due = precoTotalCupomDescontado ?? precoTotalCashbackDescontado ?? precoTotal;
      expect(total).toBe(due.toFixed(2).replace('.', ','));
    });
  }
});

test('a place that delivers by schedule only asks for the hour first', async ({ page, sandbox, openAs }) => {
  await openAs('0001');
  await openCart(page, 'Marmitas da Vovó');
  await choosePayment(page, CARD, 0);
  await finalize(page).click();
  // The next hour may be over before the order is sent.
  await dialog(page).getByRole('radio').last().click();
  await button(page, 'prosseguir').click();
  await finalize(page).click();
  await expect(dialog(page).getByText('Entrega agendada')).toBeVisible();
  await confirm(page).click();
  await expectOrderOnShow(page);
  expect(newOrders(sandbox)).toEqual([
    expect.objectContaining({ scheduleDelivery: expect.objectContaining({ schedule: expect.any(String) }) }),
  ]);
});

test('an hour that was taken meanwhile is asked for anew, and never becomes "now"', async ({
  page,
  sandbox,
  openAs,
}) => {
  const place = sandbox.db.places.find(({ nomeExibicao }) => nomeExibicao === 'Marmitas da Vovó')!;
  Object.assign(place.scheduleDelivery ?? {}, { isImmediateDelivery: true });
  await openAs('0001');
  await openCart(page, place.nomeExibicao);
  await choosePayment(page, CARD, 0);
  await page.getByText('Ver todos').click();
  await dialog(page).getByRole('tab').last().click();
  await dialog(page).getByRole('radio').last().click();
  await button(page, 'prosseguir').click();
  await expect(page.getByRole('radio', { checked: true })).toHaveCount(1);
  place.serverOnly.slotsByDay = place.serverOnly.slotsByDay.slice(0, 1);
  await placeOrder(page);
  await button(page, 'entendido').click();
  await expect(page.getByRole('radio', { checked: true })).toHaveCount(0);

  await finalize(page).click();
  await expect(button(page, 'prosseguir')).toBeDisabled();
  await dialog(page).getByRole('radio').first().click();
  await button(page, 'prosseguir').click();
  place.serverOnly.slotsByDay = [];
  await placeOrder(page);
  await button(page, 'entendido').click();
  await finalize(page).click();
  await expect(dialog(page).getByText('os agendamentos estão esgotados')).toBeVisible();
  await button(page, 'entendi').click();
  expect(newOrders(sandbox)).toEqual([]);

  // Only the person decides that the order may come at once.
  await page.getByRole('radio', { name: /^Hoje/ }).click();
  await placeOrder(page);
  await expectOrderOnShow(page);
  expect(newOrders(sandbox)).toHaveLength(1);
});

test('the profile below a cart waits with its word on hours that are gone', async ({
  page,
  phone,
  sandbox,
  openAs,
}) => {
  const place = sandbox.db.places.find(({ nomeExibicao }) => nomeExibicao === 'Marmitas da Vovó')!;
  await openAs('0001');
  await expectHome(page);
  const link = { '+clicked_branch_link': true, $canonical_identifier: 'placeLink', placeId: place._id };
  await phone('links.open', link);
  await button(page, /^Carrinho: /).click();
  await choosePayment(page, CARD, 0);
  await finalize(page).click();
  await dialog(page).getByRole('radio').first().click();
  await button(page, 'prosseguir').click();
  place.serverOnly.slotsByDay = [];
  await placeOrder(page);
  await button(page, 'entendido').click();
  await expect(finalize(page)).toBeEnabled();
  await expect(dialog(page)).toBeHidden();
  await button(page, 'Voltar').last().click();
  await expect(dialog(page).getByText('os agendamentos estão esgotados')).toBeVisible();
});

test('a place that has closed says when it opens, or takes the order for then', async ({ page, sandbox, openAs }) => {
  const place = sandbox.db.places.get(idOf('b1', 1))!;
  await openAs('0001');
  await openConfirmation(page);
  Object.assign(place, { isAberto: false });
  await confirm(page).click();
  await expect(page.getByRole('alertdialog')).toContainText('O estabelecimento está fechado no momento');
  await pressBack(page);
  await expect(confirm(page)).toBeHidden();
  expect(newOrders(sandbox)).toHaveLength(0);

  Object.assign(place, { aceitaPedidosFechado: true });
  await page.reload();
  await openConfirmation(page);
  await confirm(page).click();
  await expect(page.getByRole('alertdialog')).toContainText('Mesmo fechados vamos processar seu pedido.');
  await button(page, 'Entendi').click();
  await expectOrderOnShow(page);
  expect(newOrders(sandbox)).toHaveLength(1);
});

test('prices that have changed are shown, and the cart follows them', async ({ page, sandbox, openAs }) => {
  await openAs('0001');
  await openConfirmation(page);
  Object.assign(sandbox.db.products.find(({ nome }) => nome === 'Vinagrete')!, { preco: 9 });
  await confirm(page).click();
  await expect(page.getByText('Produtos com preço atualizado')).toBeVisible();
  await pressBack(page);
  await expect(dialog(page).getByText('R$ 9,00')).toBeVisible();
  await button(page, 'voltar para o carrinho').click();
  await expect(page.getByText('Produtos com preço atualizado')).toBeHidden();
  expect(newOrders(sandbox)).toHaveLength(0);
  await placeOrder(page);
  await expectOrderOnShow(page);
  expect(newOrders(sandbox)).toHaveLength(1);
});

test('a newcomer says who they are, and the order goes on by itself', async ({ page, sandbox, openAs }) => {
  Object.assign(sandbox.db.users.get(idOf('a1', 1))!, { nome: undefined, cpf: undefined, email: undefined });
  await openAs('0001');
  await openConfirmation(page, PIX);
  await confirm(page).click();
  await page.getByPlaceholder('digite seu nome e sobrenome').fill('Ana Souza');
  await page.getByPlaceholder('digite seu cpf').fill('52998224725');
  await page.getByPlaceholder('digite seu email').fill('ana@exemplo.com');
  await button(page, 'confirmar').click();
  await expectOrderOnShow(page, PIX);
  expect(newOrders(sandbox)).toHaveLength(1);
});

test.describe('one order or none', () => {
  test('for a double press, and a reply that takes 15 seconds', async ({ page, sandbox, openAs }) => {
    await openAs('0001');
    await openConfirmation(page);
    sandbox.rules.add({ path: FINALIZE, held: true });
    await confirm(page).dblclick();
    // The dialog that is still on its way out has the same heading.
    await expect(page.getByText('Finalizando o pedido').last()).toBeVisible();
    await pressBack(page);
    await dispatch(page, { type: 'SHOW_GENERAL_ERROR_MODAL' });
    await dispatch(page, { type: 'CLOSE_GENERAL_ERROR_MODAL' });
    await page.waitForTimeout(15_000);
    await expect(page.getByText('Finalizando o pedido')).toBeVisible();
    // This shows for a second only, and so is looked for in every frame.
    const praise = page.waitForFunction(() => document.body.textContent.includes('Seu pedido foi realizado'));
    sandbox.rules.release();
    await praise;
    await expect.poll(() => routeOnShow(page)).toBe('meuPedido');
    expect(newOrders(sandbox)).toHaveLength(1);
    expect(sandbox.log.list({ path: FINALIZE })).toHaveLength(1);
  });

  test('when it is refused, and the cart can be ordered again', async ({ page, sandbox, openAs }) => {
    await openAs('0001');
    await openConfirmation(page);
    sandbox.rules.add({ path: FINALIZE, body: { r: false, errors: ['Sem entregador'] } });
    await confirm(page).click();
    await expect(failed(page)).toBeVisible();
    await button(page, 'entendido').click();
    await expect(failed(page)).toBeHidden();
    expect(newOrders(sandbox)).toHaveLength(0);
    await placeOrder(page);
    await expectOrderOnShow(page);
    expect(newOrders(sandbox)).toHaveLength(1);
  });

  test('when the reply is lost after it was placed', async ({ page, sandbox, openAs }) => {
    await openAs('0001');
    await openConfirmation(page);
    sandbox.rules.add({ path: FINALIZE, drop: 'done' });
    await confirm(page).click();
    await expectOrderOnShow(page);
    await expect(page.getByText('conexão')).toBeHidden();
    expect(newOrders(sandbox)).toHaveLength(1);
  });

  test('when a gateway gives up waiting for it', async ({ page, sandbox, openAs }) => {
    await openAs('0001');
    await openConfirmation(page, PIX);
    sandbox.rules.add({ path: FINALIZE, status: 504 });
    await confirm(page).click();
    await expect.poll(() => sandbox.log.list({ path: FINALIZE })).toHaveLength(1);
    await page.waitForTimeout(2000);
    await expect(page.getByText('Finalizando o pedido').last()).toBeVisible();
    await completeOrder(sandbox);
    await expectOrderOnShow(page, PIX);
    expect(newOrders(sandbox)).toHaveLength(1);
  });

  test('when it has failed, and stands by the time that the person returns to the app', async ({
    page,
    phone,
    sandbox,
    openAs,
  }) => {
    await openAs('0001');
    await openConfirmation(page);
    sandbox.rules.add({ path: FINALIZE, status: 500 });
    await confirm(page).click();
    await expect(failed(page)).toBeVisible();
    await leaveAndReturn(phone, () => completeOrder(sandbox));
    await expectOrderOnShow(page);
    expect(newOrders(sandbox)).toHaveLength(1);
  });

  test('when the request is lost: the person lets it be looked for, and orders again', async ({
    page,
    sandbox,
    openAs,
  }) => {
    await openAs('0001');
    await openConfirmation(page);
    sandbox.rules.add({ path: FINALIZE, drop: true, times: 0 });
    await confirm(page).click();
    await expect(isInDoubt(page)).toBeVisible({ timeout: 40_000 });
    await button(page, 'verificar').click();
    await expect(failed(page)).toBeVisible();
    expect(newOrders(sandbox)).toHaveLength(0);
    sandbox.rules.remove();
    await button(page, 'entendido').click();
    await placeOrder(page);
    await expectOrderOnShow(page);
    expect(newOrders(sandbox)).toHaveLength(1);
  });

  test('when the person has left the question open, and comes back', async ({ page, sandbox, openAs }) => {
    await openAs('0001');
    await openConfirmation(page);
    loseSightOfOrder(sandbox);
    await confirm(page).click();
    await expect(isInDoubt(page)).toBeVisible();
    await button(page, 'voltar para o carrinho').click();
    await expect(isInDoubt(page)).toBeHidden();
    sandbox.rules.remove();
    await finalize(page).click();
    await expect(isInDoubt(page)).toBeVisible();
    await button(page, 'voltar para o carrinho').click();
    await expect(isInDoubt(page)).toBeHidden();
    await pressBack(page);
    await expect.poll(() => routeOnShow(page)).toBe('placeLista');

    await completeOrder(sandbox);
    // The list of open carts is some minutes old.
    await dispatch(page, { type: 'TOGGLE_CART_LIST_MODAL', payload: true });
    await dialog(page).getByText(DONA_NICE).click();
    await expectOrderOnShow(page);
    expect(newOrders(sandbox)).toHaveLength(1);
  });

  for (const hasNewCart of [false, true]) {
    const who = hasNewCart ? 'has come for a new cart' : 'does not wait';
    test(`when it is looked for slowly, and the person ${who}`, async ({ page, sandbox, openAs }) => {
      await openAs('0001');
      await openConfirmation(page);
      loseSightOfOrder(sandbox);
      await confirm(page).click();
      await button(page, 'voltar para o carrinho').click();
      await expect(isInDoubt(page)).toBeHidden();
      await pressBack(page);
      await expect.poll(() => routeOnShow(page)).toBe('placeLista');
      sandbox.rules.remove();
      const cart = sandbox.db.carts.get(idOf('c2', 1))!;
      await completeOrder(sandbox);
      if (hasNewCart) sandbox.db.carts.set(idOf('c2', 900), { ...cart, _id: idOf('c2', 900) });
      sandbox.log.clear();
      sandbox.rules.add({ path: ORDERS, held: true, times: 0 });
      await dispatch(page, { type: 'TOGGLE_CART_LIST_MODAL', payload: true });
      await dialog(page).getByText(DONA_NICE).click();
      // Once when the cart is opened, and once more for the order that it has become.
      await expect.poll(() => sandbox.log.list({ path: ORDERS }).length).toBeGreaterThan(1);
      await button(page, 'Voltar').click();
      await expect.poll(() => routeOnShow(page)).toBe('placeLista');
      sandbox.rules.release();
      await expectOrderOnShow(page);
      expect(newOrders(sandbox)).toHaveLength(1);
    });
  }

  test('when it has failed, and is looked for over a dead line: the person can leave the cart', async ({
    page,
    sandbox,
    openAs,
  }) => {
    await openAs('0001');
    await openConfirmation(page);
    sandbox.rules.add({ path: FINALIZE, status: 500 });
    await confirm(page).click();
    await button(page, 'entendido').click();
    await expect(failed(page)).toBeHidden();
    await pressBack(page);
    await expect.poll(() => routeOnShow(page)).toBe('placeLista');
    sandbox.log.clear();
    sandbox.rules.add({ path: CART, status: 500 });
    sandbox.rules.add({ path: CART, held: true });
    await dispatch(page, { type: 'TOGGLE_CART_LIST_MODAL', payload: true });
    await dialog(page).getByText(DONA_NICE).click();
    // Once for the cart, and once more for the order that it may have become.
    await expect.poll(() => sandbox.log.list({ path: CART })).toHaveLength(2);
    await button(page, 'Voltar').click();
    await expect.poll(() => routeOnShow(page)).toBe('placeLista');
  });

  test('when a push has led away from it: its questions lead back', async ({ page, phone, sandbox, openAs }) => {
    await openAs('0001');
    await openConfirmation(page, { sigla: 'GATEWAY', pagamentoOnline: true });
    sandbox.rules.add({ path: FINALIZE, held: true, body: { r: false, errors: ['Pagamento não autorizado'] } });
    await confirm(page).click();
    await expect.poll(() => sandbox.log.list({ path: FINALIZE })).toHaveLength(1);
    await phone('push.open', orderPush('PIXP01'));
    await expect.poll(() => routeOnShow(page)).toBe('meuPedido');
    sandbox.rules.release();
    await expect(button(page, 'alterar a forma de pagamento')).toBeVisible();
    expect(await routeOnShow(page)).toBe('carrinhoLista');
    expect(newOrders(sandbox)).toHaveLength(0);
  });

  test('when nobody knows which orders are new: the person looks through them', async ({ page, sandbox, openAs }) => {
    sandbox.rules.add({ path: ORDERS, status: 500, times: 0 });
    await openAs('0001');
    await openConfirmation(page);
    sandbox.rules.add({ path: FINALIZE, drop: 'done' });
    sandbox.rules.add({ path: FINALIZE, drop: true, times: 0 });
    await confirm(page).click();
    await expect(isInDoubt(page)).toBeVisible();
    sandbox.rules.remove();
    await button(page, 'verificar').click();
    await expect.poll(() => routeOnShow(page)).toBe('meusPedidos');
    await expect(page.getByRole('button', { name: /Cantina Dona Nice/ }).first()).toBeVisible();
    expect(newOrders(sandbox)).toHaveLength(1);
  });
});

test('a cart that another phone has changed is shown, and not ordered', async ({ page, sandbox, openAs }) => {
  await openAs('0001');
  await openConfirmation(page);
  const [line] = sandbox.db.carts.get(idOf('c2', 1))!.lines;
  Object.assign(line!, { quantidade: 9 });
  await confirm(page).click();
  await expect(page.getByText('Veja o que mudou e finalize o carrinho novamente')).toBeVisible();
  await button(page, 'voltar para o carrinho').click();
  expect(newOrders(sandbox)).toHaveLength(0);
  await placeOrder(page);
  await expectOrderOnShow(page);
  expect(newOrders(sandbox)).toHaveLength(1);
});

test('what changes while the person looks at another app is told, and not ordered', async ({
  page,
  phone,
  sandbox,
  openAs,
}) => {
  const { coupons, products } = sandbox.db;
  const cartId = idOf('c2', 1);
  const dish = products.find(({ nome }) => nome === 'Cafezinho')!;
  const used = coupons.get(idOf('f1', 1))!;
  const changes = [
    () => Object.assign(products.find(({ nome }) => nome === 'Vinagrete')!, { preco: 90 }),
    () =>
      askAs(sandbox, '0001', 'POST', '/carrinhos/addProduto', {
        carrinhoId: cartId,
        produtoId: dish._id,
        quantidade: 9,
        variacoes: [],
      }),
    () => Object.assign(used, { isAvailable: false }),
  ];
  await openAs('0001');
  await openCart(page);
  const tied = { ...couponRecord(used), cartId, paymentMethods: [CASH.sigla] };
  await dispatch(page, { type: 'SET_COUPONS_ASSOCIATED_WITH_CART', payload: [tied] });
  await choosePayment(page, CASH, 0);
  for (const change of changes) {
    await finalize(page).click();
    await expect(dialog(page).getByText('Cupom')).toBeVisible();
    await change();
    await leaveAndReturn(phone);
    // Time enough to read a cart.
    await page.waitForTimeout(1000);
    await confirm(page).click();
    await expect(page.getByText('Veja o que mudou e finalize o carrinho novamente')).toBeVisible();
    await button(page, 'voltar para o carrinho').click();
    await expect(finalize(page)).toBeEnabled();
  }
  expect(newOrders(sandbox)).toEqual([]);
});

test('a confirmation that stays open orders neither with a card nor from a cart that is gone', async ({
  page,
  phone,
  sandbox,
  openAs,
}) => {
  const cartao = sandbox.db.cards.get(idOf('f2', 2));
  await openAs('0001');
  await openConfirmation(page, { sigla: 'GATEWAY', pagamentoOnline: true, cartao });
  await askAs(sandbox, '0001', 'DELETE', `/usuarios/remove-cartao/${idOf('f2', 2)}`);
  await leaveAndReturn(phone);
  await expect(page.getByText('selecionar')).toBeAttached();
  await confirm(page).click();
  await expect(dialog(page).getByText('Como você prefere pagar?')).toBeVisible();
  expect(sandbox.log.list({ path: FINALIZE })).toEqual([]);
  await pressBack(page);

  await choosePayment(page, CARD, 0);
  await finalize(page).click();
  await expect(confirm(page)).toBeVisible();
  const cart = sandbox.db.carts.get(idOf('c2', 1))!;
  sandbox.db.carts.delete(cart._id);
  sandbox.db.carts.set(idOf('c2', 900), { ...cart, _id: idOf('c2', 900) });
  await confirm(page).click();
  await expect(failed(page)).toBeVisible();
  expect(newOrders(sandbox)).toEqual([]);
});

test('a wallet whose page the browser blocks is offered to press', async ({ page, phone, sandbox, openAs }) => {
  await openAs('0001');
  await openConfirmation(page, PICPAY);
  await phone('opener.refuse', sandbox.url);
  await confirm(page).click();
  await expect(page.getByText('você escolheu pagar com')).toBeVisible();
  const pay = button(page, 'pagar com PicPay');
  await expect(pay).toBeVisible();
  await phone('opener.accept', sandbox.url);
  const wallet = page.waitForEvent('popup');
  await pay.click();
  expect((await wallet).url()).toContain('/wallet/');
  await expectOrderOnShow(page);
  expect(newOrders(sandbox)).toHaveLength(1);
});

test.describe('a saved card that is new to this device', () => {
  const SECRET = '9357';

  /** Leads to the question for the card's code. */
  async function openCode(page: Page, card: number) {
    const cartao = { _id: idOf('f2', card), siglaCartao: 'VISA_CREDITO', lastNumber: '1111', nomeCartao: 'Visa Gold' };
    await openConfirmation(page, { sigla: 'GATEWAY', pagamentoOnline: true, cartao });
    await confirm(page).click();
    await expect(page.getByText('Qual o código de segurança do seu cartão?')).toBeVisible();
  }

  test('is confirmed by its code, which stays nowhere, and pays the order', async ({ page, sandbox, openAs }) => {
    await openAs('0001');
    await openCode(page, 1);
    const code = page.getByRole('textbox', { name: 'CVV' });
    await code.fill('000');
    await button(page, 'Continuar').click();
    await expect(page.getByText('O CVV digitado é inválido.')).toBeVisible();
    await code.fill(SECRET);
    await button(page, 'Continuar').click();
    await expect(page.getByText('Código confirmado!')).toBeVisible();
    await expectOrderOnShow(page);
    expect(newOrders(sandbox)).toEqual([
      expect.objectContaining({ formaPagamento: 'GATEWAY', creditCardId: idOf('f2', 1) }),
    ]);

    const kept = await page.evaluate(() => {
      const { records, store } = (
        globalThis as unknown as { phone: { records: object; store: { getState(): object } } }
      ).phone;
      return JSON.stringify([
        { ...localStorage },
        { ...sessionStorage },
        location.href,
        history.state,
        records,
        store.getState(),
      ]);
    });
    expect(kept).not.toContain(SECRET);
  });

  test('pays nothing that has changed while the code was asked for', async ({ page, phone, sandbox, openAs }) => {
    await openAs('0001');
    await openCode(page, 1);
    sandbox.db.carts.get(idOf('c2', 1))!.lines.pop();
    await leaveAndReturn(phone);
    await page.getByRole('textbox', { name: 'CVV' }).fill(SECRET);
    await button(page, 'Continuar').click();
    await expect(page.getByText('Veja o que mudou e finalize o carrinho novamente')).toBeVisible();
    expect(newOrders(sandbox)).toEqual([]);
  });

  test('is not asked for again although another phone was used last', async ({ page, sandbox, openAs }) => {
    await openAs('0001');
    await openCode(page, 1);
    await askAs(sandbox, '0001', 'POST', '/usuarios/check-in', { info: { uniqueId: 'other-phone' } });
    await page.getByRole('textbox', { name: 'CVV' }).fill(SECRET);
    await button(page, 'Continuar').click();
    await expectOrderOnShow(page);
    expect(newOrders(sandbox)).toHaveLength(1);
  });

  test('is told to be none when another phone has deleted it', async ({ page, sandbox, openAs }) => {
    await openAs('0001');
    await openCode(page, 1);
    await askAs(sandbox, '0001', 'DELETE', `/usuarios/remove-cartao/${idOf('f2', 1)}`);
    await page.getByRole('textbox', { name: 'CVV' }).fill(SECRET);
    await button(page, 'Continuar').click();
    await expect(page.getByText('Cartão não validado')).toBeVisible();
    await button(page, 'Continuar').click();
    await expect(page.getByText('Como você prefere pagar?')).toBeVisible();
  });

  test('makes room for another way to pay when it is blocked', async ({ page, openAs }) => {
    await openAs('0001');
    await openCode(page, 1);
    await page.getByRole('textbox', { name: 'CVV' }).fill('999');
    await button(page, 'Continuar').click();
    await expect(page.getByText('Cartão não validado')).toBeVisible();
    await button(page, 'Continuar').click();
    await expect(page.getByText('Cartão não validado')).toBeHidden();
    await expect(page.getByText('selecionar')).toBeAttached();
  });
});
