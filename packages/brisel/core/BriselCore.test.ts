import { settings } from '@/platform/settings';
import type { ChatMessageItem, ChatMessageRecord, ChatObject } from '@/records';
import type { StoredChat } from '../../../sandbox/data/chats';
import { replyInChat, sendChatEvent } from '../../../sandbox/routes/chatEvents';
import { type Sandbox, startSandbox } from '../../../sandbox/server';
import { idOf } from '../../../sandbox/server/ids';
import { settingsFor } from '../../../sandbox/server/settings';
import { askAs } from '../../../sandbox/testing';
import { BriselNativeCore } from './BriselNativeCore';

const ANA = 'a10000000000000000000001';
const CANTINA = 'b10000000000000000000001';

let sandbox: Sandbox;
let session: ChatObject;
let chat: StoredChat;
let core: BriselNativeCore;
let shown: ChatMessageItem[];
let hasMore: boolean;
let tests = 0;

const joined = jest.fn();
const refused = jest.fn();
const pageLost = jest.fn();

beforeEach(async () => {
  jest.clearAllMocks();
  sandbox = await startSandbox();
  Object.assign(settings, settingsFor(sandbox.url));
  // What could not be sent is kept for a chat, so each test has one of its own.
  const { chats } = sandbox.db;
  chat = chats.get(idOf('f3', 1)) as StoredChat;
  chats.delete(chat._id);
  chat._id = idOf('f3', 100 + ++tests);
  chats.set(chat._id, chat);
  const path = `/chat/${ANA}/${CANTINA}/verify-chat-open?pedidoCodigo=APRO02`;
  session = (await askAs<{ data: ChatObject }>(sandbox, '0001', 'POST', path)).body.data;
  shown = [];
});
afterEach(async () => {
  core.close();
  await sandbox.close();
});

function join(credentials = {}) {
  const { _id: userId, externalId: externalUserId, lastAccessToken: accessToken } = session.usuario;
  core = new BriselNativeCore({ apiToken: 'user-0001', accessToken, userId, externalUserId, ...credentials });
  core.connectChat({
    chatId: session.chat._id,
    onSuccessfulConnection: joined,
    onErrorConnection: refused,
    onError: pageLost,
    onMessagesUpdate(messages, hasMoreMessages) {
      shown = messages;
      hasMore = hasMoreMessages;
    },
  });
}

async function until(holds: () => boolean) {
  const end = Date.now() + 15_000;
  while (!holds()) {
    if (Date.now() > end) throw new Error(`Waited in vain for ${holds}`);
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
}

const openChat = async () => {
  join();
  await until(() => joined.mock.calls.length === 1 && shown.length === 30);
};
const texts = () => shown.map(({ mensagem }) => mensagem.conteudo);
const newest = () => shown[0]?.mensagem;
const stored = () => chat.mensagens.map(({ conteudo }) => conteudo);

test('a message is registered, then read, and one that the server refuses cannot be sent again', async () => {
  await openChat();
  core.sendMessage('Pode ser a mousse!', session.chat);
  expect(newest()).toMatchObject({ status: 'PENDENTE', _id: expect.stringMatching(/^[0-9a-f]{24}$/) });
  await until(() => newest()?.status === 'REGISTRADA');
  await until(() => newest()?.status === 'LIDA');

  core.sendMessage('/erro', session.chat);
  await until(() => newest()?.status === 'FALHA');
  expect(newest()?.isResendAllowed).toBe(false);
  expect(stored()).not.toContain('/erro');
});

test('the oldest message is reached while new ones keep coming, and each is there once', async () => {
  await openChat();
  for (let number = 1; number <= 70; number++) replyInChat(sandbox.db, chat, `Nova ${number}`);
  await until(() => shown.length === 100);
  while (hasMore) await core.getNextMessagesPage();
  expect(texts()).toEqual(stored().reverse());
});

const saying = (text: string) => shown.filter(({ mensagem }) => mensagem.conteudo === text);

/** Also the messages that were sent before the app noticed the break: they have never arrived. */
const allFailed = (text: string, count: number) =>
  until(() => saying(text).length === count && saying(text).every(({ mensagem }) => mensagem.status === 'FALHA'));

async function sendAgain(text: string, count: number) {
  await allFailed(text, count);
  for (const item of saying(text)) core.resendMessage(item);
  await until(() => saying(text).every(({ mensagem }) => mensagem.status === 'LIDA'));
  expect(stored().filter((one) => one === text)).toHaveLength(count);
}

test('what both wrote while the connection was cut is there once, and nothing is lost', async () => {
  await openChat();
  core.sendMessage('Chegou?', session.chat);
  sandbox.db.cutChats(2500);
  await until(() => core.sendMessage('Alô?', session.chat).mensagem.status === 'FALHA');
  const unsent = saying('Alô?');
  expect(newest()).toMatchObject({ status: 'FALHA', isResendAllowed: true });
  core.resendMessage(shown[0] as ChatMessageItem);
  expect(newest()?.status).toBe('FALHA');
  for (let number = 1; number <= 40; number++) replyInChat(sandbox.db, chat, `Perdida ${number}`);

  await until(() => joined.mock.calls.length === 2 && texts().includes('Perdida 1'));
  expect(texts().filter((text) => text.startsWith('Perdida'))).toHaveLength(40);
  await sendAgain('Alô?', unsent.length);
  expect(texts().filter((text) => text === 'Chegou?')).toHaveLength(1);
});

test('what the place read while the connection was cut is known, however much it has written since', async () => {
  const isOwn = ({ sender }: ChatMessageRecord) => sender._id === session.usuario._id;
  const own = chat.mensagens.slice(-30).find(isOwn) as ChatMessageRecord;
  own.status = 'REGISTRADA';
  await openChat();
  const status = () => shown.find(({ mensagem }) => mensagem._id === own._id)?.mensagem.status;
  expect(status()).toBe('REGISTRADA');
  sandbox.db.cutChats(500);
  own.status = 'LIDA';
  for (let number = 1; number <= 40; number++) replyInChat(sandbox.db, chat, `Perdida ${number}`);
  await until(() => status() === 'LIDA');
});

test('a message that could not leave is still there for whoever comes back to the chat', async () => {
  await openChat();
  sandbox.db.cutChats(0);
  await until(() => core.sendMessage('Sem talher', session.chat).mensagem.status === 'FALHA');
  const count = saying('Sem talher').length;
  const comeBack = () => {
    core.close();
    joined.mockClear();
    shown = [];
    join();
  };
  comeBack();
  await until(() => joined.mock.calls.length > 0);
  await allFailed('Sem talher', count);
  // Sent again into a connection whose end the app has not noticed yet, they are lost once more.
  sandbox.db.cutChats(0);
  for (const item of saying('Sem talher')) core.resendMessage(item);
  expect(newest()?.status).toBe('PENDENTE');
  comeBack();
  await sendAgain('Sem talher', count);
});

test('a message that arrived at the second try has its place for whoever comes back, whatever marks it carries', async () => {
  const [first] = chat.mensagens;
  Object.assign(first as ChatMessageRecord, { isResendAllowed: true });
  await openChat();
  while (hasMore) await core.getNextMessagesPage();
  core.close();
  joined.mockClear();
  shown = [];
  await openChat();
  while (hasMore) await core.getNextMessagesPage();
  expect(texts()).toEqual(stored().reverse());
});

test('a page that fails is told and asked for again; one that arrives after leaving is dropped', async () => {
  const path = '/chat/*/history';
  sandbox.rules.add({ path, status: 500, body: { message: 'fora do ar' } });
  join({ accessToken: 'wrong' });
  await until(() => refused.mock.calls.length === 1 && pageLost.mock.calls.length === 1);
  expect(pageLost.mock.calls[0][0].message).toBe('Erro ao buscar mensagens: fora do ar');
  await core.getNextMessagesPage();
  expect(shown).toHaveLength(30);

  sandbox.rules.add({ path, delayMs: 300 });
  const page = core.getNextMessagesPage();
  core.close();
  await page;
  expect(shown).toHaveLength(30);
  expect(sandbox.log.list({ path }).map(({ query }) => query.offset)).toEqual(['0', '0', '30']);
});

test('typing and leaving are told once, and older messages can still be read after the end', async () => {
  const heard: [string, unknown][] = [];
  const { announce } = sandbox.db;
  await openChat();
  sandbox.db.announce = (channel, event, data) => {
    heard.push([event, data]);
    announce(channel, event, data);
  };
  const { _id } = session.usuario;
  core.setIsWriting();
  await until(() => heard.length === 1);
  expect(heard).toEqual([['DESTINATARIO_ESCREVENDO', { usuarios: { usuarios: [_id] } }]]);
  sendChatEvent(sandbox.db, chat._id, { event: 'CHAT_ENCERRADO_INATIVIDADE' });
  core.disconnectChat();
  expect(() => core.sendMessage('Oi', session.chat)).toThrow("Channel hasn't been initialized yet.");
  await core.getNextMessagesPage();
  expect(shown).toHaveLength(45);
});
