import type { Page } from '@playwright/test';
import { idOf } from '../sandbox/server/ids.ts';
import type { Sandbox } from '../sandbox/server/index.ts';
import { button, expect, expectHome, letArrive, type Phone, tapAndType, test } from './app.ts';
import { pressBack } from './backKey.ts';
import { dispatch, routeOnShow } from './store.ts';

const ANA = '0001';
/** The vault keeps her cards. */
const PAULA = '0016';

const NUMBER = '378282246310005';
const CVV = '9417';
const DECLINED = '4000000000000002';

const CANTINA = idOf('b1', 1);

const amount = (page: Page) => page.getByLabel('Valor da transação');

async function openForm(page: Page, phone: Phone) {
  await expectHome(page);
  const params = { isFinalizacaoPagamento: false };
  await phone('screens.open', 'cartaoModalStack', { screen: 'modalMeusCartoes' });
  await phone('screens.open', 'cartaoModalStack', { screen: 'cadastrarCartao', params });
}

async function fillIn(page: Page, number = NUMBER, cvv = CVV) {
  await page.getByLabel('Número do cartão').pressSequentially(number);
  await page.getByLabel('Nome impresso no cartão').fill('ANA SOUZA');
  await page.getByLabel('CVV').fill(cvv);
  await page.getByLabel('Validade').fill('0829');
  await page.getByLabel('CPF').fill('52998224725');
}

const saves = (sandbox: Sandbox) =>
  sandbox.log.list({ method: 'POST' }).filter(({ path }) => /^\/usuarios\/(cartoes-v2|.*\/cards)$/.test(path));

/** Every place where a secret could outlive the form, as one text. */
const leftovers = (page: Page): Promise<string> =>
  page.evaluate(() => {
    const { records, store } = (globalThis as unknown as { phone: { records: object; store: { getState(): object } } })
      .phone;
    const kept = [{ ...localStorage }, { ...sessionStorage }, location.href, history.state, document.cookie];
    return JSON.stringify([...kept, records, store.getState()]);
  });

for (const { road, person } of [
  { road: 'the gateway', person: ANA },
  { road: 'the vault', person: PAULA },
]) {
  test(`a card is saved once through ${road}, and its secrets stay nowhere`, async ({
    page,
    sandbox,
    phone,
    openAs,
  }) => {
    const told: string[] = [];
    page.on('console', (message) => told.push(message.text()));
    page.on('request', (request) => {
      const mayHold = /gateway|cartoes-v2|\/cards$|validar-cartao/.test(request.url());
      told.push(request.url(), mayHold ? '' : (request.postData() ?? ''));
    });
    await openAs(person);
    await openForm(page, phone);
    await fillIn(page);
    await button(page, 'prosseguir').dblclick();
    await expect(page.getByText('Qual foi o valor?')).toBeVisible();
    expect(saves(sandbox)).toHaveLength(1);

    await amount(page).pressSequentially('422');
    await button(page, 'prosseguir').last().click();
    await expect(page.getByText('O banco do cartão não confirmou a transação')).toBeVisible();
    await button(page, 'entendi').click();
    await amount(page).fill('');
    await amount(page).pressSequentially('1');
    await tapAndType(amount(page), '50');
    await button(page, 'prosseguir').last().click();
    await expect(page.getByText('Seu cartão foi cadastrado com sucesso!')).toBeVisible();

    told.push(await leftovers(page));
    for (const secret of [NUMBER, '3782 822463 10005', CVV]) {
      expect(told.join('\n')).not.toMatch(new RegExp(`\\b${secret}\\b`));
    }
    await expect.poll(() => routeOnShow(page)).toBe('modalMeusCartoes');
  });
}

test('a card that is declined can be corrected, on both roads', async ({ page, sandbox, phone, openAs }) => {
  await openAs(ANA);
  await openForm(page, phone);
  await fillIn(page, DECLINED, '123');
  await button(page, 'prosseguir').click();
  await expect(page.getByText('Verifique os dados do cartão')).toBeVisible();
  await button(page, 'entendi').click();

  await phone('fingerprint.set', 'fails');
  await button(page, 'prosseguir').click();
  await expect(page.getByText('Um erro inesperado ocorreu, por favor, tente novamente mais tarde.')).toBeVisible();
  await button(page, 'entendi').click();

  const hints = { braintree: { isActive: true, is2FaEnabled: false } };
  await dispatch(page, {
    type: 'SET_USUARIO',
    payload: { ...sandbox.db.users.find(({ token }) => token === 'user-0001'), hints },
  });
  await button(page, 'prosseguir').click();
  await expect(page.getByText('Um erro inesperado ocorreu, por favor tente novamente mais tarde.')).toBeVisible();
  await button(page, 'entendi').click();
  expect(saves(sandbox)).toHaveLength(0);

  await page.getByLabel('Número do cartão').fill('4111111111111111');
  // An empty answer is none that the app can read.
  sandbox.rules.add({ path: '/usuarios/*/cards', body: '' });
  await button(page, 'prosseguir').click();
  await expect(page.getByText('Um erro inesperado ocorreu, por favor tente novamente mais tarde.')).toBeVisible();
  await button(page, 'entendi').click();
  await button(page, 'prosseguir').click();
  await expect.poll(() => routeOnShow(page)).toBe('modalMeusCartoes');
  expect(saves(sandbox)).toHaveLength(2);
});

test('a card whose saving was not answered is found again, and not saved twice', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  await openAs(ANA);
  await openForm(page, phone);
  await fillIn(page);
  const cards = { method: 'GET', path: '/usuarios/cartoes' };
  sandbox.rules.add({ ...cards, delayMs: 1 });
  const isUnreadable = sandbox.rules.add({ ...cards, status: 500, times: 0 });
  sandbox.rules.add({ method: 'POST', path: '/usuarios/cartoes-v2', drop: 'done', times: 0 });
  await button(page, 'prosseguir').click();
  await expect(page.getByText('Um erro inesperado ocorreu, por favor tente novamente mais tarde.')).toBeVisible();
  await button(page, 'entendi').click();
  const sent = saves(sandbox).length;
  sandbox.rules.remove(isUnreadable);
  await button(page, 'prosseguir').click();
  await expect(page.getByText('Qual foi o valor?')).toBeVisible();
  expect(saves(sandbox)).toHaveLength(sent);
  await amount(page).pressSequentially('150');
  await button(page, 'prosseguir').last().click();
  await expect(page.getByText('Seu cartão foi cadastrado com sucesso!')).toBeVisible();
});

test('whoever leaves while the card is being saved is neither charged nor called back', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  await openAs(ANA);
  await openForm(page, phone);
  await fillIn(page);
  sandbox.rules.add({ path: '/util/tokenize-card-data', held: true });
  await button(page, 'prosseguir').click();
  await button(page, 'Voltar').click();
  await letArrive(page, sandbox, 'tokenize-card-data');
  expect(await routeOnShow(page)).toBe('modalMeusCartoes');
  expect(sandbox.log.list({ path: '/_out/gateway' })).toHaveLength(0);
});

test('whoever leaves once the card has been sent finds it in every list', async ({ page, sandbox, phone, openAs }) => {
  await openAs(ANA);
  await expectHome(page);
  await phone('screens.open', 'carrinhoLista', { place: { _id: CANTINA } });
  await expect(page.getByRole('button', { name: /^forma de pagamento/ })).toBeVisible();
  await phone('screens.open', 'cartaoModalStack', { screen: 'modalMeusCartoes' });
  await button(page, 'adicionar novo cartão').click();
  await fillIn(page);
  await page.getByLabel('Apelido cartão').fill('Novo');
  sandbox.rules.add({ method: 'POST', path: '/usuarios/cartoes-v2', held: true });
  await button(page, 'prosseguir').click();
  await expect.poll(() => saves(sandbox)).toHaveLength(1);
  await button(page, 'Voltar').click();
  await expect(button(page, 'Opções de Do dia a dia')).toBeVisible();
  sandbox.rules.release();
  await expect(button(page, 'Opções de Novo')).toBeVisible();
  expect(await routeOnShow(page)).toBe('modalMeusCartoes');

  await pressBack(page);
  await page.getByRole('button', { name: /^forma de pagamento/ }).click();
  await button(page, 'Ver todos os cartões').click();
  await expect(page.getByRole('dialog').getByRole('button', { name: /^Novo/ })).toBeVisible();
});

for (const isFinalizacaoPagamento of [false, true]) {
  const opener = isFinalizacaoPagamento ? 'carrinhoLista' : 'modalMeusCartoes';
  test(`an amount that is refused twice leads back to ${opener}`, async ({ page, phone, openAs }) => {
    await openAs(ANA);
    await expectHome(page);
    if (isFinalizacaoPagamento) await phone('screens.open', opener, { place: { _id: CANTINA } });
    else await phone('screens.open', 'cartaoModalStack', { screen: opener });
    const params = { isFinalizacaoPagamento };
    await phone('screens.open', 'cartaoModalStack', { screen: 'cadastrarCartao', params });
    await fillIn(page);
    await button(page, 'prosseguir').click();
    await amount(page).pressSequentially('200');
    await button(page, 'prosseguir').last().click();
    await expect(page.getByText('Você tem mais uma tentativa')).toBeVisible();
    await button(page, 'prosseguir').last().click();
    await expect(page.getByText(/^O limite de tentativas foi atingido/)).toBeVisible();
    await button(page, 'entendi').click();
    await expect(page.getByText('Cartão não validado')).toBeVisible();
    await pressBack(page);
    expect(await routeOnShow(page)).toBe('validateCardRegistration');
    await expect.poll(() => routeOnShow(page)).toBe(opener);
    await expect(page.getByText('Cartão não validado')).toBeHidden();
  });
}
