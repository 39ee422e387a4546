import type { Page } from '@playwright/test';
import { idOf } from '../sandbox/server/ids.ts';
import {
  button,
  dialog,
  expect,
  expectTop,
  leaveAndReturn,
  letArrive,
  pullToReload,
  recorded,
  test,
  topAtRest,
} from './app.ts';
import { pressBack } from './backKey.ts';
import { openPlace, routeOnShow } from './store.ts';

const CANTINA = idOf('b1', 1);
const PIZZARIA = idOf('b1', 3);
const CHURRASCARIA = idOf('b1', 10);
const RESTAURANTE = idOf('b1', 15);
const PADARIA = idOf('b1', 12);

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const menu = (page: Page) => heading(page, 'CATEGORIAS');
const linkTo = (placeId: string) => ({ '+clicked_branch_link': true, $canonical_identifier: 'placeLink', placeId });

const openCantina = async (page: Page) => {
  await button(page, /^Cantina Dona Nice 35-45/).click();
  await expect(menu(page)).toBeVisible();
};

test('a dish is found through the categories, and every way back leads where it says', async ({ page, openAs }) => {
  await openAs('0001');
  await openCantina(page);
  await button(page, 'Massas').click();
  await button(page, 'Lasanhas').dblclick();
  expect(await button(page, /^Lasanha de berinjela/).boundingBox()).toMatchObject({ x: 0, width: 390 });
  await button(page, 'Voltar uma tela').click();
  await expect(heading(page, 'Massas')).toBeVisible();
  await button(page, 'Lasanhas').click();
  await button(page, 'Voltar a Cantina Dona Nice').click();
  await expect.poll(() => routeOnShow(page)).toBe('placeProfile');
  await button(page, 'Voltar').click();
  await expect.poll(() => routeOnShow(page)).toBe('placeLista');
});

test('a search shows what its last text finds, says when it failed, and stays as it was left', async ({
  page,
  sandbox,
  openAs,
}) => {
  const SEARCH = '/produtos/buscar/produto-e-categoria-venda';
  await openAs('0001');
  await openCantina(page);
  await button(page, 'Buscar nesta loja').click();
  const field = page.getByPlaceholder('Nome do produto, categoria...');
  await expect(field).toBeFocused();
  await field.fill('la');
  await expect(page.getByText('Procure por algo')).toBeVisible();

  sandbox.rules.add({ path: SEARCH, held: true });
  await field.fill('lasanha');
  await expect(page.getByLabel('Carregando')).toBeVisible();
  await expect.poll(() => sandbox.log.list({ path: SEARCH }).length).toBe(1);
  await field.pressSequentially('s', { delay: 0 });
  await field.fill('moqueca');
  await expect(button(page, /^Moqueca de peixe/)).toBeVisible();
  await letArrive(page, sandbox, SEARCH);
  await expect(button(page, /^Lasanha/)).toHaveCount(0);
  expect(sandbox.log.list({ path: SEARCH }).map(({ body }) => body)).toEqual([
    { placeId: CANTINA, busca: 'lasanha', limit: 30 },
    { placeId: CANTINA, busca: 'moqueca', limit: 30 },
  ]);

  await button(page, 'Moquecas E Peixes').click();
  await button(page, 'Voltar').click();
  await expect(field).toHaveValue('moqueca');
  await expect(button(page, /^Moqueca de peixe/)).toBeVisible();

  sandbox.rules.add({ path: SEARCH, status: 500, body: {} });
  await field.fill('pudim');
  await expect(page.getByText('Nada foi encontrado')).toBeHidden();
  await button(page, 'recarregar').click();
  await expect(button(page, /^Pudim/)).toBeVisible();
  await field.fill('zzz');
  await expect(page.getByText('Nada foi encontrado')).toBeVisible();
});

test('a place that could not read its cart does not pass for one without', async ({ page, sandbox, openAs }) => {
  sandbox.rules.add({ path: `/carrinhos/place/${CANTINA}/usuario/*`, status: 500, body: {} });
  const failure = page.waitForResponse(/carrinhos\/place/);
  await openAs('0001');
  await openCantina(page);
  await failure;
  // The failure shows only when the person comes back: at once, it would push away what they are about to press.
  await button(page, 'Saladas').click();
  await button(page, 'Voltar').click();
  await expect(page.getByText('Não foi possível atualizar.')).toBeVisible();
  await button(page, 'recarregar').click();
  await expect(button(page, 'Carrinho: 12 itens')).toBeVisible();
  await expect(page.getByText('Não foi possível atualizar.')).toBeHidden();
});

test('a closed place says when it delivers, one out of reach that it does not', async ({ page, phone, openAs }) => {
  await openAs('0001');
  await expect(button(page, /^Cantina Dona Nice 35-45/)).toBeVisible();
  await phone('links.open', linkTo(PIZZARIA));
  await expect(dialog(page)).toContainText('as entregas serão realizadas a partir das 18:00.');
  await button(page, 'fechar').click();
  await expect(dialog(page)).toBeHidden();
  // The button does not count the products in carts at other places.
  await expect(button(page, 'Carrinho')).toBeVisible();
  await pullToReload(page);
  await expect(dialog(page)).toContainText('Estabelecimento fechado');
  await button(page, 'fechar').click();
  await button(page, 'Voltar').click();

  await phone('links.open', linkTo(CHURRASCARIA));
  await expect(dialog(page)).toContainText('Este estabelecimento não entrega no seu endereço.');
});

test('whoever comes for a dish reads above it that the place is closed', async ({ page, openAs }) => {
  await openAs('0001');
  await page.getByRole('tab', { name: 'Busca' }).click();
  await button(page, 'moqueca').click();
  await page.getByRole('tab', { name: 'produto' }).click();
  await button(page, /Moqueca da Ladeira R\$ 69,90/).click();
  await expect.poll(() => routeOnShow(page)).toBe('product');
  await expect(dialog(page)).toContainText('Estabelecimento fechado');
  await button(page, 'fechar').click();
  await button(page, 'Voltar').last().click();
  await expect.poll(() => routeOnShow(page)).toBe('placeProfile');
  await expect(dialog(page)).toBeHidden();
});

test('a place that has closed while the app was away says so once it is in front', async ({
  page,
  phone,
  sandbox,
  openAs,
}) => {
  await page.clock.install();
  await openAs('0001');
  await openCantina(page);
  await expect(page.getByText('Loja aberta')).toBeVisible();
  await button(page, 'Carrinho: 12 itens').click();
  await expect.poll(() => routeOnShow(page)).toBe('carrinhoLista');
  Object.assign(sandbox.db.places.get(CANTINA)!, { isAberto: false, aceitaPedidosFechado: true });
  const returnLater = () => leaveAndReturn(phone, () => page.clock.fastForward('06:00'));
  const cartRead = page.waitForResponse(/carrinhos/);
  await returnLater();
  await cartRead;
  await expect(dialog(page)).toBeHidden();
  await pressBack(page);
  await expect(dialog(page)).toContainText('Estabelecimento fechado');
  await button(page, 'fechar').click();
  await expect(page.getByText('Loja fechada')).toBeVisible();

  sandbox.db.places.get(CANTINA)!.isAberto = true;
  await leaveAndReturn(phone);
  await expect(page.getByText('Loja fechada')).toBeVisible();
  await returnLater();
  await expect(page.getByText('Loja aberta')).toBeVisible();
});

test('only an answer says that all delivery windows are taken', async ({ page, phone, sandbox, openAs }) => {
  const SLOTS = '/api/places/app/*/work-schedules';
  const notices = () =>
    sandbox.log
      .list({ path: '/analytics/app' })
      .map(({ body }) => body as { event: string; data: unknown })
      .filter(({ event }) => event === 'USUARIO_VISUALIZA_AVISO_AGENDAMENTOS_ESGOTADOS');
  sandbox.rules.add({ path: SLOTS, status: 500, body: {} });
  await openAs('0001');
  await expect(button(page, /^Cantina Dona Nice 35-45/)).toBeVisible();
  await phone('links.open', linkTo(PADARIA));
  await expect(menu(page)).toBeVisible();
  await page.waitForTimeout(500);
  await expect(dialog(page)).toBeHidden();

  await button(page, 'Voltar').click();
  await phone('links.open', linkTo(PADARIA));
  await expect(dialog(page)).toContainText('os agendamentos estão esgotados');
  await button(page, 'entendi').click();
  await expect
    .poll(notices)
    .toEqual([expect.objectContaining({ data: expect.objectContaining({ placeId: PADARIA }) })]);
  await pullToReload(page);
  await expect(button(page, 'Atualizar')).toBeVisible();
  await page.waitForTimeout(300);
  await expect(dialog(page)).toBeHidden();
});

test('the place on show is the one that a product would be bought at', async ({ page, phone, sandbox, openAs }) => {
  const cantina = { place: CANTINA, cart: CANTINA };
  await openAs('0001');
  sandbox.rules.add({ path: `/places/place-for-app/${PIZZARIA}`, held: true });
  await button(page, /^Pizzaria Ponta do Sol 40-50/).click();
  await button(page, 'Voltar').click();
  await openCantina(page);
  await letArrive(page, sandbox, `place-for-app/${PIZZARIA}`);
  expect(await openPlace(page)).toEqual(cantina);

  await phone('links.open', { '+clicked_branch_link': true, $deeplink_path: 'CART_LIST' });
  await dialog(page).getByRole('button', { name: 'Restaurante Sabor da Barra' }).click();
  await expect.poll(() => routeOnShow(page)).toBe('carrinhoLista');
  await expect.poll(() => openPlace(page)).toEqual({ place: CANTINA, cart: RESTAURANTE });
  await pressBack(page);
  await expect(button(page, 'Carrinho: 12 itens')).toBeVisible();
  expect(await openPlace(page)).toEqual(cantina);
});

test('a menu that did not arrive is not an empty one', async ({ page, sandbox, openAs }) => {
  const failed = { status: 500, body: {} };
  sandbox.rules.add({ path: `/produtos/place/${CANTINA}/venda/categorias`, ...failed });
  sandbox.rules.add({ path: `/produtos/place/${CANTINA}/venda/promocao`, ...failed });
  await openAs('0001');
  await openCantina(page);
  await expect(page.getByText('Não foi possível carregar todo o cardápio.')).toBeVisible();
  await expect(page.getByText('Novidades em breve!')).toBeHidden();
  await button(page, 'recarregar').click();
  await expect(button(page, /^Feijoada completa/)).toBeVisible();

  sandbox.rules.add({ path: `/produtos/place/${CANTINA}/categoria/*`, ...failed });
  await button(page, 'Saladas').click();
  await button(page, 'recarregar').click();
  await expect(button(page, /^Salada caprese/)).toBeVisible();
  await button(page, 'Voltar').click();

  sandbox.rules.add({ path: `/places/place-for-app/${CANTINA}`, ...failed });
  await page.mouse.move(195, 400);
  await page.mouse.wheel(0, -3000);
  await pullToReload(page);
  await expect(page.getByText('Não foi possível atualizar.')).toBeVisible();
  await expect(menu(page)).toBeVisible();
  await button(page, 'recarregar').click();
  await expect(page.getByText('Não foi possível atualizar.')).toBeHidden();
});

test('what stands on the page of a place stays there, though its parts come one by one', async ({
  page,
  sandbox,
  openAs,
}) => {
  sandbox.rules.add({ path: `/produtos/place/${CANTINA}/venda/promocao`, delayMs: 200 });
  const late = `/produtos/place/${CANTINA}/venda/sazonal`;
  sandbox.rules.add({ path: late, delayMs: 400 });
  await openAs('0001');
  await button(page, /^Cantina Dona Nice 35-45/).click();
  // The menu lies below all the late parts.
  await expect(menu(page)).toBeVisible();
  const top = await topAtRest(menu(page));
  await expect.poll(() => sandbox.log.list({ path: late }).map(({ status }) => status)).toEqual([200]);
  await expectTop(menu(page), top);
});

test('what comes too late for the page of a place waits until it pushes nothing away', async ({
  page,
  sandbox,
  openAs,
}) => {
  const menuAt = async () => (await menu(page).boundingBox())?.y;
  const path = `/produtos/place/${CANTINA}/venda/sazonal`;
  sandbox.rules.add({ path, held: true });
  const late = page.waitForResponse((reply) => reply.url().includes(path));
  await openAs('0001');
  await openCantina(page);
  await page.waitForTimeout(300);
  const at = await menuAt();
  sandbox.rules.release();
  await late;
  await page.waitForTimeout(300);
  expect(await menuAt()).toBe(at);

  await button(page, 'Saladas').click();
  await button(page, 'Voltar').click();
  await expect(heading(page, 'tarvo desconto')).toBeVisible();
});

test('a place tells about itself, what others say of it, and how it is paid', async ({ page, sandbox, openAs }) => {
  await openAs('0001');
  await openCantina(page);
  sandbox.rules.add({ path: `/avaliacoes/place/${CANTINA}/app`, status: 500, body: {} });
  await button(page, '4,7').click();
  await expect(page.getByText('Nenhum comentário por aqui')).toBeHidden();
  await button(page, 'recarregar').click();
  await expect(page.getByText('Há 5 dias')).toBeVisible();
  await expect(page.getByText('Resposta:')).toHaveCount(1);
  await button(page, 'Voltar').click();

  sandbox.rules.add({ path: `/places/${CANTINA}/opening-hours`, status: 500, body: {} });
  await button(page, 'Sobre Cantina Dona Nice').click();
  const address = page.getByText('Rua Marquês de Caravelas, 210 - Barra, Salvador - BA, CEP');
  await expect(address).toBeVisible();
  await expect(page.getByText('ainda não possui os')).toBeHidden();
  sandbox.rules.add({ path: `/places/${CANTINA}/opening-hours`, held: true });
  await button(page, 'recarregar').click();
  await expect(page.getByLabel('Carregando').last()).toBeVisible();
  expect(await address.isVisible()).toBe(true);
  sandbox.rules.release();
  await expect(page.getByText('Segunda-feira')).toBeVisible();
  await page.mouse.move(195, 600);
  await page.mouse.wheel(0, 1500);
  await expect(page.getByText('Contamos com entrega agendada')).toBeInViewport();

  await page.getByRole('tab', { name: 'pagamento' }).click();
  await button(page, 'Saiba mais').last().click();
  await expect(dialog(page)).toContainText('1º passo');
  await expect(button(page, 'entendi')).not.toBeInViewport();
});

test('a heart turns when the server has said so', async ({ page, sandbox, openAs }) => {
  const FAVOURITE = `/usuarios/favoritos/${CANTINA}`;
  await openAs('0001');
  await openCantina(page);
  sandbox.rules.add({ path: FAVOURITE, status: 500, body: {} });
  await button(page, 'Tirar dos favoritos').click();
  await button(page, 'entendi').click();
  await expect(button(page, 'Tirar dos favoritos')).toBeVisible();
  await button(page, 'Tirar dos favoritos').click();
  await expect(button(page, 'Adicionar aos favoritos')).toBeVisible();
  expect(sandbox.log.list({ path: FAVOURITE }).map(({ query }) => query.status)).toEqual(['false', 'false']);
});

test('a shared link opens the same place', async ({ page, openAs }) => {
  await page.context().grantPermissions(['clipboard-write']);
  await openAs('0001');
  await openCantina(page);
  await button(page, 'Compartilhar').click();
  await expect(page.getByText('Link copiado')).toBeVisible();
  await expect.poll(() => recorded(page, 'shared')).toHaveLength(1);
  const [{ url }] = (await recorded(page, 'shared')) as [{ url: string }];
  await page.goto(url);
  await expect(button(page, /^Cantina Dona Nice Massas frescas/)).toBeVisible();
  expect(await openPlace(page)).toEqual({ place: CANTINA, cart: CANTINA });
});

test('a guest reads the menu, and needs an account for a cart and a favourite', async ({ page, sandbox }) => {
  const address = JSON.stringify(sandbox.db.addresses.find(() => true));
  await page.addInitScript((stored) => {
    localStorage.setItem('USER_HAS_SEEN_ONBOARDING', 'true');
    localStorage.setItem('TD_USUARIO_ENDERECO_ENTREGA', stored);
  }, address);
  await page.goto('/_app/');
  await page.getByText('quero me cadastrar depois').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Fechar' }).click();
  await openCantina(page);
  await button(page, 'Adicionar aos favoritos').click();
  await expect(page.getByText('Está quase lá!')).toBeVisible();
  await page.getByRole('dialog').getByRole('button', { name: 'Fechar' }).click();
  await expect(button(page, /^Carrinho/)).toHaveCount(0);
  await button(page, 'Saladas').click();
  await expect(button(page, /^Salada caprese/)).toBeVisible();
  await expect(button(page, 'Voltar a Cantina Dona Nice')).toBeVisible();
  await expect(button(page, /^Carrinho/)).toHaveCount(0);
});
