import type { DateTime, Id } from './common';

/** Somebody in a chat: `_id` holds within the chat, `externalId` in the marketplace. */
export type ChatParticipant = { _id: Id; externalId: string };

export type ChatRecord = {
  _id: Id;
  status: 'ABERTO' | 'ENCERRADO';
  /** The person and the place. */
  usuarios: ChatParticipant[];
  orderDetails: {
    buyer: { name: string };
    order: { code: string; arrivalOrder: string | number };
    place: { avatar: { src: string }; name: string; phone?: string };
  };
};

/** A chat as the person who asked for it gets it. */
export type ChatObject = {
  chat: ChatRecord;
  usuario: ChatParticipant & { lastAccessToken: string };
  unreadMessages?: { senderId: Id; quantityOfUnreadMessages: number };
};

export type StartChatRequest = { pedidoCodigo: string; usuarioId: Id; placeId: Id };

/** With `sendVerifyChatOpen` the app opens nothing, and asks again whether a chat is open. */
export type StartChatResult = ChatObject | { sendVerifyChatOpen: true };

export type ChatFeedbackRequest = {
  /** 1 to 5; 0: dismissed. */
  feedbackRate: number;
  /** Up to 200 characters. */
  feedbackDescription?: string;
  pedidoId: Id;
};

export type ChatMessageStatus = 'PENDENTE' | 'FALHA' | 'REGISTRADA' | 'ENVIADA' | 'LIDA' | 'EXCLUIDA';

export type ChatMessageRecord = {
  /** Made by the sender: 8 hex digits of the second and 16 random ones. */
  _id: Id;
  chatId: Id;
  conteudo: string;
  createdAt: DateTime;
  enviadaAt: DateTime;
  updatedAt: DateTime;
  registradaAt: DateTime;
  status: ChatMessageStatus;
  sender: ChatParticipant;
  receiver: ChatParticipant;
  /** Set by the app alone. */
  isResendAllowed?: boolean;
};

/** Messages travel wrapped. */
export type ChatMessageItem = { mensagem: ChatMessageRecord };

export type ChatHistoryPage = {
  totalCount: number;
  /** Newest first. */
  mensagens: ChatMessageItem[];
};

/** Payload of "ERROR_ENVIAR_MENSAGEM", whose message is not wrapped, and of "ERROR_GENERICO". */
export type ChatErrorEvent = { mensagem?: ChatMessageRecord; usuarioId: Id; errors: string[] };

/** Payload of "DESTINATARIO_ESCREVENDO". */
export type ChatTypingEvent = { usuarios: { usuarios: Id[] } };
