import type { Page } from '@playwright/test';
import type { StoredOrder } from '../sandbox/data/orders.ts';
import type { StoredUser } from '../sandbox/data/users.ts';
import type { Sandbox } from '../sandbox/server/index.ts';
import { expect, tapAndType, test } from './app.ts';
import { pressBack } from './backKey.ts';
import { FINALIZE, finalize, openCart, placeOrder } from './checkout.ts';
import { dispatch, routeOnShow } from './store.ts';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();
const bill = (page: Page) => page.getByRole('button', { name: /^forma de pagamento/ });
const picker = (page: Page) => page.getByRole('dialog', { name: 'Formas de pagamento' });
const card = (page: Page, name: string) => picker(page).getByRole('button', { name: new RegExp(`^${name}`) });

const ana = ({ db }: Sandbox): StoredUser => db.users.find(({ token }) => token === 'user-0001')!;

// With cashback, every way to pay but one would first open a notice that the cashback is lost.
test.beforeEach(({ sandbox }) => {
  ana(sandbox).cashbackAtivo = false;
});

async function openPicker(page: Page) {
  await openCart(page);
  await bill(page).click();
  await expect(picker(page)).toBeVisible();
}

async function order(page: Page) {
  await expect(picker(page)).toBeHidden();
  await placeOrder(page);
}

type Way = { way: string; choose: (page: Page) => Promise<void>; expected: Partial<StoredOrder> };

const atTheDoor = (page: Page) => picker(page).getByRole('tab', { name: 'pagar na entrega' }).click();

const WAYS: Way[] = [
  {
    way: 'cash, with change',
    async choose(page) {
      await atTheDoor(page);
      await button(page, 'Dinheiro').click();
      await button(page, 'sim').click();
      await tapAndType(page.getByLabel('Valor em reais'), '10000');
      await button(page, 'confirmar').click();
    },
    expected: { formaPagamento: 'DINHEIRO', valorParaTroco: 100 },
  },
  {
    way: 'a card at the door',
    async choose(page) {
      await atTheDoor(page);
      await button(page, 'Visa débito').click();
    },
    expected: { formaPagamento: 'VISA_DEBITO', valorParaTroco: 0 },
  },
  {
    way: 'Pix',
    choose: (page) => button(page, 'PIX').click(),
    expected: { formaPagamento: 'PIX_CARTEIRAS_DIGITAIS', status: 'PAGAMENTO_PENDENTE' },
  },
  {
    way: 'a saved card',
    choose: (page) => card(page, 'Do dia a dia').click(),
    expected: { formaPagamento: 'GATEWAY', pagamentoOnline: { siglaCartao: 'ELO_CREDITO', lastNumber: '6610' } },
  },
  {
    way: 'NuPay',
    async choose(page) {
      await button(page, 'NuPay').click();
      await button(page, 'Pagar com Nubank').click();
    },
    expected: { formaPagamento: 'NUPAY', status: 'PAGAMENTO_PENDENTE' },
  },
  {
    way: 'a wallet',
    choose: (page) => button(page, 'PicPay').click(),
    expected: { formaPagamento: 'PICPAY_CARTEIRAS_DIGITAIS', status: 'PAGAMENTO_PENDENTE' },
  },
];

for (const { way, choose, expected } of WAYS) {
  test(`an order is paid with ${way}`, async ({ page, sandbox, openAs }) => {
    const before = sandbox.db.orders.all().length;
    await openAs('0001');
    await openPicker(page);
    await choose(page);
    await order(page);
    await expect.poll(() => sandbox.db.orders.all().slice(before)).toEqual([expect.objectContaining(expected)]);
    await expect.poll(() => routeOnShow(page)).not.toBe('carrinhoLista');
    expect(sandbox.log.list({ path: FINALIZE })).toHaveLength(1);
  });
}

test('one-click payments say which account they come from', async ({ page, sandbox, openAs }) => {
  ana(sandbox).isNuPayAuthorized = true;
  await openAs('0001');
  await openPicker(page);
  await button(page, 'NuPay').click();
  await expect(button(page, 'continuar')).toBeDisabled();
  await page.getByRole('radio', { name: 'Débito' }).click();
  await button(page, 'continuar').click();
  await order(page);
  await expect
    .poll(() => sandbox.log.list({ path: FINALIZE }).map(({ body }) => body))
    .toEqual([expect.objectContaining({ formaPagamento: 'NUPAY', fundingSource: 'DEBIT' })]);
});

test('Google Pay is cancelled, fails, and is asked again after an order that was refused', async ({
  page,
  sandbox,
  openAs,
}) => {
  const before = sandbox.db.orders.all().length;
  const answer = async (text: string) => {
    await button(page, 'Google Pay').click();
    await page.getByRole('alertdialog').getByRole('button', { name: text }).click();
  };
  await openAs('0001');
  await openPicker(page);
  await answer('cancelar');
  await expect(page.getByRole('alertdialog')).toBeHidden();
  await expect(page.getByText('Ops!')).toBeHidden();
  await answer('falhar');
  await expect(page.getByText('Um erro inesperado aconteceu. Por favor, tente novamente mais tarde.')).toBeVisible();
  await button(page, 'entendi').click();

  await answer('aprovar');
  sandbox.rules.add({ path: FINALIZE, body: { r: false, errors: ['O pagamento foi recusado'] } });
  await order(page);
  await button(page, 'entendido').click();
  await expect(bill(page)).toContainText('selecionar');
  await finalize(page).click();
  await answer('aprovar');
  await order(page);
  await expect
    .poll(() => sandbox.db.orders.all().slice(before))
    .toEqual([expect.objectContaining({ formaPagamento: 'GOOGLE_PAY_CARTEIRAS_DIGITAIS', isOnlinePayment: true })]);
  const nonces = sandbox.log.list({ path: FINALIZE }).map(({ body }) => (body as { nonce: string }).nonce);
  expect(new Set(nonces).size).toBe(2);
});

test('a card is renamed, and one that is deleted leaves every list and the cart', async ({ page, phone, openAs }) => {
  await openAs('0001');
  await openPicker(page);
  await expect(card(page, 'fixo')).toBeHidden();
  await button(page, 'Ver todos os cartões').click();
  await button(page, 'Opções de fixo').click();
  await button(page, 'excluir').click();
  await expect(page.getByText('Um erro inesperado aconteceu. Por favor, tente novamente mais tarde.')).toBeVisible();
  await button(page, 'entendi').click();

  await button(page, 'Opções de Do dia a dia').click();
  await button(page, 'editar').click();
  await button(page, 'cancelar').click();
  await button(page, 'Opções de Visa crédito').click();
  await button(page, 'editar').click();
  const nickname = page.getByLabel('Apelido cartão');
  await expect(nickname).toHaveValue('');
  await expect(button(page, 'salvar')).toBeDisabled();
  await nickname.fill('falha');
  await button(page, 'salvar').click();
  await button(page, 'entendi').click();
  await nickname.fill('Presentes');
  await button(page, 'salvar').click();
  await card(page, 'Presentes').click();
  await expect(bill(page)).toContainText('**** 4821');

  await phone('screens.open', 'cartaoModalStack', { screen: 'modalMeusCartoes' });
  await expect(page.getByRole('button', { name: /^Opções de/ }).last()).toHaveAccessibleName('Opções de Presentes');
  await button(page, 'Opções de Presentes').click();
  await button(page, 'excluir').click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page.getByRole('button', { name: /^Opções de/ })).toHaveCount(4);
  await pressBack(page);
  await expect(bill(page)).toContainText('selecionar');
  await bill(page).click();
  await expect(card(page, 'Cartão da família')).toBeVisible();
  await expect(card(page, 'Presentes')).toBeHidden();
});

test('a card that was deleted on another phone is offered no more once it has paid nothing', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs('0001');
  await openPicker(page);
  await card(page, 'Do dia a dia').click();
  const { _id } = sandbox.db.cards.find(({ nickname }) => nickname === 'Do dia a dia')!;
  sandbox.db.cards.delete(_id);
  await order(page);
  await button(page, 'alterar a forma de pagamento').click();
  await expect(card(page, 'Cartão da família')).toBeVisible();
  await expect(card(page, 'Do dia a dia')).toBeHidden();
  await pressBack(page);
  await expect(bill(page)).toContainText('selecionar');
});

async function registerCard(page: Page) {
  await page.getByLabel('Número do cartão').fill('4111111111111111');
  await page.getByLabel('Nome impresso no cartão').fill('ANA SOUZA');
  await page.getByLabel('CVV').fill('123');
  await page.getByLabel('Validade').fill('0829');
  await page.getByLabel('CPF', { exact: true }).fill('52998224725');
  await page.getByLabel('Apelido cartão').fill('Novo');
  await button(page, 'prosseguir').click();
}

test('a card that is registered on the way to an order brings the person back to choose it', async ({
  page,
  sandbox,
  openAs,
}) => {
  ana(sandbox).hints.braintree = { isActive: true, is2FaEnabled: false };
  sandbox.rules.add({ path: '/usuarios/*/possui-dados-basicos', body: false });
  await openAs('0001');
  await openPicker(page);
  await button(page, 'cadastrar um cartão').click();
  await expect(page.getByLabel('seu melhor email')).not.toHaveValue('');
  await button(page, 'confirmar').click();
  await registerCard(page);
  await expect(picker(page)).toBeVisible();
  await button(page, 'Ver todos os cartões').click();
  await card(page, 'Novo').click();
  expect(await routeOnShow(page)).toBe('carrinhoLista');
  await expect(bill(page)).toContainText('**** 1111');
});

test('a card that is registered elsewhere can pay for the cart that lies below', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  ana(sandbox).hints.braintree = { isActive: true, is2FaEnabled: false };
  await openAs('0001');
  await openPicker(page);
  await expect(card(page, 'Do dia a dia')).toBeVisible();
  await pressBack(page);
  await phone('screens.open', 'cartaoModalStack', { screen: 'modalMeusCartoes' });
  await button(page, 'adicionar novo cartão').click();
  await registerCard(page);
  await expect(button(page, 'Opções de Novo')).toBeVisible();
  await pressBack(page);
  await bill(page).click();
  await button(page, 'Ver todos os cartões').click();
  await expect(card(page, 'Novo')).toBeVisible();
});

test('ways to pay that could not be loaded with the cart are loaded once they are needed', async ({
  page,
  sandbox,
  openAs,
}) => {
  const path = '/places/*/pagamento-online';
  sandbox.rules.add({ path, status: 500, body: {} });
  await openAs('0001');
  await openCart(page);
  await expect.poll(() => sandbox.log.list({ path }).map(({ status }) => status)).toEqual([500]);
  await bill(page).click();
  await expect(card(page, 'Do dia a dia')).toBeVisible();
});

test('what could not be loaded can be asked for again, and a place shows only what it takes', async ({
  page,
  sandbox,
  openAs,
}) => {
  const online = sandbox.rules.add({ path: '/places/*/pagamento-online', status: 500, body: {}, times: 0 });
  const cards = sandbox.rules.add({ path: '/usuarios/cartoes', status: 500, body: {}, times: 0 });
  await openAs('0001');
  await openPicker(page);
  await expect(button(page, 'recarregar')).toBeVisible();
  sandbox.rules.remove(online);
  await button(page, 'recarregar').click();
  await expect(page.getByText('Não foi possível carregar os seus cartões.')).toBeVisible();
  sandbox.rules.remove(cards);
  await button(page, 'recarregar').click();
  await expect(card(page, 'Do dia a dia')).toBeVisible();
  await dispatch(page, { type: 'PGTO_ONLINE_VISIBLE', payload: false });
  await expect(button(page, 'Dinheiro')).toBeVisible();
  await expect(picker(page).getByRole('tab')).toHaveCount(0);
});
