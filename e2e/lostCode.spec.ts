import type { Page } from '@playwright/test';
import { expect, expectHome, test } from './app.ts';

const reload = (page: Page) => page.getByRole('button', { name: 'recarregar' });

test('a part of the app that gets lost on its way is asked for again', async ({ page, openAs }) => {
  await openAs('0001');
  await page.route(/AddressesStack/, (route) => route.abort(), { times: 1 });
  await page.getByRole('button', { name: 'Rua Afonso Celso' }).click();
  await expect(page.getByText('Onde será a entrega?')).toBeVisible();
});

for (const [name, part, sight] of [
  ['the start', /js\/web\/draw/, 'Cantina Dona Nice'],
  ['a screen', /AddressesStack/, 'Onde será a entrega?'],
] as const) {
  test(`${name} can be tried again when a part of the app does not arrive`, async ({ page, openAs }) => {
    await page.route(part, (route) => route.abort());
    await openAs('0001');
    if (name === 'a screen') await page.getByRole('button', { name: 'Rua Afonso Celso' }).click();
    await expect(reload(page)).toBeVisible();
    await reload(page).click();
    await expect(reload(page)).toBeHidden();
    await expect(reload(page)).toBeVisible();

    await page.unroute(part);
    await reload(page).click();
    await expect(page.getByText(sight).first()).toBeVisible();
  });
}

test('a screen that does not arrive can be left', async ({ page, openAs }) => {
  const back = page.getByRole('button', { name: 'Voltar', exact: true });
  await page.route(/AddressesStack|MeusPedidosScreen/, (route) => route.abort());
  await openAs('0001');
  await page.getByRole('button', { name: 'Rua Afonso Celso' }).click();
  await expect(reload(page)).toBeVisible();
  await back.click();
  await expectHome(page);
  await expect(reload(page)).toBeHidden();

  // A tab needs no way back, since the bar with the other tabs is there.
  await page.getByRole('tab', { name: 'Pedidos' }).click();
  await expect(reload(page)).toBeVisible();
  await expect(back).toBeHidden();
});

test('the home stands also when what would open over it does not arrive', async ({ page, sandbox, openAs }) => {
  await page.route(/HomeQuestions/, (route) => route.abort());
  await openAs('0001');
  await expectHome(page);
  const report = { path: '/analytics/app/log-error' };
  await expect
    .poll(() => sandbox.log.list(report).map(({ body }) => JSON.stringify(body)))
    .toContainEqual(expect.stringContaining('FailsAlone'));
  await expect(reload(page)).toBeHidden();
});
