import type { ChatMessageItem, ChatMessageRecord, ChatRecord } from '@/records';
import { randomFrom } from '@/testing/randomFrom';
import { messageIn, personInChat, placeInChat, type StoredChat } from '../../../sandbox/data/chats';
import { endChat, replyInChat } from '../../../sandbox/routes/chatEvents';
import { createDatabase, type Database } from '../../../sandbox/server/database';
import { idOf } from '../../../sandbox/server/ids';
import { MINUTE, SECOND, timeAt } from '../../../sandbox/server/time';
import { BriselNativeCore } from './BriselNativeCore';
import { BreakingLine } from './testing/BreakingLine';

let chance: ReturnType<typeof randomFrom>;
let db: Database;
let chat: StoredChat;
let line: BreakingLine;
/** None while the person is away. */
let core: BriselNativeCore | undefined;
let shown: ChatMessageItem[];
let hasMore: boolean;
let joinings: number;
let written: string[];
let failed: Set<string>;
let runs = 0;

const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

function begin(seed: number) {
  jest.useFakeTimers({ now: new Date('2027-01-05T15:00:00.000Z'), doNotFake: ['nextTick', 'queueMicrotask'] });
  chance = randomFrom(seed);
  jest.spyOn(Math, 'random').mockImplementation(chance.next);
  db = createDatabase(0, 0);
  const { mensagens, ...seeded } = db.chats.get(idOf('f3', 1)) as StoredChat;
  // What could not be sent is kept for a chat, so each run has one of its own.
  const _id = idOf('f3', 100 + ++runs);
  chat = db.chats.set(_id, { ...seeded, _id, mensagens: mensagens.slice(0, chance.upTo(mensagens.length)) });
  line = new BreakingLine(db, chat);
  joinings = 0;
  written = [];
  failed = new Set();
  open();
}

afterEach(async () => {
  core?.close();
  await pass(SECOND);
  jest.useRealTimers();
  jest.restoreAllMocks();
});

function open() {
  shown = [];
  const opened = new BriselNativeCore({ apiToken: 'user-0001', accessToken: 'chat-1', userId: personInChat(chat)._id });
  opened.connectChat({
    chatId: chat._id,
    onSuccessfulConnection() {
      joinings += 1;
    },
    onMessagesUpdate(messages, hasMoreMessages) {
      shown = messages;
      hasMore = hasMoreMessages;
      for (const { mensagem } of messages) if (mensagem.status === 'FALHA') failed.add(mensagem.conteudo);
    },
  });
  opened.on('CHAT_ENCERRADO_INATIVIDADE', () => {
    opened.disconnectChat();
    opened.lookAgain();
  });
  core = opened;
}

function write() {
  if (!core) return;
  const text = `Eu ${written.length + 1}`;
  written.push(text);
  core.sendMessage(text, { _id: chat._id, usuarios: [personInChat(chat), placeInChat(chat)] } as ChatRecord);
}

function sendAgain() {
  const item = shown.find(({ mensagem }) => mensagem.isResendAllowed);
  if (item) core?.resendMessage(item);
}

function leaveForAWhile() {
  if (!core) return;
  core.close();
  core = undefined;
  setTimeout(open, chance.upTo(chance.oneOf([SECOND, MINUTE])));
}

const reply = () => replyInChat(db, chat, `Loja ${chat.mensagens.length}`);

/** More than a page of the history holds. */
function missManyReplies() {
  line.cut(10 * SECOND);
  for (let at = 1; at <= 40; at++) setTimeout(reply, at * 200);
}

/** No event tells this phone of such a message. */
function writeOnAnotherPhone() {
  const _id = db.nextId('f6');
  const [conteudo, createdAt] = [`Outro ${chat.mensagens.length}`, timeAt(Date.now())];
  chat.mensagens.push(messageIn(chat, { _id, conteudo, createdAt, status: 'REGISTRADA', isFromPlace: false }));
}

const outage = () => chance.upTo(chance.oneOf([3 * SECOND, 90 * SECOND]));

function troubleRequests() {
  line.troubles = { history: chance.oneOf([0, chance.next()]), authorisation: chance.oneOf([0, chance.next()]) };
}

const EVENTS: [times: number, event: () => void][] = [
  [40, write],
  [8, sendAgain],
  [4, () => core?.lookAgain()],
  [3, () => hasMore && core?.getNextMessagesPage()],
  [5, leaveForAWhile],
  [3, writeOnAnotherPhone],
  [25, reply],
  [1, missManyReplies],
  [3, () => line.cut(outage())],
  [3, () => line.cut(outage(), true)],
  [2, () => line.hold(chance.upTo(40 * SECOND))],
  [6, troubleRequests],
];
const LOTS = EVENTS.flatMap(([times, event]) => Array.from({ length: times }, () => event));

/** `CHAT_SEEDS=1000-1299` plays other seeds. */
const [first = 1, last = first] = (process.env.CHAT_SEEDS ?? '1-3').split('-').map(Number);
const SEEDS = Array.from({ length: last - first + 1 }, (_, at) => first + at);

test.each(SEEDS)('whatever breaks, both sides have all messages in the order of writing (seed %i)', async (seed) => {
  begin(seed);
  for (const end = Date.now() + MINUTE + chance.upTo(7 * MINUTE); Date.now() < end; ) {
    setTimeout(chance.oneOf(LOTS));
    await pass(1 + chance.upTo(chance.oneOf([SECOND, 2 * SECOND, 15 * SECOND])));
  }
  if (chance.upTo(2) === 0) endChat(db, chat, 'CHAT_ENCERRADO_INATIVIDADE');
  line.troubles = { history: 0, authorisation: 0 };
  await pass(5 * MINUTE);
  core?.lookAgain();
  await pass(MINUTE);

  const hasNotFailed = (text: string) => !failed.has(text);
  const received = chat.mensagens.map(({ conteudo }) => conteudo).filter((text) => text.startsWith('Eu '));
  expect(received.filter(hasNotFailed)).toEqual(written.filter(hasNotFailed));

  const listOf = (messages: ChatMessageRecord[]) =>
    messages.filter(({ status }) => status !== 'FALHA').map(({ conteudo, status }) => `${conteudo}: ${status}`);
  for (;;) {
    const onPhone = listOf(shown.map(({ mensagem }) => mensagem).reverse());
    const onServer = listOf(chat.mensagens);
    expect(onPhone).toEqual(hasMore ? onServer.slice(-onPhone.length) : onServer);
    if (!hasMore) return;
    core?.getNextMessagesPage();
    await pass(MINUTE);
  }
});

test('without a history, what left before a break fails after 20 seconds, and only then the rest leaves', async () => {
  begin(0);
  await pass(MINUTE);
  line.cut(0, true);
  write();
  globalThis.fetch = () => Promise.reject(new Error('Lost'));
  while (joinings < 2) await pass(SECOND);
  write();
  const own = () => shown.slice(0, 2).map(({ mensagem }) => mensagem);
  await pass(15 * SECOND);
  expect(own()).toMatchObject([{ status: 'PENDENTE' }, { status: 'PENDENTE' }]);
  await pass(10 * SECOND);
  expect(own()).toMatchObject([{ status: 'LIDA' }, { status: 'FALHA', isResendAllowed: true }]);
  expect(chat.mensagens.at(-1)).toMatchObject({ conteudo: 'Eu 2' });
});

test('a line that dies without a word is noticed within half a minute', async () => {
  begin(0);
  await pass(MINUTE);
  line.cut(0, true);
  await pass(33 * SECOND);
  expect(joinings).toBe(2);
});

test.each([
  ['a new message connects at once', write, 3],
  ['a press on an old one connects at once', sendAgain, 3],
  ['the chat connects by itself within half a minute', () => {}, 30],
])('after an outage %s', async (_, ask, seconds) => {
  begin(0);
  await pass(MINUTE);
  line.cut(52 * SECOND);
  await pass(30 * SECOND);
  write();
  await pass(22 * SECOND);
  ask();
  await pass(seconds * SECOND);
  expect(joinings).toBe(2);
});
