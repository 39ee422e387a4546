import { StyleSheet } from 'react-native';
import { Text } from '@/_components';
import { Requests } from '@/services/requests';
import type { OrderActionProps } from '../../orderOnShow';
import { OrderCardQuestion } from './OrderCardQuestion';
import { useConfirmDelivery } from './useConfirmDelivery';

type OrderReceived = Pick<OrderActionProps, 'order' | 'refreshScreen'>;

function usePostOrderReceived({ order, refreshScreen }: OrderReceived) {
  const [confirmOrderReceivement, isConfirmOrderReceivementLoading] = useConfirmDelivery({
    sendAnswer: () => Requests.pedidoRecebido(order._id, order.updatedAt),
    isKnown: ({ usuarioRecebeu }) => usuarioRecebeu === true,
    refreshScreen,
    failureText: 'Um erro inesperado ocorreu. Por favor, tente novamente mais tarde.',
  });
  return { confirmOrderReceivement, isConfirmOrderReceivementLoading };
}

export function OrderCardOrderReceived(props: OrderReceived) {
  const { confirmOrderReceivement, isConfirmOrderReceivementLoading } = usePostOrderReceived(props);
  return (
    <OrderCardQuestion
      label={
        <>
          <Text look="small" style={styles.centred}>
            Aguardando a sua confirmação
          </Text>
          <Text face="montserratSemiBold" color="midGreen" style={styles.centred}>
            Recebi o pedido
          </Text>
        </>
      }
      title="Tem certeza que deseja marcar como recebido?"
      onConfirm={confirmOrderReceivement}
      loading={isConfirmOrderReceivementLoading}
    />
  );
}

const styles = StyleSheet.create({ centred: { textAlign: 'center' } });
