import type { AddressInfo } from 'node:net';
import { type WebSocket, WebSocketServer } from 'ws';
import { settings } from '@/platform/settings';
import type { ChatMessageItem, ChatMessageRecord, ChatObject } from '@/records';
import { pause } from '@/services/inTime';
import type { StoredChat } from '../../../sandbox/data/chats';
import { replyInChat, sendChatEvent } from '../../../sandbox/routes/chatEvents';
import { type Sandbox, startSandbox } from '../../../sandbox/server';
import { idOf } from '../../../sandbox/server/ids';
import { settingsFor } from '../../../sandbox/server/settings';
import { askAs } from '../../../sandbox/testing';
import { BriselNativeCore } from './BriselNativeCore';

const ANA = idOf('a1', 1);
const CANTINA = idOf('b1', 1);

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
  hurry();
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
  jest.restoreAllMocks();
  core.close();
  await sandbox.close();
});

/** All pauses of the app and of the place take a tenth of their time. */
function hurry() {
  const { setTimeout: wait } = globalThis;
  const sooner = (run: () => void, ms = 0) => wait(run, ms / 10);
  jest.spyOn(globalThis, 'setTimeout').mockImplementation(sooner as typeof setTimeout);
}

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
    await pause(20);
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

test('what the person has written on another phone is there after another look', async () => {
  await openChat();
  const { _id: userId, lastAccessToken: accessToken } = session.usuario;
  const otherPhone = new BriselNativeCore({ apiToken: 'user-0001', accessToken, userId });
  otherPhone.connectChat({ chatId: session.chat._id, onMessagesUpdate() {} });
  otherPhone.sendMessage('Estou na portaria', session.chat);
  await until(() => stored().includes('Estou na portaria'));
  otherPhone.close();
  core.sendMessage('Pode subir', session.chat);
  core.lookAgain();
  await until(() => texts().includes('Estou na portaria'));
  await until(() => newest()?.status !== 'PENDENTE');
  expect(stored().filter((text) => text === 'Pode subir')).toHaveLength(1);
});

test('the oldest message is reached while new ones keep coming, and each is there once', async () => {
  await openChat();
  for (let number = 1; number <= 70; number++) replyInChat(sandbox.db, chat, `Nova ${number}`);
  await until(() => shown.length === 100);
  while (hasMore) await core.getNextMessagesPage();
  expect(texts()).toEqual(stored().reverse());
});

const AUTHORISATION = '/chat/pusher/auth';
const saying = (text: string) => shown.find(({ mensagem }) => mensagem.conteudo === text)?.mensagem;

/** Waits for the ticks of what the person wrote, then compares what both sides have. */
async function expectEachOnce(...written: string[]) {
  await until(() => written.every((text) => saying(text)?.status === 'LIDA'));
  while (hasMore) await core.getNextMessagesPage();
  expect(texts().sort()).toEqual(stored().sort());
  expect(stored()).toEqual(expect.arrayContaining(written));
  expect(new Set(stored()).size).toBe(stored().length);
}

const FAILURES = [
  ['fails once', { status: 500, body: {} }],
  ['gets lost several times', { drop: true, times: 3 }],
  ['is never answered', { held: true }],
] as const;

test.each(FAILURES)('an authorisation that %s at the opening keeps no message from either side', async (_, failure) => {
  sandbox.rules.add({ path: AUTHORISATION, ...failure });
  join();
  core.sendMessage('Quero alterar meu pedido', session.chat);
  expect(newest()?.status).toBe('PENDENTE');
  await until(() => refused.mock.calls.length > 0 && shown.length > 30);
  replyInChat(sandbox.db, chat, 'Pode falar!');
  await expectEachOnce('Quero alterar meu pedido');
  expect(texts()).toContain('Pode falar!');
});

test.each(FAILURES)('nor does one that %s after a break', async (_, failure) => {
  await openChat();
  sandbox.rules.add({ path: AUTHORISATION, ...failure });
  core.sendMessage('Chegou?', session.chat);
  sandbox.db.cutChats(200);
  const written = ['Alô 1', 'Alô 2', 'Alô 3', 'Alô 4'];
  for (const text of written) {
    // The first ones are sent into a connection whose end the app has not noticed yet.
    core.sendMessage(text, session.chat);
    await pause(300);
  }
  for (let number = 1; number <= 40; number++) replyInChat(sandbox.db, chat, `Perdida ${number}`);
  await expectEachOnce('Chegou?', ...written);
});

test('whoever writes does not wait for the next try', async () => {
  sandbox.rules.add({ path: AUTHORISATION, status: 500, body: {}, times: 4 });
  join();
  for (let tries = 1; tries <= 4; tries++) {
    await until(() => refused.mock.calls.length === tries);
    core.sendMessage(`Alô ${tries}`, session.chat);
  }
  await until(() => joined.mock.calls.length === 1);
  await expectEachOnce('Alô 1', 'Alô 2', 'Alô 3', 'Alô 4');
});

test('who is refused sends nothing, and can try again', async () => {
  const refusal = { path: AUTHORISATION, status: 403, body: {} };
  sandbox.rules.add(refusal);
  join();
  core.sendMessage('Oi', session.chat);
  await until(() => saying('Oi')?.status === 'FALHA');
  expect(saying('Oi')?.isResendAllowed).toBe(true);

  // The service itself may refuse a signature, too.
  sandbox.rules.add({ path: AUTHORISATION, status: 200, body: { auth: 'local:wrong' } });
  expect(core.sendMessage('Alguém?', session.chat).mensagem).toMatchObject({ status: 'FALHA', isResendAllowed: true });
  await until(() => refused.mock.calls.length === 2);
  for (const text of ['Oi', 'Alguém?']) core.resendMessage({ mensagem: saying(text) as ChatMessageRecord });
  await expectEachOnce('Oi', 'Alguém?');
});

test('without a connection a message fails at once, and leaves by itself after one more press', async () => {
  await openChat();
  sandbox.db.cutChats(60_000);
  await until(() => refused.mock.calls.length > 0);
  const unsent = core.sendMessage('Sem talher', session.chat);
  expect(unsent.mensagem).toMatchObject({ status: 'FALHA', isResendAllowed: true });
  core.resendMessage(unsent);
  core.resendMessage(unsent);
  expect(newest()?.status).toBe('PENDENTE');
  sandbox.db.cutChats(0);
  await expectEachOnce('Sem talher');
});

test('a service that turns the app away is asked again by the next press', async () => {
  const service = new WebSocketServer({ port: 0 });
  const turnAway = jest.fn((socket: WebSocket) => socket.close(4004));
  service.on('connection', turnAway);
  settings.CHAT_HOST = `http://127.0.0.1:${(service.address() as AddressInfo).port}`;
  join();
  core.sendMessage('Oi', session.chat);
  await until(() => newest()?.status === 'FALHA');
  core.resendMessage(shown[0] as ChatMessageItem);
  expect(newest()?.status).toBe('PENDENTE');
  await until(() => newest()?.status === 'FALHA');
  expect(turnAway).toHaveBeenCalledTimes(2);
  service.close();
});

test('all that was missed is found, also when the history fails first and newer messages come in', async () => {
  for (const mensagem of chat.mensagens) mensagem.status = 'LIDA';
  await openChat();
  sandbox.db.cutChats(0);
  for (let number = 1; number <= 40; number++) replyInChat(sandbox.db, chat, `Perdida ${number}`);
  sandbox.rules.add({ path: '/chat/*/history', status: 500, body: {} });
  await until(() => joined.mock.calls.length === 2);
  replyInChat(sandbox.db, chat, 'E agora?');
  await until(() => texts().includes('Perdida 1'));
  expect(texts().filter((text) => text.startsWith('Perdida'))).toHaveLength(40);
});

test('a history that keeps failing is asked for less and less often, however often the chat is joined', async () => {
  await openChat();
  const path = '/chat/*/history';
  sandbox.rules.add({ path, status: 500, body: {}, times: 0 });
  for (let joinings = 2; joinings <= 5; joinings++) {
    sandbox.db.cutChats(0);
    await until(() => joined.mock.calls.length === joinings);
  }
  const before = sandbox.log.list({ path }).length;
  await pause(15_000);
  const tries = sandbox.log.list({ path }).length - before;
  expect(tries).toBeGreaterThan(1);
  expect(tries).toBeLessThan(7);
  sandbox.rules.remove();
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

test('a look reads a long history no further than it must', async () => {
  for (let number = 1; number <= 200; number++) replyInChat(sandbox.db, chat, `Antiga ${number}`);
  const own = chat.mensagens.at(-28) as ChatMessageRecord;
  Object.assign(own, { sender: session.usuario, status: 'REGISTRADA' });
  await openChat();
  for (let number = 1; number <= 5; number++) replyInChat(sandbox.db, chat, `Nova ${number}`);
  await until(() => newest()?.conteudo === 'Nova 5');
  own.status = 'LIDA';
  sandbox.log.clear();
  core.lookAgain();
  await until(() => shown.find(({ mensagem }) => mensagem._id === own._id)?.mensagem.status === 'LIDA');
  const offsets = sandbox.log.list({ path: '/chat/*/history' }).map(({ query }) => Number(query.offset));
  expect(Math.max(...offsets)).toBe(30);
});

test('what could not leave waits for whoever comes back to the chat, and leaves once', async () => {
  const comeBack = () => {
    core.close();
    shown = [];
    join();
  };
  const failing = { path: AUTHORISATION, status: 500, body: {}, times: 0 };
  sandbox.rules.add(failing);
  join();
  core.sendMessage('Sem talher', session.chat);
  comeBack();
  expect(texts()).toEqual(['Sem talher']);
  sandbox.rules.remove();
  await until(() => saying('Sem talher')?.status === 'LIDA');

  // This message is lost: the app has not noticed yet that the connection has ended.
  sandbox.db.cutChats(0);
  core.sendMessage('E sem sal', session.chat);
  comeBack();
  await expectEachOnce('Sem talher', 'E sem sal');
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
