import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Dialog, Icon, type IconName, Text } from '@/_components';
import type { DeliveryChoice } from '@/_features/delivery/deliveryChoice';
import { PaymentPicture } from '@/catalogue/payments/PaymentPicture';
import { colors, normalizeWidPx } from '@/config/theme';
import { moneyLabel } from '@/helpers';
import type { PlaceRecord } from '@/records';
import { districtOf, streetOf } from '../addressText';
import { allowsCashback } from '../benefits';
import type { CartOrder } from '../order';
import { paymentText } from './paymentText';

type CartConfirmOrderModalProps = {
  visible: boolean;
  order: CartOrder;
  /** The order is under way: nothing here can be pressed, or closed, any more. */
  isFinalizingCart: boolean;
  onClose: () => void;
  /** Told the order that the person has read. */
  onConfirmOrderPress: (seen: CartOrder) => void;
  onChangeOrderPress: () => void;
};

/**
 * The last look at an order before it is sent. It goes on showing the order as it stood when the dialog opened: a price
 * that changed under the person's eyes would be confirmed unread.
 */
export function CartConfirmOrderModal({
  visible,
  order: orderNow,
  isFinalizingCart,
  onClose,
  onConfirmOrderPress,
  onChangeOrderPress,
}: CartConfirmOrderModalProps) {
  const [order, setOrder] = useState(orderNow);
  const [wasVisible, setWasVisible] = useState(visible);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) setOrder(orderNow);
  }
  const { place, payment, bill, coupon, cashback } = order;
  const isCashbackShown = cashback.isOffered && cashback.balance && cashback.choice !== '' && allowsCashback(payment);
  return (
    <Dialog
      visible={visible}
      handleClose={onClose}
      isHandleCloseDisabled={isFinalizingCart}
      aria-label="Finalizando o pedido"
      contentContainerStyle={styles.content}
    >
      <View style={styles.heading}>
        <Text look="title" accessibilityRole="header">
          Finalizando o pedido
        </Text>
        <Text look="small">Confirme os seus dados</Text>
      </View>
      <AddressSection order={order} />
      {bill.total !== 0 && Object.keys(payment).length > 0 && <CartConfirmOrderModalPaymentMethod order={order} />}
      {isCashbackShown && <CashbackConfirmLittleCart order={order} />}
      {coupon && (
        <Section icon="confirmation-number" name="Cupom" text={`${coupon.code} • ${moneyLabel(bill.couponValue)}`} />
      )}
      <View style={styles.delivery}>
        <Text look="label" face="montserratBold" color="brand20">
          {order.isDelivery ? 'Entrega ' : 'Retirada '}
          {order.delivery.scheduleDelivery ? 'agendada' : 'padrão'}
        </Text>
        <Text look="small">{deliveryText(order.delivery, place)}</Text>
      </View>
      <View style={styles.buttons}>
        <Button
          colorScheme="yellow"
          textOne="finalizar o pedido"
          loading={isFinalizingCart}
          onPress={() => onConfirmOrderPress(order)}
        />
        <Button colorScheme="white" textOne="alterar dados" loading={isFinalizingCart} onPress={onChangeOrderPress} />
      </View>
    </Dialog>
  );
}

function AddressSection({ order: { isDelivery, address, place } }: { order: CartOrder }) {
  const where = isDelivery ? address : place.endereco;
  return (
    <Section
      icon={isDelivery ? 'place' : 'storefront'}
      heading={isDelivery ? 'Endereço:' : 'Retire seu pedido em:'}
      name={where ? streetOf(where) : ''}
      text={where ? districtOf(where) : ''}
    />
  );
}

function CartConfirmOrderModalPaymentMethod({ order: { payment, bill, changeValue } }: { order: CartOrder }) {
  const { kind, method } = paymentText(payment, bill.total, changeValue);
  return (
    <View style={styles.section}>
      <Text look="label">Forma de pagamento:</Text>
      <View style={styles.row}>
        <View style={styles.picture}>
          <PaymentPicture paymentMethod={payment} />
        </View>
        <View style={styles.texts}>
          {kind && <Text look="small">{kind}</Text>}
          <Text look="name">{method}</Text>
        </View>
      </View>
    </View>
  );
}

function CashbackConfirmLittleCart({ order: { cashback, bill } }: { order: CartOrder }) {
  const isSpent = cashback.choice === 'useCashback';
  return (
    <Section
      icon="monetization-on"
      name={isSpent ? 'usar saldo' : 'acumular saldo'}
      text={isSpent ? `disponível • ${moneyLabel(bill.cashbackValue)}` : `cashback • ${cashback.earned}`}
    />
  );
}

function deliveryText(
  { scheduleDelivery, dayName, dayNumber, monthName, schedule }: DeliveryChoice,
  { tempoEntrega }: PlaceRecord,
): string {
  if (scheduleDelivery) return `${dayName} ${dayNumber} de ${monthName}, ${schedule} horas`;
  return tempoEntrega ? `${dayName}, ${tempoEntrega}` : dayName;
}

type SectionProps = { icon: IconName; heading?: string; name: string; text: string };

const Section = ({ icon, heading, name, text }: SectionProps) => (
  <View style={styles.section}>
    {heading && <Text look="label">{heading}</Text>}
    <View style={styles.row}>
      <View style={styles.picture}>
        <Icon name={icon} size={normalizeWidPx(26)} color={colors.newBrandRed} />
      </View>
      <View style={styles.texts}>
        <Text look="name">{name}</Text>
        <Text look="small">{text}</Text>
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  content: { gap: normalizeWidPx(12) },
  heading: { alignItems: 'center', gap: normalizeWidPx(4) },
  section: {
    gap: normalizeWidPx(6),
    paddingBottom: normalizeWidPx(12),
    borderBottomWidth: 1,
    borderBottomColor: colors.defaultGray90,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(12) },
  picture: { alignItems: 'center', justifyContent: 'center', width: normalizeWidPx(40) },
  texts: { flex: 1, gap: normalizeWidPx(2) },
  delivery: {
    gap: normalizeWidPx(4),
    padding: normalizeWidPx(12),
    borderRadius: normalizeWidPx(12),
    backgroundColor: colors.verySoftGray,
  },
  buttons: { gap: normalizeWidPx(12) },
});
