import type { Page } from '@playwright/test';
import { idOf } from '../sandbox/server/ids.ts';
import type { Sandbox } from '../sandbox/server/index.ts';
import { expect, type Phone, recorded, test } from './app.ts';
import { button, dialog } from './checkout.ts';
import { routeOnShow } from './store.ts';

/** As a tap on a push about it does. */
async function openOrder(page: Page, phone: Phone, codigo: string, additionalData = {}) {
  await expect(page.getByRole('heading', { name: 'estabelecimentos' })).toBeVisible();
  await phone('push.open', { launchURL: `tarvodelivery://${idOf('a1', 1)}/pedido/${codigo}`, additionalData });
}

const calls = ({ log }: Sandbox) => log.list({ path: '/analytics/ligar-para-place/*' }).map(({ body }) => body);
const dialled = async (page: Page) =>
  (await recorded(page, 'opened')).filter((address) => String(address).startsWith('tel:'));

test('the first contact about an order asks for its reason, which then opens a chat and goes with calls', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  const order = sandbox.db.orders.find(({ codigo }) => codigo === 'APRO01');
  const place = sandbox.db.places.get(order?.placeId ?? '');
  await openAs('0001');
  await openOrder(page, phone, 'APRO01');
  await button(page, 'Chat').click();
  await expect(button(page, 'continuar')).toBeDisabled();
  await page.getByRole('radio', { name: 'Pedido atrasado' }).click();
  await button(page, 'Fechar').click();
  await button(page, 'Telefone').click();
  await expect(button(page, 'continuar')).toBeDisabled();
  await page.getByRole('radio', { name: 'Alterar itens do pedido' }).click();
  expect(await dialled(page)).toEqual([]);
  await button(page, 'continuar').click();
  await expect.poll(() => dialled(page)).toEqual([`tel:${place?.celular}`]);
  await expect.poll(() => calls(sandbox)).toEqual([{ screen: 'pedido', motivo: 'Quero alterar meu pedido' }]);

  sandbox.rules.add({ path: '/chat/start-chat', status: 500, body: {} });
  await button(page, 'Chat').click();
  await expect.poll(() => sandbox.log.list({ path: '/chat/start-chat' })).toHaveLength(1);
  await button(page, 'Chat').click();
  await expect.poll(() => routeOnShow(page)).toBe('chat');
  expect(sandbox.log.list({ path: '/analytics/chat-pedido/*' }).at(-1)?.body).toEqual({
    screen: 'pedido',
    motivo: 'Quero alterar meu pedido',
    municipioId: place?.municipioId,
    placeId: place?._id,
  });
});

test('an open chat shows what is new in it, and opens from a push about a message', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  await openAs('0001');
  await openOrder(page, phone, 'APRO02');
  await expect(button(page, 'Chat, 12 mensagens novas')).toBeVisible();
  await button(page, 'Telefone').click();
  await expect.poll(() => calls(sandbox)).toEqual([{ screen: 'pedido' }]);
  await phone('push.open', {
    launchURL: `tarvodelivery://${idOf('a1', 1)}/pedido/APRO02`,
    additionalData: { newChatMessage: true },
  });
  await expect.poll(() => routeOnShow(page)).toBe('chat');
});

test('an order that nobody has looked at yet leads to a call with its reason', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  await openAs('0001');
  await openOrder(page, phone, 'AGUA01');
  await button(page, 'Ligar para o estabelecimento').click();
  await expect(page.getByRole('heading', { name: 'Falar com cantina dona nice' })).toBeVisible();
  const call = button(page, 'Ligar para o estabelecimento').last();
  await call.click();
  await expect(page.getByText('Por favor, selecione o motivo do contato.')).toBeVisible();
  await page.getByRole('radio', { name: 'O meu pedido veio errado' }).click();
  await call.click();
  await expect.poll(() => routeOnShow(page)).toBe('meuPedido');
  expect(await dialled(page)).toEqual([expect.stringMatching(/^tel:\+55\d{11}$/)]);
  expect(calls(sandbox)).toEqual([{ screen: 'MeuPedidoScreen', motivo: 'O meu pedido veio errado' }]);
});

test('a place without a number is not called, and the person hears why', async ({ page, sandbox, phone, openAs }) => {
  await openAs('0001');
  await openOrder(page, phone, 'APRO04');
  await button(page, 'Telefone').click();
  await expect(page.getByText('Este estabelecimento não informou um telefone')).toBeVisible();
  await expect(dialog(page)).toBeHidden();
  expect(await dialled(page)).toEqual([]);
  expect(calls(sandbox)).toEqual([]);
});
