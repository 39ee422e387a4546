import type { Page } from '@playwright/test';
import { idOf } from '../sandbox/server/ids.ts';
import { expect, test } from './app.ts';

const ANA = idOf('a1', 1);
const STORED_ADDRESS = `TD_USUARIO_ENDERECO_ENTREGA${ANA}`;

const addressBar = (page: Page, street: string) => page.getByRole('button', { name: street });
const cards = (page: Page) => page.getByRole('button', { name: 'Card de endereço' });

async function openList(page: Page) {
  await addressBar(page, 'Rua Afonso Celso').click();
  await expect(page.getByText('Onde será a entrega?')).toBeVisible();
}

async function openDetails(page: Page, card = 0) {
  await page.getByRole('button', { name: 'Opções do endereço de entrega' }).nth(card).click();
  return page.getByRole('dialog', { name: 'Detalhes do endereço de entrega' });
}

test('a saved address that is chosen becomes the one to deliver to', async ({ page, sandbox, openAs }) => {
  await openAs('0001');
  await openList(page);
  await expect(cards(page)).toHaveCount(7);
  await page.getByText('Rua Leoni Ramos').dblclick();

  await expect(page.getByText('Onde será a entrega?')).toBeHidden();
  await expect(addressBar(page, 'Rua Leoni Ramos')).toBeVisible();
  const choices = sandbox.log.list({ path: `/usuarios/enderecos-entrega/${ANA}` });
  expect(choices).toMatchObject([{ body: { enderecoDTO: { logradouro: 'Rua Leoni Ramos' } } }]);

  await page.reload();
  await expect(addressBar(page, 'Rua Leoni Ramos')).toBeVisible();
});

test('a deleted address is gone, and does not come back as the current one', async ({ page, sandbox, openAs }) => {
  await openAs('0001');
  await openList(page);
  const details = await openDetails(page);
  sandbox.rules.add({ path: '/usuarios/enderecos-entrega/*', status: 500, body: {} });
  await details.getByText('remover endereço').click();
  await expect(details.getByText('remover endereço')).toBeVisible();
  await expect(cards(page)).toHaveCount(7);

  // The list may load as slowly as it likes: the address can no longer be chosen.
  sandbox.rules.add({ path: '/usuarios/enderecosEntrega/*', delayMs: 3000 });
  await details.getByText('remover endereço').click();
  await expect(cards(page)).toHaveCount(6);
  await expect(details).toBeHidden();
  await expect(page.getByText('Minha casa')).toBeHidden();
  expect(await page.evaluate((key) => localStorage.getItem(key), STORED_ADDRESS)).toBeNull();

  await page.reload();
  await expect(page.getByText('Onde será a entrega?')).toBeVisible();
  await expect(cards(page)).toHaveCount(6);

  // The address also goes when the reply to its removal is lost.
  const next = await openDetails(page);
  sandbox.rules.add({ path: '/usuarios/enderecos-entrega/*', drop: 'done', times: 0 });
  await next.getByText('remover endereço').click();
  await expect(cards(page)).toHaveCount(5);
  await expect(next).toBeHidden();
});

test('an address without a place on the map is completed in the form first', async ({ page, openAs }) => {
  await openAs('0001');
  await openList(page);
  await page.getByText('Rua Das Mercês').click();
  await expect(page.getByText('Edição de endereço')).toBeVisible();
  await page.getByRole('button', { name: 'Voltar' }).last().click();
  await expect(cards(page).first()).toHaveAttribute('aria-pressed', 'true');
  await page.getByRole('button', { name: 'Voltar' }).last().click();
  await expect(addressBar(page, 'Rua Afonso Celso')).toBeVisible();
});

test('whoever refused the position can allow it after all', async ({ page, phone, openAs }) => {
  await openAs('0001');
  await expect(addressBar(page, 'Rua Afonso Celso')).toBeVisible();
  await phone('permissions.set', 'location', 'blocked');
  await openList(page);
  await page.getByText('Permitir a localização').click();
  await expect(page.getByText('O acesso a localização foi negado')).toBeVisible();
  await page.getByText('permitir acesso a localização').click();
  await expect(page.getByText('O acesso a localização foi negado')).toBeHidden();

  await phone('appState.set', 'background');
  await phone('permissions.set', 'location', 'granted');
  await phone('position.set', { latitude: -13.0069, longitude: -38.5326 });
  await phone('appState.set', 'active');
  await expect(page.getByText('Usar minha localização atual')).toBeVisible();
  await expect(page.getByText('Barra, Salvador - BA')).toBeVisible();
});

test('a position that leads nowhere can be looked up again', async ({ page, phone, sandbox, openAs }) => {
  await openAs('0001');
  await expect(addressBar(page, 'Rua Afonso Celso')).toBeVisible();
  await phone('permissions.set', 'location', 'granted');
  await phone('position.set', { latitude: -13.0069, longitude: -38.5326 });
  sandbox.rules.add({ path: '/util/google-maps/geocode', status: 500, body: {} });
  await openList(page);
  await page.getByText('Toque para tentar de novo').click();
  await expect(page.getByText('Usar minha localização atual')).toBeVisible();
});

test('a list that fails to load says so and can be asked for again', async ({ page, sandbox, openAs }) => {
  const broken = sandbox.rules.add({ path: '/usuarios/enderecosEntrega/*', body: { r: false }, times: 0 });
  await openAs('0001');
  await openList(page);
  await expect(page.getByRole('button', { name: 'recarregar' })).toBeVisible();
  sandbox.rules.remove(broken);
  await page.getByRole('button', { name: 'recarregar' }).click();
  await expect(cards(page)).toHaveCount(7);
});

test('a guest has no list, only the ways to an address', async ({ page, sandbox }) => {
  await page.addInitScript(() => localStorage.setItem('USER_HAS_SEEN_ONBOARDING', 'true'));
  await page.goto('/_app/');
  await page.getByText('quero me cadastrar depois').click();
  await expect(page.getByText('Qual o endereço?')).toBeVisible();
  await expect(page.getByText('Permitir a localização')).toBeVisible();
  await expect(page.getByText('cadastrar novo endereço')).toBeHidden();
  expect(sandbox.log.list({ path: '/usuarios/enderecosEntrega/*' })).toEqual([]);
});
