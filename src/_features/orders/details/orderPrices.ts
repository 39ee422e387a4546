import { moneyLabel } from '@/helpers';
import { calculateTaxService } from '@/helpers/taxService';
import type { Pedido, Reais } from '@/records';

/**
 * Cashback comes before a coupon: only one of them is taken off. Either may exceed the order once some of its products have
 * gone missing.
 */
export const calculateOrderTotalPrice = ({
  precoTotal,
  cashbackPedido,
  cupomPedido,
}: Pick<Pedido, 'precoTotal' | 'cashbackPedido' | 'cupomPedido'>): Reais =>
  Math.max(0, precoTotal - (cashbackPedido?.totalValueCashbackUsed || cupomPedido?.valueOfDiscountCoupon || 0));

/** What is still to be paid. `awaitingPaymentPrice` is there when an order was changed after its payment. */
export const amountDueOf = (order: Pedido): Reais =>
  order.awaitingPaymentPrice ||
  order.precoTotalCashbackDescontado ||
  order.precoTotalCupomDescontado ||
  order.precoTotal;

/** The service fee is a share of the order's price. A coupon lowers that price, cashback does not. */
export const serviceFeeOf = ({
  precoProdutos,
  isTaxService,
  taxServiceInfo,
  cupomPedido,
  entrega,
}: Pick<Pedido, 'precoProdutos' | 'isTaxService' | 'taxServiceInfo' | 'cupomPedido' | 'entrega'>): Reais =>
  isTaxService
    ? calculateTaxService({
        subtotal: precoProdutos - (cupomPedido?.valueOfDiscountCoupon ?? 0),
        deliveryPrice: entrega?.preco ?? 0,
        taxServiceConfig: taxServiceInfo,
      })
    : 0;

type LabelAndValue = { label: string; value: string };

export const formatOrderCouponValues = (cupomPedido: Pedido['cupomPedido']): LabelAndValue | undefined =>
  cupomPedido && { label: 'Cupom utilizado', value: `- ${moneyLabel(cupomPedido.valueOfDiscountCoupon)}` };

export const isCashbackSpent = (cashbackPedido: Pedido['cashbackPedido']): boolean =>
  cashbackPedido?.transactionType === 'Executada';

export function formatOrderPaymentCashbackValues(cashbackPedido: Pedido['cashbackPedido']): LabelAndValue | undefined {
  if (!cashbackPedido) return undefined;
  const { totalValueCashbackUsed, totalValueCashback } = cashbackPedido;
  return isCashbackSpent(cashbackPedido)
    ? { label: 'cashback utilizado', value: `-  ${moneyLabel(totalValueCashbackUsed)}` }
    : { label: 'cashback acumulado', value: ` ${moneyLabel(totalValueCashback)}` };
}
