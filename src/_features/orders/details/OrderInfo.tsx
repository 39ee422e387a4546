import { StyleSheet, View } from 'react-native';
import { Text } from '@/_components';
import { ENUM_ORDER_STATUSES } from '@/catalogue/orders/orderStatus';
import { normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { joined } from '@/helpers';
import type { Pedido } from '@/records';
import { OrderPayment } from './OrderPayment';
import { OrderProductsList } from './OrderProductsList';

/** What was ordered, where it goes, and what it costs. */
export const OrderInfo = ({ order }: { order: Pedido }) => (
  <View style={styles.sections}>
    <OrderProductsList
      products={order.produtos ?? []}
      canceledProducts={order.productsCanceled}
      whenProductIsLacking={order.whenProductIsLacking}
    />
    <OrderAddress order={order} />
    <OrderObservation order={order} />
    {order.status !== ENUM_ORDER_STATUSES.PAGAMENTO_PENDENTE && <OrderPayment order={order} />}
  </View>
);

const withCapitals = (text: string) => text.replace(/(^|\s)\S/g, (start) => start.toUpperCase());

function OrderAddress({ order: { entrega, place } }: { order: Pedido }) {
  const isPickUp = Boolean(entrega?.isRetirada);
  const address = isPickUp ? place?.endereco : entrega?.endereco;
  const { logradouro, numero, bairro, municipio, referencia } = address ?? {};
  const { municipioNome = municipio?.nome } = address ?? {};
  const lines = joined(' - ', joined(', ', logradouro, numero), joined(', ', bairro, municipioNome));
  return (
    <View style={styles.section}>
      <Title text={isPickUp ? 'retirada' : 'entrega'} />
      {isPickUp && <Text face="montserratBold">(Optou por retirar no estabelecimento)</Text>}
      {Boolean(lines) && <Text numberOfLines={3}>{withCapitals(lines)}</Text>}
      {Boolean(referencia) && <Text numberOfLines={5}>{withCapitals(referencia ?? '')}</Text>}
    </View>
  );
}

const OrderObservation = ({ order: { observacao } }: { order: Pedido }) =>
  observacao?.trim() ? (
    <View style={styles.section}>
      <Title text="observação" />
      <Text>{observacao}</Text>
    </View>
  ) : null;

const Title = ({ text }: { text: string }) => <Text look="section">{text}</Text>;

const styles = StyleSheet.create({
  sections: { gap: normalizeWidPx(24), paddingHorizontal: PAGE_EDGE },
  section: { gap: normalizeWidPx(6) },
});
