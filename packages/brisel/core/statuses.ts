import type { ChatMessageStatus, ChatRecord } from '@/records';

type Named<Status extends string> = { readonly [Name in Status]: Name };

export const MESSAGE_STATUS: Named<ChatMessageStatus> = {
  /** On its way to the server. */
  PENDENTE: 'PENDENTE',
  FALHA: 'FALHA',
  REGISTRADA: 'REGISTRADA',
  LIDA: 'LIDA',
  EXCLUIDA: 'EXCLUIDA',
  ENVIADA: 'ENVIADA',
};

export const CHAT_OPENING_STATUS: Named<ChatRecord['status']> = { ABERTO: 'ABERTO', ENCERRADO: 'ENCERRADO' };
