/*
 * Makes chosen requests fail, hang or lose their connection, and checks that the person hears of
 * it in a dialog, even after leaving the page where the change was made. A test adds its rule to
 * the sandbox first and then presses what sends the request. The dialog has to be closed before
 * the next step, so reading and closing it go together in one helper. The last test adds no rules:
 * it checks that the second half of a double press does not act on what the first half opened.
 */
import type { Page } from '@playwright/test';
import { button, dialog, expect, expectHome, orderPush, test } from './app.ts';
import { pressBack } from './backKey.ts';

const ANA = '0001';
const FAILED = 'Um erro inesperado ocorreu. Por favor, tente novamente mais tarde.';

/** The person reads of the failure once, and is where they were. */
async function expectToBeTold(page: Page, text = FAILED) {
  await expect(dialog(page).getByText(text)).toBeVisible();
  await dialog(page)
    .getByRole('button', { name: /^(entendi|Ok)$/ })
    .click();
  // A second dialog about the same failure would still be open here, and the check would not pass.
  await expect(dialog(page)).toBeHidden();
}

test('whatever the server fails to do for a press is said', async ({ page, sandbox, phone, openAs }) => {
  // A rule without `times` is used up by one request, so a path that is to fail twice is given a
  // rule before each press.
  const fail = (path: string, method?: string) => sandbox.rules.add({ method, path, status: 500, body: {} });
  await openAs(ANA);
  await expectHome(page);
  await phone('push.open', orderPush('ENTR03'));
  fail('/usuarios/*/possui-dados-basicos');
  await button(page, 'Ajuda').click();
  await expectToBeTold(page);

  await pressBack(page);
  await page.getByRole('tab', { name: 'Menu' }).click();
  fail('/usuarios/*/possui-dados-basicos');
  await button(page, 'Falar com o time lumeco').click();
  await expectToBeTold(page);
  fail('/usuarios/set-avaliacao-criada');
  await button(page, 'Avalie o app').click();
  await expectToBeTold(page);

  await button(page, 'Notificações').click();
  const sms = page.getByRole('switch', { name: 'SMS' });
  // The state is read once and without retrying, so the switch has to be ready first.
  await expect(sms).toBeEnabled();
  const wasOn = await sms.isChecked();
  // Only the POST is to fail, so a request of another method on this path does not use up the
  // rule.
  fail('/usuarios/*/optin', 'POST');
  // `force` skips Playwright's own checks before the click, such as whether another element covers
  // the switch.
  await sms.click({ force: true });
  await expectToBeTold(page);
  // The switch must be back where it was, since the server has not taken the change.
  await expect(sms).toBeChecked({ checked: wasOn });
});

test('a change that fails behind the back of whoever made it is said, too', async ({ page, sandbox, openAs }) => {
  await openAs(ANA);
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(page, 'Dados cadastrais').click();
  await page.getByLabel('Email', { exact: true }).fill('usado@exemplo.com');
  // No status is given, so what is held back is the sandbox's own answer, here its refusal of an
  // address in use.
  sandbox.rules.add({ path: '/usuarios/*/dados-basicos-v2', held: true });
  await button(page, 'salvar').click();
  await button(page, 'Voltar').last().click();
  // Released only after the person has left the form, so the refusal finds them on another page.
  sandbox.rules.release();
  await expectToBeTold(page, 'Este e-mail já está em uso');

  await button(page, 'Meus endereços').click();
  const options = page.getByRole('button', { name: 'Opções do endereço de entrega' }).last();
  await options.click();
  sandbox.rules.add({ method: 'DELETE', path: '/usuarios/enderecos-entrega/*', held: true, status: 500, body: {} });
  await button(page, 'remover endereço').click();
  await button(page, 'Fechar').click();
  sandbox.rules.release();
  await expectToBeTold(page, 'Não conseguimos remover este endereço. Tente de novo.');
  await options.click();
  // Waiting for this button first matters: the check for hidden text after it would also pass
  // before the options have opened.
  await expect(button(page, 'remover endereço')).toBeVisible();
  await expect(page.getByText('Não conseguimos remover este endereço. Tente de novo.')).toBeHidden();
});

test('a lost connection is told once', async ({ page, sandbox, openAs }) => {
  await openAs(ANA);
  await page.getByRole('tab', { name: 'Menu' }).click();
  // With `times: 0` the connection stays lost, so that trying again would fail as well.
  sandbox.rules.add({ path: '/usuarios/*/possui-dados-basicos', drop: true, times: 0 });
  await button(page, 'Falar com o time lumeco').click();
  await dialog(page).getByRole('button', { name: 'Fechar' }).click();
  await expect(dialog(page)).toBeHidden();
  // The general message must not follow the dialog about the connection.
  await expect(page.getByText(FAILED)).toBeHidden();
});

test('a double press does nothing to what its first half has opened', async ({ page, sandbox, openAs }) => {
  await openAs(ANA);
  await page.getByRole('tab', { name: 'Menu' }).click();
  const entry = button(page, 'Meus endereços');
  // The place is measured beforehand, because the entry may be gone when the second half of the
  // press comes.
  const { x, y, height } = (await entry.boundingBox())!;
  await page.mouse.click(x + 60, y + height / 2);
  const options = page.getByRole('button', { name: 'Opções do endereço de entrega' }).first();
  await expect(options).toBeVisible();
  const { log } = sandbox;
  // The mouse has not moved, so this lands on whatever the new page shows there. A `clickCount` of
  // 2 makes the browser take it for the second half of a double click.
  await page.mouse.down({ clickCount: 2 });
  await page.mouse.up({ clickCount: 2 });
  await expect(page.getByRole('heading', { name: 'Meus endereços' })).toBeVisible();
  // An empty log proves nothing at once; a request sent by mistake gets time to show up in it.
  await page.waitForTimeout(300);
  expect(log.list({ method: 'POST', path: '/usuarios/enderecos-entrega/*' })).toEqual([]);

  await options.dblclick();
  await expect(dialog(page)).toBeVisible();
  // Long enough for a dialog to be gone again.
  await page.waitForTimeout(600);
  await expect(dialog(page)).toBeVisible();
});
