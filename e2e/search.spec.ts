import type { Page } from '@playwright/test';
import type { Sandbox } from '../sandbox/server/index.ts';
import { expect, recorded, test } from './app.ts';
import { dispatch, routeOnShow } from './store.ts';

const PLACES = '/produtos/search/places';
const PRODUCTS = '/produtos/search';

const field = (page: Page) => page.getByPlaceholder('Busca na tarvo delivery');
const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const result = (page: Page, name: string) => page.getByRole('button', { name }).filter({ visible: true });
const asked = (sandbox: Sandbox, path: string) =>
  sandbox.log.list({ path }).map(({ query }) => `${query.search} ${query.offset}`);

test('who types three letters finds the places, and with one more press the products', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs('0001');
  await page.getByText('O que você quer hoje?').click();
  await expect(field(page)).toBeFocused();
  await expect(page.getByText('visualizados recentemente')).toBeVisible();

  sandbox.rules.add({ path: PLACES, delayMs: 1500 });
  await field(page).pressSequentially('piz ', { delay: 60 });
  await expect(result(page, 'Forno da Vila')).toBeVisible();
  // The blank at the end stays, for a person who types on.
  await expect(field(page)).toHaveValue('piz ');
  await expect(field(page)).toBeFocused();
  expect(asked(sandbox, PLACES)).toEqual(['piz 0']);

  await tab(page, 'produto').click();
  await result(page, 'Pizza calabresa').first().dblclick();
  await expect.poll(() => routeOnShow(page)).toBe('product');
  expect(asked(sandbox, PRODUCTS)).toEqual(['piz 0']);
  const click = { listName: 'Piz', searchTerm: 'piz', location: 'Busca' };
  expect(await recorded(page, 'analytics')).toContainEqual(
    expect.objectContaining({ name: 'Product Clicked', params: expect.objectContaining(click) }),
  );
});

test('products are searched when the person says so, and what is too short is not', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs('0001');
  await page.getByRole('tab', { name: 'Busca' }).click();
  await page.getByRole('button', { name: 'moqueca', exact: true }).click();
  await tab(page, 'produto').click();
  await expect(result(page, 'Moqueca').first()).toBeVisible();
  await field(page).fill('a ');
  await page.waitForTimeout(800);
  expect(asked(sandbox, PRODUCTS)).toEqual(['moqueca 0']);
  await field(page).press('Enter');
  await expect(page.getByText('Por favor, insira ao menos 2 caracteres válidos.')).toBeVisible();
  expect(asked(sandbox, PRODUCTS)).toEqual(['moqueca 0']);
});

test('a search goes on for as long as there are results, and a failed one can be repeated', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs('0001');
  await page.getByRole('tab', { name: 'Busca' }).click();
  sandbox.rules.add({ path: PLACES, status: 500, body: {} });
  await field(page).fill('loja');
  await page.getByRole('button', { name: 'recarregar' }).click();
  await expect(result(page, 'Cantina Dona Nice')).toBeVisible();
  sandbox.rules.add({ path: PLACES, status: 500, body: {} });
  await page.mouse.move(195, 600);
  const again = page.getByRole('button', { name: 'recarregar' });
  await expect(async () => {
    await page.mouse.wheel(0, 900);
    await expect(again).toBeInViewport({ timeout: 200 });
  }).toPass();
  await again.click();
  await expect(async () => {
    await page.mouse.wheel(0, 900);
    expect(asked(sandbox, PLACES)).toEqual(['loja 0', 'loja 0', 'loja 21', 'loja 21', 'loja 42']);
  }).toPass();

  await field(page).fill('nada');
  await expect(page.getByText('Tente buscar com')).toBeVisible();
});

test('what was found goes with its address, and without one the way leads to its choice', async ({ page, openAs }) => {
  await openAs('0001');
  await page.getByRole('tab', { name: 'Busca' }).click();
  await field(page).fill('pizza');
  await expect(result(page, 'Forno da Vila')).toBeVisible();
  await page.getByRole('tab', { name: 'Início' }).click();
  await result(page, 'Rua Afonso Celso').click();
  await page.getByText('Rua Jorge Amado').click();
  await page.getByRole('tab', { name: 'Busca' }).click();
  await expect(page.getByText('visualizados recentemente')).toBeVisible();
  await expect(field(page)).toHaveValue('pizza');

  await dispatch(page, { type: 'SET_DESTINO_ENTREGA', payload: {} });
  await page.getByRole('button', { name: 'escolher endereço' }).click();
  await page.getByText('Rua Afonso Celso').click();
  await expect.poll(() => routeOnShow(page)).toBe('searchScreen');
});
