import { useEffect } from 'react';
import { ORDER_CARD_STATUS } from '@/catalogue/orders/orderCardStatus';
import type { Pedido } from '@/records';
import { useScreenNavigation } from '@/services/navigation';
import { ROOT_ROUTES, Routes } from '@/services/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { setShowPixModal } from '@/store/actions/navFlags';
import { amountDueOf } from '../details/orderPrices';

/**
 * A person who has just placed an order with Pix pays it now: the code opens above the order, once, as soon as there is
 * one.
 */
export function useShowPix(order: Pedido | undefined): void {
  const dispatch = useAppDispatch();
  const navigation = useScreenNavigation();
  const isToBePaid = useAppSelector(({ notification }) => order && notification.showPixModal === order.codigo);
  useEffect(() => {
    if (!isToBePaid || !order?.chavePagamento) return;
    dispatch(setShowPixModal(''));
    // The time to pay may have run out while the order could not be loaded.
    if (ORDER_CARD_STATUS[order.status]?.CANCELED) return;
    const pixData = { valorTotalPedido: amountDueOf(order), chavePagamento: order.chavePagamento };
    navigation.navigate(ROOT_ROUTES.ORDER_PAYMENT, { screen: Routes.pixModal, params: { pixData } });
  }, [order, isToBePaid]);
}
