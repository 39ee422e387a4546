import type { Page } from '@playwright/test';
import { idOf } from '../sandbox/server/ids.ts';
import { button, dialog, expect, leaveAndReturn, letArrive, litMarks, type Phone, test } from './app.ts';
import { pressBack } from './backKey.ts';
import {
  choosePayment,
  confirm,
  expectOrderOnShow,
  FINALIZE,
  openCart,
  openConfirmation,
  PIX,
  placeOrder,
} from './checkout.ts';
import { dispatch, routeOnShow } from './store.ts';

async function open(page: Page, phone: Phone, navigator: string, screen: string) {
  await expect(page.getByRole('tab', { name: 'Menu' })).toBeVisible();
  await phone('screens.open', navigator, { screen });
}

/** Scrolls the list on show to the end of what it holds by now. */
const scrollToEnd = (page: Page, text: string) =>
  page
    .getByText(text)
    .last()
    .evaluate((element) => {
      for (let area = element.parentElement; area; area = area.parentElement) {
        if (area.scrollHeight > area.clientHeight && getComputedStyle(area).overflowY === 'auto') {
          area.scrollTop = area.scrollHeight;
        }
      }
    });

test('the cashback statement is read to its last entry, though a page did not come at first', async ({
  page,
  phone,
  sandbox,
  openAs,
}) => {
  await openAs('0001');
  sandbox.rules.add({ path: '/cashback/get-cashback-saldo-agendado', status: 500 });
  await open(page, phone, 'ModalStackCashback', 'cashback');
  await button(page, 'recarregar').click();
  await expect(page.getByText('Cashback pendente: R$ 12,50')).toBeVisible();

  const path = '/cashback/get-cashback-extrato';
  sandbox.rules.add({ path, status: 500 });
  const pages = () => sandbox.log.list({ path }).filter(({ query }) => query.offset === '30').length;
  await scrollToEnd(page, 'Cashback de');
  await button(page, 'recarregar').click();
  await expect.poll(pages).toBe(2);
  await expect(button(page, 'recarregar')).toBeHidden();
  const lastEntry = page.getByText('Cashback de').last();
  let shown = '';
  const isAtEnd = async () => {
    const before = shown;
    await scrollToEnd(page, 'Cashback de');
    shown = await lastEntry.locator('xpath=ancestor::*[@role="button"]').innerText();
    return shown === before;
  };
  // The list draws its rows as they come into view.
  await expect.poll(isAtEnd, { intervals: [400] }).toBe(true);
  expect(pages()).toBe(2);

  await lastEntry.click();
  await expect(page.getByText('Código do pedido')).toBeVisible();
  await expect(page.getByText('CB7300')).toBeVisible();
  await expect(page.getByText('ganho', { exact: true })).toBeVisible();
});

test('the cashback statement goes on though it was read again while its next page came', async ({
  page,
  phone,
  sandbox,
  openAs,
}) => {
  await openAs('0001');
  await open(page, phone, 'ModalStackCashback', 'cashback');
  await expect(page.getByText('Cashback de').first()).toBeVisible();
  const path = '/cashback/get-cashback-extrato';
  const offsets = () => sandbox.log.list({ path }).map(({ query }) => query.offset);
  sandbox.rules.add({ path, held: true });
  await scrollToEnd(page, 'Cashback de');
  await expect.poll(offsets).toEqual(['0', '30']);
  await leaveAndReturn(phone);
  await expect.poll(offsets).toEqual(['0', '30', '0']);
  sandbox.rules.release();
  await expect.poll(offsets).toEqual(['0', '30', '0', '30']);
});

test('fidelity cards are listed, explained, and lead to their place', async ({ page, phone, sandbox, openAs }) => {
  await openAs('0001');
  const lists = '/fidelity-cards/users/*';
  sandbox.rules.add({ path: lists, status: 500, times: 3 });
  await open(page, phone, 'subRootNavigatior', 'fidelityCardList');
  await expect(page.getByText('Seus cartões ficarão aqui')).toBeHidden();
  await button(page, 'recarregar').first().click();
  await expect(page.getByText('Completos')).toBeVisible();
  await expect(page.getByText('Em progresso')).toBeAttached();
  // A full card has all its stamps, also where some of its orders are gone.
  const full = sandbox.db.fidelityCards.find(
    ({ status, ordersIds, qtOrdersToReward }) => status === 'COMPLETED' && ordersIds.length < qtOrdersToReward,
  );
  await expect(page.getByTestId(`fidelity-card-${full?._id}`).getByLabel('5 de 5 carimbos')).toBeVisible();
  await expect
    .poll(async () => {
      await scrollToEnd(page, 'vezes e ganhe');
      return sandbox.log.list({}).filter(({ query }) => query.lastId).length;
    })
    .toBe(1);

  await page.getByText('ver tutorial novamente').first().click();
  await expect(dialog(page).getByText('Novidade pra você')).toBeVisible();
  await button(page, 'fechar').click();
  await expect(dialog(page)).toBeHidden();
  await page.getByText('ver tutorial novamente').first().click();
  await expect(dialog(page)).toBeVisible();
  await pressBack(page);
  await expect(dialog(page)).toBeHidden();

  sandbox.rules.add({ path: '/fidelity-cards/regulation', body: { url: '' } });
  await button(page, 'regulamento completo').first().click();
  await expect(dialog(page).getByText('Um erro inesperado ocorreu.')).toBeVisible();
  await button(page, 'entendi').click();
  await expect(dialog(page)).toBeHidden();
  await button(page, 'regulamento completo').first().click();
  await expect(page.frameLocator('iframe[title=Regulamento]').getByText('Como juntar')).toBeVisible();
  await pressBack(page);
  await expect(dialog(page)).toBeHidden();

  await button(page, 'Detalhes do cartão de Quintal do Hambúrguer').click();
  await button(page, 'comprar agora').click();
  await expect(page.getByText('Quintal do Hambúrguer').last()).toBeVisible();
});

test('cashback is turned on, earned with Pix, spent, and read in the statement', async ({
  page,
  phone,
  sandbox,
  openAs,
}) => {
  sandbox.db.switchFiles.get('new-banners-layout.json')!.allowAll = false;
  sandbox.db.users.get(idOf('a1', 1))!.cashbackAtivo = false;
  await openAs('0001');
  await button(page, 'Cashback').first().click();
  const cashback = dialog(page).getByRole('switch', { name: 'Ativar cashback' });
  await cashback.scrollIntoViewIfNeeded();
  await cashback.click();
  await expect(cashback).toBeChecked();
  await button(page, 'entendi').last().click();
  await expect(dialog(page)).toBeHidden();

  const cart = structuredClone(sandbox.db.carts.get(idOf('c2', 1))!);
  const orders = () => sandbox.log.list({ path: FINALIZE }).length;
  for (const [at, choice] of ['acumular saldo', 'usar saldo disponível'].entries()) {
    sandbox.db.carts.set(idOf('c2', 1), structuredClone(cart));
    await openCart(page);
    await choosePayment(page, PIX);
    await page.getByTestId('cashback-button').click();
    await dialog(page).getByText(choice).click();
    await placeOrder(page);
    await expect.poll(orders).toBe(at + 1);
    await page.goto('/_app/');
  }
  await open(page, phone, 'ModalStackCashback', 'cashback');
  await expect(page.getByText('Cashback de Cantina Dona Nice').first()).toBeVisible();
  await expect(page.getByText('Usado em Cantina Dona Nice').first()).toBeVisible();
});

test('the switch in the menu follows what was changed elsewhere, without asking the server', async ({
  page,
  phone,
  sandbox,
  openAs,
}) => {
  await openAs('0001');
  await open(page, phone, 'usuarioFlow', 'cashbackMinhaConta');
  const cashback = page.getByRole('switch', { name: 'Ativar cashback' });
  const path = '/cashback/set-cashback-usuario';
  sandbox.rules.add({ path, body: { r: false }, held: true });
  await cashback.dblclick();
  sandbox.rules.release();
  await expect(dialog(page).getByText('Um erro inesperado ocorreu')).toBeVisible();
  await button(page, 'entendi').click();
  await expect(cashback).toBeChecked();
  await cashback.click();
  await expect(cashback).not.toBeChecked();
  await expect.poll(() => sandbox.db.users.get(idOf('a1', 1))?.cashbackAtivo).toBe(false);
  expect(sandbox.log.list({ path })).toHaveLength(2);

  await dispatch(page, { type: 'SET_USUARIO_CASHBACK', payload: true });
  await cashback.click();
  await expect(dialog(page).getByText('Parece que o seu cashback já estava ativado.')).toBeVisible();
  await expect(cashback).toBeChecked();
  expect(sandbox.log.list({ path })).toHaveLength(2);
});

test('the home tells of a new coupon until it was looked at', async ({ page, sandbox, openAs }) => {
  const counts = () => sandbox.log.list({ path: '/usuarios/hints/coupon' }).map(({ body }) => body);
  await openAs('0004');
  // The home shows everything else that opens by itself before this.
  await expect(dialog(page).getByText('Você tem um cupom disponível!')).toBeVisible();
  await dialog(page).getByRole('button', { name: 'Fechar' }).click();
  await expect(dialog(page)).toBeHidden();
  await expect.poll(counts).toEqual([{ quantityNewCouponWasViewed: 1 }]);

  await page.goto('/_app/');
  await button(page, 'ver cupom').click();
  await expect(page.getByTestId('coupon-PRAVOCE12')).toBeVisible();
  expect(counts().at(-1)).toEqual({ quantityNewCouponWasViewed: 2 });
});

test('a new coupon is told of after a visit to another screen, too', async ({ page, sandbox, openAs }) => {
  sandbox.rules.add({ path: '/api/places/app/banner-ativos-v2', held: true });
  await openAs('0004');
  await page.getByRole('tab', { name: 'Busca' }).click();
  await letArrive(page, sandbox, 'banner-ativos');
  await page.waitForTimeout(1000);
  await expect(dialog(page)).toBeHidden();
  await page.getByRole('tab', { name: 'Início' }).click();
  await expect(button(page, 'ver cupom')).toBeVisible();
});

test('fidelity cards are introduced once', async ({ page, sandbox, openAs }) => {
  await openAs('0005');
  await expect(dialog(page).getByText('Novidade pra você')).toBeVisible();
  await dialog(page).getByText('Mas como funciona?').scrollIntoViewIfNeeded();
  await expect.poll(() => litMarks(page.getByTestId('progress'))).toEqual([0, 1]);
  await button(page, 'ver estabelecimentos').click();
  await expect.poll(() => routeOnShow(page)).toBe('placeListaPersonalizada');
  await expect(dialog(page)).toBeHidden();
  const events = sandbox.log.list({ path: '/analytics/app' }).map(({ body }) => (body as { event: string }).event);
  expect(events.filter((event) => event.startsWith('MODAL_NOVIDADE'))).toEqual([
    'MODAL_NOVIDADE_CARTAO_FIDELIDADE_ACESSADO',
  ]);
  await expect.poll(() => sandbox.db.users.get(idOf('a1', 5))?.hints.hasSeenOnboardingFidelityCard).toBe(true);
});

test('an order fills a fidelity card, and the coupon that it earned is used', async ({
  page,
  phone,
  sandbox,
  openAs,
}) => {
  const card = sandbox.db.fidelityCards.find(
    ({ placeId, status }) => placeId === idOf('b1', 1) && status !== 'COMPLETED',
  );
  card!.ordersIds = [idOf('e1', 1), idOf('e1', 2)];
  const cart = structuredClone(sandbox.db.carts.get(idOf('c2', 1))!);
  await openAs('0001');
  await openConfirmation(page);
  await confirm(page).click();
  await expectOrderOnShow(page);
  const { additionalData } = sandbox.db.pushes.find((push) => push.additionalData)!;
  await phone('push.receive', { additionalData });
  await page.getByRole('button', { name: 'Voltar' }).first().click();
  await page.getByRole('tab', { name: 'Início' }).click();
  await expect(dialog(page).getByText('Parabéns!')).toBeVisible();
  await expect(dialog(page).getByText('R$ 15,00')).toBeVisible();
  await button(page, 'comprar agora').click();
  await expect.poll(() => routeOnShow(page)).toBe('placeProfile');
  await expect.poll(() => sandbox.db.users.get(idOf('a1', 1))?.hints.hasSeenCouponFidelityCard).toBe(true);

  sandbox.db.carts.set(cart._id, cart);
  await page.goto('/_app/');
  await openCart(page);
  await choosePayment(page, PIX);
  await page.getByTestId('coupon-button').click();
  const earned = page.getByTestId('coupon-FIEL15').last();
  await expect(earned).toContainText('para utilizar no estabelecimento Cantina Dona Nice');
  await earned.getByRole('radio').click();
  await expect(page.getByTestId('coupon-button')).toContainText('FIEL15');
  await placeOrder(page);
  const couponId = sandbox.db.coupons.all().at(-1)?._id;
  await expect.poll(() => sandbox.log.list({ path: FINALIZE }).at(-1)?.body).toMatchObject({ couponId });
});
