import type { BrowserContext, Page } from '@playwright/test';
import type { Sandbox } from '../sandbox/server/index.ts';
import { button, expect, expectHome, test } from './app.ts';
import { routeOnShow } from './store.ts';

/** The page closes itself on a press, now and then before the press is reported. */
const answerWith = (context: BrowserContext, text: string) =>
  context
    .pages()[1]!
    .getByText(text, { exact: true })
    .click()
    .catch(() => {});

test.describe("the bank's page", () => {
  const exchanges = ({ log }: Sandbox) => log.list({ path: '/session/oauth2/nupay/refresh-token' });

  test.beforeEach(async ({ page, phone, openAs }) => {
    await openAs('0001');
    await expectHome(page);
    await phone('screens.open', 'cartaoModalStack', { screen: 'nupayAuth' });
  });

  test('opens once, and brings the authorisation back', async ({ page, context, sandbox, phone }) => {
    await expect.poll(() => context.pages().length).toBe(2);
    await phone('network.set', 'none');
    await phone('network.set', 'wifi');
    await answerWith(context, 'Autorizar');
    await expect(page.getByText('Pagamentos em um clique com NuPay autorizados')).toBeVisible();
    expect(context.pages()).toHaveLength(1);
    expect(exchanges(sandbox)).toHaveLength(1);
    await button(page, 'voltar').click();

    // The next visit gets a page of its own, though its address is the same.
    await phone('screens.open', 'cartaoModalStack', { screen: 'nupayAuth' });
    await expect.poll(() => context.pages().length).toBe(2);
  });

  test('can refuse, or bring back half an answer', async ({ page, context, sandbox, phone }) => {
    for (const answer of ['Recusar', 'Voltar sem responder']) {
      await expect.poll(() => context.pages().length).toBe(2);
      await answerWith(context, answer);
      await expect(page.getByText('Autorização cancelada')).toBeVisible();
      await button(page, 'voltar').click();
      await phone('screens.open', 'cartaoModalStack', { screen: 'nupayAuth' });
    }
    expect(exchanges(sandbox)).toHaveLength(0);
  });
});

/** Opens the screen of an order that waits to be paid in a wallet's app. Counts how often it reloads the order. */
async function openWaitingOrder(page: Page, { db, url }: Sandbox, codigo: string, members = {}) {
  const order = db.orders.find((one) => one.codigo === codigo)!;
  const place = { nomeExibicao: db.places.get(order.placeId)!.nomeExibicao };
  const params = { order: { ...order, place, chavePagamento: `${url}${order.chavePagamento}`, ...members } };
  await page.evaluate((given) => {
    const scope = globalThis as unknown as { reloads: number; phone: { screens: { open(...args: unknown[]): void } } };
    scope.reloads = 0;
    const updateOrder = () => {
      scope.reloads += 1;
    };
    scope.phone.screens.open('pedidoModalStack', {
      screen: 'PaymentOpenDigitalWalletApp',
      params: { ...given, orderTotalPrice: given.order.precoTotal, updateOrder },
    });
  }, params);
}

test("a wallet's app that does not open, or whose window is blocked, leaves the person where they can try again", async ({
  page,
  context,
  sandbox,
  phone,
  openAs,
}) => {
  await openAs('0001');
  await expectHome(page);
  await openWaitingOrder(page, sandbox, 'NUPA01');
  await phone('opener.refuse', 'http');
  await button(page, 'Abrir app do Nubank').click();
  await expect(page.getByText(/^Ocorreu um erro ao processar o link do pagamento/)).toBeVisible();
  await button(page, 'entendi').click();
  await phone('opener.accept', 'http');
  await page.evaluate(() => {
    const open = window.open;
    window.open = () => {
      window.open = open;
      return null;
    };
  });
  await button(page, 'Abrir app do Nubank').click();
  await expect(page.getByText(/^Ocorreu um erro ao processar o link do pagamento/)).toBeVisible();
  await button(page, 'entendi').click();
  await button(page, 'Abrir app do Nubank').click();
  await expect(page.getByText('Abrir app do Nubank')).toBeHidden();
  expect(context.pages()[1]!.url()).toContain('/wallet/NUPA01');
});

test('an order whose time to pay is over closes its screen, and is loaded again once', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs('0001');
  await expectHome(page);
  const pagamentoExpiraEm = new Date(Date.now() - 1000).toISOString();
  await openWaitingOrder(page, sandbox, 'PICP01', { pagamentoExpiraEm });
  const reloads = () => page.evaluate(() => (globalThis as unknown as { reloads: number }).reloads);
  await expect.poll(reloads).toBe(1);
  await expect.poll(() => routeOnShow(page)).toBe('placeLista');
  await page.waitForTimeout(1200);
  expect(await reloads()).toBe(1);
});

test('the code of a Pix is copied, and the screen leaves by itself once', async ({ page, phone, openAs }) => {
  await openAs('0001');
  await expectHome(page);
  await phone('screens.open', 'cartaoModalStack', { screen: 'modalMeusCartoes' });
  const pixData = { valorTotalPedido: 59.64, chavePagamento: '00020126580014br.gov.bcb.pix0136tarvo' };
  await phone('screens.open', 'pedidoModalStack', { screen: 'pixModal', params: { pixData } });
  await expect(page.getByText('Valor: R$ 59,64')).toBeVisible();
  await button(page, 'COPIAR CÓDIGO').click();
  await expect(page.getByRole('status')).toHaveText('Código pix copiado');
  await page.getByText('COPIADO', { exact: true }).click();
  await expect.poll(() => routeOnShow(page)).toBe('modalMeusCartoes');
  await page.waitForTimeout(2200);
  expect(await routeOnShow(page)).toBe('modalMeusCartoes');
});
