import { format, moneyLabel } from '@/helpers';
import type { Coupon } from '@/records';

type CouponUse = {
  coupon: Coupon;
  /** How the cart is going to be paid, if that is known. */
  paymentSigla?: string;
  comesFromCartListScreen: boolean;
};

type CouponRule = { message: string; isRuleNotAttended: boolean };

/** For coupons that come without the server's own text about the payments that they take. */
export const PAYMENT_REFUSED = { message: 'Cupom inválido para', paymentMethod: 'essa forma de pagamento' };

const paymentText = ({ paymentMessage = PAYMENT_REFUSED }: Coupon) =>
  `${paymentMessage.message} ${paymentMessage.paymentMethod}.`;

const refusesPayment = ({ paymentMethods }: Coupon, sigla: string | undefined): boolean =>
  Boolean(sigla) && !paymentMethods.includes(sigla as string);

/** What it takes to use a coupon. The rules that the open cart does not meet stand last. */
export function makeCouponRules({ coupon, paymentSigla, comesFromCartListScreen }: CouponUse): CouponRule[] {
  const { endDate, minimumValueOfShoppingCart, hasMinimumValueOfShoppingCart, isPlaceEligible } = coupon;
  const isPaymentRefused = refusesPayment(coupon, paymentSigla);
  const rules = [
    {
      message: `Válido até ${format(endDate, 'dd/MM/yy')} às ${format(endDate, 'p')} ou até atingir o limite de usos.`,
      isRuleNotAttended: false,
    },
    {
      message: `Válido para pedidos a partir de ${moneyLabel(minimumValueOfShoppingCart)}.`,
      isRuleNotAttended: comesFromCartListScreen && !hasMinimumValueOfShoppingCart,
    },
  ];
  if (coupon.paymentMessage || isPaymentRefused) {
    rules.push({ message: paymentText(coupon), isRuleNotAttended: isPaymentRefused });
  }
  if (comesFromCartListScreen && !isPlaceEligible) {
    rules.push({ message: 'Cupom inválido para esse estabelecimento.', isRuleNotAttended: true });
  }
  return [...rules.filter((rule) => !rule.isRuleNotAttended), ...rules.filter((rule) => rule.isRuleNotAttended)];
}

/** Why a coupon can't be used for the open cart; nothing when it can. */
export function couponRefusal(coupon: Coupon, paymentSigla: string | undefined): string | undefined {
  if (!coupon.isPlaceEligible) return 'Cupom não aceito pelo estabelecimento';
  if (!coupon.hasMinimumValueOfShoppingCart) {
    return `Cupom válido apenas para pedidos a partir de ${moneyLabel(coupon.minimumValueOfShoppingCart)}`;
  }
  return refusesPayment(coupon, paymentSigla) ? paymentText(coupon) : undefined;
}
