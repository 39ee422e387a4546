import { colors } from '@/config/theme';
import type { Pedido } from '@/records';
import { useSending } from '@/services/hooks';
import { sendOnce } from '@/services/http/lostReply';
import { useScreenNavigation } from '@/services/navigation';
import { Requests } from '@/services/requests';
import { type AppThunk, useAppDispatch } from '@/store';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import { fetchCountPedidosCorrentes, reloadPedidos } from '@/store/actions/orderActions';
import { fetchOrder, OrderRefusal } from '../../queries/order';
import { OrderCardQuestion } from './OrderCardQuestion';

/** Whether the server no longer shows the order. */
const isRemoved =
  ({ codigo }: Pedido): AppThunk<Promise<boolean>> =>
  (dispatch) =>
    dispatch(fetchOrder(codigo)).then(
      () => false,
      (failure) => failure instanceof OrderRefusal,
    );

function useDeleteOrder({ order }: { order: Pedido }) {
  const dispatch = useAppDispatch();
  const navigation = useScreenNavigation();
  const { isSending: isDeleteOrderLoading, send } = useSending();
  const deleteOrder = () =>
    send(async () => {
      try {
        const { r, errors } = await sendOnce(
          () => Requests.removerPedido(order._id || order.codigo),
          () => dispatch(isRemoved(order)),
        );
        if (r) navigation.goBack();
        else dispatch(showGeneralErrorModal(errors?.join('\n')));
      } catch {
        dispatch(showGeneralErrorModal('Erro ao remover pedido, por favor, tente novamente mais tarde.'));
      }
      dispatch(fetchCountPedidosCorrentes());
      dispatch(reloadPedidos());
    });
  return { deleteOrder, isDeleteOrderLoading };
}

/** Takes the order off the person's list. */
export function OrderCardDeleteOrder({ order }: { order: Pedido }) {
  const { deleteOrder, isDeleteOrderLoading } = useDeleteOrder({ order });
  return (
    <OrderCardQuestion
      label="Remover pedido"
      style={{ color: colors.newBrandRed }}
      title="Tem certeza que deseja remover esse pedido?"
      onConfirm={deleteOrder}
      loading={isDeleteOrderLoading}
    />
  );
}
