import type { Locator, Page } from '@playwright/test';
import { couponRecord } from '../sandbox/data/coupons.ts';
import { idOf } from '../sandbox/server/ids.ts';
import type { Sandbox } from '../sandbox/server/index.ts';
import { dialog, expect, expectTop, test, topAtRest } from './app.ts';
import { pressBack } from './backKey.ts';
import { CARD, choosePayment, confirm, DONA_NICE, FINALIZE, finalize } from './checkout.ts';
import { dispatch, openPlace, routeOnShow } from './store.ts';

const SABOR_DA_BARRA = 'Restaurante Sabor da Barra';
const MARMITAS = 'Marmitas da Vovó';

const EMPTY = 'Quando você colocar itens no carrinho, eles aparecerão aqui';

const coupon = (page: Page) => page.getByTestId('coupon-button');
const cashback = (page: Page) => page.getByTestId('cashback-button');

async function openCart(page: Page, place: string) {
  await page.getByRole('button', { name: /^Carrinhos abertos/ }).click();
  const entry = dialog(page).getByRole('button', { name: place });
  await entry.click();
  // The cart may open a dialog of its own at once.
  await expect(entry).toBeHidden();
}

/** What the bill says beside a name. */
const amount = (page: Page, name: string): Locator =>
  page.getByText(name, { exact: true }).locator('xpath=ancestor::div[2]').last();

const expectBill = async (page: Page, bill: Record<string, string>) => {
  for (const [name, text] of Object.entries(bill)) {
    // An icon is a letter of its own font.
    await expect(amount(page, name)).toHaveText(new RegExp(`^${name}.?${text.replaceAll('$', '\\$')}$`, 'u'));
  }
};

/** Ties a coupon of Ana's to her cart, as the coupon screen does. */
function tieCoupon(page: Page, { db }: Sandbox, code: string, cart = 1) {
  const stored = db.coupons.find((one) => one.code === code);
  if (!stored) throw new Error(`No coupon ${code}`);
  const payload = [{ ...couponRecord(stored), cartId: idOf('c2', cart) }];
  return dispatch(page, { type: 'SET_COUPONS_ASSOCIATED_WITH_CART', payload });
}

test('the bill follows the way in which the order is delivered', async ({ page, openAs }) => {
  await openAs('0001');
  await openCart(page, DONA_NICE);
  await expectBill(page, {
    subtotal: 'R$ 48,50',
    'taxa de entrega': 'R$ 8,00',
    'taxa de serviço': 'R$ 2,83',
    total: 'R$ 59,33',
  });
  await expect(page.getByText('Faltam apenas R$ 1,50 pra entrega grátis')).toBeVisible();

  await page.getByRole('tab', { name: 'retirada' }).click();
  await expect(page.getByText('Retire seu pedido em')).toBeVisible();
  await expectBill(page, { 'taxa de entrega': '-', 'taxa de serviço': 'R$ 2,43', total: 'R$ 50,93' });
  await expect(page.getByText('pra entrega grátis')).toBeHidden();
});

test('an address out of reach is refused, and another one brings its own fee', async ({ page, sandbox, openAs }) => {
  const place = sandbox.db.places.get(idOf('b1', 1));
  if (place) place.serverOnly.deliveryFees.Barra = null;
  await openAs('0001');
  await openCart(page, DONA_NICE);
  const refusal = page.getByText('Não é possível entregar nesse endereço');
  const choose = async (street: string) => {
    await page.getByRole('button', { name: /- Salvador|Selecione um endereço disponível/ }).click();
    await page.getByText(street).last().click();
  };
  await expect(refusal).toBeVisible();
  await dialog(page).getByRole('button', { name: 'entendi' }).click();
  await expect(refusal).toBeHidden();
  await expectBill(page, { 'taxa de entrega': '-' });
  await choose('Rua Direita do Santo Antônio');
  await expectBill(page, { 'taxa de entrega': 'R$ 10,00 R$ 4,00', 'taxa de serviço': 'R$ 2,43', total: 'R$ 54,93' });

  // The server may refuse an address that the cart offers.
  sandbox.rules.add({ method: 'PUT', path: '/carrinhos/*', body: { r: false, errors: ['Fora da área'] } });
  await choose('Rua Leoni Ramos');
  await expect(refusal).toBeVisible();
});

test('an address that the server could not confirm keeps its fee, and is checked again by the press that orders', async ({
  page,
  sandbox,
  openAs,
}) => {
  const failure = page.getByText('Um erro inesperado ocorreu.');
  const readFailure = async () => {
    await expect(failure).toBeVisible();
    await dialog(page).getByRole('button', { name: 'entendi' }).click();
    await expect(failure).toBeHidden();
  };
  sandbox.rules.add({ method: 'PUT', path: '/carrinhos/*', status: 500, body: {}, times: 2 });
  await openAs('0001');
  await openCart(page, DONA_NICE);
  await readFailure();
  await expectBill(page, { 'taxa de entrega': 'R$ 8,00', total: 'R$ 59,33' });
  await choosePayment(page, CARD, 0);
  await finalize(page).click();
  await readFailure();
  await expect(confirm(page)).toBeHidden();
  await finalize(page).click();
  await expect(confirm(page)).toBeVisible();
});

test('an address is confirmed once for each cart that arrives', async ({ page, sandbox, openAs }) => {
  await openAs('0001');
  await openCart(page, DONA_NICE);
  await expect(finalize(page)).toBeEnabled();
  await page.waitForTimeout(500);
  expect(sandbox.log.list({ method: 'PUT', path: '/carrinhos/*' })).toHaveLength(1);
});

test('a place that only delivers by schedule offers its windows', async ({ page, sandbox, openAs }) => {
  const slots = '/api/places/app/*/work-schedules';
  sandbox.rules.add({ path: slots, status: 500, body: {} });
  await openAs('0001');
  await openCart(page, MARMITAS);
  await expect(page.getByText('Não foi possível carregar os horários de agendamento.')).toBeVisible();
  await expect(page.getByText('Horários de agendamento esgotados no momento.')).toBeHidden();
  await page.getByRole('button', { name: 'recarregar' }).click();

  await page.getByText('Ver todos').click();
  await dialog(page).getByRole('tab').nth(1).click();
  await dialog(page).getByRole('radio').nth(1).click();
  const chosen = await dialog(page).getByRole('radio', { checked: true }).innerText();
  await dialog(page).getByRole('button', { name: 'prosseguir' }).click();
  await expect(dialog(page)).toBeHidden();
  const tile = page.getByRole('radio').first();
  await expect(tile).toBeChecked();
  await expect(tile).toContainText(chosen.slice(0, 13));

  // The dialog still shows the day on which the person left it.
  await page.getByText('Ver todos').click();
  await expect(dialog(page).getByRole('tab').nth(1)).toHaveAttribute('aria-selected', 'true');
});

test('the days stay in place, however many windows the chosen one has', async ({ page, openAs }) => {
  await openAs('0001');
  await openCart(page, DONA_NICE);
  await page.getByText('Ver todos').click();
  const days = dialog(page).getByRole('tab');
  const windows = dialog(page).getByRole('radio');
  await expect(windows).toHaveCount(2);
  // The dialog slides in.
  const top = await topAtRest(days.first());
  await days.nth(1).click();
  await expect(windows).toHaveCount(3);
  await expectTop(days.first(), top);
});

test('a coupon lowers the products, as long as they are worth it', async ({ page, sandbox, openAs }) => {
  await openAs('0001');
  await openCart(page, DONA_NICE);
  await tieCoupon(page, sandbox, 'VOLTEI10');
  await expect(coupon(page)).toContainText('VOLTEI10');
  await expectBill(page, { cupom: '- R$ 10,00', 'taxa de serviço': 'R$ 2,33', total: 'R$ 48,83' });

  await cashback(page).getByRole('button').first().click();
  await expect(dialog(page).getByText('Limite de benefícios')).toBeVisible();
  await dialog(page).getByRole('button', { name: 'fechar', exact: true }).click();

  await tieCoupon(page, sandbox, 'FESTANCA90');
  await expect(dialog(page)).toContainText('Cupom válido apenas para pedidos a partir de R$ 900,00');
  await dialog(page).getByRole('button', { name: 'remover cupom' }).click();
  await expectBill(page, { total: 'R$ 59,33' });
});

test('a coupon that has ended leaves no cart without a word', async ({ page, sandbox, openAs }) => {
  const end = (isEnded: boolean) =>
    Object.assign(sandbox.db.coupons.find(({ code }) => code === 'VOLTEI10') ?? {}, { isAvailable: !isEnded });
  await openAs('0001');
  await openCart(page, DONA_NICE);
  await tieCoupon(page, sandbox, 'VOLTEI10');
  await choosePayment(page, CARD, 0);
  await finalize(page).click();
  await expect(confirm(page)).toBeEnabled();
  end(true);
  await confirm(page).click();
  await expect(page.getByText('cupom VOLTEI10 R$ 10,00')).toBeVisible();
  await page.getByRole('button', { name: 'voltar para o carrinho' }).click();
  await expectBill(page, { total: 'R$ 59,33' });

  end(false);
  await tieCoupon(page, sandbox, 'VOLTEI10');
  await expectBill(page, { total: 'R$ 48,83' });
  await pressBack(page);
  end(true);
  await openCart(page, DONA_NICE);
  await expect(dialog(page)).toContainText('O cupom VOLTEI10 não é mais válido.');
  await dialog(page).getByRole('button', { name: 'entendi' }).click();
  await expectBill(page, { total: 'R$ 59,33' });
});

test('a coupon leaves the cart with a refused order, and the bill says so', async ({ page, sandbox, openAs }) => {
  await openAs('0001');
  await openCart(page, DONA_NICE);
  await tieCoupon(page, sandbox, 'VOLTEI10');
  await choosePayment(page, CARD, 0);
  await finalize(page).click();
  sandbox.rules.add({ path: FINALIZE, body: { r: false, errors: ['Sem entregador'] } });
  await confirm(page).click();
  await page.getByRole('button', { name: 'entendido' }).click();
  await expectBill(page, { cupom: 'saiu do carrinho', total: 'R$ 59,33' });
  await tieCoupon(page, sandbox, 'VOLTEI10');
  await expectBill(page, { cupom: '- R$ 10,00', total: 'R$ 48,83' });
  await expect(page.getByText('saiu do carrinho')).toBeHidden();
});

test('nothing moves when the balance of the cashback arrives', async ({ page, sandbox, openAs }) => {
  sandbox.rules.add({ path: '/cashback/get-cashback-saldo', held: true, times: 0 });
  await openAs('0001');
  await openCart(page, DONA_NICE);
  await expect(finalize(page)).toBeEnabled();
  const top = await topAtRest(finalize(page));
  sandbox.rules.release();
  await expect(cashback(page)).toContainText('Acumule ou use seu saldo');
  await expectTop(finalize(page), top);
});

test('cashback pays for products, and leaves no room for a coupon', async ({ page, openAs }) => {
  await openAs('0001');
  await openCart(page, DONA_NICE);
  await cashback(page).getByRole('button').first().click();
  await dialog(page).getByRole('radio', { name: 'usar saldo disponível' }).click();
  await expect(cashback(page)).toContainText('R$ 30,00 do seu saldo será consumido');
  await expectBill(page, { cashback: '- R$ 30,00', 'taxa de serviço': 'R$ 2,83', total: 'R$ 29,33' });
  await coupon(page).getByRole('button').click();
  await expect(dialog(page).getByText('Limite de benefícios')).toBeVisible();
});

test('a way to pay leaves out the benefits that it excludes, and says so', async ({ page, sandbox, openAs }) => {
  await openAs('0001');
  await openCart(page, DONA_NICE);
  const pay = async (tab: string, method: string | RegExp) => {
    await page.getByRole('button', { name: /^forma de pagamento/ }).click();
    await page.getByText(tab).click();
    await page.getByRole('button', { name: method }).first().click();
  };
  await cashback(page).getByRole('button').first().click();
  await dialog(page).getByRole('radio', { name: 'usar saldo disponível' }).click();
  await expectBill(page, { total: 'R$ 29,33' });
  await pay('pagar na entrega', /dinheiro/i);
  // In cash the order costs what it costs without cashback.
  await expect(page.getByText('O total do seu pedido foi de R$ 59,33')).toBeVisible();
  await page.getByRole('button', { name: 'não' }).click();
  await expect(page.getByText('Cashback válido apenas para pagamentos via PIX')).toBeVisible();
  await page.getByRole('button', { name: 'entendi' }).click();
  await expectBill(page, { total: 'R$ 59,33' });

  await tieCoupon(page, sandbox, 'SONOPIX8');
  await expect(page.getByText('Válido apenas para pagamento com Pix.')).toBeVisible();
  await page.getByRole('button', { name: 'entendi' }).click();
  await expectBill(page, { total: 'R$ 59,33' });
  await pay('pagar pelo app', /^PIX/);
  await expectBill(page, { cupom: '- R$ 8,00', total: 'R$ 50,93' });

  // The coupon is lost once more, and the app says so again: nobody should find that out on the bill.
  await pay('pagar na entrega', /dinheiro/i);
  await page.getByRole('button', { name: 'não' }).click();
  await expect(page.getByText('Válido apenas para pagamento com Pix.')).toBeVisible();
});

test('who has nothing to spend can only save up', async ({ page, openAs }) => {
  await openAs('0013');
  await openCart(page, DONA_NICE);
  await expect(cashback(page)).toContainText('Você vai acumular R$ 1,60 com este pedido.');
  await expect(coupon(page)).toBeHidden();
  await expect(cashback(page).getByRole('button').first()).toBeDisabled();
});

test('two carts in turn keep to themselves', async ({ page, sandbox, openAs }) => {
  await openAs('0001');
  await openCart(page, DONA_NICE);
  await page.getByRole('tab', { name: 'retirada' }).click();
  await page.getByRole('button', { name: 'adicionar observação' }).click();
  await page.getByPlaceholder('Ex.: Por favor tocar a campanhia').fill('Portão azul');
  await tieCoupon(page, sandbox, 'VOLTEI10');
  await expectBill(page, { total: 'R$ 40,43' });

  await page.getByRole('button', { name: /Trocar$/ }).click();
  await dialog(page).getByRole('button', { name: SABOR_DA_BARRA }).click();
  await expect(page.getByRole('button', { name: /^Restaurante Sabor da Barra/ })).toBeVisible();
  await expect(page.getByRole('tab', { name: 'retirada' })).toBeHidden();
  await expect(page.getByRole('button', { name: 'adicionar observação' })).toBeVisible();
  await expect(page.getByText('VOLTEI10')).toBeHidden();
  await expect(page.getByRole('button', { name: /^Acarajé com camarão 2x/ })).toBeVisible();
  await expect(page.getByText('Caldo verde 300 ml')).toBeHidden();
});

test('a line is taken out, and the last one leaves an empty cart', async ({ page, sandbox, openAs }) => {
  await openAs('0001');
  await openCart(page, MARMITAS);
  sandbox.rules.add({ path: '/carrinhos/alterQuantidade', held: true });
  await page.getByRole('button', { name: /^Pudim de leite/ }).click();
  await dialog(page).getByRole('button', { name: 'excluir item' }).click();
  // What is on show is not yet what would be ordered.
  await expect(finalize(page)).toBeDisabled();
  sandbox.rules.release();
  await expectBill(page, { subtotal: 'R$ 27,90R$ 21,90' });
  await expect(finalize(page)).toBeEnabled();

  await page.getByRole('button', { name: 'Esvaziar todo o carrinho' }).click();
  await dialog(page).getByRole('button', { name: 'sim' }).click();
  await expect(page.getByText(EMPTY)).toBeVisible();
  await page.getByText('Voltar', { exact: true }).click();
  await expect.poll(() => routeOnShow(page)).toBe('placeLista');
});

test('what could not be taken out is still in the cart, and the person hears of it', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs('0001');
  await openCart(page, DONA_NICE);
  const line = page.getByRole('button', { name: /^Brigadeiro da casa/ });
  const hearsOfFailure = async () => {
    await expect(page.getByText('Não conseguimos concluir a operação')).toBeVisible();
    await page.getByRole('alertdialog').getByRole('button', { name: 'Ok' }).click();
    await expect(line).toBeVisible();
  };
  sandbox.rules.add({ path: '/carrinhos/alterQuantidade', status: 500, body: {} });
  await line.click();
  await dialog(page).getByRole('button', { name: 'excluir item' }).click();
  await hearsOfFailure();
  sandbox.rules.add({ method: 'DELETE', path: '/carrinhos/*', body: { r: false } });
  await page.getByRole('button', { name: 'Esvaziar todo o carrinho' }).click();
  await dialog(page).getByRole('button', { name: 'sim' }).click();
  await hearsOfFailure();
});

test('a cart that a dish is on its way to does not look empty', async ({ page, sandbox, openAs }) => {
  sandbox.rules.add({ path: '/carrinhos/addProduto', held: true });
  await openAs('0017');
  await page.getByRole('button', { name: `${DONA_NICE} 35-45 min` }).click();
  await page.getByRole('button', { name: 'Carnes E Aves', exact: true }).click();
  await page.getByRole('button', { name: /^Filé à parmegiana/ }).click();
  await page.getByRole('button', { name: /^adicionar/ }).click();
  await page
    .getByRole('button', { name: /^Carrinho/ })
    .last()
    .click();
  await expect.poll(() => routeOnShow(page)).toBe('carrinhoLista');
  await page.waitForTimeout(300);
  expect(await page.getByText(EMPTY).isVisible()).toBe(false);
  sandbox.rules.release();
  await expectBill(page, { subtotal: 'R$ 53,90R$ 46,90' });
});

test('a cart that cannot be read can be asked for again', async ({ page, sandbox, openAs }) => {
  sandbox.rules.add({ path: '/carrinhos/place/*/usuario/*', status: 500, body: {} });
  await openAs('0001');
  await openCart(page, DONA_NICE);
  const reload = page.getByRole('button', { name: 'recarregar' });
  await reload.click();
  await expectBill(page, { total: 'R$ 59,33' });

  // Far down in the cart too the person sees why it can't be ordered.
  sandbox.rules.add({ path: '/carrinhos/*all', times: 0, status: 500, body: {} });
  await page.getByRole('button', { name: /^Brigadeiro da casa/ }).click();
  await dialog(page).getByRole('button', { name: 'excluir item' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Ok' }).click();
  await expect(reload).toBeInViewport();
  await expect(finalize(page)).toBeDisabled();
  sandbox.rules.remove();
  await reload.click();
  await expect(finalize(page)).toBeEnabled();
});

test('a cart that could not be read loads once it is back on show, not below another one', async ({
  page,
  sandbox,
  openAs,
  phone,
}) => {
  const donaNice = idOf('b1', 1);
  const other = sandbox.db.places.find(({ nomeExibicao }) => nomeExibicao === SABOR_DA_BARRA)?._id;
  const path = `/carrinhos/place/${donaNice}/usuario/*`;
  sandbox.rules.add({ path, times: 0, status: 500, body: {} });
  await openAs('0001');
  await openCart(page, DONA_NICE);
  await expect(page.getByRole('button', { name: 'recarregar' })).toBeVisible();
  await phone('links.open', { '+clicked_branch_link': true, $deeplink_path: 'CART', placeId: other });
  await dialog(page).getByRole('button', { name: 'Ir' }).click();
  await expect(page.getByRole('button', { name: /^Acarajé com camarão 2x/ })).toBeVisible();
  sandbox.rules.remove();
  sandbox.log.clear();

  await phone('network.set', 'none');
  await phone('network.set', 'wifi');
  await page.waitForTimeout(300);
  expect(sandbox.log.list({ path })).toEqual([]);
  expect((await openPlace(page)).cart).toBe(other);
  await pressBack(page);
  await expectBill(page, { total: 'R$ 59,33' });
  expect((await openPlace(page)).cart).toBe(donaNice);
});

test('a repeated order tells of a closed place, and leads on by way of the home', async ({ page, sandbox, openAs }) => {
  const place = sandbox.db.places.get(idOf('b1', 1));
  if (place) Object.assign(place, { isAberto: false, aceitaPedidosFechado: true, proximaAbertura: 'SEX 18:00' });
  await openAs('0017');
  await page.getByRole('tab', { name: 'Pedidos' }).click();
  await page.getByRole('button', { name: DONA_NICE }).first().click();
  await page.getByRole('button', { name: 'Repetir o pedido' }).click();
  await expect(dialog(page)).toContainText('as entregas serão realizadas a partir de sexta-feira às 18:00.');
  await dialog(page).getByRole('button', { name: 'entendi' }).click();

  await page.getByRole('button', { name: 'continuar comprando' }).click();
  await expect.poll(() => routeOnShow(page)).toBe('placeProfile');
  await dialog(page).getByRole('button', { name: 'fechar', exact: true }).click();
  await page.getByRole('button', { name: 'Voltar' }).click();
  await expect.poll(() => routeOnShow(page)).toBe('placeLista');
});
