import { dayjs } from '@/config/dates';
import type { DateTime, Pedido } from '@/records';
import { serverNow } from '@/services/http/serverTime';

/** What the order screen works out of an order each time it has loaded it. */
type DerivedFields = {
  /** The time to pay is not over. */
  pagamentoExpiraEmIsSameOrAfter: boolean;
  /** Until when it can be paid, as "HH:mm"; empty without such a time. */
  pedidoPagamentoExpiraAt: string;
  /** Whole hours since the delivery, 0 before it. */
  quantidadeHorasEntregue: number;
  /** Why the place cancelled the order, or empty. */
  pedidoCanceladoManagerObservacao: string;
};

/** An order as the order screen holds it and hands it to its sections. */
export type OrderOnShow = Pedido & DerivedFields;

/** What the order screen hands to every section that acts on the order. */
export type OrderActionProps = {
  order: OrderOnShow;
  /** Loads the order again, and resolves to what has arrived: nothing when that failed. */
  refreshScreen: () => Promise<OrderOnShow | undefined>;
  /**
   * The time of the last redraw by the server's clock, in milliseconds: rules that follow the clock read it, so that they
   * are looked at again.
   */
  now: number;
};

const hoursSince = (moment: DateTime | undefined) => (moment ? dayjs(serverNow()).diff(moment, 'hour') : 0);

export function toOrderOnShow(order: Pedido): OrderOnShow {
  const { pagamentoExpiraEm, horarioEntregue, eventos } = order;
  return {
    ...order,
    pagamentoExpiraEmIsSameOrAfter: !pagamentoExpiraEm || !dayjs(serverNow()).isAfter(pagamentoExpiraEm),
    pedidoPagamentoExpiraAt: pagamentoExpiraEm ? dayjs(pagamentoExpiraEm).tz().format('HH:mm') : '',
    quantidadeHorasEntregue: hoursSince(horarioEntregue),
    pedidoCanceladoManagerObservacao: eventos?.find(({ evento }) => evento === 'PEDIDO_CANCELADO')?.observacao ?? '',
  };
}
