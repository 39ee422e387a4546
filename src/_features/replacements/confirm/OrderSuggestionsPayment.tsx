/*
 * Sums up the payment: the price before, the price with the current choices, the difference for
 * orders paid online, and the method. It computes from its props on each render, so a changed
 * choice shows at once. The sign of differencePaid steers the wording: above zero the person pays,
 * below zero money goes back. The one piece of state is whether the explanation of the difference
 * is open.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DialogWarning, Icon, Text, Touchable } from '@/_components';
import { LabelValue, OrderPaymentMethod } from '@/_features/orders/details/OrderPayment';
import { SIGLA_DINHEIRO } from '@/config/constants';
import { colors, normalizeWidPx } from '@/config/theme';
import { moneyLabel } from '@/helpers';
import type { Pedido, ProductSuggestion, Reais } from '@/records';
import {
  newOrderPrice,
  type ProductsReplacements,
  previousOrderPrice,
  validateIfOrderSuggestionsHasProductNotSelected,
} from '../replacementChoices';

/**
 * The keys are the very labels that Difference shows, and it looks the texts up by them. Changing
 * the wording of a label means changing it in both places.
 */
const PAYMENT_DIFF_MODAL = {
  reembolso: {
    title: 'Reembolso',
    description:
      'O reembolso é a diferença de valores dos produtos alterados ou substituídos e da taxa de serviço. Esse valor é estornado de acordo com a forma de pagamento utilizada para realizar o pedido.',
  },
  'total a pagar': {
    title: 'Total a pagar',
    description:
      'O total a pagar é a diferença de valores dos produtos alterados ou substituídos e da taxa de serviço. O pagamento deve ser efetuado na mesma forma utilizada para realizar o pedido.',
  },
};

type OrderSuggestionsPaymentProps = {
  /**
   * The order as it was before the choices; the previous price is read from it.
   */
  order: Pedido;
  subtotal: Reais;
  total: Reais;
  /**
   * Signed: 5 is 5 reais still to pay, -5 is 5 reais to be refunded, and 0 leaves the difference
   * out.
   */
  differencePaid: Reais;
  productsReplacements: ProductsReplacements;
  productsWithSuggestions: ProductSuggestion[];
  style?: StyleProp<ViewStyle>;
};

/** What the order will cost with the choices made so far, and how the difference is settled. */
export function OrderSuggestionsPayment({
  order,
  subtotal,
  total,
  differencePaid,
  style,
  ...choices
}: OrderSuggestionsPaymentProps) {
  // A missing valorParaTroco counts as 0, which also keeps the change line hidden.
  const { isOnlinePayment, formaPagamento, entrega, valorParaTroco = 0 } = order;
  // Needed beside the subtotal: while products are still undecided, a subtotal of 0 doesn't yet
  // mean that the order ends up empty, and the notice of cancellation would come too early.
  const { hasProductsNotSelected } = validateIfOrderSuggestionsHasProductNotSelected(choices);
  const onDelivery = isOnlinePayment ? 'pagamento pelo app' : 'pagamento na entrega';
  // For an online order with a difference of -5 the block reads `reembolso` and the method
  // `reembolso via`; with 5 they read `total a pagar` and `pagamento pelo app`. An order paid on
  // delivery shows no difference block whatever the amount, and keeps its own label. The change
  // line needs cash, a delivery rather than a pickup, and an amount above 0.
  return (
    <View style={[styles.section, style]}>
      <Text look="section" accessibilityRole="header">
        pagamento
      </Text>
      <LabelValue label="valor anterior" value={moneyLabel(previousOrderPrice(order))} />
      <LabelValue label="novo valor" value={moneyLabel(newOrderPrice(order, { subtotal, total }))} />
      {!hasProductsNotSelected && subtotal === 0 && <NothingLeft />}
      {isOnlinePayment && differencePaid !== 0 && <Difference differencePaid={differencePaid} />}
      <View style={styles.rule} />
      <LabelValue
        label={isOnlinePayment && differencePaid < 0 ? 'reembolso via' : onDelivery}
        value={<OrderPaymentMethod order={order} />}
      />
      <LabelValue
        label="troco"
        value={` ${moneyLabel(valorParaTroco)}`}
        isVisible={formaPagamento === SIGLA_DINHEIRO && !entrega?.isRetirada && valorParaTroco > 0}
      />
    </View>
  );
}

/**
 * Shown before confirming, when no product is left undecided and the subtotal has come down to 0.
 */
const NothingLeft = () => (
  <View style={styles.notice}>
    <Icon name="info" size={normalizeWidPx(20)} color={colors.newBrandRed} />
    <Text look="small" style={styles.noticeText}>
      Ao confirmar a alteração, o pedido será cancelado por falta de itens.
    </Text>
  </View>
);

/**
 * Rendered for amounts other than 0 only, so whatever is not above 0 here is a refund.
 */
function Difference({ differencePaid }: { differencePaid: Reais }) {
  const [isExplained, setIsExplained] = useState(false);
  // Serves as the visible label and as the key to the dialog's title and description, so the two
  // can't disagree.
  const label = differencePaid > 0 ? 'total a pagar' : 'reembolso';
  const close = () => setIsExplained(false);
  return (
    <>
      <View style={styles.rule} />
      <Touchable onPress={() => setIsExplained(true)} style={styles.difference}>
        <Text face="montserratBold">{label}</Text>
        <Icon name="info" size={normalizeWidPx(16)} color={colors.defaultGray20} />
        <Text face="montserratBold" style={styles.amount}>
          {moneyLabel(differencePaid)}
        </Text>
      </Touchable>
      <DialogWarning
        {...PAYMENT_DIFF_MODAL[label]}
        visible={isExplained}
        position="center"
        titleColor="purple"
        handleClose={close}
        primaryButton={{ textOne: 'entendi', onPress: close }}
      />
    </>
  );
}

/**
 * The amount takes the remaining width and aligns right, which keeps the info icon next to the
 * label.
 */
const styles = StyleSheet.create({
  section: { gap: normalizeWidPx(8) },
  rule: { height: StyleSheet.hairlineWidth, marginVertical: normalizeWidPx(4), backgroundColor: colors.defaultGray10 },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(10),
    padding: normalizeWidPx(12),
    borderWidth: 1,
    borderColor: colors.newBrandRed,
    borderRadius: normalizeWidPx(8),
    backgroundColor: colors.pinkLight,
  },
  noticeText: { flex: 1 },
  difference: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(6), minHeight: 44 },
  amount: { flex: 1, textAlign: 'right' },
});
