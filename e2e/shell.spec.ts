import type { Page } from '@playwright/test';
import { idOf } from '../sandbox/server/ids.ts';
import type { BranchLinkParams } from '../src/platform/links/types.ts';
import { button, expect, expectHome, letArrive, orderPush, pullToReload, test } from './app.ts';
import { pressBack } from './backKey.ts';
import { askForCode } from './signIn.ts';
import { dispatch, routeOnShow } from './store.ts';
import { rememberVisit } from './visit.ts';

const CANTINA = idOf('b1', 1);
/** Where the lists of places come from. */
const PLACES = '/api/places/app/pagined-tag-categoria';
const ANA = idOf('a1', 1);

/** The places, once they have arrived. */
const home = (page: Page) => page.getByText('Mercado Maré Cheia').last();
const signIn = (page: Page) => page.getByText('Aproveite a vida comigo');
const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const notice = (page: Page) => page.getByRole('dialog');

const expectRoute = (page: Page, route: string) => expect.poll(() => routeOnShow(page)).toBe(route);

const link = (params: BranchLinkParams) => ({ '+clicked_branch_link': true, ...params });
const LINKS = {
  place: link({ $canonical_identifier: 'placeLink', placeId: CANTINA }),
  cart: link({ $deeplink_path: 'CART', placeId: CANTINA }),
  carts: link({ $deeplink_path: 'CART_LIST' }),
  coupon: link({ $deeplink_path: 'COUPON', cupom_code: 'BEMVINDO10' }),
  promotion: link({ $deeplink_path: 'BANNER', bannerTitulo: 'Dia do pastel', bannerSigla: 'ENCERRADA' }),
};

/** The phone has no network when the app starts. */
const leaveNetwork = (page: Page) =>
  page.addInitScript(() => {
    const phone = { records: {} };
    Object.defineProperty(phone, 'network', {
      configurable: true,
      set(network: { set: (type: string) => void }) {
        Object.defineProperty(phone, 'network', { value: network });
        network.set('none');
      },
    });
    Object.assign(globalThis, { phone });
  });

const startWith = (member: 'link' | 'push' | 'url', value: unknown) =>
  `/_app/?${member}=${encodeURIComponent(typeof value === 'string' ? value : JSON.stringify(value))}`;

test.describe('the start', () => {
  test('shows the logo before any script, and the app in its place', async ({ page, openAs }) => {
    let send = () => {};
    const held = new Promise<void>((resolve) => {
      send = resolve;
    });
    await page.route('**/*.js', (route) => held.then(() => route.continue()));
    const opening = openAs('0001');
    const logo = page.locator('#root svg');
    await expect(logo).toBeInViewport({ ratio: 1 });
    send();
    await opening;
    await expect(home(page)).toBeVisible();
    await expect(page.locator('#logo')).toHaveCount(0);
  });

  test('leads somebody who is signed in to the places, anybody else to the sign-in', async ({ page, openAs }) => {
    await page.goto('/_app/');
    await page.getByText('pular').click();
    await expect(signIn(page)).toBeVisible();
    await openAs('0001');
    await expect(home(page)).toBeVisible();
  });

  test('without a network can be tried again', async ({ page, phone, sandbox, openAs }) => {
    sandbox.rules.add({ path: '/usuarios/token', drop: true, times: 0 });
    await leaveNetwork(page);
    await openAs('0001');
    await expect(page.getByText('Ah não, você está sem internet?')).toBeVisible();
    await button(page, 'Fechar').click();
    await expect(page.getByText('Hmmm...')).toBeVisible();

    sandbox.rules.remove();
    sandbox.rules.add({ path: '/usuarios/token', drop: true, held: true, times: 0 });
    // Closing the notice asks again, just as its button does.
    await phone('network.set', 'wifi');
    await pressBack(page);
    await expect(page.getByText('Hmmm...')).toBeHidden();
    sandbox.rules.release();
    await expect(page.getByText('Hmmm...')).toBeVisible();
    sandbox.rules.remove();
    sandbox.log.clear();
    await notice(page).getByRole('button').click();
    await expect(home(page)).toBeVisible();
    expect(sandbox.log.list({ path: '/usuarios/token' })).toHaveLength(1);
    // The home opens in the middle of the start, and loads nothing twice either.
    expect(sandbox.log.list({ path: '/places/municipio/*/categorias/app-v3' })).toHaveLength(1);
  });

  test('holds back no log-out, whatever it is still sending', async ({ page, sandbox, openAs }) => {
    sandbox.rules.add({ path: '/usuarios/locate', held: true });
    await openAs('0001');
    await expect(home(page)).toBeVisible();
    sandbox.rules.add({ path: PLACES, status: 401 });
    await pullToReload(page);
    await expect(signIn(page)).toBeVisible();
  });

  test('that fails at once leaves nothing turning under its notice', async ({ page, sandbox, openAs }) => {
    sandbox.rules.add({ path: '/usuarios/token', drop: true, times: 0 });
    await openAs('0001');
    await expect(page.getByText('Hmmm...')).toBeVisible();
    await expect(page.getByRole('progressbar')).toHaveCount(0);
    sandbox.rules.remove();
    await notice(page).getByRole('button').click();
    await expect(home(page)).toBeVisible();
  });

  test('with an app that is too old leads to the store', async ({ page, phone, sandbox, openAs }) => {
    sandbox.rules.add({
      path: '/usuarios/token',
      body: { r: false, errors: ['USUARIO_DEVE_ATUALIZAR_O_APLICATIVO'] },
    });
    await openAs('0001');
    await expect(page.getByText('Vem cá, temos uma nova versão do app disponível!')).toBeVisible();
    await pressBack(page);
    await phone('opener.refuse', 'http');
    await button(page, 'atualizar o app').click();
    await expect(page.getByText('Ocorreu um erro inesperado ao abrir o link')).toBeVisible();
    await button(page, 'ir para a loja').click();
    await expect.poll(() => sandbox.log.list({ path: '/analytics/app/update-app-version' }).length).toBe(2);
  });
});

test.describe('a lost request', () => {
  test('says whether the network or the server is missing', async ({ page, phone, sandbox, openAs }) => {
    await openAs('0001');
    await expect(home(page)).toBeVisible();
    sandbox.rules.add({ path: PLACES, drop: true, times: 0 });
    await phone('network.set', 'none');
    await pullToReload(page);
    await expect(page.getByText('Ah não, você está sem internet?')).toBeVisible();
    await pressBack(page);
    await expect(notice(page)).toBeHidden();

    await phone('network.set', 'cellular');
    await pullToReload(page);
    await expect(page.getByText('Hmmm...')).toBeVisible();
    await button(page, 'Fechar').click();
    await expect(notice(page)).toBeHidden();
    sandbox.rules.remove();
    await pullToReload(page);
    await expect(home(page)).toBeVisible();
  });

  test('during maintenance leaves only a new start', async ({ page, sandbox, openAs }) => {
    await openAs('0001');
    await expect(home(page)).toBeVisible();
    sandbox.rules.add({ path: PLACES, status: 503, times: 0 });
    await pullToReload(page);
    await expect(page.getByText('Ei lumeco, cadê tu?')).toBeVisible();
    await pressBack(page);
    await expect(page.getByText('Ei lumeco, cadê tu?')).toBeVisible();
    sandbox.rules.remove();
    await notice(page).getByRole('button', { name: 'Atualizar' }).click();
    await expect(notice(page)).toBeHidden();
    await expect(home(page)).toBeVisible();
  });
});

test.describe('a link that starts the app', () => {
  for (const { kind, route } of [
    { kind: 'place', route: 'placeProfile' },
    { kind: 'cart', route: 'carrinhoLista' },
    { kind: 'coupon', route: 'couponModal' },
  ] as const) {
    test(`opens its ${kind}`, async ({ page, sandbox }) => {
      await rememberVisit(page, sandbox, '0001');
      await page.goto(startWith('link', LINKS[kind]));
      await expectRoute(page, route);
    });
  }

  test('shows the open carts above the places', async ({ page, sandbox }) => {
    await rememberVisit(page, sandbox, '0001');
    await page.goto(startWith('link', LINKS.carts));
    await expect(notice(page).getByText('Cantina Dona Nice')).toBeVisible();
  });

  test('says that it needs somebody to sign in, and waits for it', async ({ page, sandbox }) => {
    await page.goto(startWith('link', LINKS.coupon));
    const message = page.getByText('Você precisa entrar em sua conta para visualizar seus cupons.');
    await expect(message).toBeVisible();
    // A press on the box itself leaves it open.
    await page.mouse.click(195, 422);
    await page.waitForTimeout(300);
    await expect(message).toBeVisible();
    await notice(page)
      .getByRole('button', { name: 'Fechar' })
      .click({ position: { x: 20, y: 200 } });
    await expect(notice(page)).toBeHidden();
    expect(sandbox.log.list({ path: '/usuarios/token' })).toHaveLength(0);
  });

  test('to the open carts tells a guest to sign in, once', async ({ page }) => {
    await page.goto(startWith('link', LINKS.carts));
    await page.getByText('pular').click();
    await expect(signIn(page)).toBeVisible();
    await expect(notice(page)).toBeHidden();
    await page.getByText('quero me cadastrar depois').click();
    const message = page.getByText('Você precisa entrar em sua conta para visualizar seus carrinhos.');
    await expect(message).toBeVisible();
    await page.mouse.click(20, 200);
    await expect(message).toBeHidden();
    await expect(page.getByText('Onde será a entrega?')).toBeVisible();
  });

  test('with a place that cannot exist says so', async ({ page, sandbox }) => {
    await rememberVisit(page, sandbox, '0001');
    await page.goto(startWith('link', { ...LINKS.place, placeId: '../usuarios' }));
    await expect(page.getByText('Este link não está mais')).toBeVisible();
    // This press meets the notice's card, not the screen around it.
    await page.mouse.click(195, 422);
    await expect(home(page)).toBeVisible();
    await expectRoute(page, 'placeLista');
  });
});

test.describe('a link that finds the app open', () => {
  test('opens from the places at once', async ({ page, phone, openAs, sandbox }) => {
    await openAs('0001');
    await expect(home(page)).toBeVisible();
    sandbox.rules.add({ path: `/places/place-for-app/${CANTINA}`, held: true });
    await phone('links.open', LINKS.place);
    await expect(notice(page).getByLabel('Carregando')).toBeVisible();
    // A person who has waited too long taps the link again.
    await phone('links.open', LINKS.place);
    sandbox.rules.release();
    await expectRoute(page, 'placeProfile');
    await expect(notice(page)).toBeHidden();
  });

  test('waits for somebody who is choosing a first address', async ({ page, phone, sandbox }) => {
    await rememberVisit(page, sandbox, '0001');
    await page.addInitScript((key) => localStorage.removeItem(key), `TD_USUARIO_ENDERECO_ENTREGA${ANA}`);
    await page.goto('/_app/');
    await expect(page.getByText('Onde será a entrega?')).toBeVisible();
    await phone('links.open', LINKS.place);
    await page.getByText('Rua Leoni Ramos').click();
    await expectRoute(page, 'placeProfile');
  });

  test('to a coupon tells a guest to sign in, and opens on the home alone', async ({ page, phone, sandbox }) => {
    const { _id, usuarioId, ...address } = sandbox.db.addresses.find(() => true)!;
    await page.addInitScript((stored) => {
      localStorage.setItem('USER_HAS_SEEN_ONBOARDING', 'true');
      localStorage.setItem('TD_USUARIO_ENDERECO_ENTREGA', stored);
    }, JSON.stringify(address));
    await page.goto('/_app/');
    await page.getByText('quero me cadastrar depois').click();
    await notice(page).getByRole('button', { name: 'Fechar' }).click();
    await home(page).click();
    await expectRoute(page, 'placeProfile');
    await phone('links.open', LINKS.coupon);
    await button(page, 'Ir').click();
    await expect(page.getByText('Você precisa entrar em sua conta para visualizar seus cupons.')).toBeVisible();
    await page.mouse.click(20, 200);

    // Signing in to buy takes nobody away from the place.
    await dispatch(page, {
      type: 'SET_IS_LOGIN_TO_PURCHASE_MODAL_VISIBLE',
      payload: { isLoginToPurchaseModalVisible: true },
    });
    await askForCode(page, '71900000003');
    // Until it has left, the dialog keeps the keyboard to itself.
    await expect(notice(page)).toBeHidden();
    await page.getByRole('textbox', { name: 'Código' }).pressSequentially('1234');
    await expect(page.getByText('Confirme o código')).toBeHidden();
    await page.waitForTimeout(500);
    await expectRoute(page, 'placeProfile');
    await pressBack(page);
    await expectRoute(page, 'couponModal');
  });

  test('asks before it leaves another screen', async ({ page, phone, sandbox, openAs }) => {
    await openAs('0001');
    await tab(page, 'Menu').click();
    await expectRoute(page, 'usuarioMenu');

    await phone('links.open', LINKS.cart);
    await expect(notice(page)).toContainText('deseja ser redirecionado para o carrinho?');
    await button(page, 'Voltar').click();
    await expect(notice(page)).toBeHidden();
    await expectRoute(page, 'usuarioMenu');

    // A later link opens however slow the place of an earlier one is.
    const another = CANTINA.replace(/1$/, '2');
    sandbox.rules.add({ path: `/places/place-for-app/${another}`, delayMs: 20_000 });
    await phone('links.open', { ...LINKS.place, placeId: another });
    await expect(notice(page).getByLabel('Carregando')).toBeVisible();
    await phone('links.open', LINKS.cart);
    await expect(notice(page)).toContainText('carrinho?');

    // A place that could not be loaded may still exist, so the app offers another try.
    sandbox.rules.add({ path: `/places/place-for-app/${CANTINA}`, status: 502, body: {} });
    await phone('links.open', LINKS.place);
    await button(page, 'Tentar novamente').click();
    await expect(notice(page)).toContainText('Cantina Dona Nice?');
    await button(page, 'Ir').click();
    await expectRoute(page, 'placeProfile');

    await phone('links.open', LINKS.coupon);
    await button(page, 'Ir').click();
    await expectRoute(page, 'couponModal');

    await expect(notice(page)).toContainText('Cupom adicionado com sucesso!');
    await notice(page).getByLabel('Fechar').click();
    await expect(notice(page)).toBeHidden();

    // The cart lies in a navigator beneath the coupons.
    await phone('links.open', LINKS.cart);
    await button(page, 'Ir').click();
    await expectRoute(page, 'carrinhoLista');

    await phone('links.open', LINKS.promotion);
    await expect(notice(page)).toContainText('deseja ser redirecionado para a promoção?');
    await button(page, 'Ir').click();
    await expectRoute(page, 'placeLista');
  });
});

test.describe('a tapped push', () => {
  const order = { launchURL: `tarvodelivery://${ANA}/pedido/AGUA01` };

  test('opens its order above the list, from a closed app', async ({ page, sandbox }) => {
    await rememberVisit(page, sandbox, '0001');
    await page.goto(startWith('push', order));
    await expectRoute(page, 'meuPedido');
    await pressBack(page);
    await expectRoute(page, 'meusPedidos');
  });

  test('opens its order from an open app, if it is the person’s own', async ({ page, phone, openAs, sandbox }) => {
    await openAs('0001');
    await expect(home(page)).toBeVisible();
    await page.getByRole('button', { name: 'Carrinhos abertos: 17 itens' }).click();
    await expect(notice(page).getByText('Seus carrinhos')).toBeVisible();
    await phone('push.open', { launchURL: order.launchURL.replace(ANA, idOf('a1', 2)) });
    await expect(notice(page).getByText('Seus carrinhos')).toBeVisible();
    await phone('push.open', order);
    await expectRoute(page, 'meuPedido');
    await expect(notice(page)).toBeHidden();
    const clicks = () =>
      sandbox.log
        .list({ path: '/analytics/app' })
        .filter(({ body }) => /USUARIO_PUSH_CLICK/.test(JSON.stringify(body)));
    await expect.poll(() => clicks().length).toBe(2);
  });

  test('leads where its link leads', async ({ page, phone, openAs }) => {
    await openAs('0001');
    await expect(home(page)).toBeVisible();
    const additionalData = { deepLinkPath: 'PLACE', deepLinkData: { placeId: CANTINA } };
    await phone('push.open', { ...order, additionalData });
    await expectRoute(page, 'placeProfile');
    await phone('push.open', { additionalData: { ...additionalData, deepLinkPath: 'CART' } });
    await button(page, 'Ir').click();
    await expectRoute(page, 'carrinhoLista');

    const banner = { bannerTitulo: 'Promo', bannerSigla: 'SABORES_DA_BAHIA' };
    await phone('push.open', { additionalData: { deepLinkPath: 'BANNER', deepLinkData: banner } });
    await button(page, 'Ir').click();
    await expectRoute(page, 'placeListaPersonalizada');
    const coupon = { cupom_code: 'BEMVINDO10' };
    await phone('push.open', { additionalData: { deepLinkPath: 'COUPON', deepLinkData: coupon } });
    await button(page, 'Ir').click();
    await expect(notice(page)).toContainText('Cupom adicionado com sucesso!');
  });
});

test.describe('the tabs', () => {
  test('lead back to the places, and from there out of the app', async ({ page, openAs }) => {
    await openAs('0001');
    await expect(home(page)).toBeVisible();
    for (const [name, route] of [
      ['Busca', 'searchScreen'],
      ['Favoritos', 'favoritos'],
      ['Pedidos', 'meusPedidos'],
      ['Menu', 'usuarioMenu'],
    ] as const) {
      await tab(page, name).click();
      await expectRoute(page, route);
    }
    await pressBack(page);
    await expectRoute(page, 'placeLista');
    const exits = () => page.evaluate(() => Reflect.get(globalThis, 'phone').records.exits?.length ?? 0);
    expect(await exits()).toBe(0);
    await pressBack(page);
    await expect.poll(exits).toBe(1);
  });

  test('scroll the places to their top, but not with the press that brings them back', async ({ page, openAs }) => {
    await openAs('0001');
    const top = page.getByText('O que você quer hoje?');
    // Places that are still loading bring the list back to its top when they arrive: this scrolls until it stays.
    const scrollDown = () =>
      expect(async () => {
        await expect(home(page)).toBeVisible();
        await page.mouse.move(195, 500);
        await page.mouse.wheel(0, 1500);
        await expect(top).not.toBeInViewport({ timeout: 1000 });
      }).toPass();
    await scrollDown();
    await tab(page, 'Início').click();
    await expect(top).toBeInViewport();
    await scrollDown();
    await tab(page, 'Menu').click();
    await expectRoute(page, 'usuarioMenu');
    await tab(page, 'Início').click();
    await expectRoute(page, 'placeLista');
    await tab(page, 'Início').click();
    await page.waitForTimeout(500);
    await expect(top).not.toBeInViewport();
    await tab(page, 'Início').click();
    await expect(top).toBeInViewport();
  });

  for (const [orders, badge] of [
    [0, /^\D+$/],
    [10, /10/],
    [11, /\+9/],
  ] as const) {
    test(`count ${orders} orders under way`, async ({ page, sandbox, openAs }) => {
      sandbox.rules.add({ path: '/usuarios/pedidos-correntes/count', times: 0, body: orders });
      await openAs('0001');
      await expect(home(page)).toBeVisible();
      await expect(tab(page, 'Pedidos')).toHaveText(badge);
    });
  }
});

test('the app’s own addresses open their screens', async ({ page, phone, sandbox }) => {
  await rememberVisit(page, sandbox, '0001');
  await page.goto(startWith('url', 'tarvodelivery://pedidos/ultimo-pedido'));
  await expectRoute(page, 'meuPedido');
  // With that order on show, the address returns to it.
  const found = page.waitForResponse(/last-order-ongoing/);
  await phone('links.openURL', 'tarvodelivery://pedidos/ultimo-pedido');
  await found;
  await expectRoute(page, 'meuPedido');
  await pressBack(page);
  await expectRoute(page, 'meusPedidos');
  await phone('links.openURL', 'tarvodelivery://cartaoModalStack/true');
  await expectRoute(page, 'modalMeusCartoes');
  await phone('links.openURL', 'tarvodelivery://usuarioMenu/');
  await expectRoute(page, 'usuarioMenu');
});

test('the address of the saved cards leads a guest to the sign-in offered by the menu', async ({ page, phone }) => {
  await page.goto('/_app/');
  await page.getByText('pular').click();
  await page.getByText('quero me cadastrar depois').click();
  await expect(page.getByText('Onde será a entrega?')).toBeVisible();
  await phone('links.openURL', 'tarvodelivery://cartaoModalStack/');
  await expectRoute(page, 'usuarioMenu');
  await expect(button(page, 'Realizar Login')).toBeVisible();
});

test('what a screen is given stays out of the browser’s address, history and links', async ({
  page,
  openAs,
  phone,
}) => {
  await openAs('0001');
  await expect(home(page)).toBeVisible();
  const before = await page.evaluate(() => [location.href, history.length, history.state, document.title]);
  await phone('links.open', LINKS.place);
  await expectRoute(page, 'placeProfile');
  await phone('links.openURL', 'tarvodelivery://cartaoModalStack/true');
  await expectRoute(page, 'modalMeusCartoes');
  expect(await page.evaluate(() => [location.href, history.length, history.state, document.title])).toEqual(before);
  await expect(page.locator('a[href]')).toHaveCount(0);
});

test('what somebody asked for in a tab does not open by itself once they have left it', async ({
  page,
  phone,
  sandbox,
  openAs,
}) => {
  const askAndLeave = async (wish: string, request: string, from: RegExp) => {
    sandbox.rules.add({ path: request, held: true });
    await button(page, wish).click();
    await tab(page, 'Início').click();
    await letArrive(page, sandbox, request.split('/').at(-1)!);
    await page.getByRole('tab', { name: from }).click();
    await page.waitForTimeout(300);
  };
  const BASIC_DATA = '/usuarios/*/possui-dados-basicos';
  await openAs('0001');
  await expectHome(page);
  await phone('push.open', orderPush('ENTR05'));
  await askAndLeave('Ajuda', BASIC_DATA, /^Pedidos/);
  expect(await routeOnShow(page)).toBe('meuPedido');
  await askAndLeave('Repetir o pedido', '/carrinhos/repetir-pedido', /^Pedidos/);
  expect(await routeOnShow(page)).toBe('meuPedido');
  await tab(page, 'Início').click();
  await expect(button(page, 'Carrinhos abertos: 18 itens')).toBeVisible();
  await tab(page, 'Menu').click();
  await askAndLeave('Falar com o time lumeco', BASIC_DATA, /^Menu/);
  expect(await routeOnShow(page)).toBe('usuarioMenu');
  await button(page, 'Privacidade').click();
  await button(page, 'Excluir minha conta').click();
  await askAndLeave('iniciar exclusão de conta', '/usuarios/*/has-open-order', /^Menu/);
  await expect(page.getByText('possui pedidos em andamento.')).toBeHidden();
});

test('a screen that cannot be drawn is reported, and the app can start afresh', async ({ page, sandbox, openAs }) => {
  await rememberVisit(page, sandbox, '0001');
  const broken = { data: [{ _id: CANTINA, nomeExibicao: { pt: 'Cantina Dona Nice' } }], totalCount: 1 };
  sandbox.rules.add({ path: PLACES, times: 0, held: true, body: broken });
  await openAs('0001');
  await expectRoute(page, 'placeLista');
  sandbox.rules.release();
  await expect(page.getByText('Página parou de funcionar')).toBeVisible();
  const reports = () =>
    sandbox.log.list({ method: 'POST' }).filter(({ body }) => /APP CRASH/.test(JSON.stringify(body)));
  await expect.poll(() => reports().length).toBe(1);
  expect(JSON.stringify(reports()[0]?.body)).toContain('routeName: placeLista');
  sandbox.rules.remove();
  await button(page, 'recarregar aplicação').click();
  await expect(home(page)).toBeVisible();
});

test.describe('a newer version', () => {
  test('can be read about and put off', async ({ page, sandbox, openAs }) => {
    await openAs('0014');
    await page.getByText('confira os detalhes aqui').click();
    await expect(page.getByText('Carrinho mais rápido')).toBeVisible();
    await notice(page).getByRole('button', { name: 'Fechar' }).click();
    await expect(notice(page)).toBeHidden();
    await expect
      .poll(() => sandbox.log.list({ method: 'PUT', path: '/usuarios/hints' }).map(({ body }) => body))
      .toEqual([{ wasInAppUpdateAccepted: false }]);
  });

  test('that the app cannot do without bars the way, over whatever is open', async ({ page, sandbox, openAs }) => {
    const otto = sandbox.db.users.find(({ token }) => token === 'user-0015');
    Object.assign(otto?.hints ?? {}, { storeReview: { isVisible: true } });
    sandbox.rules.add({ path: '/_out/store/lookup', held: true });
    await openAs('0015');
    await expect(page.getByText('Queremos muito saber')).toBeVisible();
    sandbox.rules.release();
    await expect(page.getByText('Aproveite a nova versão do app')).toBeVisible();
    await pressBack(page);
    await expect(page.getByText('Aproveite a nova versão do app')).toBeVisible();
    const store = page.waitForEvent('popup');
    await button(page, 'atualizar').click();
    await (await store).getByText('Versão').first().waitFor();
  });
});
