import { expect, type Page } from '@playwright/test';

export const phoneField = (page: Page) => page.getByLabel('entre com seu telefone');
export const sendCode = (page: Page) => page.getByRole('button', { name: 'Enviar código por SMS' });

/** From the ways to sign in, on their screen or in their dialog, to the request for a code. */
export async function askForCode(page: Page, number: string) {
  await expect(async () => {
    // A press on a dialog that is still sliding in can miss its button.
    if (!(await phoneField(page).isVisible())) await page.getByText('entrar com telefone').click({ timeout: 1000 });
    await expect(phoneField(page)).toBeVisible({ timeout: 3000 });
  }).toPass();
  await phoneField(page).pressSequentially(number);
  await page.getByRole('checkbox', { name: 'termos de uso' }).click();
  await sendCode(page).click();
}
