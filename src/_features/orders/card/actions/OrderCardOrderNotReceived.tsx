import { ENUM_ORDER_STATUSES } from '@/catalogue/orders/orderStatus';
import { colors } from '@/config/theme';
import { Requests } from '@/services/requests';
import type { OrderActionProps } from '../../orderOnShow';
import { OrderCardQuestion } from './OrderCardQuestion';
import { useConfirmDelivery } from './useConfirmDelivery';

type OrderNotReceived = Pick<OrderActionProps, 'order' | 'refreshScreen'>;

function usePostOrderNotReceived({ order, refreshScreen }: OrderNotReceived) {
  const [postOrderNotReceived, isPostOrderNotReceivedLoading] = useConfirmDelivery({
    sendAnswer: () => Requests.pedidoNaoEntregue(order._id, order.updatedAt),
    isKnown: ({ status, usuarioNaoRecebeu }) => usuarioNaoRecebeu === true && status !== ENUM_ORDER_STATUSES.ENTREGUE,
    refreshScreen,
    failureText: 'Não foi possível concluir a operação. Por favor, tente novamente mais tarde.',
  });
  return { postOrderNotReceived, isPostOrderNotReceivedLoading };
}

export function OrderCardOrderNotReceived(props: OrderNotReceived) {
  const { postOrderNotReceived, isPostOrderNotReceivedLoading } = usePostOrderNotReceived(props);
  return (
    <OrderCardQuestion
      label="Não recebi o pedido"
      style={{ color: colors.newBrandRed }}
      title="Tem certeza que não recebeu o pedido ainda?"
      description={`Iremos notificar o ${props.order.place?.nomeExibicao} que você ainda não recebeu.`}
      onConfirm={postOrderNotReceived}
      loading={isPostOrderNotReceivedLoading}
    />
  );
}
