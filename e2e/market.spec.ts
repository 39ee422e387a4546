import type { Page } from '@playwright/test';
import { idOf } from '../sandbox/server/ids.ts';
import type { Sandbox } from '../sandbox/server/index.ts';
import { button, expect, expectHome, letArrive, pullToReload, test } from './app.ts';
import { fillMarket } from './bigMarket.ts';
import { routeOnShow } from './store.ts';

const ANA = '0001';
/** Nothing is in his carts, and every market shows him its sections. */
const RUI = '0017';
const MARE_CHEIA = idOf('b1', 17);
const SECTIONS = `/produtos/place/${MARE_CHEIA}/market`;
const SEARCH = '/produtos/buscar/produto-e-categoria-venda';

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const chip = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
const subcategory = (page: Page, name: string) => page.getByRole('tab', { name: `Subcategoria ${name}` });
const field = (page: Page) => page.getByRole('textbox', { name: /^Buscar produto em/ });
const menu = (page: Page) => page.getByRole('tablist', { name: 'Categorias' });

/** Presses the market's tile, which is known by its delivery time: the home has products of the same place too. */
async function openMarket(page: Page, market: string) {
  const name = new RegExp(`^${market} \\d`);
  await expectHome(page);
  await page.mouse.move(195, 600);
  await expect(async () => {
    if ((await button(page, name).count()) === 0) await page.mouse.wheel(0, 300);
    expect(await button(page, name).count()).toBeGreaterThan(0);
  }).toPass();
  await button(page, name).first().click();
  await expect(button(page, 'Compartilhar')).toBeVisible();
}

const events = (sandbox: Sandbox, name: string) =>
  sandbox.log
    .list({ path: '/analytics/app' })
    .map(({ body }) => body as { event: string; data: Record<string, unknown> })
    .filter(({ event }) => event === name)
    .map(({ data }) => data);

test('the shopping of a week is found among two thousand products', async ({ page, sandbox, openAs }) => {
  fillMarket(sandbox, MARE_CHEIA);
  await openAs(RUI);
  await openMarket(page, 'Mercado Maré Cheia');
  await expect(heading(page, 'Promoção')).toBeVisible();
  await expect(menu(page)).toBeHidden();
  await page.mouse.wheel(0, 600);
  await expect(chip(page, 'promoção')).toHaveAttribute('aria-selected', 'true');

  // The list has never drawn any of the sections between the two.
  await chip(page, 'corredor 60').click();
  await expect(heading(page, 'Corredor 60')).toBeInViewport();
  await expect(chip(page, 'corredor 60')).toHaveAttribute('aria-selected', 'true');
  await chip(page, 'mercearia').click();
  await button(page, 'Ver mais de Mercearia').click();

  await expect(subcategory(page, 'Massas e molhos')).toBeVisible();
  await page.mouse.move(195, 600);
  await expect(async () => {
    await page.mouse.wheel(0, 600);
    await expect(page.getByText('Milho para canjica 500 g')).toBeInViewport({ timeout: 100 });
  }).toPass();
  await subcategory(page, 'Massas e molhos').click();
  const shelf = page.getByRole('tabpanel', { name: 'Massas e molhos' });
  const cart = button(page, /^Carrinho/);
  sandbox.rules.add({ path: '/carrinhos/addProduto', held: true });
  for (let product = 0; product < 5; product += 1) {
    // What was added has a stepper in place of the button.
    await button(shelf, 'Adicionar').first().click();
  }
  await expect(cart).toBeDisabled();
  await expect(cart.getByRole('progressbar')).toBeHidden();
  sandbox.rules.release();
  await expect(button(page, 'Carrinho: 5 itens')).toBeVisible();

  await button(page, 'Buscar nesta loja').click();
  await expect(field(page)).toBeFocused();
  await field(page).fill('banana');
  await expect(page.getByText('Resultados para banana')).toBeVisible();
  await page.getByText('Banana-da-terra').filter({ visible: true }).click();
  await expect.poll(() => routeOnShow(page)).toBe('product');
  await button(page, 'Voltar').click();
  await expect(page.getByText('Resultados para banana')).toBeVisible();
  await button(page, 'Voltar').click();
  await button(page, 'Carrinho: 5 itens').click();
  await expect.poll(() => routeOnShow(page)).toBe('carrinhoLista');
});

test('a shelf says what the server has failed to load, and loads it when asked', async ({ page, sandbox, openAs }) => {
  for (const product of sandbox.db.products.where(({ placeId }) => placeId === MARE_CHEIA)) {
    product.produtoCategoriaId = idOf('b2', 17002);
  }
  const fail = () =>
    sandbox.rules.add({ path: `/produtos/place/${MARE_CHEIA}/categoria/*`, times: 0, status: 500, body: {} });
  await openAs(RUI);
  await openMarket(page, 'Mercado Maré Cheia');
  await button(page, 'mercearia').first().click();
  const shelf = page.getByRole('tabpanel', { name: 'Arroz e feijão' });
  await expect(button(shelf, 'Adicionar').first()).toBeVisible();

  fail();
  await pullToReload(page);
  await expect(shelf.getByText('Não foi possível atualizar.')).toBeVisible();
  sandbox.rules.remove();
  await button(shelf, 'recarregar').click();
  await expect(shelf.getByText('Não foi possível atualizar.')).toBeHidden();

  fail();
  const rest = shelf.getByText('Não foi possível carregar o restante.');
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(rest).toBeInViewport({ timeout: 100 });
  }).toPass();
  sandbox.rules.remove();
  // The cart's button floats above the list here, and must not cover this one.
  await button(shelf, 'recarregar').click();
  await expect(rest).toBeHidden();
});

test('a market with a grid of categories is searched from there', async ({ page, openAs }) => {
  await openAs(ANA);
  await openMarket(page, 'Mercado Largo da Feira');
  await button(page, 'ver todas as categorias').click();
  await expect(heading(page, 'Categorias')).toBeVisible();
  await expect(heading(page, 'categorias exclusivas')).toBeVisible();
  await expect(field(page)).not.toBeFocused();
  await page.mouse.move(195, 600);
  await expect(async () => {
    await page.mouse.wheel(0, 400);
    await expect(button(page, 'pets')).toBeInViewport({ timeout: 100 });
  }).toPass();

  await field(page).fill('arroz ');
  await expect(page.getByText('Resultados para arroz')).toBeVisible();
  await expect(field(page)).toHaveValue('arroz ');
  await expect(heading(page, 'Busca')).toBeVisible();
  await expect(button(page, 'Adicionar')).toHaveCount(7);
  await button(page, 'cancelar').click();
  await expect(heading(page, 'categorias exclusivas')).toBeVisible();
  await button(page, 'hortifrúti').click();
  await expect(subcategory(page, 'Verduras')).toBeVisible();

  await button(page, 'Buscar nesta loja').last().click();
  await expect(heading(page, 'Busca')).toBeVisible();
  await expect(field(page).last()).toBeFocused();
  await button(page, 'Voltar').last().click();
  await expect(subcategory(page, 'Verduras')).toBeVisible();
});

test('the newest search fills the list, and a cleared one never runs', async ({ page, sandbox, openAs }) => {
  const searches = () => sandbox.log.list({ path: SEARCH }).map(({ body }) => (body as { busca: string }).busca);
  await page.clock.install();
  await openAs(RUI);
  await openMarket(page, 'Mercado Maré Cheia');
  await button(page, 'Buscar nesta loja').click();
  await expect(field(page)).toBeFocused();
  await page.clock.pauseAt(Date.now() + 60_000);
  await field(page).fill('café');
  await page.clock.runFor(500);
  await field(page).fill('');
  await page.clock.runFor(1000);
  await page.clock.resume();
  expect(searches()).toEqual([]);

  sandbox.rules.add({ path: SEARCH, held: true });
  await field(page).fill('leite');
  await expect.poll(searches).toEqual(['leite']);
  await field(page).fill(' feijão ');
  await field(page).press('Enter');
  await expect(page.getByText('Resultados para feijão')).toBeVisible();
  await letArrive(page, sandbox, SEARCH);
  await expect(button(page, /Leite integral/)).toHaveCount(0);
  await expect(field(page)).toHaveValue('feijão');

  sandbox.rules.add({ path: SEARCH, status: 500, body: {} });
  await field(page).fill('arroz');
  await button(page, 'recarregar').click();
  await expect(page.getByText('Resultados para arroz')).toBeVisible();
  await field(page).fill('zzzz');
  await expect(page.getByText('Nenhum resultado foi encontrado')).toBeVisible();
  await field(page).fill(' z');
  await expect(page.getByText('Por favor, insira ao menos 2 caracteres válidos.')).toBeVisible();
});

test('a market asks about its page once all of it was seen', async ({ page, openAs }) => {
  const question = page.getByText('O que você achou da loja?');
  await openAs(RUI);
  await openMarket(page, 'Mercado Maré Cheia');
  await page.mouse.wheel(0, 600);
  await menu(page).getByRole('tab').nth(-4).click();
  await page.waitForTimeout(500);
  await expect(question).toBeHidden();
  await page.mouse.move(195, 600);
  await page.mouse.wheel(0, 3000);
  await expect(question).toBeVisible();
});

test('a market whose page fits the screen asks about it at once', async ({ page, sandbox, openAs }) => {
  await page.setViewportSize({ width: 390, height: 2000 });
  const data = [sandbox.db.products.find(({ placeId }) => placeId === MARE_CHEIA)];
  const section = { _id: 'mercearia', title: 'Mercearia', data, productsCount: 1, sizeCategoryTree: 0 };
  sandbox.rules.add({ path: SECTIONS, body: { r: true, data: [section] } });
  await openAs(RUI);
  await openMarket(page, 'Mercado Maré Cheia');
  await expect(page.getByText('O que você achou da loja?')).toBeVisible();
});

test('sections that did not arrive can be asked for again', async ({ page, sandbox, openAs }) => {
  sandbox.rules.add({ path: SECTIONS, body: { r: false, errors: ['Fora do ar'] } });
  sandbox.rules.add({ path: '/produtos/place/*/venda/promocao', status: 500, body: {} });
  await openAs(RUI);
  await openMarket(page, 'Mercado Maré Cheia');
  await page.mouse.wheel(0, 600);
  await expect(page.getByText('Não foi possível carregar os produtos.')).toBeVisible();
  await button(page, 'recarregar').click();
  await expect(heading(page, 'Mercearia')).toBeVisible();
  await expect(heading(page, 'Promoção')).toBeVisible();
});

test('categories that did not arrive come back together with the exclusive ones', async ({ page, sandbox, openAs }) => {
  sandbox.rules.add({ path: '/produto-categorias/places/*/unique-base-place', status: 500, body: {}, times: 2 });
  await openAs(ANA);
  await openMarket(page, 'Mercado Largo da Feira');
  await page.mouse.wheel(0, 900);
  await button(page, 'recarregar').click();
  await expect(button(page, 'massas')).toBeVisible();
  await expect(heading(page, 'categorias exclusivas')).toBeVisible();
});

for (const { person, market, path, block } of [
  { person: RUI, market: 'Mercado Maré Cheia', path: '/produtos/place/*/venda/promocao', block: 'Promoção' },
  { person: ANA, market: 'Mercado Largo da Feira', path: '/produtos/place/*/venda/promocao', block: 'promoções' },
  { person: ANA, market: 'Mercado Largo da Feira', path: '/produtos/place/*/venda/sazonal', block: 'tarvo desconto' },
]) {
  test(`a ${market} without its ${block} says that something is missing`, async ({ page, sandbox, openAs }) => {
    sandbox.rules.add({ path, status: 500, body: {} });
    await openAs(person);
    await openMarket(page, market);
    await expect(page.getByText('Não foi possível atualizar.')).toBeVisible();
    await expect(heading(page, block)).toBeHidden();
    await button(page, 'recarregar').click();
    await expect(heading(page, block)).toBeVisible();
    await expect(page.getByText('Não foi possível atualizar.')).toBeHidden();
  });
}

test('all screens of a market share its heart, and whoever returns to its page is asked about it once', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs(RUI);
  await openMarket(page, 'Mercado Maré Cheia');
  await button(page, 'categorias').click();
  await expect(heading(page, 'todas as categorias')).toBeVisible();
  await button(page, 'Adicionar aos favoritos').last().click();
  await expect(button(page, 'Tirar dos favoritos').last()).toBeVisible();
  await button(page, 'padaria').last().click();
  await expect(heading(page, 'Padaria')).toBeVisible();
  await expect(button(page, 'Tirar dos favoritos').last()).toBeVisible();
  expect(events(sandbox, 'CLICK_PLACE_CATEGORY')).toEqual([
    expect.objectContaining({ viewAux: 'Padaria', viewSource: 'PLACE_SUBCATEGORIES', viewPosition: 3 }),
  ]);

  const question = page.getByText('O que você achou da loja?');
  await button(page, 'Voltar').last().click();
  await expect(heading(page, 'todas as categorias')).toBeVisible();
  await expect(question).toBeHidden();
  await button(page, 'Voltar').last().click();
  await expect(question).toBeVisible();
  await page.getByRole('dialog').getByRole('button', { name: 'Fechar' }).click();
  await expect(question).toBeHidden();
  await button(page, 'categorias').click();
  await button(page, 'Voltar').last().click();
  await expect(heading(page, 'todas as categorias')).toBeHidden();
  await page.waitForTimeout(300);
  await expect(question).toBeHidden();
});
