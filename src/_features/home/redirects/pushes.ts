import { useEffect } from 'react';
import { getRouteOnShow, openOrderAboveList, openOrdersList } from '@/services/navigation';
import type { OrderParams } from '@/services/navigation/routeParams';
import { ORDERS_STACK_ROUTES, Routes } from '@/services/navigation/routes';
import { store, useAppDispatch, useAppSelector } from '@/store';
import { clearMessageNotificationInfo } from '@/store/actions/chatActions';
import { setAppOpenedWithOrderNotification } from '@/store/actions/navActions';

const ORDER_AFTER_LIST = { chatPush: 100, orderPush: 400 };

/** Opens the orders tab with the order above its list. */
function openOrder(pedido: OrderParams['pedido'], delay: number): void {
  openOrdersList();
  setTimeout(() => openOrderAboveList({ pedido }), delay);
}

/** A tapped push about a new chat message leads to the order, whose screen opens the chat. */
export function useChatPush(): void {
  const dispatch = useAppDispatch();
  const codigo = useAppSelector(({ chat }) => chat.chatNotificationPedidoCodigo);

  useEffect(() => {
    const { auth, chat } = store.getState();
    const usuarioId = chat.chatNotificationUsuarioId;
    if (!codigo || !usuarioId || auth.usuario?._id !== usuarioId) return;

    const screen = getRouteOnShow();
    if (screen?.name === ORDERS_STACK_ROUTES.ORDER_DETAILS && screen.params?.pedido.codigo === codigo) return;
    if (screen?.name === Routes.chat && screen.params?.chatObject.chat.orderDetails.order.code === codigo) {
      dispatch(clearMessageNotificationInfo());
      return;
    }
    openOrder({ codigo, usuarioId }, ORDER_AFTER_LIST.chatPush);
  }, [dispatch, codigo]);
}

/** An order push that was tapped while the app was closed. */
export function useOrderPush(): void {
  const dispatch = useAppDispatch();

  useEffect(() => {
    const { wasAppOpenedWithOrderNotification, orderCode } = store.getState().nav.appOpenedWithOrderNotification;
    if (!wasAppOpenedWithOrderNotification || !orderCode) return;
    openOrder({ codigo: orderCode }, ORDER_AFTER_LIST.orderPush);
    dispatch(setAppOpenedWithOrderNotification({ wasAppOpenedWithOrderNotification: false }));
  }, [dispatch]);
}
