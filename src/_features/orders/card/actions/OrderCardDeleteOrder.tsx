import { colors } from '@/config/theme';
import type { Pedido } from '@/records';
import { useSending } from '@/services/hooks';
import { useScreenNavigation } from '@/services/navigation';
import { Requests } from '@/services/requests';
import { useAppDispatch } from '@/store';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import { fetchCountPedidosCorrentes, reloadPedidos } from '@/store/actions/orderActions';
import { OrderCardQuestion } from './OrderCardQuestion';

function useDeleteOrder({ order: { _id, codigo } }: { order: Pedido }) {
  const dispatch = useAppDispatch();
  const navigation = useScreenNavigation();
  const { isSending: isDeleteOrderLoading, send } = useSending();
  const deleteOrder = () =>
    send(async () => {
      try {
        const { r, errors } = await Requests.removerPedido(_id || codigo);
        if (!r) {
          // Another phone may have removed the order before: the list tells.
          dispatch(reloadPedidos());
          dispatch(showGeneralErrorModal(errors?.join('\n')));
          return;
        }
        dispatch(fetchCountPedidosCorrentes());
        navigation.goBack();
        dispatch(reloadPedidos());
      } catch {
        // The order may be gone all the same, with only the reply lost: the list tells.
        dispatch(reloadPedidos());
        dispatch(showGeneralErrorModal('Erro ao remover pedido, por favor, tente novamente mais tarde.'));
      }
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
