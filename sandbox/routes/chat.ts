/*
 * Serves the HTTP side of the chat between a person and a place. The `opening` routes find or
 * start the chat of an order and take its rating; the `chatService` routes give the history and
 * sign the subscription to the live channel. A chat object hands the app an access token, which it
 * must send back to be let into the channel. Messages themselves don't pass through here: these
 * routes only read `mensagens`, apart from the empty list of a new chat.
 */
import type {
  ChatFeedbackRequest,
  ChatHistoryPage,
  ChatObject,
  StartChatRequest,
  StartChatResult,
} from '../../src/records/chat';
import { openChatOf, personInChat, placeInChat, type StoredChat, unreadFromPlace } from '../data/chats.ts';
import type { StoredUser } from '../data/users.ts';
import type { Database } from '../server/database.ts';
import { pageOf } from '../server/paging.ts';
import { channelSignature } from '../server/realtime.ts';
import { type Call, json, ok, type Reply, type Route, refuse } from '../server/router.ts';
import { personRoute } from './personRoute.ts';

/**
 * `start-chat` opens a chat only while the order is in one of these states.
 */
const UNDER_WAY = ['APROVADO', 'EM_SEPARACAO', 'EM_PRODUCAO', 'PRONTO', 'A_CAMINHO'];

/** What the person has yet to read or, when there is nothing, what the place has yet to read. */
function unreadIn(chat: StoredChat): ChatObject['unreadMessages'] {
  // The two sides are never added up: 12 unread from the place and 3 of the person's own give 12,
  // with the place as sender.
  const fromPlace = unreadFromPlace(chat).length;
  if (fromPlace) return { senderId: placeInChat(chat)._id, quantityOfUnreadMessages: fromPlace };
  // Own messages count while they are REGISTRADA, that is, stored but not yet LIDA.
  const own = chat.mensagens.filter(
    ({ sender, status }) => sender.externalId === chat.usuarioId && status === 'REGISTRADA',
  );
  return own.length ? { senderId: personInChat(chat)._id, quantityOfUnreadMessages: own.length } : undefined;
}

/**
 * Joins chat, order and place into what the app shows, with empty text where a name is missing.
 * `arrivalOrder` is the chat's position among all stored chats, so the first gets 1.
 */
function chatObject(db: Database, chat: StoredChat, user: StoredUser, origin: string): ChatObject {
  const place = db.places.get(chat.placeId);
  const person = personInChat(chat);
  const picture = place?.avatar?.publicId ?? 'tarvodelivery/default/avatar';
  return {
    chat: {
      _id: chat._id,
      status: chat.status,
      usuarios: [person, placeInChat(chat)],
      orderDetails: {
        buyer: { name: user.nome ?? '' },
        order: { code: chat.pedidoCodigo, arrivalOrder: db.chats.all().indexOf(chat) + 1 },
        place: {
          // Without a scheme: the app would turn "http" into "https", which this server does not speak.
          avatar: {
            src: `${origin.replace(/^https?:/, '')}/_out/cdn/tarvo/image/upload/c_thumb,h_120,w_120/v1/${picture}`,
          },
          name: place?.nomeExibicao ?? '',
          phone: place?.celular ?? place?.telefone,
        },
      },
    },
    usuario: { ...person, lastAccessToken: chat.accessToken },
    unreadMessages: unreadIn(chat),
  };
}

const opening: Route[] = [
  personRoute('POST', '/chat/:userId/:placeId/verify-chat-open', ({ origin, params, query, user }, db) => {
    const chat = openChatOf(db, user._id, query.pedidoCodigo ?? '');
    // An open chat at another place than the one in the path also answers null, as if there were
    // none.
    return ok(chat && chat.placeId === params.placeId ? chatObject(db, chat, user, origin) : null);
  }),

  personRoute('POST', '/chat/start-chat', ({ body, origin, user }, db) => {
    const { pedidoCodigo, placeId } = body as StartChatRequest;
    const order = db.orders.find((one) => one.codigo === pedidoCodigo && one.usuarioId === user._id);
    // An order that doesn't exist or isn't the person's ends here too, since `order` is then
    // undefined.
    if (!order?.hasBriselAccess || order.placeId !== placeId || !UNDER_WAY.includes(order.status)) {
      return refuse('O chat não está disponível para este pedido');
    }
    // Keeps an order to one open chat. The reply carries just this flag, and the chat itself comes
    // from `verify-chat-open`.
    if (openChatOf(db, user._id, pedidoCodigo)) return ok({ sendVerifyChatOpen: true } satisfies StartChatResult);
    const _id = db.nextId('f3');
    const chat = db.chats.set(_id, {
      _id,
      status: 'ABERTO',
      usuarioId: user._id,
      placeId,
      pedidoCodigo,
      accessToken: `chat-${_id}`,
      mensagens: [],
    });
    order.chatId = _id;
    return ok(chatObject(db, chat, user, origin) satisfies StartChatResult);
  }),

  personRoute('POST', '/chat/:chatId/feedback', ({ body, user }, db) => {
    const { feedbackRate, pedidoId } = body as ChatFeedbackRequest;
    const order = db.orders.get(pedidoId);
    // `chatEvaluation` must already be there: ending the chat is what sets it to AWAITING, so a
    // running chat that never ended can't be rated.
    if (!order?.chatEvaluation || order.usuarioId !== user._id) return refuse('Avaliação não encontrada');
    if (!Number.isInteger(feedbackRate) || feedbackRate < 0 || feedbackRate > 5) return refuse('Nota inválida');
    // A 0 means that the person skipped the rating. It turns AWAITING into IGNORED but leaves a
    // given answer alone: 4 followed by 0 stays 4, while 0 followed by 4 becomes 4.
    if (feedbackRate > 0) order.chatEvaluation = { answerStatus: 'ANSWERED', evaluation: feedbackRate };
    else if (order.chatEvaluation.answerStatus === 'AWAITING') order.chatEvaluation = { answerStatus: 'IGNORED' };
    return ok();
  }),
];

const forbidden: Reply = { status: 403, body: { message: 'Você não participa desta conversa' } };

/** Stands in for `access`: the chat service refuses in its own words. */
const isMember = ({ user }: Call, chat: StoredChat | undefined, personId: unknown): chat is StoredChat =>
  chat !== undefined && chat.usuarioId === user?._id && personInChat(chat)._id === personId;

const chatService: Route[] = [
  {
    method: 'GET',
    path: '/chat/:chatId/history',
    access: 'open',
    handle(call, db) {
      const chat = db.chats.get(call.params.chatId ?? '');
      if (!isMember(call, chat, call.query.usuarioId)) return forbidden;
      // A reversed copy, because the stored list must stay oldest first for new messages to be
      // appended. Reversing before paging makes offset 0 the newest message.
      const newestFirst = chat.mensagens.toReversed();
      return json({
        totalCount: newestFirst.length,
        mensagens: pageOf(newestFirst, call.query).map((mensagem) => ({ mensagem })),
      } satisfies ChatHistoryPage);
    },
  },
  {
    method: 'POST',
    path: '/chat/pusher/auth',
    access: 'open',
    handle(call, db) {
      // This request is form-encoded, not JSON, so the text is taken apart here. A missing body
      // gives an empty form, which matches no chat and is refused.
      const form = Object.fromEntries(new URLSearchParams(String(call.body ?? '')));
      const { socket_id: socketId = '', channel_name: channel = '', accessToken, usuarioId } = form;
      // The channel name is the chat's id behind a fixed prefix: `private-channel-x` leads to chat
      // `x`.
      const chat = db.chats.get(channel.replace(/^private-channel-/, ''));
      if (!isMember(call, chat, usuarioId) || chat.accessToken !== accessToken) return forbidden;
      // Signed over socket id and channel together, so a new connection has to ask again.
      return json({ auth: `local:${channelSignature(socketId, channel)}` });
    },
  },
];

export const chatRoutes: Route[] = [...opening, ...chatService];
