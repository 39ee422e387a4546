import { expect, type Page } from '@playwright/test';
import type { ChosenPaymentMethod } from '../src/records/payment.ts';
import { button, dialog, expectHome } from './app.ts';
import { dispatch, keepPaymentOfOpenCart, routeOnShow } from './store.ts';

export const DONA_NICE = 'Cantina Dona Nice';
export const CASH = { nome: 'Dinheiro', sigla: 'DINHEIRO' };
export const CARD = { nome: 'Visa crédito', sigla: 'VISA_CREDITO' };
export const PIX = { nome: 'PIX', sigla: 'PIX_CARTEIRAS_DIGITAIS', isDigitalWalletPayment: true };
export const PICPAY = { nome: 'PicPay', sigla: 'PICPAY_CARTEIRAS_DIGITAIS', isDigitalWalletPayment: true };

/** Where orders are sent. */
export const FINALIZE = '/carrinhos/finalizar-v2';

export const finalize = (page: Page) => button(page, 'finalizar o pedido').first();
export const confirm = (page: Page) => dialog(page).getByRole('button', { name: 'finalizar o pedido' });
const placed = (page: Page) => page.getByRole('dialog', { name: 'Seu pedido foi realizado com sucesso!' });

/** The person's cart at a place, as a link to the open carts leads there. */
export async function openCart(page: Page, place = DONA_NICE) {
  await expectHome(page);
  await dispatch(page, { type: 'TOGGLE_CART_LIST_MODAL', payload: true });
  await dialog(page).getByText(place).click();
  await expect(finalize(page)).toBeEnabled();
}

/** Chooses a way to pay, as the payment picker does. Without `change` the app still asks what the person pays with. */
export async function choosePayment(page: Page, payment: ChosenPaymentMethod, change?: number) {
  await keepPaymentOfOpenCart(page, { chosenFormOfPayment: payment, changeValue: change });
}

/** Opens the cart and goes on to the last look at the order. */
export async function openConfirmation(page: Page, payment: ChosenPaymentMethod = CARD) {
  await openCart(page);
  await choosePayment(page, payment, 0);
  await finalize(page).click();
  await expect(confirm(page)).toBeEnabled();
}

/** Orders what is in the cart, with a last look at it in between. */
export async function placeOrder(page: Page) {
  await finalize(page).click();
  await confirm(page).click();
}

/** The app shows the new order. For a Pix order that is the code to pay it with. */
export async function expectOrderOnShow(page: Page, payment?: ChosenPaymentMethod) {
  await expect.poll(() => routeOnShow(page)).toBe(payment === PIX ? 'pixModal' : 'meuPedido');
  await expect(placed(page)).toBeHidden();
}
