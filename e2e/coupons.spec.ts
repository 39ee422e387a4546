import type { Page } from '@playwright/test';
import { idOf } from '../sandbox/server/ids.ts';
import { button, dialog, expect, expectHome, letArrive, type Phone, test } from './app.ts';
import { CARD, choosePayment, expectOrderOnShow, FINALIZE, openCart, placeOrder } from './checkout.ts';
import { routeOnShow } from './store.ts';

const coupon = (page: Page, code: string) => page.getByTestId(`coupon-${code}`);
const codeField = (page: Page) => page.getByRole('textbox', { name: 'Digite seu cupom' });
const expectRoute = (page: Page, route: string) => expect.poll(() => routeOnShow(page)).toBe(route);

async function openCoupons(page: Page, phone: Phone) {
  await expectHome(page);
  await phone('screens.open', 'modalStackCupom', { screen: 'couponModal' });
  await expect(page.getByText('Adicionar cupom')).toBeVisible();
}

test('a code is added once the e-mail that was missing is given', async ({ page, phone, sandbox, openAs }) => {
  await openAs('0002');
  await openCoupons(page, phone);
  await expect(page.getByText('Seus cupons ficarão aqui')).toBeVisible();
  await button(page, 'Adicionar').click();
  await expect(dialog(page).getByText('Digite um código de cupom válido.')).toBeVisible();
  await dialog(page).getByRole('button').last().click();
  await expect(dialog(page)).toBeHidden();

  // The reply is lost, but the list of coupons shows that it was added.
  sandbox.rules.add({ method: 'POST', path: '/coupon', drop: 'done', times: 0 });
  await codeField(page).fill('BEMVINDO10');
  await codeField(page).press('Enter');
  await dialog(page).getByPlaceholder('digite seu email').fill('bia@example.com');
  await button(page, 'confirmar').click();
  await expect(dialog(page).getByText('Cupom adicionado com sucesso!')).toBeVisible();
  await expect(codeField(page)).toHaveValue('');
  await expect(coupon(page, 'BEMVINDO10')).toBeVisible();
});

test('a code that was added without an answer is not called wrong at the next try', async ({
  page,
  phone,
  sandbox,
  openAs,
}) => {
  await openAs('0001');
  await openCoupons(page, phone);
  await expect(coupon(page, 'VOLTEI10')).toBeVisible();
  sandbox.rules.add({ method: 'POST', path: '/coupon', drop: 'done', times: 0 });
  sandbox.rules.add({ method: 'GET', path: '/coupon', status: 500, times: 0 });
  await codeField(page).fill('BEMVINDO10');
  await button(page, 'Adicionar').click();
  await expect(dialog(page).getByText('Um erro inesperado ocorreu')).toBeVisible();
  await button(page, 'entendi').click();
  await expect(dialog(page)).toBeHidden();
  sandbox.rules.remove();
  await button(page, 'Adicionar').click();
  await expect(dialog(page).getByText('Cupom adicionado com sucesso!')).toBeVisible();
  await expect(coupon(page, 'BEMVINDO10')).toBeVisible();
  await dialog(page).getByText('Oba!').click();
  await expect(dialog(page)).toBeHidden();

  // Nobody has a code twice, whichever list is on show.
  await page.getByRole('tab', { name: 'indisponível' }).click();
  await expect(coupon(page, 'DOMINGO5')).toBeVisible();
  await codeField(page).fill('BEMVINDO10');
  await button(page, 'Adicionar').click();
  await expect(dialog(page).getByText('Digite um código de cupom válido.')).toBeVisible();
});

test('a refused code stays to be mended, and no list that failed looks empty', async ({
  page,
  phone,
  sandbox,
  openAs,
}) => {
  await openAs('0001');
  sandbox.rules.add({ path: '/coupon', status: 500 });
  await openCoupons(page, phone);
  await expect(dialog(page).getByText('Ocorreu um erro ao buscar seus cupons')).toBeVisible();
  await dialog(page).getByRole('button').last().click();
  await expect(dialog(page)).toBeHidden();
  await expect(page.getByText('Seus cupons ficarão aqui')).toBeHidden();
  await button(page, 'recarregar').click();
  await expect(coupon(page, 'VOLTEI10')).toBeVisible();

  await codeField(page).fill('NADA');
  await button(page, 'Adicionar').click();
  await expect(dialog(page).getByText('Digite um código de cupom válido.')).toBeVisible();
  await dialog(page).getByRole('button').last().click();
  await expect(dialog(page)).toBeHidden();
  await expect(codeField(page)).toHaveValue('NADA');

  // The list on show is the one that is marked, however late the other one comes.
  sandbox.rules.add({ path: '/coupon/unavailabe', held: true });
  await page.getByRole('tab', { name: 'indisponível' }).click();
  await page.getByRole('tab', { name: 'disponível', exact: true }).click();
  await expect(coupon(page, 'VOLTEI10')).toBeVisible();
  await letArrive(page, sandbox, 'unavailabe');
  await expect(coupon(page, 'DOMINGO5')).toBeHidden();
  await page.getByRole('tab', { name: 'indisponível' }).click();
  await expect(coupon(page, 'DOMINGO5')).toBeVisible();
  await expect(coupon(page, 'VOLTEI10')).toBeHidden();
});

test('a coupon is tied to a cart, freed, tied again and found on the order', async ({ page, sandbox, openAs }) => {
  await openAs('0001');
  await openCart(page);
  await choosePayment(page, CARD, 0);
  const cartCoupon = page.getByTestId('coupon-button');

  await cartCoupon.click();
  for (const [code, refusal] of [
    ['FESTANCA90', 'Cupom válido apenas para pedidos a partir de R$ 900,00'],
    ['SAUDE12', 'Cupom não aceito pelo estabelecimento'],
    ['SONOPIX8', 'Válido apenas para pagamento com Pix.'],
  ] as const) {
    await coupon(page, code).getByRole('radio').click();
    await expect(dialog(page).getByText(refusal)).toBeVisible();
    await dialog(page).getByRole('button').last().click();
    await expect(dialog(page)).toBeHidden();
  }
  await coupon(page, 'VOLTEI10').getByRole('radio').click();
  await expectRoute(page, 'carrinhoLista');
  await expect(cartCoupon).toContainText('VOLTEI10');

  await cartCoupon.click();
  await coupon(page, 'VOLTEI10').getByRole('radio', { checked: true }).click();
  await expect(coupon(page, 'VOLTEI10').getByRole('radio', { checked: false })).toBeVisible();
  await coupon(page, 'VOLTEI10').getByRole('radio').click();
  await expect(cartCoupon).toContainText('Cupom adicionado');

  await placeOrder(page);
  await expectOrderOnShow(page);
  const [sent] = sandbox.log.list({ path: FINALIZE });
  expect(sent?.body).toMatchObject({ couponId: idOf('f1', 1), promotionalCampaignId: idOf('f4', 102) });
});

for (const from of ['cart', 'menu'] as const) {
  test(`the places of a coupon lead back to it, opened from the ${from}`, async ({ page, phone, sandbox, openAs }) => {
    await openAs('0001');
    if (from === 'cart') {
      await openCart(page);
      await page.getByTestId('coupon-button').click();
    } else await openCoupons(page, phone);
    await button(page, 'ver estabelecimentos').first().click();
    await dialog(page).getByText('Quintal do Hambúrguer').click();
    await expectRoute(page, 'placeProfile');
    await page.getByRole('button', { name: 'Voltar' }).first().click();
    await expectRoute(page, 'couponModal');
    await expect(dialog(page).getByText('Quintal do Hambúrguer')).toBeVisible();

    // The coupon is used up in the meantime.
    await dialog(page).getByText('Quintal do Hambúrguer').click();
    await expectRoute(page, 'placeProfile');
    for (const one of sandbox.db.coupons.where(() => true)) one.isAvailable = false;
    await page.getByRole('button', { name: 'Voltar' }).first().click();
    await expect(dialog(page).getByText('O cupom acessado não é mais válido.')).toBeVisible();
    await expect(page.getByText('Adicionar cupom')).toBeVisible();
    if (from === 'cart') {
      await dialog(page).getByRole('button').last().click();
      await page.getByRole('button', { name: 'Fechar' }).click();
      await expectRoute(page, 'carrinhoLista');
    }
  });
}

const COUPON_LINK = {
  '+clicked_branch_link': true,
  '~referring_link': 'https://tarvo.app.link/x',
  $deeplink_path: 'COUPON',
  cupom_code: 'BEMVINDO10',
};

test('a code from a link that the phone has sent twice is not called wrong', async ({
  page,
  phone,
  sandbox,
  openAs,
}) => {
  await openAs('0001');
  await expectHome(page);
  sandbox.rules.add({ method: 'GET', path: '/coupon', delayMs: 1000 });
  sandbox.rules.add({ method: 'POST', path: '/coupon', drop: 'done' });
  await phone('links.open', COUPON_LINK);
  await expect(dialog(page).getByText('Cupom adicionado com sucesso!')).toBeVisible();
  expect(sandbox.log.list({ method: 'POST', path: '/coupon' })).toHaveLength(2);
});

test('a coupon link adds its code once, and opens the coupons of the cart to somebody new to them', async ({
  page,
  phone,
  sandbox,
  openAs,
}) => {
  await openAs('0013');
  await openCart(page);
  await expect(page.getByTestId('coupon-button')).toBeHidden();
  await phone('links.open', COUPON_LINK);
  await button(page, 'Voltar').last().click();
  await page.getByTestId('coupon-button').click();
  await expect(dialog(page).getByText('Cupom adicionado com sucesso!')).toBeVisible();
  await expect(coupon(page, 'BEMVINDO10').getByRole('radio')).toBeVisible();
  expect(sandbox.log.list({ method: 'POST', path: '/coupon' })).toHaveLength(1);
});
