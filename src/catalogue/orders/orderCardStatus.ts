import type { OrderStatus } from '@/records';

type OrderCardFlag =
  | 'CANCELED'
  | 'CTA_REALIZE_PAYMENT'
  | 'CTA_REDO_ORDER'
  | 'CTA_REMOVE_ORDER'
  | 'CTA_CANCEL_ORDER'
  | 'CTA_CALL_PLACE'
  | 'CTA_CHAT_PLACE'
  | 'CTA_WAITING_CONFIRMATION'
  | 'CTA_ORDER_NOT_RECEIVED';

type OrderCardFlags = Partial<Record<OrderCardFlag, true>>;

const CANCELED = { CANCELED: true, CTA_REDO_ORDER: true, CTA_REMOVE_ORDER: true } as const;
const TO_BE_PAID = { CTA_REALIZE_PAYMENT: true } as const;
const NOT_YET_SEEN = { CTA_CANCEL_ORDER: true, CTA_CALL_PLACE: true } as const;
const IN_THE_MAKING = { CTA_CHAT_PLACE: true } as const;
const READY = { CTA_CHAT_PLACE: true, CTA_WAITING_CONFIRMATION: true } as const;

/** What the card offers in each status. Some of it depends on more than the status. */
export const ORDER_CARD_STATUS: Record<OrderStatus, OrderCardFlags> = {
  CANCELADO_PAGAMENTO_EXPIRADO: CANCELED,
  CANCELADO: CANCELED,
  PAGAMENTO_PENDENTE: TO_BE_PAID,
  ALTERACAO_PENDENTE_PAGAMENTO: TO_BE_PAID,
  REJEITADO: CANCELED,
  AGUARDANDO_APROVACAO: NOT_YET_SEEN,
  PROCESSANDO_PAGAMENTO: NOT_YET_SEEN,
  APROVADO: IN_THE_MAKING,
  EM_SEPARACAO: IN_THE_MAKING,
  EM_PRODUCAO: IN_THE_MAKING,
  PRONTO: READY,
  A_CAMINHO: READY,
  ENTREGUE: {
    CTA_REDO_ORDER: true,
    CTA_REMOVE_ORDER: true,
    CTA_WAITING_CONFIRMATION: true,
    CTA_ORDER_NOT_RECEIVED: true,
  },
};
