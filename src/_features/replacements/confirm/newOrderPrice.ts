import { calculateOrderTotalPrice } from '@/_features/orders/details/orderPrices';
import type { Pedido, Reais } from '@/records';

/** What the person will pay in the end. An order of which nothing is left costs nothing. */
export const newOrderPrice = (order: Pedido, { subtotal, total }: { subtotal: Reais; total: Reais }): Reais =>
  subtotal === 0 ? 0 : calculateOrderTotalPrice({ ...order, precoTotal: total });
