/*
 * Drives the app in a browser against a sandbox server and checks how products are ordered, from
 * building a dish to quantities, refusals, guests and paged lists. The usual path signs a person
 * in with openAs, jumps to a product with openProduct, presses what is on the page, and then
 * compares the page with the cart lines in sandbox.db and the request bodies in sandbox.log.
 * Answers that fail or are held back come from sandbox.rules, and such a rule has to be in place
 * before the press that sends the request. The cart changes some time after a press, so it is read
 * through expect.poll.
 */
import type { Locator, Page } from '@playwright/test';
import { showCart } from '../sandbox/data/carts.ts';
import { placeRecord } from '../sandbox/data/placeRecord.ts';
import { productsOf } from '../sandbox/data/products.ts';
import { idOf } from '../sandbox/server/ids.ts';
import type { Sandbox } from '../sandbox/server/index.ts';
import type { AddProductPayload, EditProductPayload } from '../src/records/cart.ts';
import { button, expect, expectHome, type Phone, recorded, test } from './app.ts';
import { askForCode } from './signIn.ts';
import { routeOnShow } from './store.ts';

/**
 * Persons are kept as four-digit strings because openAs takes them that way and the guest test
 * builds a phone number from one. For database ids they go through Number, so '0017' becomes
 * idOf('a1', 17).
 */
const ANA = '0001';
/** Nothing is in the carts of these two. */
const RUI = '0017';
const SARA = '0018';
/**
 * Places are plain numbers that idOf('b1', …) turns into database ids, so they have to match the
 * place numbers of the sandbox data.
 */
const DONA_NICE = 1;
const MARE_CHEIA = 17;

const ADD = '/carrinhos/addProduto';
const EDIT = '/carrinhos/editar-pedido';

/**
 * The price is part of the button's name, so pressing it also checks the total: with any other
 * amount on show no button is found and the press times out. Prices are written as on the page,
 * with a decimal comma.
 */
const addButton = (page: Page, price: string) => button(page, `adicionar R$ ${price}`);
const title = (page: Page, name: string) => page.getByRole('heading', { name });

/**
 * Body is a cast and nothing checks it at run time. The list holds what was sent, whatever the
 * answer was, so an empty or one-element list proves how often the app asked.
 */
const bodies = <Body>(sandbox: Sandbox, path: string) => sandbox.log.list({ path }).map(({ body }) => body as Body);

/** The lines of that person's cart at a place. */
const linesOf = (sandbox: Sandbox, person: string, place: number) =>
  (
    sandbox.db.carts.find(
      ({ usuarioId, placeId }) => usuarioId === idOf('a1', Number(person)) && placeId === idOf('b1', place),
    )?.lines ?? []
  ).map(({ produtoId, quantidade }) => [sandbox.db.products.get(produtoId)?.nome, quantidade]);

/**
 * Throws for an unknown name, so a changed product in the data shows up here and not as a timeout
 * in the page. The stock test writes to the result, which works because this is the record the
 * sandbox itself reads, not a copy.
 */
function productNamed(sandbox: Sandbox, place: number, name: string) {
  const product = productsOf(sandbox.db, idOf('b1', place)).find(({ nome }) => nome === name);
  if (!product) throw new Error(`Place ${place} does not sell "${name}"`);
  return product;
}

type App = { page: Page; sandbox: Sandbox; phone: Phone };

/** Opens a product from the home, as its place's page does. */
async function openProduct({ page, sandbox, phone }: App, placeNumber: number, name: string, more = {}) {
  // Waiting for the home matters twice: the app must be ready to take commands, and on a second
  // call in the same test it must have left the previous product first. Called from any other
  // screen, this poll times out.
  await expect.poll(() => routeOnShow(page)).toBe('placeLista');
  const place = placeRecord(sandbox.db, sandbox.db.places.get(idOf('b1', placeNumber))!);
  // Only the id of the product is handed over, so the screen has to load everything else from the
  // server. That request is the one the reload test lets fail.
  const { _id } = productNamed(sandbox, placeNumber, name);
  // The place goes into the store before the screen opens, and into the params as well. Further
  // params, such as productToBeEdited, come in through more.
  await phone('store.dispatch', { type: 'SET_PLACE', payload: place });
  await phone('screens.open', 'productRoutes', { screen: 'product', params: { place, product: { _id }, ...more } });
}

/** What the app told the analytics of. */
const addsRecorded = async (page: Page) =>
  ((await recorded(page, 'analytics')) as { service: string; name: string }[]).filter(
    ({ service, name }) => service === 'firebase' && name === 'add_to_cart',
  );

test('a dish is built option by option, and one press puts it into the cart', async ({ page, sandbox, openAs }) => {
  await openAs(RUI);
  await button(page, /^Cantina Dona Nice 35-45/).click();
  await button(page, 'Pratos Do Dia').click();
  await button(page, /^Frango ensopado da Nice/).click();

  await expect
    .poll(() =>
      bodies<{ event: string; data: object }>(sandbox, '/analytics/app').find(({ event }) => event === 'VIEW_ITEM'),
    )
    .toMatchObject({ data: { produtoNome: 'Frango ensopado da Nice', produtoCategoriaNome: 'Pratos do dia' } });

  // What is required comes first, and is marked when the person forgets it.
  await addButton(page, '27,90').click();
  // The hint is on the page all along and only its colour tells the error, so the test compares
  // the colour before and after an option is chosen instead of looking for the text.
  await expect(page.getByText('Selecione uma opção')).toHaveCSS('color', 'rgb(224, 69, 123)');
  await page.getByRole('radio', { name: 'Aipim frito' }).click();
  await expect(page.getByText('Selecione uma opção')).not.toHaveCSS('color', 'rgb(224, 69, 123)');

  // This group takes three options. The first three presses fill it, and the fourth, on Bacon
  // crocante, leaves its box unchecked.
  for (const name of ['Queijo parmesão', 'Ovo frito', 'Manjericão fresco', 'Bacon crocante']) {
    await page.getByRole('checkbox', { name }).click();
  }
  await expect(page.getByRole('checkbox', { name: 'Bacon crocante' })).not.toBeChecked();
  await page.getByRole('textbox', { name: 'alguma observação?' }).fill('Sem coentro');
  await button(page, 'Quantidade: 1').click();
  await page.getByRole('radio', { name: '2', exact: true }).click();
  // The options add 12,50 to the 27,90 of the dish, which makes 40,40 for one and 80,80 for two.
  await expect(page.getByText('Total (2)')).toBeVisible();

  // The second press finds the screen already leaving.
  await addButton(page, '80,80').dblclick();
  await expect.poll(() => linesOf(sandbox, RUI, DONA_NICE)).toEqual([['Frango ensopado da Nice', 2]]);
  // The person is back at the category the dish was opened from. A second press that got through
  // would show up as a second body in the list below.
  expect(await routeOnShow(page)).toBe('placeCategoriaProdutoScreen');
  const sent = bodies<AddProductPayload>(sandbox, ADD);
  expect(sent).toHaveLength(1);
  expect(sent[0]).toMatchObject({
    observacao: 'Sem coentro',
    analytics: { produtoCategoriaNome: 'Pratos do dia', location: 'Produto', layout: { layout: 'FOOD_A' } },
  });
  // The extras are expected in another order than they were pressed: Queijo parmesão was pressed
  // first and is sent last. toEqual compares by position, so the order is part of the check, as is
  // the required group coming before the extras.
  expect(sent[0]!.variacoes.map(({ opcoes }) => opcoes)).toEqual([
    [expect.objectContaining({ nome: 'Aipim frito' })],
    ['Manjericão fresco', 'Ovo frito', 'Queijo parmesão'].map((nome) => expect.objectContaining({ nome })),
  ]);
  // Searching the whole JSON text finds the word at any depth, so no mark that the screen may keep
  // on an option can slip into the request.
  expect(JSON.stringify(sent[0])).not.toContain('selected');
});

test('many options have a page of their own', async ({ page, sandbox, phone, openAs }) => {
  await openAs(RUI);
  await openProduct({ page, sandbox, phone }, DONA_NICE, 'Monte sua massa');
  await page.getByRole('radio', { name: 'Talharim' }).click();
  await button(page, 'Ver opções de Ingredientes, até cinco').click();
  const dialog = page.getByRole('dialog');
  // Options that are out of stock are named together in one line and still listed, but cannot be
  // checked.
  await expect(dialog.getByText('Em Falta: Palmito, Trufa negra')).toBeVisible();
  await expect(dialog.getByRole('checkbox', { name: 'Trufa negra' })).toBeDisabled();
  await dialog.getByRole('checkbox', { name: 'Rúcula' }).click();
  await dialog.getByRole('checkbox', { name: 'Tomate seco' }).click();
  await expect(dialog.getByText('Soma Total: (2) Rúcula, Tomate seco (R$ 4,00)')).toBeVisible();
  await button(dialog, 'concluir').click();
  await expect(dialog).toBeHidden();
  await page.getByRole('checkbox', { name: 'Rúcula' }).click();
  // Outside the dialog the page lists just the chosen options. Unchecking Rúcula therefore removes
  // its box, and the one that is left is Tomate seco.
  await expect(page.getByRole('checkbox')).toHaveCount(1);
  await addButton(page, '33,90').click();
  await expect.poll(() => linesOf(sandbox, RUI, DONA_NICE)).toEqual([['Monte sua massa', 1]]);
});

test('a dish by weight is ordered in grams, and one that runs out no further than it lasts', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  await openAs(RUI);
  await openProduct({ page, sandbox, phone }, DONA_NICE, 'Bufê por quilo');
  await button(page, 'Quantidade: 1,000 kg').click();
  await button(page, '-500g').click();
  await button(page, '-100g').click();
  // 1000 g less 500 g and 100 g leaves 400 g, and 0,4 of the 69,90 for a kilo is 27,96. Another
  // 500 g would go below zero, so that button is disabled. The cart keeps the weight in kilos,
  // hence 0.4 further down.
  await expect(page.getByRole('dialog').getByText('R$ 27,96')).toBeVisible();
  await expect(button(page, '-500g')).toBeDisabled();
  await button(page, 'Confirmar').click();
  await expect(button(page, 'Quantidade: 400 g')).toBeVisible();
  await addButton(page, '27,96').click();
  await expect.poll(() => linesOf(sandbox, RUI, DONA_NICE)).toEqual([['Bufê por quilo', 0.4]]);

  // The stock has to be lowered before the product is opened, because the screen shows what it
  // loaded. With 3 left, 3 can still be chosen and 4 cannot, and three at 33,90 make 101,70.
  productNamed(sandbox, DONA_NICE, 'Lasanha de berinjela').qtdEstoque = 3;
  await openProduct({ page, sandbox, phone }, DONA_NICE, 'Lasanha de berinjela');
  await expect(page.getByText('últimas unidades')).toBeVisible();
  await button(page, 'Quantidade: 1').click();
  await expect(page.getByText('Últimos 3 disponíveis')).toBeVisible();
  await expect(page.getByRole('radio', { name: '4', exact: true })).toBeDisabled();
  await page.getByRole('radio', { name: '3', exact: true }).click();
  await addButton(page, '101,70').click();
  // The buffet from the first half is still in the cart, so this looks for the new line among the
  // others, where the earlier check compared the whole cart.
  await expect.poll(() => linesOf(sandbox, RUI, DONA_NICE)).toContainEqual(['Lasanha de berinjela', 3]);
});

test('a line of the cart is changed, down to no extras at all', async ({ page, sandbox, phone, openAs }) => {
  await openAs(ANA);
  const user = sandbox.db.users.get(idOf('a1', Number(ANA)))!;
  const place = sandbox.db.places.get(idOf('b1', DONA_NICE))!;
  // The line is taken as the server shows it to the app. The screen expects the product's id under
  // productId, so it is copied there from produtoId.
  const line = showCart(sandbox.db, user, place).produtos[0]!;
  await openProduct({ page, sandbox, phone }, DONA_NICE, line.nome, {
    productToBeEdited: { ...line, productId: line.produtoId },
  });

  await expect(title(page, 'Editar produto')).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'alguma observação?' })).toHaveValue('Sem linguiça, por favor');
  await expect(page.getByRole('checkbox', { name: 'Torradas' })).toBeChecked();
  await page.getByRole('checkbox', { name: 'Torradas' }).click();
  await button(page, 'salvar R$ 11,00').click();
  await expectHome(page);
  await expect.poll(() => showCart(sandbox.db, user, place).produtos[0]?.variacoes).toEqual([]);
  // The edit names the line by its own id, not by that of the product, and carries the note along
  // although nobody touched it. Leaving it out would risk losing it.
  expect(bodies<EditProductPayload>(sandbox, EDIT)).toEqual([
    expect.objectContaining({ produtoCarrinhoId: line._id, quantidade: 1, observacao: 'Sem linguiça, por favor' }),
  ]);
  // Saving a changed line is reported to the analytics as add_to_cart too, once.
  await expect.poll(() => addsRecorded(page)).toHaveLength(1);
});

test('the person hears that a dish did not reach the cart', async ({ page, sandbox, phone, openAs }) => {
  await openAs(RUI);
  // A refusal arrives with an ordinary status and r set to false, and its errors are shown to the
  // person one below the other. The status 500 further down has no text of its own, so the app
  // falls back to a general message.
  sandbox.rules.add({ path: ADD, body: { r: false, errors: ['Acabou o caranguejo', 'Tente o siri'] } });
  await openProduct({ page, sandbox, phone }, DONA_NICE, 'Ravióli de abóbora');
  await addButton(page, '36,90').click();
  await expect(page.getByText('Acabou o caranguejo\nTente o siri')).toBeVisible();
  await button(page, 'entendi').click();

  sandbox.rules.add({ path: ADD, status: 500, body: {} });
  await openProduct({ page, sandbox, phone }, DONA_NICE, 'Ravióli de abóbora');
  await addButton(page, '36,90').click();
  await expect(page.getByText('Opa, isso não era para ter acontecido')).toBeVisible();
  // No polling is needed here: the message is on the page, so the server has already answered, and
  // neither attempt may have left a line.
  expect(linesOf(sandbox, RUI, DONA_NICE)).toEqual([]);
});

test('two dishes ordered right after each other are both in the cart', async ({ page, sandbox, phone, openAs }) => {
  await openAs(RUI);
  // While the add is held the app still goes home, which shows that it does not wait for the
  // answer. The second dish is thus ordered with the first one open, and neither may overwrite the
  // other.
  sandbox.rules.add({ path: ADD, held: true });
  for (const [name, price] of [
    ['Ravióli de abóbora', '36,90'],
    ['Cafezinho', '2,00'],
  ] as const) {
    await openProduct({ page, sandbox, phone }, DONA_NICE, name);
    await addButton(page, price).click();
    await expectHome(page);
  }
  sandbox.rules.release();
  await expect
    .poll(() => linesOf(sandbox, RUI, DONA_NICE))
    .toEqual([
      ['Ravióli de abóbora', 1],
      ['Cafezinho', 1],
    ]);
});

test('a product that does not load can be asked for again', async ({ page, sandbox, phone, openAs }) => {
  await openAs(RUI);
  // The rule spoils one request only, so pressing recarregar gets the real product.
  sandbox.rules.add({ path: '/produtos/*/place/*', status: 500, body: {} });
  await openProduct({ page, sandbox, phone }, DONA_NICE, 'Cafezinho');
  await button(page, 'recarregar').click();
  await expect(title(page, 'Cafezinho')).toBeVisible();
});

test('a guest signs in to buy and is back at the dish as it was built', async ({ page, sandbox, phone }) => {
  // The guest's address is kept in the browser without the id and the owner it has in the
  // database. The init script runs before the app's own code, so the app starts with onboarding
  // done and an address chosen.
  const { _id, usuarioId, ...address } = sandbox.db.addresses.find(() => true)!;
  await page.addInitScript((stored) => {
    localStorage.setItem('USER_HAS_SEEN_ONBOARDING', 'true');
    localStorage.setItem('TD_USUARIO_ENDERECO_ENTREGA', stored);
  }, JSON.stringify(address));
  await page.goto('/_app/');
  await page.getByText('quero me cadastrar depois').click();
  await openProduct({ page, sandbox, phone }, DONA_NICE, 'Espaguete à bolonhesa');
  await page.getByRole('checkbox', { name: 'Ovo frito' }).click();
  await addButton(page, '35,90').click();

  // The phone number ends in the digits of SARA, so the person who signs in is the one whose cart
  // is read at the end.
  await askForCode(page, `7190000${SARA}`);
  await expect(page.getByRole('dialog')).toBeHidden();
  await page.getByRole('textbox', { name: 'Código' }).pressSequentially('1234');
  await expect(page.getByText('Confirme o código')).toBeHidden();

  // Signing in must not order by itself. The dish is waiting with its egg still checked, and the
  // person presses once more.
  expect(bodies(sandbox, ADD)).toEqual([]);
  await expect(page.getByRole('checkbox', { name: 'Ovo frito' })).toBeChecked();
  await addButton(page, '35,90').click();
  await expect.poll(() => linesOf(sandbox, SARA, DONA_NICE)).toEqual([['Espaguete à bolonhesa', 1]]);
});

test('presses on a market product show at once and are sent as one', async ({ page, sandbox, phone, openAs }) => {
  // The clock has to be installed before the app loads, or the app would keep timers that the test
  // cannot stop.
  await page.clock.install();
  await openAs(RUI);
  await openProduct({ page, sandbox, phone }, MARE_CHEIA, 'Arroz branco tipo 1 1 kg');
  await expect(button(page, 'adicionar')).toBeVisible();
  // However slow the machine is, the presses follow each other at once.
  await page.clock.pauseAt(Date.now() + 10_000);
  // With the clock stopped no timer fires, so the number on the page must come from the presses
  // alone: 1 + 5 + 1 - 1 = 6. After the clock resumes they go out as one request for 6, and 6 at
  // 6,49 make 38,94.
  await button(page, 'adicionar').click();
  for (const name of ['+ 5', '+ 1']) await button(page, name).click();
  await button(page, 'Diminuir quantidade').click();
  await expect(page.getByText('6', { exact: true })).toBeVisible();
  await page.clock.resume();
  await expect.poll(() => linesOf(sandbox, RUI, MARE_CHEIA)).toEqual([['Arroz branco tipo 1 1 kg', 6]]);
  await expect(button(page, 'ver carrinho R$ 38,94')).toBeVisible();
  expect(bodies<AddProductPayload>(sandbox, ADD).map(({ quantidade }) => quantidade)).toEqual([6]);
  expect(await addsRecorded(page)).toHaveLength(1);

  // A note that is typed right after a press does not undo it. Both are sent, though the person leaves at once.
  await button(page, '+ 1').click();
  await page.getByRole('textbox', { name: 'alguma observação?' }).fill('Do pacote azul');
  await button(page, 'Voltar').click();
  await expect
    .poll(() => bodies<EditProductPayload>(sandbox, EDIT).map(({ quantidade, observacao }) => [quantidade, observacao]))
    .toContainEqual([7, 'Do pacote azul']);
});

test('a recommended product opens above the one on show, with its place', async ({ page, sandbox, phone, openAs }) => {
  await openAs(RUI);
  await openProduct({ page, sandbox, phone }, DONA_NICE, 'Frango ensopado da Nice');
  // The product stays at its place, whatever place the store holds by then.
  const other = placeRecord(sandbox.db, sandbox.db.places.get(idOf('b1', MARE_CHEIA))!);
  await phone('store.dispatch', { type: 'SET_PLACE', payload: other });
  await button(page, /^R\$ 2,50 Farofa de manteiga$/).click();
  await expect(title(page, 'Farofa de manteiga')).toBeVisible();
  await expect(page.getByText('a galera tá pedindo muito').last()).toBeHidden();
  // The first product stays in the page beneath the second, so there are two back buttons, and the
  // last one belongs to the screen on top.
  await button(page, 'Voltar').last().click();
  await expect(title(page, 'Frango ensopado da Nice')).toBeVisible();
});

test('a quantity follows the finger on a slow phone', async ({ page, sandbox, phone, openAs }) => {
  await openAs(RUI);
  await openProduct({ page, sandbox, phone }, MARE_CHEIA, 'Arroz branco tipo 1 1 kg');
  const pill = page
    .getByText('você também pode se interessar')
    .locator('..')
    .getByRole('button', { name: 'Adicionar' });
  await pill.first().click();
  // The throttling goes through the DevTools protocol, which ties this test to Chromium. Rate 4
  // makes the processor four times slower.
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const plus = button(page, 'Aumentar quantidade').first();
  const waits: number[] = [];
  // Each wait is measured inside the page, so the way between test and browser does not count. The
  // observer has to be in place before the click, or a change made during the click would be
  // missed. Sorted by number, index 3 is the fourth fastest, so at least four of the twelve
  // presses must show within 50 ms.
  for (let press = 0; press < 12; press++) {
    waits.push(
      await plus.evaluate(async (element) => {
        const shown = new Promise((resolve) => {
          new MutationObserver(resolve).observe(element.parentElement!, { subtree: true, characterData: true });
        });
        const start = performance.now();
        (element as HTMLElement).click();
        await shown;
        return performance.now() - start;
      }),
    );
  }
  // A busy machine holds up some of the presses.
  expect(waits.sort((one, other) => one - other)[3]).toBeLessThan(50);
});

test('a long list of products comes page by page, also past a page that fails', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  const PAGES = '/produtos/app/products-by-tag';
  await openAs(RUI);
  await expect.poll(() => routeOnShow(page)).toBe('placeLista');
  const pages = () => sandbox.log.list({ path: PAGES }).map(({ query }) => query.offset);
  // The home may have asked for the same path already, so those requests are counted first and cut
  // off in every later comparison.
  const before = pages().length;
  sandbox.rules.add({ path: PAGES, status: 500, body: {} });
  const list = {
    listName: 'Você pode gostar',
    requestName: 'productsByTag',
    clickSourceList: 'AI_RECOMMENDED_PRODUCTS',
  };
  await phone('screens.open', 'productsList', { list });
  await button(page, 'recarregar').click();
  await expect(button(page, /Burger de grão-de-bico/)).toBeVisible();

  sandbox.rules.add({ path: PAGES, status: 500, body: {} });
  // The wheel scrolls whatever lies under the pointer, so the pointer is put over the list first.
  await page.mouse.move(195, 600);
  const scrollTo = (place: Locator) =>
    expect(async () => {
      await page.mouse.wheel(0, 500);
      await expect(place).toBeInViewport({ timeout: 200 });
    }).toPass();
  await scrollTo(button(page, 'recarregar'));
  await button(page, 'recarregar').click();
  // Offsets appear twice where a page failed and was asked for again: 0 and 0, then 21 and 21. A
  // retry must repeat the same offset, or products would be skipped. The next page then starts at
  // 42.
  await expect.poll(() => pages().slice(before)).toEqual(['0', '0', '21', '21']);
  await expect(async () => {
    await page.mouse.wheel(0, 500);
    expect(pages().slice(before)).toEqual(['0', '0', '21', '21', '42']);
  }).toPass();
});
