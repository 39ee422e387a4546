import { useEffect } from 'react';
import { ORDER_CARD_STATUS } from '@/catalogue/orders/orderCardStatus';
import { paymentKindOf } from '@/catalogue/payments/paymentKinds';
import type { Pedido } from '@/records';
import { useScreenNavigation } from '@/services/navigation';
import { ROOT_ROUTES } from '@/services/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { setShowPixModal } from '@/store/actions/navFlags';
import { PAYMENT_PAGES } from '../paymentPages';

/** A person who has just placed an order pays it now: the page for that opens above the order, once. */
export function useOpenPaymentPage(order: Pedido | undefined, refreshScreen: () => void): void {
  const dispatch = useAppDispatch();
  const navigation = useScreenNavigation();
  const isToBePaid = useAppSelector(({ notification }) => order && notification.showPixModal === order.codigo);
  useEffect(() => {
    if (!isToBePaid || !order) return;
    // Some kinds of Pix are known only by their name, which an order does not bring. So an unknown way to pay is a Pix.
    const { payOn = 'pixPage' } = paymentKindOf({ sigla: order.formaPagamento });
    // The code to pay may come later than the order.
    if (payOn === 'pixPage' && !order.chavePagamento) return;
    dispatch(setShowPixModal(''));
    // The time to pay may have run out while the order could not be loaded, or another phone may have paid.
    if (!ORDER_CARD_STATUS[order.status]?.CTA_REALIZE_PAYMENT) return;
    navigation.navigate(ROOT_ROUTES.ORDER_PAYMENT, PAYMENT_PAGES[payOn].routeTo(order, refreshScreen));
  }, [order, isToBePaid]);
}
