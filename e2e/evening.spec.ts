/*
 * Takes a new person through one whole purchase against a slowed server: declining to register,
 * giving an address, building a dish, signing in when it is to be bought, paying on delivery, and
 * receiving and rating the order. It is a single chain, in which each step starts on the screen
 * that the one before has left. The page is driven by presses, while the order's progress is set
 * from outside through the sandbox and the phone. At the end the sandbox's own record of the order
 * is compared with what was pressed.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from '../sandbox/server/index.ts';
import { button, dialog, test, expect as testExpect } from './app.ts';
import { DONA_NICE, finalize, placeOrder } from './checkout.ts';
import { moveOn, WAY_TO_THE_DOOR } from './orderStatus.ts';
import { askForCode } from './signIn.ts';

// The way is long, and each step on it waits for what it needs, however busy the machine is.
test.setTimeout(600_000);
/**
 * The longer wait belongs to this constant alone. Assertions inside the imported helpers keep the
 * timeout of their own expect.
 */
const expect = testExpect.configure({ timeout: 90_000 });

/** Longer than any path of the marketplace. */
const DEEPEST_PATH = 10;

/** Every reply takes a second, that of each picture too. */
function slowDown({ rules }: Sandbox) {
  for (let depth = 1; depth <= DEEPEST_PATH; depth++) rules.add({ path: '/*'.repeat(depth), times: 0, delayMs: 1000 });
}

async function giveAddress(page: Page) {
  await page.getByText('Qual o endereço?').click();
  // After the press the same words are the placeholder of a field, which a search by text does not
  // find.
  await page.getByPlaceholder('Qual o endereço?').fill('Rua Afonso Celso, 200');
  // What was typed is the field's value and no text of the page, so this press can only meet the
  // suggestion.
  await page.getByText('Rua Afonso Celso, 200').click();
  await page.getByRole('textbox', { name: 'Ponto de referência' }).fill('Ao lado da padaria');
  await button(page, 'continuar').click();
  await button(page, 'confirmar localização').click();
}

async function signIn(page: Page) {
  await askForCode(page, '71988881234');
  // The digits come back in groups, so this shows that the code was asked for the right number.
  await expect(page.getByText('(71) 9 8888-1234')).toBeVisible();
  // The keyboard belongs to the dialog until it has left.
  await expect(dialog(page)).toBeHidden();
  await page.getByRole('textbox', { name: 'Código' }).fill('1234');
  await expect(page.getByText('Confirme o código')).toBeHidden();
}

test('the first evening: from a new installation to an order that has been eaten and rated', async ({
  page,
  sandbox,
  phone,
}) => {
  // This has to come before the first page load, or the first requests would be answered without
  // the delay.
  slowDown(sandbox);
  await page.goto('/_app/');
  await page.getByText('pular').click();
  await page.getByText('quero me cadastrar depois').click();
  await giveAddress(page);

  await expect(page.getByText('Entrega agendada chegou!')).toBeVisible();
  await dialog(page).getByRole('button', { name: 'Fechar' }).click();
  await button(page, new RegExp(`${DONA_NICE} 35-45 min`)).click();
  await button(page, /^Feijoada completa/).click();
  // A locator looks for its button anew at each use, so this one serves before and after the
  // sign-in.
  const add = button(page, /^adicionar R\$/);
  await page.getByRole('radio', { name: 'Arroz e feijão' }).click();
  await add.click();

  // Only people with an account can buy. After the sign-in the dish is as the person has built it.
  await signIn(page);
  await expect(page.getByRole('radio', { name: 'Arroz e feijão' })).toBeChecked();
  await add.click();
  // One item after two presses on add: the press that led to the sign-in has put nothing into the
  // cart.
  await button(page, 'Carrinho: 1 item').click();

  await finalize(page).click();
  await page.getByText('pagar na entrega').click();
  await button(page, 'Dinheiro').click();
  await button(page, 'não').click();
  await placeOrder(page);
  await page.getByRole('textbox', { name: 'como podemos te chamar?' }).fill('Rita Moreira');
  await page.getByRole('textbox', { name: 'qual o seu cpf?' }).fill('529.982.247-25');
  await page.getByRole('textbox', { name: 'seu melhor email' }).fill('rita.moreira@exemplo.com');
  await button(page, 'confirmar').click();

  await expect(page.getByText('Pendente', { exact: true })).toBeVisible();
  // Read only now, because the order is sure to be stored once the page shows it as pending. The
  // check at the end relies on this object being the live record, which changes as the order moves
  // on.
  const order = sandbox.db.orders.all().at(-1)!;
  for (const [status, name] of WAY_TO_THE_DOOR) {
    await moveOn(sandbox, phone, order.codigo, status);
    await expect(page.getByText(name, { exact: true })).toBeVisible();
  }

  await button(page, /Recebi o pedido/).click();
  await button(page, 'sim').click();
  await button(page, /^Avalie o seu pedido/).click();
  const stars = dialog(page).getByRole('button', { name: '5 estrelas' });
  // Several ratings have a button of this name, and Playwright refuses to click a locator that
  // matches more than one element.
  await stars.first().click();
  await stars.last().click();
  await dialog(page).getByRole('button', { name: 'Sim' }).click();
  await dialog(page).getByRole('textbox').fill('Chegou quentinha!');
  await button(page, 'enviar avaliação').click();

  await expect(page.getByText('Chegou quentinha!')).toBeVisible();
  // This compares once, without waiting. The comment seen on the page just before tells that the
  // rating has gone through.
  expect(order).toMatchObject({
    status: 'ENTREGUE',
    usuarioRecebeu: true,
    formaPagamento: 'DINHEIRO',
    precoTotal: 49.25,
  });
});
