import { ENUM_ORDER_STATUSES } from '@/catalogue/orders/orderStatus';
import type { OrderOnShow } from '../orderOnShow';

/** Why an order was cancelled, or empty when nobody has said so. */
export function canceledOrderMessage({
  status,
  canceladoUsuario,
  isToSeparator,
  produtos,
  aprovacao,
  pedidoCanceladoManagerObservacao: observacao,
}: OrderOnShow): string {
  if (canceladoUsuario) {
    const isEverythingMissing = isToSeparator && produtos?.length === 0;
    return (isEverythingMissing && observacao) || 'você cancelou este pedido';
  }
  if (observacao) return observacao;
  if (status === ENUM_ORDER_STATUSES.CANCELADO_PAGAMENTO_EXPIRADO) return 'tempo para pagamento expirado';
  return (status === ENUM_ORDER_STATUSES.REJEITADO && aprovacao?.mensagem?.toLowerCase()) || '';
}
