import { PLACE_TIPO_PRODUCAO } from '@/config/constants';
import type { ColorName } from '@/config/theme/colors';
import { sameNames } from '@/helpers/sameNames';
import type { ChatEvaluationAnswerStatus, OrderStatus } from '@/records';

/** The statuses that code compares an order with; the table below holds what the person sees of a status. */
export const ENUM_ORDER_STATUSES = sameNames(
  'AGUARDANDO_APROVACAO',
  'PAGAMENTO_PENDENTE',
  'REJEITADO',
  'APROVADO',
  'EM_SEPARACAO',
  'EM_PRODUCAO',
  'PRONTO',
  'A_CAMINHO',
  'ENTREGUE',
  'CANCELADO',
  'CANCELADO_PAGAMENTO_EXPIRADO',
);

export const CHAT_EVALUATION_ANSWER_STATUS = sameNames('AWAITING', 'ANSWERED', 'IGNORED') satisfies Record<
  string,
  ChatEvaluationAnswerStatus
>;

type PresentedStatus = Exclude<OrderStatus, 'CANCELADO_PAGAMENTO_EXPIRADO'>;

export type PedidoStatusData = {
  sigla: PresentedStatus;
  /** The title. */
  nome: string;
  /** The short name. */
  label: string;
  color: ColorName;
  /** A round picture that ships with the app. */
  img: number;
  /** The same in the colours of the steps of an order on its way. */
  imgPurple?: number;
  /** From 0 to 100. */
  deliveryProgressPercentage: number;
  /** Which of the steps of an order on its way is lit, from 1; null: it is not on its way. */
  step: number | null;
  statusMessage?: string;
};

const awaitingPayment = require('@/assets/img/pedido-status/pedido_aguardando_pagamento.webp');

const PREPARING = 'Aprovou, preparou! Já estou\npreparando seu pedido pra você';

const ROWS: Record<PresentedStatus, Omit<PedidoStatusData, 'sigla'>> = {
  AGUARDANDO_APROVACAO: {
    nome: 'Pedido Realizado',
    label: 'Pendente',
    color: 'brand20',
    img: require('@/assets/img/pedido-status/pedido-realizado.webp'),
    deliveryProgressPercentage: 20,
    step: 1,
    statusMessage: 'Seu pedido está pendente,\nmas fica tranquilo que já já o status muda!',
  },
  PAGAMENTO_PENDENTE: {
    nome: 'Pagamento pendente',
    label: 'Pagamento pendente',
    color: 'defaultGray60',
    img: awaitingPayment,
    deliveryProgressPercentage: 0,
    step: null,
  },
  ALTERACAO_PENDENTE_PAGAMENTO: {
    nome: 'Alteração pagamento pendente',
    label: 'Alteração pagamento pendente',
    color: 'defaultGray60',
    img: awaitingPayment,
    deliveryProgressPercentage: 0,
    step: null,
  },
  REJEITADO: {
    nome: 'Pedido Rejeitado',
    label: 'Rejeitado',
    color: 'defaultGray60',
    img: require('@/assets/img/pedido-status/pedido-rejeitado.webp'),
    deliveryProgressPercentage: 0,
    step: null,
  },
  APROVADO: {
    nome: 'Pedido Aprovado',
    label: 'Aprovado',
    color: 'brand20',
    img: require('@/assets/img/pedido-status/pedido-aprovado.webp'),
    deliveryProgressPercentage: 40,
    step: 2,
    statusMessage: 'Eba! Seu pedido já foi aprovado,\nagora é só esperar que já já ele sai pra entrega.',
  },
  EM_SEPARACAO: {
    nome: 'Pedido Em Separação',
    label: 'Separação',
    color: 'brand20',
    img: require('@/assets/img/pedido-status/pedido-em-separacao.webp'),
    deliveryProgressPercentage: 60,
    step: 3,
    statusMessage: PREPARING,
  },
  EM_PRODUCAO: {
    nome: 'Pedido Em Produção',
    label: 'Produção',
    color: 'brand20',
    img: require('@/assets/img/pedido-status/pedido-em-producao.webp'),
    deliveryProgressPercentage: 60,
    step: 3,
    statusMessage: PREPARING,
  },
  PRONTO: {
    nome: 'Pedido Pronto',
    label: 'Pronto',
    color: 'brand20',
    img: require('@/assets/img/pedido-status/pedido-pronto.webp'),
    imgPurple: require('@/assets/img/pedido-status/pedido-pronto-purple.webp'),
    deliveryProgressPercentage: 80,
    step: 4,
    statusMessage: 'A espera acabou! Seu pedido está te aguardando',
  },
  A_CAMINHO: {
    nome: 'Pedido Enviado',
    label: 'Enviado',
    color: 'brand20',
    img: require('@/assets/img/pedido-status/pedido-enviado.webp'),
    deliveryProgressPercentage: 80,
    step: 4,
    statusMessage: 'A espera acabou! Seu pedido já saiu pra entrega.',
  },
  ENTREGUE: {
    nome: 'Pedido Entregue',
    label: 'Entregue',
    color: 'success25',
    img: require('@/assets/img/pedido-status/pedido-entregue.webp'),
    imgPurple: require('@/assets/img/pedido-status/pedido-entregue-roxo.webp'),
    deliveryProgressPercentage: 100,
    step: null,
  },
  CANCELADO: {
    nome: 'Pedido Cancelado',
    label: 'Cancelado',
    color: 'defaultGray60',
    img: require('@/assets/img/pedido-status/pedido-cancelado.webp'),
    deliveryProgressPercentage: 0,
    step: null,
  },
  PROCESSANDO_PAGAMENTO: {
    nome: 'Autorizando pagamento',
    label: 'Autorizando pagamento',
    color: 'defaultGray70',
    img: awaitingPayment,
    deliveryProgressPercentage: 0,
    step: null,
  },
};

/** What the person sees of each status. `getPedidoStatusData` finds the row of an order. */
export const PedidoStatus = Object.fromEntries(
  Object.entries(ROWS).map(([sigla, row]) => [sigla, { sigla, ...row }]),
) as Record<PresentedStatus, PedidoStatusData>;

export const checkIfStringHasCanceladoText = (text: string | undefined): boolean =>
  Boolean(text?.toLowerCase().includes('cancelado'));

/** Undefined for a status that this version of the app does not know. */
export function getPedidoStatusData(status: string | undefined, placeOrderType = ''): PedidoStatusData | undefined {
  if (checkIfStringHasCanceladoText(status)) return PedidoStatus.CANCELADO;
  if (status === ENUM_ORDER_STATUSES.EM_PRODUCAO && placeOrderType === PLACE_TIPO_PRODUCAO.SEPARACAO) {
    return PedidoStatus.EM_SEPARACAO;
  }
  return (PedidoStatus as Partial<Record<string, PedidoStatusData>>)[status ?? ''];
}
