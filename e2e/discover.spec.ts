import type { Page } from '@playwright/test';
import {
  dialog,
  expect,
  expectHome,
  leaveAndReturn,
  litMarks,
  type Phone,
  pullToReload,
  recorded,
  test,
} from './app.ts';
import { routeOnShow } from './store.ts';
import { rememberVisit } from './visit.ts';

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
  await button(page, 'Quintal do Hambúrguer 30-40').click();
  await button(page, 'Adicionar aos favoritos').click();
  await expect(button(page, 'Tirar dos favoritos')).toBeVisible();
  await button(page, 'voltar').click();
  await tab(page, 'Favoritos').click();
  await button(page, 'Quintal do Hambúrguer').dblclick();
  await expect.poll(() => routeOnShow(page)).toBe('placeProfile');
  await button(page, 'voltar').click();
  await expect.poll(() => routeOnShow(page)).toBe('favoritos');
  sandbox.rules.add({ path: FAVOURITES, status: 500, body: {} });
  await pullToReload(page);
  await expect(page.getByText('Não foi possível atualizar.')).toBeVisible();
  await button(page, 'recarregar').click();
  await expect(page.getByText('Não foi possível atualizar.')).toBeHidden();

  await tab(page, 'Início').click();
  sandbox.rules.add({ path: FAVOURITES, status: 500, body: {} });
  await button(page, 'Rua Afonso Celso').click();
  await page.getByText('Rua Jorge Amado').click();
  await tab(page, 'Favoritos').click();
  await button(page, 'recarregar').click();
  await expect(page.getByText('Seus favoritos aparecerão aqui')).toBeVisible();
});

const ONLINE_PAYMENT = {
  listaNome: 'Pagamento Online',
  listaTipo: 'PAGAMENTO_ONLINE_DISPONIVEL',
  listaId: 'PAGAMENTO_ONLINE_FULL',
  clickSource: 'pagamento_online_full',
  listType: 'TELA_PAGAMENTO_ONLINE',
};

const openOnlinePayment = (phone: Phone) => phone('screens.open', 'placeListaPersonalizada', ONLINE_PAYMENT);

test('a list of places goes on to its end, and keeps its places for a second visit', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  await openAs('0001');
  await expectHome(page);
  const offsets = () =>
    sandbox.log
      .list({ path: BY_TAG })
      .flatMap(({ query }) => (query.tagCategoria === ONLINE_PAYMENT.listaId ? query.offset : []));
  sandbox.rules.add({ path: BY_TAG, status: 500, body: {} });
  await openOnlinePayment(phone);
  await button(page, 'recarregar').click();
  await expect(button(page, 'Cantina Dona Nice')).toBeVisible();
  sandbox.rules.add({ path: BY_TAG, status: 500, body: {} });
  await page.mouse.move(195, 600);
  await expect(async () => {
    await page.mouse.wheel(0, 900);
    await expect(button(page, 'recarregar')).toBeInViewport({ timeout: 200 });
  }).toPass();
  await page.mouse.wheel(0, -900);
  await page.mouse.wheel(0, 900);
  expect(offsets()).toEqual(['0', '0', '21']);
  await button(page, 'recarregar').click();
  await expect.poll(offsets).toEqual(['0', '0', '21', '21']);
  const asked = offsets().length;
  await button(page, 'Voltar').click();
  await openOnlinePayment(phone);
  await button(page, 'Cantina Dona Nice').click();
  await expect.poll(() => routeOnShow(page)).toBe('placeProfile');
  expect(offsets()).toHaveLength(asked);
  const params = expect.objectContaining({ location: 'PAGAMENTO_ONLINE_FULL', listName: 'Pagamento Online' });
  await expect
    .poll(() => recorded(page, 'analytics'))
    .toContainEqual(expect.objectContaining({ name: 'Place Clicked', params }));
});

/** What shows places, and may be on show when the person comes back. */
const SHOWN: Record<string, (page: Page, phone: Phone) => Promise<void>> = {
  list: (_page, phone) => openOnlinePayment(phone),
  async search(page) {
    await tab(page, 'Busca').click();
    await page.getByPlaceholder('Busca na tarvo delivery').fill('cantina');
  },
  async coupon(page, phone) {
    await phone('screens.open', 'modalStackCupom', { screen: 'couponModal' });
    await button(page, 'ver estabelecimentos').first().click();
  },
};

for (const [name, open] of Object.entries(SHOWN)) {
  test(`a ${name} on show tells which places have opened while the app was away`, async ({
    page,
    phone,
    sandbox,
    openAs,
  }) => {
    await page.clock.install();
    const cantina = sandbox.db.places.find(({ nomeExibicao }) => nomeExibicao === 'Cantina Dona Nice')!;
    cantina.isAberto = false;
    await openAs('0001');
    await expectHome(page);
    await open(page, phone);
    await expect(button(page, 'Cantina Dona Nice')).toContainText('FECHADO');
    cantina.isAberto = true;
    await leaveAndReturn(phone, () => page.clock.fastForward('06:00'));
    await expect(button(page, 'Cantina Dona Nice')).not.toContainText('FECHADO');
  });
}

const HINTS = '/usuarios/hints';

for (const { layout, leads } of [
  {
    layout: 'vertical',
    leads: [
      ['Sabores da Bahia', 'placeListaPersonalizada', 'Sabores da bahia'],
      ['Semana do hambúrguer', 'productsList', 'Semana do hambúrguer'],
      ['Sua primeira compra', 'placeListaPersonalizada', 'Sua primeira compra'],
    ],
  },
  {
    layout: 'horizontal',
    leads: [
      ['Cashback', 'placeListaPersonalizada', 'Cashback'],
      ['Sabores da Bahia', 'placeListaPersonalizada', 'Sabores da bahia'],
      ['Semana do hambúrguer', 'placeListaPersonalizada', 'Semana do hambúrguer'],
      ['Sua primeira compra', 'productsList', 'Primeira compra'],
    ],
  },
] as const) {
  test(`${layout} banners lead where they say`, async ({ page, sandbox, openAs }) => {
    test.slow();
    sandbox.db.switchFiles.get('new-banners-layout.json')!.allowAll = layout === 'vertical';
    await openAs('0001');
    for (const [name, route, heading] of leads) {
      await page.getByRole('button', { name, exact: true }).click();
      await expect.poll(() => routeOnShow(page)).toBe(route);
      await expect(page.getByRole('heading', { name: heading, exact: true }).first()).toBeVisible();
      await button(page, 'Voltar').click();
      await expect.poll(() => routeOnShow(page)).toBe('placeLista');
    }
    if (layout === 'horizontal') {
      await page.getByRole('button', { name: 'Venda com a gente' }).click();
      await expect.poll(() => litMarks(page.getByTestId('dots'))).toEqual([4]);
      await expect.poll(() => recorded(page, 'opened')).toEqual([expect.stringMatching(/vender$/)]);
    }
    const clicks = sandbox.log
      .list({ path: '/analytics/app' })
      .map(({ body }) => body as { event: string; data: { positionInList: number } })
      .flatMap(({ event, data }) => (event === 'BANNER_CLICKED' ? data.positionInList : []));
    expect(clicks).toEqual(layout === 'vertical' ? [1, 2, 3] : [1, 2, 3, 4, 5]);
  });
}

test('who gets no cashback yet learns from its banner, and turns it on', async ({ page, sandbox, openAs }) => {
  sandbox.db.switchFiles.get('new-banners-layout.json')!.allowAll = false;
  sandbox.db.users.find(({ token }) => token === 'user-0001')!.cashbackAtivo = false;
  await openAs('0001');
  await page.getByRole('button', { name: 'Cashback', exact: true }).click();
  const cashback = dialog(page).getByRole('switch', { name: 'Ativar cashback' });
  await cashback.scrollIntoViewIfNeeded();
  sandbox.rules.add({ path: '/cashback/set-cashback-usuario', body: { r: false } });
  await cashback.click();
  await expect(page.getByText('Um erro inesperado ocorreu, por favor, tente novamente mais tarde.')).toBeVisible();
  await dialog(page).getByRole('button', { name: 'Fechar' }).click();
  await page.getByRole('button', { name: 'Cashback', exact: true }).click();
  await cashback.scrollIntoViewIfNeeded();
  await cashback.click();
  await dialog(page).getByRole('button', { name: 'entendi' }).click();
  await expect(page.getByText('Saldo Cashback')).toBeVisible();
});

for (const { to, sigla, outcome } of [
  { to: 'of the address opens its places', sigla: 'SABORES_DA_BAHIA', outcome: 'Promo' },
  { to: 'that the address does not have says so', sigla: 'ENCERRADA', outcome: 'Promoção não encontrada ):' },
]) {
  test(`a link to a banner ${to}`, async ({ page, sandbox }) => {
    await rememberVisit(page, sandbox, '0001');
    const link = { '+clicked_branch_link': true, $deeplink_path: 'BANNER', bannerTitulo: 'Promo', bannerSigla: sigla };
    await page.goto(`/_app/?link=${encodeURIComponent(JSON.stringify(link))}`);
    await expect(page.getByText(outcome, { exact: true }).first()).toBeVisible({ timeout: 30_000 });
  });
}

test('deliveries at a chosen time are announced once, to a guest without telling the server', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs('0019');
  await dialog(page).getByRole('button', { name: 'ver estabelecimentos' }).click();
  await expect.poll(() => routeOnShow(page)).toBe('placeListaPersonalizada');
  await expect
    .poll(() => sandbox.log.list({ path: HINTS }).map(({ body }) => body))
    .toEqual([{ hasUserSeenScheduledDelivery: true }]);
  await button(page, 'Voltar').click();
  await page.getByRole('button', { name: 'entrega agendada' }).click();
  await expect.poll(() => routeOnShow(page)).toBe('placeListaPersonalizada');

  const address = JSON.stringify(sandbox.db.addresses.find(() => true));
  await page.evaluate((stored) => {
    localStorage.clear();
    localStorage.setItem('USER_HAS_SEEN_ONBOARDING', 'true');
    localStorage.setItem('TD_USUARIO_ENDERECO_ENTREGA', stored);
    localStorage.setItem('TD_USUARIO_TOKEN', '""');
  }, address);
  await page.goto('/_app/');
  await page.getByText('quero me cadastrar depois').click();
  await dialog(page).getByRole('button', { name: 'Fechar' }).click();
  await expect(dialog(page)).toBeHidden();
  await expect(page.getByRole('button', { name: 'entrega agendada' })).toBeVisible();
  expect(sandbox.log.list({ path: HINTS })).toHaveLength(1);
});
