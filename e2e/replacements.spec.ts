/*
 * Checks how a person answers a place that proposes replacements for missing items of an order. A
 * push leads to the choices through openSuggestions, take or a cancel option makes them, and
 * confirm sends them, with a step for payment in between where a difference is due. What the app
 * sent is read from sandbox.log through confirmations, and what it told the person from made and
 * over. Several tests hold, drop or fail the confirmation to see that the app claims no outcome it
 * does not know.
 */
import type { Page } from '@playwright/test';
import type { StoredOrder } from '../sandbox/data/orders.ts';
import { runShort } from '../sandbox/routes/replacements.ts';
import type { Sandbox } from '../sandbox/server/index.ts';
import { askAs } from '../sandbox/testing.ts';
import { button, dialog, expect, expectHome, orderPush, type Phone, test } from './app.ts';
import { routeOnShow } from './store.ts';

/**
 * The cast hides a missing order: an unknown code gives undefined here and fails at its first use
 * in the test.
 */
const orderOf = ({ db }: Sandbox, code: string) => db.orders.find(({ codigo }) => codigo === code) as StoredOrder;

/**
 * A confirmation is listed as soon as it arrives, even while its answer is held, and also when it
 * is refused or fails. An empty list therefore means that the app sent nothing.
 */
const confirmations = ({ log }: Sandbox) =>
  log.list({ path: '/orders/*/products/suggestions/confirm' }).map(({ body }) => body);

/** Gets to the choice by a push that arrives while the app is open. */
async function openSuggestions(page: Page, phone: Phone, codigo: string) {
  await expectHome(page);
  await phone('push.receive', orderPush(codigo, { type: 'SEPARATOR_SEND_PRODUCT_SUGGESTION_TO_USER' }));
  await button(page, 'ver pedido').click();
  await button(page, 'ver sugestões').click();
  await expect(page.getByRole('heading', { name: `Alteração pedido ${codigo}` })).toBeVisible();
}

/**
 * These are positions among the Adicionar buttons on the page, and DEAR is also used as an index
 * into productsSuggested. Both must stay in the same order.
 */
const CHEAP = 0;
const DEAR = 1;
const take = (page: Page, proposal: number) => button(page, 'Adicionar').nth(proposal).click();
const confirm = (page: Page) => button(page, 'confirmar alteração').click();
const made = (page: Page, codigo: string) => page.getByText(`Seu pedido ${codigo} foi alterado com sucesso`);

test('what is missing is replaced, its difference paid by the same card, and the next round starts clean', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  const order = orderOf(sandbox, 'TROC01');
  const [suggestion] = order.productsSuggestions ?? [];
  await openAs('0001');
  await openSuggestions(page, phone, 'TROC01');
  await confirm(page);
  await expect(page.getByText('Você ainda possui 1 itens pendentes de alteração')).toBeVisible();
  await button(page, 'continuar as alterações').click();
  await take(page, DEAR);
  // The new total is 93,50 and the difference 23,10, so the order stood at 70,40 before. The same
  // 93.5 is sent as precoTotal.
  await expect(page.getByText('R$ 93,50')).toBeVisible();
  await expect(page.getByText('R$ 23,10')).toBeVisible();

  // What was chosen stays for as long as the place waits.
  await button(page, 'Voltar').last().click();
  await button(page, 'ir para sugestões').click();
  await expect(page.getByText('R$ 93,50')).toBeVisible();
  await confirm(page);
  await expect(page.getByRole('dialog', { name: 'Pagamento da diferença' })).toBeVisible();
  // Loading the order again is held from before the confirmation until the rule is removed. That
  // keeps open the gap between the success message and the fresh order, in which the way to the
  // suggestions must be gone.
  const late = sandbox.rules.add({ path: '/pedidos/usuario/codigo/*', held: true, times: 0 });
  await button(page, 'confirmar').click();
  await expect(made(page, 'TROC01')).toBeVisible();
  const dear = suggestion?.productsSuggested[DEAR];
  // toEqual allows no further field, so this is the whole request. The replacement is filed under
  // the id of the missing product, and the payment names the card the order was already paid with.
  expect(confirmations(sandbox)).toEqual([
    {
      canceledProductsIds: [],
      replacedProducts: { [suggestion?.product._id ?? '']: [{ _id: dear?._id, quantidade: 1, preco: dear?.preco }] },
      payment: { paymentMethod: 'GATEWAY', creditCardId: order.creditCardId, fingerprintHash: expect.any(String) },
      precoTotal: 93.5,
    },
  ]);
  await button(page, 'entendi').click();
  // Until the order is loaded again, nobody can choose and pay a second time.
  await expect(button(page, 'ir para sugestões')).toBeHidden();
  sandbox.rules.remove(late);

  // A second round on the same order. Three Adicionar buttons show that nothing is chosen yet, and
  // the payment dialog of the first round must not come back.
  runShort(sandbox.db, order);
  await phone('push.receive', orderPush('TROC01', { type: 'SEPARATOR_SEND_PRODUCT_SUGGESTION_TO_USER' }));
  await button(page, 'ir para sugestões').click();
  await expect(button(page, 'Adicionar')).toHaveCount(3);
  await expect(page.getByRole('dialog', { name: 'Pagamento da diferença' })).toBeHidden();
});

test('choices that came after those of another phone are not told as made', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  await openAs('0001');
  await openSuggestions(page, phone, 'TROC01');
  await take(page, DEAR);
  const { _id } = orderOf(sandbox, 'TROC01');
  // The other phone is a request sent straight to the server as the same person, without
  // replacements. It comes after the choice was made in the app, so the app confirms from what it
  // knew before.
  await askAs(sandbox, '0001', 'PUT', `/orders/${_id}/products/suggestions/confirm`, { replacedProducts: {} });
  await confirm(page);
  await button(page, 'confirmar').click();
  await expect(page.getByText('O seu pedido já tinha sido alterado.')).toBeVisible();
  await button(page, 'entendido').click();
  await expect.poll(() => routeOnShow(page)).toBe('meuPedido');
  await expect(page.getByText('algum item do seu pedido está em falta')).toBeVisible();
  await expect(made(page, 'TROC01')).toBeHidden();
});

test('Google Pay pays a difference once the person agrees to it', async ({ page, sandbox, phone, openAs }) => {
  await openAs('0001');
  await openSuggestions(page, phone, 'TROC04');
  await take(page, 0);
  // The check at the top runs before each attempt, so on the second pass it proves that cancelling
  // the payment sent nothing. Only the approval leads to a confirmation.
  for (const answer of ['cancelar', 'aprovar']) {
    expect(confirmations(sandbox)).toEqual([]);
    await confirm(page);
    await button(page, 'confirmar').click();
    await page.getByRole('alertdialog').getByRole('button', { name: answer }).click();
  }
  await expect(made(page, 'TROC04')).toBeVisible();
  expect(confirmations(sandbox)).toMatchObject([{ payment: { nonce: expect.stringMatching(/google$/) } }]);
});

test('whoever pays in cash says how much they hand over for the new total', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  // The coupon must be on the order before the app loads it, so that the new total of 54,89 is
  // worked out with it.
  orderOf(sandbox, 'TROC03').cupomPedido = { valueOfDiscountCoupon: 10 };
  await openAs('0001');
  await openSuggestions(page, phone, 'TROC03');
  await take(page, CHEAP);
  await confirm(page);
  await expect(dialog(page).getByText('O total do seu pedido foi de R$ 54,89')).toBeVisible();
  // Closing the question is no answer, so nothing may be sent and the person can confirm again.
  await button(page, 'Fechar').click();
  expect(confirmations(sandbox)).toEqual([]);
  await confirm(page);
  await button(page, 'sim').click();
  // The field reads digits as centavos, so 6000 becomes 60. What is sent as changeValue is the
  // amount handed over, not the 5,11 that come back.
  await dialog(page).getByRole('textbox').fill('6000');
  // The reply is lost, but the order shows that the place has the choices.
  sandbox.rules.add({ path: '/orders/*/products/suggestions/confirm', drop: 'done' });
  await button(page, 'confirmar').click();
  await expect(made(page, 'TROC03')).toBeVisible();
  // A browser may send again what it lost.
  expect(confirmations(sandbox)[0]).toMatchObject({ payment: { changeValue: 60, paymentMethod: 'DINHEIRO' } });
});

test('a refund is told before it is confirmed, and a refusal leads back to the order', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  await openAs('0001');
  await openSuggestions(page, phone, 'TROC07');
  await page.getByRole('radio', { name: /cancelar item/ }).click();
  await expect(page.getByText('reembolso via')).toBeVisible();
  await page.getByRole('button', { name: /reembolso/ }).click();
  await expect(page.getByText('O reembolso é a diferença')).toBeVisible();
  await button(page, 'entendi').click();
  await confirm(page);
  // No rule is set here, so the refusal is the sandbox's own answer for this order.
  await expect(page.getByText('O seu pedido não pôde ser finalizado.')).toBeVisible();
  await button(page, 'entendido').click();
  await expect.poll(() => routeOnShow(page)).toBe('meuPedido');
  await expect(made(page, 'TROC07')).toBeHidden();
  expect(confirmations(sandbox)).toHaveLength(1);
});

test('choices that the server may still take are not told as cancelled', async ({ page, sandbox, phone, openAs }) => {
  await openAs('0001');
  await openSuggestions(page, phone, 'TROC07');
  await page.getByRole('radio', { name: /cancelar item/ }).click();
  // A status 500 does not tell whether the choices were stored, unlike a refusal. The app must say
  // that it does not know and lead to the order.
  sandbox.rules.add({ path: '/orders/*/products/suggestions/confirm', status: 500 });
  await confirm(page);
  await expect(dialog(page)).toContainText('Ainda não sabemos. Veja como ele ficou');
  await button(page, 'entendido').click();
  await expect.poll(() => routeOnShow(page)).toBe('meuPedido');
});

test('an order of which nothing is left is cancelled', async ({ page, sandbox, phone, openAs }) => {
  await openAs('0001');
  await openSuggestions(page, phone, 'TROC05');
  // all() does not wait for elements but takes those present at that moment. It works here because
  // openSuggestions has already waited for the page.
  for (const item of await page.getByRole('radio', { name: /cancelar item/ }).all()) await item.click();
  await expect(page.getByText('o pedido será cancelado por falta de itens')).toBeVisible();
  // What was paid, and what comes back of it.
  await expect(page.getByText('R$ 70,40')).toHaveCount(2);
  await confirm(page);
  await expect(page.getByText('Pedido #TROC05 cancelado')).toBeVisible();
  await expect(made(page, 'TROC05')).toBeHidden();
  expect(confirmations(sandbox)).toHaveLength(1);
});

const over = (page: Page, codigo: string) => page.getByText(`o tempo para alterações do seu pedido ${codigo} acabou`);
/** The place waits ten minutes. */
const letTimeRunOut = (page: Page) => page.clock.fastForward('11:00');

test('the time that runs out leads back to the order', async ({ page, phone, openAs }) => {
  await page.clock.install();
  await openAs('0001');
  await openSuggestions(page, phone, 'TROC02');
  await letTimeRunOut(page);
  await expect(over(page, 'TROC02')).toBeVisible();
  await expect.poll(() => routeOnShow(page)).toBe('meuPedido');
});

test('time that runs out during a confirmation waits for its outcome', async ({ page, sandbox, phone, openAs }) => {
  await page.clock.install();
  await openAs('0001');
  await openSuggestions(page, phone, 'TROC01');
  await page.getByRole('radio', { name: /cancelar item/ }).click();
  sandbox.rules.add({ path: '/orders/*/products/suggestions/confirm', held: true });
  await confirm(page);
  // The request must have reached the server before the time runs out, otherwise this would test a
  // choice that was never sent.
  await expect.poll(() => confirmations(sandbox)).toHaveLength(1);
  await letTimeRunOut(page);
  // toBeHidden passes at once when the message has merely not appeared yet, so the app gets 300 ms
  // in which it could wrongly show it. It is checked again after the outcome is known.
  await page.waitForTimeout(300);
  await expect(over(page, 'TROC01')).toBeHidden();
  sandbox.rules.release();
  await expect(made(page, 'TROC01')).toBeVisible();
  await expect(over(page, 'TROC01')).toBeHidden();
  expect(confirmations(sandbox)).toHaveLength(1);
});

test('a refusal is told to whoever a push has led to another order', async ({ page, sandbox, phone, openAs }) => {
  await openAs('0001');
  await expectHome(page);
  await openSuggestions(page, phone, 'TROC01');
  await page.getByRole('radio', { name: /cancelar item/ }).click();
  const refusal = { r: false, errors: ['Pagamento não autorizado'] };
  sandbox.rules.add({ path: '/orders/*/products/suggestions/confirm', held: true, body: refusal });
  await confirm(page);
  await expect.poll(() => confirmations(sandbox)).toHaveLength(1);
  // Opening this push moves the app to another order while the confirmation of TROC01 is still
  // held, so the refusal arrives on a screen it does not belong to.
  await phone('push.open', orderPush('PIXP01'));
  await expect.poll(() => routeOnShow(page)).toBe('meuPedido');
  sandbox.rules.release();
  await expect(page.getByText('Os itens alterados foram cancelados.')).toBeVisible();
  // The person is told which order was refused, since the one on show is another. The code only
  // has to be in the page, not visible.
  await expect(page.getByText('TROC01', { exact: true })).toBeAttached();
});

test('a payment that is approved after the time has run out sends nothing', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  await page.clock.install();
  await openAs('0001');
  await openSuggestions(page, phone, 'TROC04');
  await take(page, 0);
  await confirm(page);
  await button(page, 'confirmar').click();
  const approve = page.getByRole('alertdialog').getByRole('button', { name: 'aprovar' });
  // The payment sheet must be open before the clock jumps. It outlives the screen beneath it, so
  // the approval can still be pressed after the app has gone back to the order.
  await expect(approve).toBeVisible();
  await letTimeRunOut(page);
  await expect.poll(() => routeOnShow(page)).toBe('meuPedido');
  await approve.click();
  await expect(over(page, 'TROC04')).toBeVisible();
  // The approval came too late, so the person is told that the time is over and no confirmation
  // may follow it.
  expect(confirmations(sandbox)).toEqual([]);
});
