import type { Page } from '@playwright/test';
import { expect, recorded, test } from './app.ts';
import { routeOnShow } from './store.ts';

const FAVOURITES = '/api/places/app/favoritos';
const BY_TAG = '/api/places/app/pagined-tag-busca-v2';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true });

test('a heart turned at a place shows in the favourites, which go along with the address', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs('0001');
  await tab(page, 'Favoritos').click();
  await expect(button(page, 'Cantina Dona Nice')).toBeVisible();
  await expect(button(page, 'Quintal do Hambúrguer')).toBeHidden();
  await tab(page, 'Início').click();
  await button(page, 'Quintal do Hambúrguer').first().click();
  await button(page, 'Adicionar aos favoritos').click();
  await expect(button(page, 'Tirar dos favoritos')).toBeVisible();
  await button(page, 'voltar').click();
  await tab(page, 'Favoritos').click();
  await button(page, 'Quintal do Hambúrguer').dblclick();
  await expect.poll(() => routeOnShow(page)).toBe('placeProfile');
  await button(page, 'voltar').click();
  await expect.poll(() => routeOnShow(page)).toBe('favoritos');

  await tab(page, 'Início').click();
  sandbox.rules.add({ path: FAVOURITES, status: 500, body: {} });
  await button(page, 'Rua Afonso Celso').click();
  await page.getByText('Rua Jorge Amado').click();
  await tab(page, 'Favoritos').click();
  await button(page, 'recarregar').click();
  await expect(page.getByText('Seus favoritos aparecerão aqui')).toBeVisible();
});

test('a list of places goes on to its end, and keeps its places for a second visit', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  await openAs('0001');
  await expect.poll(() => routeOnShow(page)).toBe('placeLista');
  const list = {
    listaNome: 'Pagamento Online',
    listaTipo: 'PAGAMENTO_ONLINE_DISPONIVEL',
    listaId: 'PAGAMENTO_ONLINE_FULL',
    clickSource: 'pagamento_online_full',
    listType: 'TELA_PAGAMENTO_ONLINE',
  };
  const open = () => phone('screens.open', 'placeListaPersonalizada', list);
  const offsets = () =>
    sandbox.log
      .list({ path: BY_TAG })
      .flatMap(({ query }) => (query.tagCategoria === list.listaId ? query.offset : []));
  sandbox.rules.add({ path: BY_TAG, status: 500, body: {} });
  await open();
  await button(page, 'recarregar').click();
  await expect(button(page, 'Cantina Dona Nice')).toBeVisible();
  await page.mouse.move(195, 600);
  await expect(async () => {
    await page.mouse.wheel(0, 900);
    expect(offsets()).toContain('21');
  }).toPass();
  const asked = offsets().length;
  await button(page, 'Voltar').click();
  await open();
  await button(page, 'Cantina Dona Nice').click();
  await expect.poll(() => routeOnShow(page)).toBe('placeProfile');
  expect(offsets()).toHaveLength(asked);
  const params = expect.objectContaining({ location: 'PAGAMENTO_ONLINE_FULL', listName: 'Pagamento Online' });
  expect(await recorded(page, 'analytics')).toContainEqual(expect.objectContaining({ name: 'Place Clicked', params }));
});
