import { useEffect, useRef } from 'react';
import { ORDER_CARD_STATUS } from '@/catalogue/orders/orderCardStatus';
import type { Pedido } from '@/records';
import { getRouteOnShow, goBack } from '@/services/navigation';
import { store } from '@/store';
import { PAYMENT_PAGES } from '../paymentPages';

const isOnPaymentPage = (): boolean => {
  const shown = getRouteOnShow()?.name;
  return Object.values(PAYMENT_PAGES).some(({ screen }) => screen === shown);
};

/**
 * Closes the page on which an order is paid once there is nothing left to pay: whoever has paid in their bank's app, or on
 * another phone, would pay a second time there.
 */
export function useLeavePaymentPage(order: Pedido | undefined): void {
  const isToBePaid = order && ORDER_CARD_STATUS[order.status]?.CTA_REALIZE_PAYMENT === true;
  const wasToBePaid = useRef(isToBePaid);
  useEffect(() => {
    const isOrderOfPage = store.getState().system.actualPedido.codigo === order?.codigo;
    const isPaid = wasToBePaid.current && isToBePaid === false;
    if (isPaid && isOrderOfPage && isOnPaymentPage()) goBack();
    wasToBePaid.current = isToBePaid;
  }, [isToBePaid]);
}
