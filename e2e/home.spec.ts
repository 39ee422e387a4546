/*
 * Checks the home: its list of places that grows page by page, the blocks around it, and what
 * becomes of both when replies are late, fail or belong to an address already left. Rules for the
 * first load are added before the app is opened, since its requests go out from then on. Tests
 * about movement measure an element, let a held reply arrive and measure again. Others read the
 * sandbox's log, the recorded events or the route on show, where the screen alone would not tell
 * enough.
 */
import type { Locator, Page } from '@playwright/test';
import { storedByVisit } from '../sandbox/testing.ts';
import {
  dialog,
  expect,
  expectHome,
  expectTop,
  leaveAndReturn,
  letArrive,
  pullToReload,
  recorded,
  test,
  topAtRest,
} from './app.ts';
import { dispatch, routeOnShow } from './store.ts';
import { rememberVisit } from './visit.ts';

/**
 * The key in localStorage under which a visit keeps its delivery address.
 */
const ADDRESS = 'TD_USUARIO_ENDERECO_ENTREGAa10000000000000000000001';

/** Where the pages of the list come from. */
const PLACES = '/api/places/app/pagined-tag-categoria';
const BANNERS = '/api/places/app/banner-ativos-v2';
/**
 * A plain string matches any part of the name, so the callers can leave out the delivery time or
 * add it to tell tiles apart.
 */
const tile = (page: Page, name: string) => page.getByRole('button', { name });
/**
 * This heading stands for the list as a whole: the tests take its appearance as the sign that the
 * places are shown.
 */
const title = (page: Page) => page.getByRole('heading', { name: 'estabelecimentos' });

/**
 * Turns the wheel until the place is in view; a negative step goes up. The place need not exist at
 * the start, as scrolling may be what loads it. Small steps suit a target that a large one could
 * jump over.
 */
async function scrollTo(page: Page, place: Locator, step = 600) {
  // The wheel acts on what lies under the mouse, so the mouse has to be over the list first.
  await page.mouse.move(195, 600);
  await expect(async () => {
    await page.mouse.wheel(0, step);
    await expect(place).toBeInViewport({ timeout: 100 });
  }).toPass();
}

test('pages follow each other until an empty one', async ({ page, sandbox, openAs }) => {
  await openAs('0001');
  await expect(tile(page, 'Cantina Dona Nice 35-45 min')).toBeVisible();
  // The offsets in the log tell which pages were asked for, and in what order.
  const pages = () => sandbox.log.list({ path: PLACES }).map(({ query }) => query.offset);
  expect(pages()).toEqual(['0']);
  const last = tile(page, 'Crepe do Largo');
  await scrollTo(page, last);
  // Pages are 21 places apart. The request at 63 brings the empty page that ends the list; one at
  // 84 would mean that the list did not take it for the end.
  await expect.poll(pages).toEqual(['0', '21', '42', '63']);

  await scrollTo(page, page.getByText('O que você quer hoje?'), -900);
  await scrollTo(page, last);
  // A request too many would come a little later, and the count after this is read only once.
  await page.waitForTimeout(300);
  expect(pages()).toHaveLength(4);
});

test('what stands on the home stays where it is, however late the rest comes', async ({ page, sandbox, openAs }) => {
  // Each rule is kept in a constant so that it can be released by itself.
  const banners = sandbox.rules.add({ path: BANNERS, held: true });
  const categories = sandbox.rules.add({ path: '/places/municipio/*/categorias/app-v3', held: true });
  sandbox.rules.add({ path: '/produtos/app/free-delivery', held: true });
  await openAs('0001');
  const entry = page.getByText('O que você quer hoje?');
  await expect(entry).toBeVisible();
  // While the blocks above are held back, the list waits too, for it would be pushed down by them.
  await expect(title(page)).toBeHidden();
  const entryAt = await topAtRest(entry);
  // The third rule stays held: free delivery plays the block that takes too long.
  for (const block of [banners, categories]) sandbox.rules.release(block);

  // The places do not wait for a block that takes too long. It shows when the person comes back.
  await expect(title(page)).toBeVisible();
  await expectTop(entry, entryAt);
  await title(page).scrollIntoViewIfNeeded();
  // Scrolling has moved everything, so the title is measured anew before the late reply comes.
  const titleAt = await topAtRest(title(page));
  await letArrive(page, sandbox, 'app/free-delivery');
  await expectTop(title(page), titleAt);
  // Leaving for another tab and returning is what lets the late block take its place.
  await page.getByRole('tab', { name: 'Busca' }).click();
  await page.getByRole('tab', { name: 'Início' }).click();
  await expect(page.getByText('compre e ganhe')).toBeVisible();
});

test.describe('the places for a first order', () => {
  const FIRST_ORDER = '/places/*/valida-place-primeiro-pedido';
  // The same place can stand in more than one row, hence the first match here and in the next
  // line.
  const offered = (page: Page) => tile(page, 'Sorveteria Gelo Fino 20-30').first();
  const other = (page: Page) => tile(page, 'Cantina Dona Nice 35-45').first();
  /** Where that place stands in its row; it is the first one that is not offered for a first order. */
  const column = async (page: Page) => Math.floor(((await other(page).boundingBox())?.x ?? 0) / 125);

  for (const others of ['the rest', 'late banners'] as const) {
    test(`come together with the others, and nothing moves after that, beside ${others}`, async ({
      page,
      sandbox,
      openAs,
    }) => {
      const areBannersLate = others === 'late banners';
      // Without the late banners `held` is false, and the reply comes by itself.
      sandbox.rules.add({ path: BANNERS, held: areBannersLate });
      // Two seconds are enough for the other places to appear first, if the list did not wait for
      // this answer.
      sandbox.rules.add({ path: FIRST_ORDER, delayMs: 2000 });
      await openAs('0002');
      await expect(offered(page).or(other(page)).first()).toBeVisible();
      // The line before is content with either place. This one asks at once, without retrying, so
      // it fails if the offered place has come ahead of the others.
      expect(await other(page).isVisible()).toBe(true);
      await other(page).scrollIntoViewIfNeeded();
      const top = await topAtRest(other(page));
      if (areBannersLate) await letArrive(page, sandbox, BANNERS);
      await expectTop(other(page), top);
      // Columns count from 0, and the offered place takes the first. An x of 140, for example,
      // gives 140 / 125 = 1.12, so column 1.
      expect(await column(page)).toBe(1);
    });
  }

  test('that nobody waits for any more come once the person has left', async ({ page, sandbox, openAs }) => {
    sandbox.rules.add({ path: FIRST_ORDER, held: true });
    await openAs('0002');
    // The answer is still held, so the list has stopped waiting for it and shows the places
    // without the offer.
    await expect(other(page)).toBeVisible();
    await letArrive(page, sandbox, 'primeiro-pedido');
    // The late answer has changed nothing. A tile without a box would count as column 0 too, which
    // is why it had to be visible before.
    expect(await column(page)).toBe(0);
    await page.getByRole('tab', { name: 'Busca' }).click();
    await page.getByRole('tab', { name: 'Início' }).click();
    // On the return the offered place is put in front, and this one moves from column 0 to 1.
    await expect.poll(() => column(page)).toBe(1);
  });
});

test('whoever scrolls before the pictures are there finds what lies below', async ({ page, openAs }) => {
  // The clock has to be replaced before the app loads, or its timers would run on the real one.
  await page.clock.install();
  // A handler that neither answers nor aborts leaves each picture loading for good.
  await page.route('**/image/upload/**', () => {});
  await openAs('0001');
  // By the page's clock the pictures never take so long that they are given up.
  const entry = page.getByText('O que você quer hoje?');
  await page.clock.pauseAt(Date.now() + 1000);
  await expect(async () => {
    // The paused clock moves only here, by 20 ms a round, while replies still arrive in real time.
    // So the app gets on without coming near the limit for its pictures.
    await page.clock.runFor(20);
    await expect(entry).toBeVisible({ timeout: 200 });
  }).toPass();
  await expect(page.getByText('Você pode gostar')).toBeVisible();
  await expect(title(page)).toBeHidden();
  await page.mouse.move(195, 600);
  await page.mouse.wheel(0, 400);
  // It is enough that the list now exists; it may still lie below the screen.
  await expect(title(page)).toBeAttached();
});

test('a list that fails says so, and so does its next page', async ({ page, sandbox, openAs }) => {
  // Both rules serve one request each, so the reload further down gets proper answers for the
  // places and for the carts.
  sandbox.rules.add({ path: PLACES, status: 500, body: {} });
  sandbox.rules.add({ path: '/carrinhos/latest-shopping-carts', status: 500, body: {} });
  await openAs('0001');
  await expect(page.getByText('Isso não era pra ter acontecido')).toBeVisible();
  await page.getByRole('button', { name: 'recarregar' }).click();
  await expect(tile(page, 'Mercado Maré Cheia 60-80')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Carrinhos abertos' })).toBeVisible();

  // Added only once the first page is there; earlier, the reload would have used it up instead of
  // the next page.
  sandbox.rules.add({ path: PLACES, status: 500, body: {} });
  const more = page.getByRole('button', { name: 'recarregar' });
  await scrollTo(page, more);
  await more.click();
  await scrollTo(page, tile(page, 'Crepe do Largo'));
});

test('blocks that failed come with the next reload, also after the places', async ({ page, sandbox, openAs }) => {
  const paths = ['/produtos/app/products-by-tag', '/api/places/app/pagined-tag-busca-v2'];
  const blocks = ['inspirado em suas compras recentes', 'Cartão fidelidade', 'entrega agendada'];
  for (const path of paths) sandbox.rules.add({ path, times: 0, status: 500, body: {} });
  await openAs('0001');
  // The home has to be there first: text counts as hidden on an empty page as well.
  await expectHome(page);
  for (const block of blocks) await expect(page.getByText(block)).toBeHidden();
  sandbox.rules.remove();
  // The delay brings these blocks in after the places, the order that the title speaks of.
  for (const path of paths) sandbox.rules.add({ path, delayMs: 1000 });
  await pullToReload(page);
  for (const block of blocks) await expect(page.getByText(block)).toBeVisible();
});

test('a reload does not push away what the person has scrolled to meanwhile', async ({ page, sandbox, openAs }) => {
  const path = '/produtos/app/products-by-tag';
  const place = tile(page, 'Cantina Dona Nice 35-45');
  // The block is missing from the first load, so that the reload has something new to put in above
  // the places.
  sandbox.rules.add({ path, times: 0, status: 500, body: {} });
  await openAs('0001');
  await expectHome(page);
  sandbox.rules.remove();
  // A phone's list, unlike a browser's, does not hold its place when something above it changes.
  await page.addStyleTag({ content: '* { overflow-anchor: none }' });
  sandbox.rules.add({ path, held: true });
  // Waiting starts before the reload, so that the reply cannot slip by unnoticed.
  const late = page.waitForResponse((reply) => reply.url().includes(path));
  await pullToReload(page);
  await scrollTo(page, place);
  // The scrolling has to come to rest before the position is taken.
  await page.waitForTimeout(300);
  const at = await place.boundingBox();
  sandbox.rules.release();
  await late;
  // The reply has arrived, but the page still needs a moment to draw what it brings.
  await page.waitForTimeout(300);
  expect(await place.boundingBox()).toEqual(at);
});

test('places of an address that was left in the meantime do not appear', async ({ page, sandbox, openAs }) => {
  // The rule is used up by the request for the first address; the one for the next address is not
  // held.
  sandbox.rules.add({ path: PLACES, held: true });
  await openAs('0001');
  await tile(page, 'Rua Afonso Celso').click();
  await page.getByText('Rua Jorge Amado').click();
  await expect(page.getByText('Que pena! Ainda não temos parceiros que entregam na sua região')).toBeVisible();
  // Only now does the answer for the old address come, while the page already speaks of the new
  // one.
  await letArrive(page, sandbox, PLACES);
  await expect(tile(page, 'Cantina Dona Nice')).toBeHidden();
});

// The first kind is still valid JSON, but without coordinates. The second loses its opening brace,
// so `{"a":1}` would become `"a":1}` and could not be parsed.
for (const [problem, spoil] of [
  ['has no place on the map', (address: string) => JSON.stringify({ ...JSON.parse(address), latitudeLongitude: null })],
  ['cannot be read', (address: string) => address.slice(1)],
] as const) {
  test(`an address is asked for where the stored one ${problem}`, async ({ page, sandbox }) => {
    await rememberVisit(page, sandbox, '0001');
    const { [ADDRESS]: address = '' } = storedByVisit(sandbox, '0001');
    // An init script runs before the scripts of the page, so the app meets the spoiled address at
    // its very first read.
    await page.addInitScript(([key, text]) => localStorage.setItem(key, text), [ADDRESS, spoil(address)] as const);
    await page.goto('/_app/');
    await expect(page.getByText('Onde será a entrega?')).toBeVisible();
    await page.getByRole('button', { name: 'Voltar' }).click();
    await expect(page.getByText('Ei, cadê você?')).toBeVisible();
  });
}

test('after a long pause the list is read again from its first page', async ({ page, phone, sandbox, openAs }) => {
  await page.clock.install();
  await openAs('0001');
  await scrollTo(page, tile(page, 'Crepe do Largo'));
  const cantina = sandbox.db.places.find(({ nomeExibicao }) => nomeExibicao === 'Cantina Dona Nice');
  // Changed in the database behind the app's back, so that only a list read anew can show the
  // place as closed.
  if (cantina) cantina.isAberto = false;
  sandbox.rules.add({ path: PLACES, status: 500, body: {} });
  // The clock takes this as minutes and seconds: six minutes pass.
  await leaveAndReturn(phone, () => page.clock.fastForward('06:00'));
  await expect(page.getByText('Não foi possível atualizar.')).toBeVisible();
  await page.getByRole('button', { name: 'recarregar' }).first().click();
  await expect(tile(page, 'Cantina Dona Nice 35-45 min')).toContainText('FECHADO');
});

test('a place opens once, and tells where it was found', async ({ page, openAs }) => {
  // Offered for the first order, one more place leads the list and moves the others on by one.
  await openAs('0002');
  await expect(tile(page, 'Sorveteria Gelo Fino 20-30').first()).toBeVisible();
  await tile(page, 'Cantina Dona Nice 35-45').dblclick();
  await expect.poll(() => routeOnShow(page)).toBe('placeProfile');
  const place = expect.objectContaining({ nomeExibicao: 'Cantina Dona Nice' });
  // Positions count from 1 here: the offered place is first, so this one is second.
  const params = expect.objectContaining({ location: 'Home', positionInList: 2, listName: 'Geral', place });
  await expect
    .poll(() => recorded(page, 'analytics'))
    .toContainEqual(expect.objectContaining({ name: 'Place Clicked', params }));
  // One step back has to reach the list. Had the double press opened the place twice, another
  // profile would be underneath.
  await page.getByRole('button', { name: 'voltar' }).click();
  await expect.poll(() => routeOnShow(page)).toBe('placeLista');

  const soon = tile(page, 'Temaki da Orla');
  await scrollTo(page, soon, 300);
  await expect(soon).toBeDisabled();
});

test('open carts can be gone back to', async ({ page, openAs }) => {
  await openAs('0001');
  await page.getByRole('button', { name: 'Carrinhos abertos: 17 itens' }).click();
  await expect(dialog(page).getByText('Seus carrinhos')).toBeVisible();
  // The carts open over the home without a change of route; that comes only with the choice of a
  // cart.
  expect(await routeOnShow(page)).toBe('placeLista');
  await dialog(page).getByRole('button', { name: 'Restaurante Sabor da Barra' }).click();
  await expect.poll(() => routeOnShow(page)).toBe('carrinhoLista');
  await expect(dialog(page)).toBeHidden();
});

test('the balance stays hidden once it was', async ({ page, openAs }) => {
  await openAs('0001');
  await expect(page.getByText('R$ 30,00')).toBeVisible();
  await page.getByRole('button', { name: 'Esconder saldo' }).click();
  await expect(page.getByText('R$ - - -')).toBeVisible();
  await page.reload();
  // Waited for first, because the amount would also count as hidden while the page is still
  // loading.
  await expect(page.getByText('R$ - - -')).toBeVisible();
  await expect(page.getByText('R$ 30,00')).toBeHidden();
});

test('the lottery covers neither the balance nor the way back to the top', async ({ page, openAs }) => {
  await openAs('0020');
  const isClearOf = async (below: Locator) => {
    await expect(below).toBeInViewport({ ratio: 1 });
    const lottery = await tile(page, 'Sorteio').first().boundingBox();
    // The lower edge of the lottery must not pass the upper edge of the other element: at y 500
    // and 80 high it ends at 580, which is clear of a button at 590. A lottery without a box would
    // count as clear, so its visibility is checked before the first use.
    return (lottery?.y ?? 0) + (lottery?.height ?? 0) <= ((await below.boundingBox())?.y ?? 0);
  };
  await expect(tile(page, 'Sorteio').first()).toBeVisible();
  await expect.poll(() => isClearOf(tile(page, 'Saldo Cashback'))).toBe(true);
  await scrollTo(page, tile(page, 'Cantina Dona Nice 35-45'), 200);
  await expect.poll(() => isClearOf(tile(page, 'Voltar ao topo'))).toBe(true);
});

test('a guest who wants to buy is asked to sign in', async ({ page, openAs }) => {
  await openAs('0001');
  // The dialog is brought up through the store, so this covers the dialog itself and not the way
  // to it.
  await dispatch(page, {
    type: 'SET_IS_LOGIN_TO_PURCHASE_MODAL_VISIBLE',
    payload: { isLoginToPurchaseModalVisible: true },
  });
  await expect(page.getByText('Faça login e garanta o seu pedido')).toBeVisible();
  await dialog(page).getByRole('button', { name: 'Fechar' }).click();
  await expect(page.getByText('Faça login e garanta o seu pedido')).toBeHidden();
});

test('a category opens its list or its link, and is counted by its own name', async ({ page, sandbox, openAs }) => {
  await openAs('0001');
  await page.getByText('ver tudo').click();
  await page.getByRole('button', { name: 'Indique uma loja' }).click();
  await expect.poll(() => recorded(page, 'opened')).toEqual([expect.stringMatching(/vender$/)]);
  // Without `exact` the name would also match places such as Mercado Maré Cheia.
  await page.getByRole('button', { name: 'Mercado', exact: true }).click();
  await expect.poll(() => routeOnShow(page)).toBe('placeListaPersonalizada');

  const clicks = sandbox.log
    .list({ path: '/analytics/app' })
    .map(({ body }) => body as { event: string; data: { listName: string; positionInList: number } })
    .filter(({ event }) => event === 'CATEGORY_CLICKED')
    .map(({ data }) => [data.listName, data.positionInList]);
  // In the order of the presses, and with names that differ from the buttons: Mercado is counted
  // as Supermercado. The category that opens a link is counted just like the one that opens a
  // list.
  expect(clicks).toEqual([
    ['Indique Uma Loja', 12],
    ['Supermercado', 1],
  ]);
});
