import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, type TextProps } from '@/_components';
import { getCardImageLabelsPath } from '@/catalogue/payments/paymentPictures';
import { SIGLA_DINHEIRO } from '@/config/constants';
import { colors, normalizeWidPx } from '@/config/theme';
import { moneyLabel } from '@/helpers';
import type { Pedido, Reais } from '@/records';
import { FormaPagamentoImg } from '@/services/images';
import { useAppSelector } from '@/store';
import {
  calculateOrderTotalPrice,
  formatOrderCouponValues,
  formatOrderPaymentCashbackValues,
  isCashbackSpent,
  serviceFeeOf,
} from './orderPrices';

/** What the order costs, and how it is paid. */
export function OrderPayment({ order }: { order: Pedido }) {
  const { entrega, precoTotalAntigo, refundValue, cashbackPedido, cupomPedido, valorParaTroco = 0 } = order;
  const isPickUp = Boolean(entrega?.isRetirada);
  const serviceFee = serviceFeeOf(order);
  const cashback = formatOrderPaymentCashbackValues(cashbackPedido);
  const coupon = formatOrderCouponValues(cupomPedido);
  return (
    <View style={styles.section}>
      <Text look="section">pagamento</Text>
      <LabelValue label="subtotal" value={moneyLabel(order.precoProdutos)} oldValue={precoTotalAntigo} />
      <LabelValue label="reembolso" value={moneyLabel(refundValue)} isVisible={Boolean(refundValue)} />
      <LabelValue label="taxa de entrega" value={moneyLabel(entrega?.preco ?? 0)} isVisible={!isPickUp} />
      <LabelValue label="taxa de serviço" value={moneyLabel(serviceFee)} isVisible={serviceFee > 0} />
      {cashback && <LabelValue {...cashback} color={isCashbackSpent(cashbackPedido) ? 'newBrandRed' : 'midGreen'} />}
      {coupon && <LabelValue {...coupon} color="newBrandRed" />}
      <View style={styles.rule} />
      <LabelValue label="total" value={moneyLabel(calculateOrderTotalPrice(order))} face="montserratBold" />
      <LabelValue
        label={order.isOnlinePayment ? 'pagamento pelo app' : 'pagamento na entrega'}
        value={<OrderPaymentMethod order={order} />}
      />
      {order.formaPagamento === SIGLA_DINHEIRO && !isPickUp && valorParaTroco > 0 && (
        <Text look="small">
          troco para <Text face="montserratBold">{moneyLabel(valorParaTroco)}</Text>
        </Text>
      )}
      <View style={styles.rule} />
    </View>
  );
}

type LabelValueProps = Pick<TextProps, 'color' | 'face'> & {
  label: string;
  /** A text, or what is drawn in its place. */
  value: ReactNode;
  isVisible?: boolean;
  /** Struck through above the value, unless it is 0. */
  oldValue?: Reais;
};

export function LabelValue({ label, value, isVisible = true, oldValue, ...textStyle }: LabelValueProps) {
  if (!isVisible) return null;
  return (
    <View style={[styles.row, typeof value !== 'string' && styles.centred]}>
      <Text {...textStyle}>{label}</Text>
      {typeof value === 'string' ? (
        <View style={styles.value}>
          {Boolean(oldValue) && (
            <Text look="small" color="brownGray" style={styles.old}>
              {moneyLabel(oldValue)}
            </Text>
          )}
          <Text {...textStyle} style={styles.amount}>
            {value}
          </Text>
        </View>
      ) : (
        value
      )}
    </View>
  );
}

/** The card or the way to pay, as a small picture. */
export function OrderPaymentMethod({ order: { formaPagamento, pagamentoOnline } }: { order: Pedido }) {
  const catalogue = useAppSelector(({ system }) => system.formasPagamento);
  const method = catalogue?.[formaPagamento];
  if (!method) return null;
  const { siglaCartao = '', lastNumber } = pagamentoOnline ?? {};
  const picture = pagamentoOnline
    ? catalogue[siglaCartao] && getCardImageLabelsPath(siglaCartao)
    : getCardImageLabelsPath(formaPagamento) || FormaPagamentoImg(method.imagem?.publicId, method.imagem?.version);
  return (
    <View accessible role="img" aria-label={method.nome} style={styles.method}>
      {Boolean(picture) && (
        <View style={styles.frame}>
          <Image source={picture} accessibilityLabel="" contentFit="contain" style={styles.picture} />
        </View>
      )}
      {pagamentoOnline && <Text look="small">**** {lastNumber}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: normalizeWidPx(8) },
  rule: { height: StyleSheet.hairlineWidth, marginVertical: normalizeWidPx(4), backgroundColor: colors.defaultGray10 },
  row: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between', gap: normalizeWidPx(10) },
  centred: { alignItems: 'center' },
  value: { flexShrink: 1, alignItems: 'flex-end' },
  old: { textDecorationLine: 'line-through' },
  amount: { textAlign: 'right' },
  method: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(6) },
  frame: {
    paddingVertical: normalizeWidPx(4),
    paddingHorizontal: normalizeWidPx(7),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.brownGray,
    borderRadius: normalizeWidPx(4),
  },
  picture: { width: normalizeWidPx(24), height: normalizeWidPx(15) },
});
