import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/_components';
import { OrderCardChat } from '@/_features/orderHelp/contact/OrderCardChat';
import { ORDER_CARD_STATUS } from '@/catalogue/orders/orderCardStatus';
import { ENUM_ORDER_STATUSES } from '@/catalogue/orders/orderStatus';
import { colors, normalizeWidPx } from '@/config/theme';
import type { OrderActionProps, OrderOnShow } from '../orderOnShow';
import { OrderCardCancelOrder } from './actions/OrderCardCancelOrder';
import { OrderCardDeleteOrder } from './actions/OrderCardDeleteOrder';
import { OrderCardOrderNotReceived } from './actions/OrderCardOrderNotReceived';
import { OrderCardOrderReceived } from './actions/OrderCardOrderReceived';
import { OrderCardRealizePayment } from './actions/OrderCardRealizePayment';
import { OrderCardRedoOrder } from './actions/OrderCardRedoOrder';
import { canceledOrderMessage } from './canceledOrderMessage';
import { OrderCardCallPlace } from './OrderCardCallPlace';
import { OrderCardPlace } from './OrderCardPlace';

const HOURS_TO_COMPLAIN = 12;

/** What the person can do with the order right now. */
export function OrderCard({ style, ...action }: OrderActionProps & { style?: StyleProp<ViewStyle> }) {
  const { order } = action;
  const { status, usuarioRecebeu, quantidadeHorasEntregue } = order;
  // A status that this version of the app does not know offers nothing.
  const offers = ORDER_CARD_STATUS[status] ?? {};
  const isUnconfirmed = status === ENUM_ORDER_STATUSES.ENTREGUE && !usuarioRecebeu;
  return (
    <View style={[styles.card, style]}>
      <OrderCardPlace order={order} />
      {usuarioRecebeu && (
        <Text look="small" color="midGreen" style={styles.line}>
          Recebimento do pedido confirmado
        </Text>
      )}
      {offers.CANCELED && <Cancellation order={order} />}
      {offers.CTA_REALIZE_PAYMENT && order.pagamentoExpiraEmIsSameOrAfter && <OrderCardRealizePayment {...action} />}
      {offers.CTA_REDO_ORDER && !isUnconfirmed && <OrderCardRedoOrder order={order} />}
      {offers.CTA_REMOVE_ORDER && !isUnconfirmed && <OrderCardDeleteOrder order={order} />}
      {offers.CTA_CANCEL_ORDER && <OrderCardCancelOrder {...action} />}
      {offers.CTA_CALL_PLACE && <OrderCardCallPlace order={order} />}
      {offers.CTA_CHAT_PLACE && <OrderCardChat order={order} refreshScreen={action.refreshScreen} />}
      {offers.CTA_WAITING_CONFIRMATION && !usuarioRecebeu && <OrderCardOrderReceived {...action} />}
      {offers.CTA_ORDER_NOT_RECEIVED && !usuarioRecebeu && quantidadeHorasEntregue <= HOURS_TO_COMPLAIN && (
        <OrderCardOrderNotReceived {...action} />
      )}
    </View>
  );
}

function Cancellation({ order }: { order: OrderOnShow }) {
  const reason = canceledOrderMessage(order);
  return (
    <View style={styles.line}>
      <Text look="name" color="newBrandRed" style={styles.centred}>
        Pedido #{order.codigo} cancelado
      </Text>
      {reason !== '' && (
        <Text look="small" style={styles.centred}>
          Motivo: {reason}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    paddingHorizontal: normalizeWidPx(12),
    borderWidth: 1,
    borderColor: colors.defaultGray90,
    borderRadius: normalizeWidPx(8),
  },
  line: { gap: normalizeWidPx(4), paddingBottom: normalizeWidPx(12), textAlign: 'center' },
  centred: { textAlign: 'center' },
});
