import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonIcon, DialogWarning, Icon, Text, Touchable } from '@/_components';
import { NupayInvitation } from '@/_features/payment/nupay/NupayInvitation';
import { SIGLA_NUPAY } from '@/config/constants';
import { type ColorName, colors, normalizeWidPx } from '@/config/theme';
import { moneyLabel, toCents } from '@/helpers';
import type { Reais } from '@/records';
import { useAppSelector } from '@/store';
import type { CartOrder } from '../order';
import { CartPaymentSectionPaymentMethod } from './CartPaymentSectionPaymentMethod';
import { DeliveryFee } from './DeliveryFee';

type CartPaymentSectionProps = {
  order: CartOrder;
  /** Also one that the chosen payment excludes. */
  hasCoupon: boolean;
  /** What is missing for a free delivery, when it is worth telling. */
  missingForFreeDelivery?: Reais;
  handlePaymentMethodPress: () => void;
};

/** What the order costs, and how it is paid. */
export function CartPaymentSection({
  order,
  hasCoupon,
  missingForFreeDelivery,
  handlePaymentMethodPress,
}: CartPaymentSectionProps) {
  const { cart, bill, isDelivery, address, coupon, payment, changeValue } = order;
  const { total } = bill;
  const [isFeeExplained, setIsFeeExplained] = useState(false);
  const hasLostCoupon = useAppSelector(({ places }) => places.cartTraces[cart._id]?.hasLostCoupon);
  const showsMissing = missingForFreeDelivery && !cart.hasProductWithFreeDelivery;
  return (
    <View style={styles.bill}>
      <Text look="section">pagamento</Text>
      <Row name="subtotal">
        <View style={styles.amounts}>
          {Boolean(cart.precoTotalAntigo) && (
            <Text look="small" size="sizeMini" style={styles.old}>
              {moneyLabel(cart.precoTotalAntigo)}
            </Text>
          )}
          <Text>{moneyLabel(bill.products)}</Text>
        </View>
      </Row>
      <Row name="taxa de entrega">
        <DeliveryFee isDelivery={isDelivery} address={address} />
      </Row>
      {bill.serviceFee > 0 && (
        <Row
          name="taxa de serviço"
          beside={
            <ButtonIcon
              icon="info-outline"
              iconSize={normalizeWidPx(16)}
              iconColor={colors.defaultGray20}
              aria-label="Sobre a taxa de serviço"
              onPress={() => setIsFeeExplained(true)}
            />
          }
        >
          <Text>{moneyLabel(bill.serviceFee)}</Text>
        </Row>
      )}
      {coupon && <Deduction name="cupom" amount={bill.couponValue} />}
      {hasLostCoupon && !hasCoupon && (
        <Row name="cupom">
          <Text color="newBrandRed">saiu do carrinho</Text>
        </Row>
      )}
      {bill.cashbackValue > 0 && <Deduction name="cashback" amount={bill.cashbackValue} />}
      {showsMissing && (
        <View style={styles.missing}>
          <Text look="small" color="newBrandGreen10">
            Faltam apenas {moneyLabel(missingForFreeDelivery)} pra entrega grátis
          </Text>
        </View>
      )}
      <View style={styles.rule} />
      <Row name="total" strong color="newBrandRed">
        <Text face="montserratBold" color="newBrandRed">
          {moneyLabel(total)}
        </Text>
      </Row>
      {total !== 0 && (
        <Touchable onPress={handlePaymentMethodPress} style={styles.method}>
          <Text face="montserratBold" style={styles.heading}>
            forma de pagamento
          </Text>
          {payment.sigla ? (
            <CartPaymentSectionPaymentMethod formOfPayment={payment} />
          ) : (
            <Text color="brand20">selecionar</Text>
          )}
          <Icon name="chevron-right" size={normalizeWidPx(20)} color={colors.brand20} />
        </Touchable>
      )}
      {Boolean(changeValue) && (
        <Row name="Troco">
          <Text>{moneyLabel(changeValue)}</Text>
        </Row>
      )}
      {payment.sigla !== SIGLA_NUPAY && order.place.pagamentoOnlineIsAtivo && (
        <NupayInvitation style={styles.invitation} />
      )}
      {Boolean(cart.totalDiscount) && <Savings amount={cart.totalDiscount} />}
      <LotteryHint order={order} />
      <TaxServiceValueInfo visible={isFeeExplained} handleClose={() => setIsFeeExplained(false)} />
    </View>
  );
}

type RowProps = { name: string; beside?: ReactNode; strong?: boolean; color?: ColorName; children: ReactNode };

const Row = ({ name, beside, strong = false, color, children }: RowProps) => (
  <View style={styles.row}>
    <View style={styles.named}>
      <Text face={strong ? 'montserratBold' : undefined} color={color}>
        {name}
      </Text>
      {beside}
    </View>
    {children}
  </View>
);

const Deduction = ({ name, amount }: { name: string; amount: Reais }) => (
  <Row name={name} color="newBrandGreen10">
    <Text color="newBrandGreen10">- {moneyLabel(amount)}</Text>
  </Row>
);

const Savings = ({ amount }: { amount?: Reais }) => (
  <View style={styles.savings}>
    <View style={styles.savingsIcon}>
      <Icon name="local-offer" size={normalizeWidPx(18)} color={colors.white} />
    </View>
    <Text look="small" style={styles.name}>
      Você tá economizando{' '}
      <Text face="montserratBold" color="newBrandGreen10">
        {moneyLabel(amount)}
      </Text>{' '}
      em produtos com descontos. Arrasooou! 😎
    </Text>
  </View>
);

const NEAR = 0.4;

/** Orders of some value bring a number in the lottery; a coupon counts towards it, cashback does not. */
function LotteryHint({ order: { cart, bill } }: { order: CartOrder }) {
  const isOffered = useAppSelector(({ auth }) => auth.usuario?.hints?.lottery?.isAvailable);
  const { lotteryTicketMinValue: minimum = 0 } = cart;
  const { total = 0, couponValue } = bill;
  const missing = toCents(minimum - (total + couponValue));
  if (!isOffered || toCents(total) <= toCents(minimum) * NEAR || missing <= 0) return null;
  return (
    <>
      <View style={styles.rule} />
      <View style={styles.lottery}>
        <Text look="small" style={styles.centred}>
          Faltam <Text color="newBrandRed">{moneyLabel(missing / 100)}</Text> para você ganhar um número da sorte!
        </Text>
      </View>
    </>
  );
}

type TaxServiceValueInfoProps = { visible: boolean; handleClose: () => void };

const TaxServiceValueInfo = ({ visible, handleClose }: TaxServiceValueInfoProps) => (
  <DialogWarning
    visible={visible}
    handleClose={handleClose}
    title="Taxa de serviço"
    description="Esta taxa ajuda a manter toda a plataforma tarvo e varia de acordo com o valor total do pedido, pois cobre uma parte dos custos operacionais para oferecer a melhor experiência de compra possível."
    primaryButton={{ textOne: 'entendi', onPress: handleClose }}
  />
);

const styles = StyleSheet.create({
  bill: { gap: normalizeWidPx(10), paddingVertical: normalizeWidPx(16) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  named: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(6) },
  amounts: { alignItems: 'flex-end' },
  old: { textDecorationLine: 'line-through' },
  missing: {
    alignSelf: 'center',
    paddingHorizontal: normalizeWidPx(14),
    paddingVertical: normalizeWidPx(6),
    borderRadius: normalizeWidPx(20),
    backgroundColor: '#EEF8EC',
  },
  rule: { height: StyleSheet.hairlineWidth, backgroundColor: colors.defaultGray90 },
  method: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(4), minHeight: 44 },
  heading: { flexGrow: 1, flexShrink: 0 },
  name: { flex: 1 },
  invitation: { borderRadius: normalizeWidPx(12), backgroundColor: colors.brandLight },
  savings: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(10) },
  savingsIcon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: normalizeWidPx(34),
    height: normalizeWidPx(34),
    borderRadius: normalizeWidPx(17),
    backgroundColor: colors.newBrandGreen10,
  },
  lottery: { padding: normalizeWidPx(12), borderRadius: normalizeWidPx(12), backgroundColor: colors.sutil },
  centred: { textAlign: 'center' },
});
