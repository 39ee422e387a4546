/*
 * Runs the live side of a chat: takes what the app sends over the channel, updates the stored
 * messages and announces the outcome on the same channel. A sent message is checked, stored,
 * confirmed as registered and a second later marked as read; then its text either runs as a
 * command or may get an automatic answer. Developers reach the same steps through `sendChatEvent`.
 * Stored state changes before the event goes out, so whoever reacts to an event finds the chat
 * already up to date.
 */
import type {
  ChatErrorEvent,
  ChatMessageItem,
  ChatMessageRecord,
  ChatMessageStatus,
  ChatTypingEvent,
} from '../../src/records/chat';
import type { Id } from '../../src/records/common';
import { channelOf, messageIn, personInChat, placeInChat, type StoredChat } from '../data/chats.ts';
import type { Database } from '../server/database.ts';
import { SECOND, timeAt } from '../server/time.ts';

type ChatEnding = 'CHAT_ENCERRADO_INATIVIDADE' | 'CHAT_ENCERRADO_USUARIO' | 'CHAT_ENCERRADO_STATUS_PEDIDO';

/**
 * Typed by the person, each of these ends the chat for a different reason.
 */
const ENDING_COMMANDS: Record<string, ChatEnding> = {
  '/inativo': 'CHAT_ENCERRADO_INATIVIDADE',
  '/fim': 'CHAT_ENCERRADO_USUARIO',
  '/pedido': 'CHAT_ENCERRADO_STATUS_PEDIDO',
};

const tell = (db: Database, chat: StoredChat, event: string, data: unknown) =>
  db.announce(channelOf(chat._id), event, data);

/** Later, unless the process ends before: a waiting answer does not keep it alive. */
const after = (ms: number, run: () => void) => void setTimeout(run, ms).unref();

/** Ends the chat, which also makes its evaluation due. */
export function endChat(db: Database, chat: StoredChat, ending: ChatEnding): void {
  chat.status = 'ENCERRADO';
  const order = db.orders.find(({ codigo }) => codigo === chat.pedidoCodigo);
  // `??=` keeps an evaluation that already exists, so a rating once given isn't asked for again.
  if (order) order.chatEvaluation ??= { answerStatus: 'AWAITING' };
  tell(db, chat, ending, {});
}

/** The place writes. */
export function replyInChat(db: Database, chat: StoredChat, conteudo: string): void {
  // REGISTRADA counts as unread; it becomes LIDA when the app reports having read this message.
  const mensagem = messageIn(chat, {
    _id: db.nextId('f9'),
    conteudo,
    createdAt: timeAt(Date.now()),
    status: 'REGISTRADA',
    isFromPlace: true,
  });
  chat.mensagens.push(mensagem);
  tell(db, chat, 'MENSAGEM_RECEBIDA', { mensagem } satisfies ChatMessageItem);
}

function showTyping(db: Database, chat: StoredChat, usuarios: Id[]): void {
  tell(db, chat, 'DESTINATARIO_ESCREVENDO', { usuarios: { usuarios } } satisfies ChatTypingEvent);
}

/**
 * Puts a changed copy at the same index, so the order of messages holds. An unknown id is passed
 * over without an event.
 */
function setStatus(db: Database, chat: StoredChat, messageId: Id, status: ChatMessageStatus, event: string): void {
  const at = chat.mensagens.findIndex(({ _id }) => _id === messageId);
  const known = chat.mensagens[at];
  if (!known) return;
  const mensagem = { ...known, status, updatedAt: timeAt(Date.now()) };
  chat.mensagens[at] = mensagem;
  tell(db, chat, event, { mensagem } satisfies ChatMessageItem);
}

const ANSWERS = [
  'Oi! Recebi sua mensagem, já vou verificar aqui 😊',
  'Combinado, pode deixar com a gente.',
  'Certo! Qualquer novidade eu te aviso por aqui.',
];

/** Where orders move by themselves, somebody at the place answers too. */
function answer(db: Database, chat: StoredChat): void {
  if (!db.orderPaceMs) return;
  after(2 * SECOND, () => showTyping(db, chat, [placeInChat(chat)._id]));
  // Chat and count are looked at when the timer fires, not when it is set, as the chat may have
  // ended within the five seconds.
  after(5 * SECOND, () => {
    // The place's own messages pick the text in turn: after 12 of them 12 % 3 = 0 gives the first
    // answer, after 13 the second.
    const answered = chat.mensagens.filter(({ sender }) => sender.externalId === chat.placeId).length;
    if (chat.status === 'ABERTO') replyInChat(db, chat, ANSWERS[answered % ANSWERS.length] as string);
  });
}

/** What a typed text sets off besides being delivered; false when it is an ordinary one. */
function runCommand(db: Database, chat: StoredChat, text: string): boolean {
  // Case and extra spaces don't matter: ' /RAJADA  25' gives the command '/rajada' and the
  // argument '25'.
  const [command = '', argument] = text.trim().toLowerCase().split(/\s+/);
  const ending = ENDING_COMMANDS[command];
  if (ending) {
    endChat(db, chat, ending);
  } else if (command === '/generico') {
    const errors = ['O chat está instável', 'Tente novamente em instantes'];
    tell(db, chat, 'ERROR_GENERICO', { usuarioId: personInChat(chat)._id, errors } satisfies ChatErrorEvent);
  } else if (command === '/digitando') {
    showTyping(db, chat, [placeInChat(chat)._id]);
    // The empty list tells the app that nobody is typing any more.
    after(8 * SECOND, () => showTyping(db, chat, []));
  } else if (command === '/rajada') {
    // '/rajada 25' writes 25 messages, '/rajada' alone 10, and '/rajada 5000' stops at 1000.
    const count = Math.min(Number(argument) || 10, 1000);
    for (let number = 1; number <= count; number++) replyInChat(db, chat, `Mensagem ${number} de ${count}`);
  } else {
    return false;
  }
  return true;
}

function refuseMessage(db: Database, chat: StoredChat, mensagem: ChatMessageRecord, ...errors: string[]): void {
  const refusal: ChatErrorEvent = { mensagem, usuarioId: personInChat(chat)._id, errors };
  tell(db, chat, 'ERROR_ENVIAR_MENSAGEM', refusal);
}

function registerMessage(db: Database, chat: StoredChat, sent: ChatMessageRecord): void {
  const text = String(sent.conteudo ?? '').trim();
  // Checked first and not among the other commands, because those run once the message is stored,
  // and this one must leave no trace in the history.
  if (text.toLowerCase() === '/erro') {
    refuseMessage(db, chat, sent, 'Não foi possível enviar sua mensagem', 'Tente novamente mais tarde');
    return;
  }
  if (chat.status !== 'ABERTO') {
    refuseMessage(db, chat, sent, 'Esta conversa já foi finalizada');
    return;
  }
  if (!text || sent.sender?._id !== personInChat(chat)._id) {
    refuseMessage(db, chat, sent, 'Mensagem inválida');
    return;
  }
  // `isResendAllowed` is left out of what is stored and sent back.
  const { isResendAllowed: _, ...rest } = sent;
  const message = { ...rest, registradaAt: timeAt(Date.now()) };
  // A message sent again under the same id takes the place of the first one instead of appearing
  // twice.
  const known = chat.mensagens.findIndex(({ _id }) => _id === sent._id);
  if (known === -1) chat.mensagens.push(message);
  else chat.mensagens[known] = message;
  // Has to follow the storing, since `setStatus` finds the message by its id in the chat.
  setStatus(db, chat, sent._id, 'REGISTRADA', 'MENSAGEM_REGISTRADA');
  after(SECOND, () => setStatus(db, chat, sent._id, 'LIDA', 'MENSAGEM_LIDA'));
  // A command has been stored and confirmed like any text by now; it just gets no automatic
  // answer.
  if (!runCommand(db, chat, text)) answer(db, chat);
}

/** What the app sends over a chat's channel. */
export function receiveChatEvent(db: Database, channel: string, event: string, data: unknown): void {
  // Events on a channel that belongs to no chat are dropped silently, as are those below that lack
  // the data they need.
  const chat = db.chats.find(({ _id }) => channelOf(_id) === channel);
  if (!chat) return;
  const { mensagem, usuarios } = (data ?? {}) as Partial<ChatMessageItem> & { usuarios?: Id[] };
  if (event === 'client-ENVIAR_MENSAGEM' && mensagem) registerMessage(db, chat, mensagem);
  if (event === 'client-LER_MENSAGEM' && mensagem) setStatus(db, chat, mensagem._id, 'LIDA', 'MENSAGEM_LIDA');
  if (event === 'client-REMETENTE_ESCREVENDO' && usuarios) showTyping(db, chat, usuarios);
}

/**
 * What a developer sends into a chat: "reply" lets the place write, "cut" takes the connection away for `ms` milliseconds,
 * any other event goes out as it is.
 */
export function sendChatEvent(db: Database, chatId: Id, { event, data }: { event: string; data?: unknown }): boolean {
  const chat = db.chats.get(chatId);
  if (!chat || !event) return false;
  // Matches the event name, such as CHAT_ENCERRADO_USUARIO, not the typed command. Going through
  // `endChat` closes the chat as well, where a bare announcement would leave it open on the
  // server.
  const ending = Object.values(ENDING_COMMANDS).find((one) => one === event);
  if (ending) endChat(db, chat, ending);
  else if (event === 'reply') replyInChat(db, chat, String((data as { conteudo?: string })?.conteudo ?? ''));
  else if (event === 'cut') db.cutChats(Number((data as { ms?: number })?.ms ?? 15 * SECOND));
  else tell(db, chat, event, data ?? {});
  return true;
}
