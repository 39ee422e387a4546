import type { Id } from '../../src/records/common';
import type { OrderStatus } from '../../src/records/order';
import { isInProgress, ordersOf, type StoredOrder } from '../data/orders.ts';
import type { Database } from '../server/database.ts';
import { MINUTE, pause, timeAt } from '../server/time.ts';
import { endChat } from './chatEvents.ts';

const AWAITS_PAYMENT: OrderStatus[] = ['PAGAMENTO_PENDENTE', 'ALTERACAO_PENDENTE_PAGAMENTO'];
const ENDED: OrderStatus[] = ['ENTREGUE', 'REJEITADO', 'CANCELADO', 'CANCELADO_PAGAMENTO_EXPIRADO'];

const TIME_TO_PAY = 15 * MINUTE;

/** Sets a status and everything that belongs to it; the person's phone hears of it. */
export function setOrderStatus(db: Database, order: StoredOrder, status: OrderStatus, observacao?: string): void {
  const now = timeAt(Date.now());
  order.status = status;
  order.updatedAt = now;
  if (AWAITS_PAYMENT.includes(status)) order.pagamentoExpiraEm = timeAt(Date.now(), TIME_TO_PAY);
  if (status === 'ENTREGUE') Object.assign(order, { horarioEntregue: now, entregueAt: now, usuarioNaoRecebeu: false });
  if (status === 'REJEITADO') order.aprovacao = { mensagem: observacao };
  if (status === 'CANCELADO') {
    order.eventos = [...(order.eventos ?? []), { evento: 'PEDIDO_CANCELADO', ...(observacao && { observacao }) }];
  }
  const chat = order.chatId ? db.chats.get(order.chatId) : undefined;
  if (chat?.status === 'ABERTO' && ENDED.includes(status)) endChat(db, chat, 'CHAT_ENCERRADO_STATUS_PEDIDO');
  db.sendOrderPush(order.usuarioId, order.codigo);
}

type Step = { status: OrderStatus; afterMs: number };

function nextStep(db: Database, order: StoredOrder): Step | null {
  const { status, entrega, formaPagamento, pagamentoExpiraEm } = order;
  const after = (next: OrderStatus): Step => ({ status: next, afterMs: db.orderPaceMs });
  switch (status) {
    case 'PAGAMENTO_PENDENTE':
    case 'ALTERACAO_PENDENTE_PAGAMENTO': {
      // A Pix order counts as paid after a while, since there is no bank here. Wallets have a page to pay at.
      if (formaPagamento === 'PIX_CARTEIRAS_DIGITAIS') {
        return after(status === 'PAGAMENTO_PENDENTE' ? 'AGUARDANDO_APROVACAO' : 'EM_SEPARACAO');
      }
      const left = pagamentoExpiraEm ? Date.parse(pagamentoExpiraEm) - Date.now() : 0;
      return { status: 'CANCELADO_PAGAMENTO_EXPIRADO', afterMs: Math.max(0, left) };
    }
    case 'AGUARDANDO_APROVACAO':
      return after('APROVADO');
    case 'APROVADO':
      return after(db.places.get(order.placeId)?.tipoProducao === 'SEPARACAO' ? 'EM_SEPARACAO' : 'EM_PRODUCAO');
    case 'EM_SEPARACAO':
    case 'EM_PRODUCAO':
      return after(entrega.isRetirada ? 'PRONTO' : 'A_CAMINHO');
    case 'PRONTO':
    case 'A_CAMINHO':
      return after('ENTREGUE');
    default:
      return null;
  }
}

/**
 * Orders placed in the app move on by themselves; seeded ones keep their status. A step that waits keeps no process
 * alive, and does nothing once the order was changed by somebody else or is gone after a reset.
 */
export async function keepMoving(db: Database, order: StoredOrder): Promise<void> {
  if (!db.orderPaceMs || !order.serverOnly.movesOn) return;
  const step = nextStep(db, order);
  if (!step) return;
  const { updatedAt } = order;
  await pause(step.afterMs);
  if (db.orders.get(order._id) !== order || order.updatedAt !== updatedAt) return;
  if (step.status === 'EM_SEPARACAO') order.awaitingPaymentPrice = undefined;
  setOrderStatus(db, order, step.status);
  await keepMoving(db, order);
}

/** The person paid at a wallet's page: what was due is settled and the place hears of the order. */
export function payOrder(db: Database, order: StoredOrder): boolean {
  if (!AWAITS_PAYMENT.includes(order.status)) return false;
  const wasChanged = order.status === 'ALTERACAO_PENDENTE_PAGAMENTO';
  order.awaitingPaymentPrice = undefined;
  setOrderStatus(db, order, wasChanged ? 'EM_SEPARACAO' : 'AGUARDANDO_APROVACAO');
  void keepMoving(db, order);
  return true;
}

export const hasOngoingOrder = (db: Database, usuarioId: Id): boolean => ordersOf(db, usuarioId).some(isInProgress);
