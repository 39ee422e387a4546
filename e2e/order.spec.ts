import type { Page } from '@playwright/test';
import type { Sandbox } from '../sandbox/server/index.ts';
import type { Pedido } from '../src/records/order.ts';
import type { ChosenPaymentMethod } from '../src/records/payment.ts';
import { expect, test } from './app.ts';
import { dispatch, routeOnShow } from './store.ts';

const DONA_NICE = 'Cantina Dona Nice';
const CASH = { nome: 'Dinheiro', sigla: 'DINHEIRO' };

const dialog = (page: Page) => page.getByRole('dialog');
const finalize = (page: Page) => page.getByRole('button', { name: 'finalizar o pedido' });
const confirm = (page: Page) => dialog(page).getByRole('button', { name: 'finalizar o pedido' });
const placed = (page: Page) => page.getByText('Seu pedido foi realizado');

/** The person's cart at a place, as a link to the open carts leads there. */
async function openCart(page: Page, place = DONA_NICE) {
  await expect(page.getByRole('heading', { name: 'estabelecimentos' })).toBeVisible();
  await dispatch(page, { type: 'TOGGLE_CART_LIST_MODAL', payload: true });
  await dialog(page).getByText(place).click();
  await expect(finalize(page)).toBeEnabled();
}

/** What the payment picker leaves; without an amount the person is still to be asked for it. */
async function choosePayment(page: Page, payment: ChosenPaymentMethod, change?: number) {
  await dispatch(page, { type: 'SET_FORM_OF_PAYMENT', payload: payment });
  await dispatch(page, { type: 'SET_LITTLE_CART_CHANGE_VALUE', payload: change });
}

const seeded = new WeakMap<Sandbox, number>();
const newOrders = (sandbox: Sandbox): Pedido[] => sandbox.db.orders.all().slice(seeded.get(sandbox)) as never;

test.beforeEach(({ sandbox }) => void seeded.set(sandbox, sandbox.db.orders.all().length));

test('an order in cash asks for the change, and is placed for what the cart showed', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs('0001');
  await openCart(page);
  await choosePayment(page, CASH);
  await finalize(page).click();
  await page.getByRole('button', { name: 'sim' }).click();
  const field = page.getByRole('textbox', { name: 'Troco pra quanto?' });
  await expect(field).toBeFocused();
  await field.fill('1000');
  await page.getByRole('button', { name: 'confirmar' }).click();
  await expect(page.getByText('O valor digitado é inferior ao valor do pedido.')).toBeVisible();
  await field.fill('10000');
  await page.getByRole('button', { name: 'confirmar' }).click();
  await expect(page.getByText('troco para R$ 100,00')).toBeVisible();
  await confirm(page).click();
  await expect(placed(page)).toBeVisible();
  await expect.poll(() => routeOnShow(page)).toBe('meuPedido');
  await expect(placed(page)).toBeHidden();
  expect(newOrders(sandbox)).toEqual([
    expect.objectContaining({ precoTotal: 59.33, valorParaTroco: 100, formaPagamento: 'DINHEIRO' }),
  ]);
});
