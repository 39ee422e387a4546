import type { Page } from '@playwright/test';
import { setOrderStatus } from '../sandbox/routes/orderProgress.ts';
import { idOf } from '../sandbox/server/ids.ts';
import { askAs } from '../sandbox/testing.ts';
import { button, dialog, expect, expectHome, leaveAndReturn, orderPush, pullToReload, test } from './app.ts';
import { pressBack } from './backKey.ts';
import { choosePayment, confirm, openCart, openConfirmation, PIX } from './checkout.ts';
import { routeOnShow } from './store.ts';

const openPicker = (page: Page) => page.getByRole('button', { name: /forma de pagamento/ }).click();

test('what one phone does is true on the other after its next look', async ({ page, phone, sandbox, openAs }) => {
  const onOtherPhone = (method: string, path: string, content?: unknown) =>
    askAs(sandbox, '0001', method, path, content);
  const cart = sandbox.db.carts.find(({ placeId }) => placeId === idOf('b1', 1));
  const removeLine = () =>
    onOtherPhone('POST', '/carrinhos/alterQuantidade', {
      carrinhoId: cart?._id,
      produtoCarrinhoId: cart?.lines.at(-1)?._id,
      quantidade: 0,
    });
  await openAs('0001');
  await openCart(page);
  const card = sandbox.db.cards.get(idOf('f2', 2));
  await choosePayment(page, { sigla: 'GATEWAY', pagamentoOnline: true, cartao: card }, 0);
  await expect(page.getByRole('button', { name: /forma de pagamento/ })).toContainText('0937');

  // Opening the cards anew.
  await onOtherPhone('DELETE', `/usuarios/remove-cartao/${idOf('f2', 2)}`);
  await openPicker(page);
  await expect(dialog(page).getByText('Cartão da família')).toBeHidden();
  await pressBack(page);
  await expect(page.getByRole('button', { name: /forma de pagamento/ })).toContainText('selecionar');

  // Coming back to the app.
  await pressBack(page);
  await expectHome(page);
  const openCarts = (items: number) => page.getByRole('button', { name: `Carrinhos abertos: ${items} itens` });
  await expect(openCarts(17)).toBeVisible();
  await removeLine();
  await leaveAndReturn(phone);
  await expect(openCarts(16)).toBeVisible();

  // Pulling down.
  await removeLine();
  await pullToReload(page);
  await expect(openCarts(15)).toBeVisible();
});

test('an order that was paid on another phone is not paid again', async ({ page, phone, sandbox, openAs }) => {
  const payOnOtherPhone = (code: string) => {
    const order = sandbox.db.orders.find(({ codigo }) => codigo === code);
    if (order) setOrderStatus(sandbox.db, order, 'AGUARDANDO_APROVACAO');
  };
  const openOrder = async (code: string) => {
    await phone('push.open', orderPush(code));
    await expect(page.getByText(`Pedido #${code}`)).toBeVisible();
  };
  await openAs('0001');
  await expectHome(page);

  await openOrder('PIXP01');
  payOnOtherPhone('PIXP01');
  await page.getByText('Realizar o pagamento').click();
  await expect(page.getByText('Pendente', { exact: true })).toBeVisible();
  await expect.poll(() => routeOnShow(page)).toBe('meuPedido');

  await openOrder('NUPA01');
  await page.getByText('Realizar o pagamento').click();
  await expect(button(page, 'Abrir app do Nubank')).toBeVisible();
  payOnOtherPhone('NUPA01');
  await leaveAndReturn(phone);
  await expect(button(page, 'Abrir app do Nubank')).toBeHidden();
  await expect.poll(() => routeOnShow(page)).toBe('meuPedido');
});

test('nor is one that was paid there before its page has loaded here', async ({ page, sandbox, openAs }) => {
  await openAs('0001');
  await openConfirmation(page, PIX);
  sandbox.rules.add({ path: '/pedidos/usuario/codigo/*', status: 500, times: 0 });
  await confirm(page).click();
  await expect(button(page, 'recarregar')).toBeVisible();
  setOrderStatus(sandbox.db, sandbox.db.orders.all().at(-1)!, 'AGUARDANDO_APROVACAO');
  sandbox.rules.remove();
  await button(page, 'recarregar').click();
  await expect(page.getByText('Cancelar o pedido')).toBeVisible();
  expect(await routeOnShow(page)).toBe('meuPedido');
});

test('an order that was removed on another phone leaves the list once it was pressed', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs('0013');
  await page.getByRole('tab', { name: 'Pedidos' }).click();
  const row = page.getByRole('button', { name: 'UM1301' });
  await expect(row).toBeVisible();
  await askAs(sandbox, '0013', 'POST', '/pedidos/usuario/UM1301/usuario-remover-pedido');
  await row.click();
  await expect(page.getByText('Pedido não encontrado')).toBeVisible();
  await pressBack(page);
  await expect(page.getByText('Seus pedidos aparecerão aqui')).toBeVisible();
});
