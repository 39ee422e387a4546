import type { Page } from '@playwright/test';
import { idOf } from '../sandbox/server/ids.ts';
import { button, dialog, expect, expectHome, orderPush, type Phone, test } from './app.ts';
import { confirm, DONA_NICE, expectOrderOnShow, FINALIZE, finalize, openConfirmation, placeOrder } from './checkout.ts';
import { dispatch, routeOnShow } from './store.ts';

/** The refusal of a cart that has changed at the place: its report travels as a text. */
const changed = (report: object) => ({ body: { r: false, errors: ['DIFF', JSON.stringify(report)] } });

async function openOrder(page: Page, phone: Phone, codigo: string) {
  await phone('push.open', orderPush(codigo, null));
  await expect.poll(() => routeOnShow(page)).toBe('meuPedido');
}

test.describe('members that are null say nothing', () => {
  test('of a newer version, and of coupons', async ({ page, sandbox, openAs }) => {
    const { hints } = sandbox.db.users.find(({ token }) => token === 'user-0014')!;
    Object.assign(hints.appUpdate!, { news: null });
    Object.assign(hints, { coupon: { quantityNewCouponWasViewed: null } });
    await openAs('0014');
    await expect(page.getByText('Nova versão do app está')).toBeVisible();
    await expect(page.getByText('confira os detalhes aqui')).toBeHidden();
    await dialog(page).getByRole('button', { name: 'Fechar' }).click();
    await expect(dialog(page)).toHaveCount(0);
    await expectHome(page);
  });

  test('of a link and a push, of an order and of what replaces its products', async ({
    page,
    phone,
    sandbox,
    openAs,
  }) => {
    const order = (code: string) => sandbox.db.orders.find(({ codigo }) => codigo === code)!;
    Object.assign(order('ENTR01'), { productsCanceled: null, entregueAt: null, eventos: null, avaliacao: null });
    Object.assign(order('TROC01'), { productsQuantityExchanged: null, productsAddedBySeparator: null });
    await openAs('0001');
    await expectHome(page);
    const link = { '+clicked_branch_link': true, '+non_branch_link': null, $deeplink_path: 'CART_LIST' };
    await phone('links.open', link);
    await expect(dialog(page)).toContainText(DONA_NICE);
    await openOrder(page, phone, 'ENTR01');
    await expect(button(page, 'Ajuda')).toBeVisible();
    await openOrder(page, phone, 'TROC01');
    await button(page, 'ver sugestões').click();
    await expect(page.getByRole('heading', { name: 'Alteração pedido TROC01' })).toBeVisible();
    await expect(button(page, 'confirmar alteração')).toBeVisible();
  });

  test('of an address and its city', async ({ page, sandbox }) => {
    await page.addInitScript(() => localStorage.setItem('USER_HAS_SEEN_ONBOARDING', 'true'));
    for (const city of sandbox.db.cities.all()) Object.assign(city, { bairros: null });
    await page.goto('/_app/');
    await page.getByText('quero me cadastrar depois').click();
    sandbox.rules.add({ path: '/util/google-maps/place/autocomplete', body: { predictions: null } });
    await button(page, 'Qual o endereço?').click();
    const search = page.getByRole('textbox', { name: 'Qual o endereço?' });
    await search.fill('rua bahia');
    await expect(page.getByText('Não encontramos nenhum endereço')).toBeVisible();
    await search.fill('rua recife 45');
    await button(page, /Rua Recife, 45/)
      .first()
      .click();
    await page.getByLabel('Bairro *').fill('Barra');
    await page.getByLabel('Ponto de referência *').fill('Portão azul');
    await button(page, 'continuar').click();
    await button(page, 'confirmar localização').click();
    await expectHome(page);
  });

  test('of a closed place, and of what has changed in a cart', async ({ page, sandbox, openAs }) => {
    const place = sandbox.db.places.get(idOf('b1', 1))!;
    Object.assign(place, { tagsCategoria: null, aceitaPedidosFechado: true });
    await page.route('**/carrinhos/place/**', async (route) => {
      const response = await route.fetch();
      const text = await response.text();
      await route.fulfill({ response, body: text.replace(/"proximaAbertura":"[^"]*"/g, '"proximaAbertura":null') });
    });
    await openAs('0001');
    await openConfirmation(page);
    const nothing = { estoque: null, disponibilidade: null, variacoes: null, promotionalProductQuantityExceeded: null };
    sandbox.rules.add({ path: FINALIZE, ...changed({ ...nothing, preco: null }) });
    await confirm(page).click();
    await button(page, 'voltar para o carrinho').click();
    Object.assign(place, { isAberto: false });
    await placeOrder(page);
    await expect(page.getByRole('alertdialog')).toContainText('Mesmo fechados vamos processar seu pedido.');
    await button(page, 'Entendi').click();
    await expectOrderOnShow(page);
  });
});

test.describe('what cannot be drawn takes only itself away', () => {
  test('a report of a changed cart, and the view of an order', async ({ page, sandbox, openAs }) => {
    await openAs('0001');
    await openConfirmation(page);
    for (let time = 0; time < 2; time++) {
      const preco = [{ antes: { _id: idOf('c1', 1), nome: 'Vinagrete', preco: 5 } }];
      sandbox.rules.add({ path: FINALIZE, ...changed({ preco }) });
      await confirm(page).click();
      await expect(dialog(page)).toContainText('Veja o que mudou e finalize o carrinho novamente');
      await dialog(page).getByRole('button', { name: 'Fechar' }).click();
      await finalize(page).click();
    }
    await dialog(page).getByRole('button', { name: 'Fechar' }).click();

    const payload = { nome: 'Carteira', sigla: 'CARTEIRA', imagem: { publicId: 7 } };
    await dispatch(page, { type: 'SET_DIGITAL_WALLET_PAYMENT_TYPE', payload });
    await dispatch(page, { type: 'CARRINHO_FINALIZANDO_OPEN_MODAL_DIGITAL_WALLET_PAYMENT' });
    await finalize(page).click();
    await expect(confirm(page)).toBeEnabled();
    // Once the order stands, it can be paid from its own screen.
    const { _id: pedidoId, codigo } = sandbox.db.orders.find((order) => order.codigo === 'APRO01')!;
    const placed = { pedidoId, pedidoCodigo: codigo, codigo, wasTotallyPaidWithCashback: false };
    await dispatch(page, { type: 'CARRINHO_FINALIZANDO_SUCESSO_WITH_DIGITAL_WALLET', payload: placed });
    await expect.poll(() => routeOnShow(page)).toBe('meuPedido');
  });

  test('a prompt of the home', async ({ page, sandbox, openAs }) => {
    const { hints } = sandbox.db.users.find(({ token }) => token === 'user-0001')!;
    Object.assign(hints, { metric: { metricName: 'HOME', title: { pt: 'Oi' }, description: 'Oi' } });
    Object.assign(hints, { storeReview: { isVisible: true } });
    await openAs('0001');
    await expectHome(page);
    // The next prompt shows instead.
    await expect(page.getByText('Queremos muito saber o que você achou do nosso app')).toBeVisible();
    await expect
      .poll(() => sandbox.log.list({ path: '/analytics/app/log-error' }).map(({ body }) => JSON.stringify(body)))
      .toContainEqual(expect.stringContaining('FailsAlone'));
  });
});
