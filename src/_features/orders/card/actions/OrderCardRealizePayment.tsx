import { StyleSheet, View } from 'react-native';
import { Text } from '@/_components';
import { openPaymentLink } from '@/_features/payment/walletApp/openPaymentLink';
import { paymentKindOf } from '@/catalogue/payments/paymentKinds';
import { colors, normalizeWidPx } from '@/config/theme';
import { moneyLabel } from '@/helpers';
import { useScreenNavigation } from '@/services/navigation';
import { ROOT_ROUTES } from '@/services/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { sendError } from '@/store/actions/errorActions';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import { amountDueOf } from '../../details/orderPrices';
import type { OrderActionProps } from '../../orderOnShow';
import { PAYMENT_PAGES } from '../../paymentPages';
import { OrderCardCta } from '../OrderCardCta';

type RealizePayment = Pick<OrderActionProps, 'order' | 'refreshScreen'>;

const WITHOUT_LINK =
  'O link de pagamento deste pedido ainda não está disponível. Por favor, tente novamente em instantes.';

function useHandleRealizePayment({ order, refreshScreen }: RealizePayment) {
  const dispatch = useAppDispatch();
  const navigation = useScreenNavigation();
  const { formaPagamento } = order;
  const paymentMethod = useAppSelector(({ system }) => system.formasPagamento[formaPagamento]);

  const openLink = async (link: string) => {
    try {
      await openPaymentLink(link);
    } catch (failure) {
      dispatch(showGeneralErrorModal('Não foi possível realizar o pagamento, tente novamente em instantes'));
      dispatch(sendError(`MeuorderCard.openPaymentLink() ${(failure as Error).message}`, 32));
    }
  };

  const handleRealizePaymentPress = () => {
    // The order may have been paid on another phone: then the page that opens closes again.
    refreshScreen();
    // The order itself says how it is paid: the catalogue of the place may be missing.
    const { payOn } = paymentKindOf({ ...paymentMethod, sigla: formaPagamento });
    if (payOn) navigation.navigate(ROOT_ROUTES.ORDER_PAYMENT, PAYMENT_PAGES[payOn].routeTo(order, refreshScreen));
    else if (order.linkPagamento) openLink(order.linkPagamento);
    else dispatch(showGeneralErrorModal(WITHOUT_LINK));
  };
  return { paymentMethod, handleRealizePaymentPress };
}

/** What is still to be paid, until when, and the way to do it. */
export function OrderCardRealizePayment({ order, refreshScreen }: RealizePayment) {
  const { paymentMethod, handleRealizePaymentPress } = useHandleRealizePayment({ order, refreshScreen });
  const isPaymentPendentAfterOrderWasChanged = order.status === 'ALTERACAO_PENDENTE_PAGAMENTO';
  return (
    <OrderCardCta onPress={handleRealizePaymentPress}>
      <Text look="small" color="brownGray">
        {isPaymentPendentAfterOrderWasChanged && 'Alteração '}Pedido #{order.codigo}
      </Text>
      <View style={styles.rule} />
      <Text color="newBrandRed">
        Realize o pagamento {paymentMethod?.nome && `via ${paymentMethod.nome} `}
        {isPaymentPendentAfterOrderWasChanged && 'dos itens alterados '}
        {order.pedidoPagamentoExpiraAt && `até às ${order.pedidoPagamentoExpiraAt}`}
      </Text>
      <View style={styles.total}>
        <Text look="name">Total</Text>
        <Text look="name">{moneyLabel(amountDueOf(order))}</Text>
      </View>
      <Text face="montserratSemiBold" color="brand20" style={styles.pay}>
        Realizar o pagamento
      </Text>
    </OrderCardCta>
  );
}

const styles = StyleSheet.create({
  rule: { height: 1, marginVertical: normalizeWidPx(8), backgroundColor: colors.defaultGray90 },
  total: { flexDirection: 'row', justifyContent: 'space-between', marginVertical: normalizeWidPx(12) },
  pay: { textAlign: 'center' },
});
