import { StyleSheet, View } from 'react-native';
import { Text } from '@/_components';
import { OrderChatEvaluation } from '@/_features/orderHelp/chatEvaluation/OrderChatEvaluation';
import { NupayInvitation } from '@/_features/payment/nupay/NupayInvitation';
import { SIGLA_NUPAY } from '@/config/constants';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import type { Pedido } from '@/records';
import { OrderCard } from '../card/OrderCard';
import { OrderInfo } from '../details/OrderInfo';
import { OrderEvaluation } from '../evaluation/OrderEvaluation';
import type { OrderActionProps } from '../orderOnShow';
import { OrderProgress, OrderWarningMessage } from '../progress/OrderProgress';
import { OrderStatuses } from '../progress/OrderStatuses';
import { OrderSuggestionsCard } from '../progress/OrderSuggestionsCard';
import { OrderDate } from './OrderDate';

/** Everything there is to say about an order, from top to bottom. */
export const OrderSections = ({ order, refreshScreen, now }: OrderActionProps) => (
  <>
    <View>
      <OrderStatuses
        orderStatus={order.status}
        placeOrderType={order.place?.tipoProducao ?? ''}
        isDeliveryActive={!order.entrega?.isRetirada}
      />
      <OrderProgress order={order} />
      <OrderWarningMessage order={order} />
    </View>
    <ScheduledDelivery order={order} />
    <OrderSuggestionsCard order={order} />
    <OrderCard order={order} refreshScreen={refreshScreen} now={now} style={styles.inset} />
    <OrderDate order={order} now={now} />
    <OrderEvaluation order={order} refreshScreen={refreshScreen} />
    {order.chatEvaluation && order.chatId && (
      <OrderChatEvaluation order={order} updateOrder={refreshScreen} style={styles.inset} />
    )}
    {order.formaPagamento === SIGLA_NUPAY && <NupayInvitation style={styles.inset} />}
    <OrderInfo order={order} />
  </>
);

function ScheduledDelivery({ order: { scheduleDelivery, entrega } }: { order: Pedido }) {
  if (!scheduleDelivery || !('schedule' in scheduleDelivery)) return null;
  const { dayName, dayNumber, monthName, schedule } = scheduleDelivery;
  return (
    <View style={[styles.inset, styles.scheduled]}>
      <Text look="name" color="brand20">
        {entrega?.isRetirada ? 'Retirada' : 'Entrega'} agendada
      </Text>
      <Text style={styles.centred}>
        {dayName} {dayNumber} de {monthName}, {schedule} horas
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  inset: { marginHorizontal: PAGE_EDGE },
  scheduled: {
    alignItems: 'center',
    gap: normalizeWidPx(4),
    padding: normalizeWidPx(12),
    borderRadius: normalizeWidPx(12),
    backgroundColor: colors.sutil,
  },
  centred: { textAlign: 'center' },
});
