import type { Locator, Page } from '@playwright/test';
import type { StoredChat } from '../sandbox/data/chats.ts';
import { replyInChat, sendChatEvent } from '../sandbox/routes/chatEvents.ts';
import { idOf } from '../sandbox/server/ids.ts';
import type { Sandbox } from '../sandbox/server/index.ts';
import { button, expect, expectHome, expectTop, orderPush, type Phone, test, topAtRest } from './app.ts';
import { pressBack } from './backKey.ts';
import { routeOnShow } from './store.ts';

const chatOf = ({ db }: Sandbox, codigo: string) =>
  db.chats.find(({ pedidoCodigo }) => pedidoCodigo === codigo) as StoredChat;
const texts = (chat: StoredChat) => chat.mensagens.map(({ conteudo }) => conteudo);

const rows = (page: Page) => page.locator('[data-message]');
const message = (page: Page, text: string) => rows(page).filter({ has: page.getByText(text, { exact: true }) });
const tick = (page: Page, text: string, name: string) => message(page, text).getByRole('img', { name });
const field = (page: Page) => page.getByPlaceholder('Escreva sua mensagem aqui');

async function write(page: Page, text: string) {
  await field(page).fill(text);
  await field(page).press('Enter');
}

/** Opens the chat as a tap on a push about a new message does. */
async function openChat(page: Page, phone: Phone, codigo: string) {
  await phone('push.open', orderPush(codigo, { newChatMessage: true }));
  await expect.poll(() => routeOnShow(page)).toBe('chat');
}

/** Turns the wheel over the messages until the text is there. */
async function scrollUpTo(page: Page, text: string) {
  await rows(page)
    .last()
    .hover({ force: true, trial: true })
    .catch(() => {});
  await scrollUp(page, message(page, text));
}

async function scrollUp(page: Page, target: Locator) {
  await page.mouse.move(190, 400);
  await expect(async () => {
    await page.mouse.wheel(0, -2000);
    await expect(target).toBeInViewport({ timeout: 200 });
  }).toPass();
}

test('a chat that an order starts greets the place once, and each side sees what the other does', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  await openAs('0001');
  await expectHome(page);
  await phone('push.open', orderPush('APRO01'));
  sandbox.rules.add({ path: '/chat/pusher/auth', status: 500, body: {}, times: 2 });
  await button(page, 'Chat').click();
  await page.getByRole('radio', { name: 'Alterar itens do pedido' }).click();
  await button(page, 'continuar').click();
  const greeting = 'Olá Cantina Dona Nice, quero alterar meu pedido. 😁';
  await expect(tick(page, greeting, 'Enviando')).toBeVisible();
  await expect(tick(page, greeting, 'Lida')).toBeVisible();
  const chat = chatOf(sandbox, 'APRO01');

  sendChatEvent(sandbox.db, chat._id, {
    event: 'DESTINATARIO_ESCREVENDO',
    data: { usuarios: { usuarios: [idOf('f8', 1)] } },
  });
  await expect(page.getByRole('status', { name: 'Digitando' })).toBeVisible();
  replyInChat(sandbox.db, chat, 'Claro! O que muda?');
  await expect(message(page, 'Claro! O que muda?')).toBeVisible();
  await expect(page.getByRole('status', { name: 'Digitando' })).toBeHidden();
  await expect.poll(() => chat.mensagens.at(-1)?.status).toBe('LIDA');

  // After a break the app joins the chat a second time.
  sandbox.db.cutChats(0);
  await expect(async () => {
    await write(page, 'Sem cebola');
    await expect(tick(page, 'Sem cebola', 'Lida').last()).toBeVisible({ timeout: 2000 });
  }).toPass();
  expect(texts(chat).filter((text) => text === greeting)).toHaveLength(1);

  await button(page, 'Voltar').click();
  await expect.poll(() => routeOnShow(page)).toBe('meuPedido');
});

test('what the server refuses is said one by one, and a chat that the place ends can still be read', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  await openAs('0001');
  await expectHome(page);
  await openChat(page, phone, 'APRO02');
  await write(page, '   ');
  await expect(button(page, 'Enviar')).toBeDisabled();
  await write(page, '/erro');
  await expect(tick(page, '/erro', 'Não enviada')).toBeVisible();
  await expect(message(page, '/erro').getByText('Tentar novamente')).toBeHidden();
  await write(page, '/generico');
  const refusal = page.getByText('Não foi possível enviar sua mensagem - Tente novamente mais tarde');
  const fault = page.getByText('O chat está instável - Tente novamente em instantes');
  await refusal.dblclick();
  await expect(fault).toBeVisible();
  await expect(refusal).toBeHidden();

  sendChatEvent(sandbox.db, chatOf(sandbox, 'APRO02')._id, { event: 'CHAT_ENCERRADO_STATUS_PEDIDO' });
  await expect(page.getByText('Conversa finalizada')).toBeVisible();
  await expect(field(page)).toBeHidden();
  await scrollUpTo(page, 'Olá Cantina Dona Nice, quero alterar meu pedido. 😁');
  await button(page, 'Ir para a última mensagem').click();
  await expect(message(page, 'Me avisa da sobremesa? 🍋')).toBeInViewport();
});

test('two hundred messages are read back to the first while new ones come in and move nothing', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  test.slow();
  const chat = chatOf(sandbox, 'APRO02');
  for (let number = 1; number <= 155; number++) replyInChat(sandbox.db, chat, `Recado ${number}`);
  await openAs('0001');
  await expectHome(page);
  await openChat(page, phone, 'APRO02');
  await expect(message(page, 'Recado 155')).toBeInViewport();
  await page.mouse.move(190, 400);
  await page.mouse.wheel(0, -600);
  await expect(button(page, 'Ir para a última mensagem')).toBeVisible();
  const read = message(page, 'Recado 145');
  const top = await topAtRest(read);
  for (let number = 1; number <= 120; number++) replyInChat(sandbox.db, chat, `Novo ${number}`);
  await expect(page.getByRole('status', { name: 'Novas mensagens' })).toHaveText('99');
  await expectTop(read, top);

  await scrollUpTo(page, 'Olá Cantina Dona Nice, quero alterar meu pedido. 😁');
  await expect(rows(page)).toHaveCount(chat.mensagens.length);
  await button(page, 'Ir para a última mensagem').click();
  await expect(message(page, 'Novo 120')).toBeInViewport();
});

test('what both write while the connection is cut is there once when it is back', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  const chat = chatOf(sandbox, 'APRO02');
  await openAs('0001');
  await expectHome(page);
  await openChat(page, phone, 'APRO02');
  await write(page, 'Estou aqui');
  await expect(tick(page, 'Estou aqui', 'Lida')).toBeVisible();

  sandbox.db.cutChats(60_000);
  await page.waitForTimeout(200);
  await write(page, 'Quero a mousse');
  await expect(tick(page, 'Quero a mousse', 'Enviando')).toBeVisible();
  replyInChat(sandbox.db, chat, 'Mando a cocada?');
  sandbox.db.cutChats(0);
  await expect(message(page, 'Mando a cocada?')).toBeVisible();
  await expect(tick(page, 'Quero a mousse', 'Lida')).toBeVisible();
  for (const text of ['Quero a mousse', 'Mando a cocada?']) await expect(message(page, text)).toHaveCount(1);
  expect(texts(chat).slice(-2)).toEqual(['Mando a cocada?', 'Quero a mousse']);

  // What was read while nothing could be sent is told later.
  replyInChat(sandbox.db, chat, 'Já vai');
  await expect(message(page, 'Já vai')).toBeVisible();
  sandbox.db.cutChats(3000);
  await expect.poll(() => chat.mensagens.at(-1)?.status).toBe('LIDA');
  const readings = () => sandbox.log.list({ path: '/pedidos/usuario/codigo/APRO02' }).length;
  const before = readings();
  await pressBack(page);
  await expect.poll(readings).toBeGreaterThan(before);
});

test('a history that does not load comes later, or with a press, and each order has its own chat', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  const chat = chatOf(sandbox, 'APRO02');
  for (let number = 1; number <= 100; number++) replyInChat(sandbox.db, chat, `Recado ${number}`);
  const failHistory = () => sandbox.rules.add({ path: '/chat/*/history', status: 500, body: {}, times: 0 });
  const failure = page.getByText('Não foi possível carregar as mensagens.');
  failHistory();
  await openAs('0001');
  await expectHome(page);
  await openChat(page, phone, 'APRO02');
  await expect(failure).toBeVisible();
  // The chat asks for the newest messages by itself. Older ones wait for the person.
  sandbox.rules.remove();
  await expect(message(page, 'Recado 100')).toBeInViewport();
  failHistory();
  await scrollUp(page, failure);
  sandbox.rules.remove();
  await button(page, 'recarregar').click();
  await scrollUpTo(page, 'Olá Cantina Dona Nice, quero alterar meu pedido. 😁');

  await openChat(page, phone, 'APRO04');
  await expect(page.getByRole('heading', { name: 'Empório da Esquina' })).toBeVisible();
  await expect(message(page, 'Combinado!')).toBeVisible();
  await expect(message(page, 'Recado 100')).toBeHidden();
  await expect(button(page, 'Ligar para o estabelecimento')).toBeHidden();
});
