import { button, expect, test } from './app.ts';
import { rememberVisit } from './visit.ts';

test("the desk's back key closes an alert of the app, and then the screen", async ({ page, sandbox }) => {
  await rememberVisit(page, sandbox, '0001');
  await page.goto('/');
  const app = page.frameLocator('#app');
  await app.getByRole('tab', { name: 'Pedidos' }).click();
  await app.getByRole('button', { name: /AGUA01/ }).click();
  const order = app.getByText('detalhes do pedido');
  const call = app.getByText('Ligar para o estabelecimento').last();
  await call.click();
  await app.getByText('Meu pedido está atrasado').click();
  // Where nothing can call, an alert tells that the number was copied.
  await page.evaluate("document.querySelector('#app').contentWindow.phone.opener.refuse('tel:')");
  await call.click();
  const alert = app.getByRole('alertdialog');
  await expect(alert).toBeVisible();

  await button(page, 'Back key').click();
  await expect(alert).toBeHidden();
  await expect(order).toBeVisible();
  await button(page, 'Back key').click();
  await expect(order).toBeHidden();
});
