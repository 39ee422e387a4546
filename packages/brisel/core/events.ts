import type { ChatErrorEvent, ChatMessageItem, ChatTypingEvent, Id } from '@/records';

/** What the server tells on a chat's channel. */
export type ListenEvents = {
  MENSAGEM_RECEBIDA: ChatMessageItem;
  MENSAGEM_REGISTRADA: ChatMessageItem;
  MENSAGEM_LIDA: ChatMessageItem;
  DESTINATARIO_ESCREVENDO: ChatTypingEvent;
  ERROR_ENVIAR_MENSAGEM: ChatErrorEvent;
  ERROR_GENERICO: ChatErrorEvent;
  CHAT_ENCERRADO_INATIVIDADE: unknown;
  CHAT_ENCERRADO_USUARIO: unknown;
  CHAT_ENCERRADO_STATUS_PEDIDO: unknown;
};

/** What the person's side sends, each under "client-" and its name. */
export type TriggerEvents = {
  USUARIO_ONLINE: { usuario: { _id: Id } };
  USUARIO_OFFLINE: { usuario: { _id: Id } };
  ENVIAR_MENSAGEM: ChatMessageItem;
  LER_MENSAGEM: ChatMessageItem;
  /** The server's own list is nested one level deeper. */
  REMETENTE_ESCREVENDO: { usuarios: Id[] };
};
