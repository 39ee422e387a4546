import { calculateTaxService, roundToCents, toCents } from '@/helpers';
import type { Cart, ChosenPaymentMethod, Coupon, DeliveryAddress, PlaceRecord, Reais } from '@/records';
import { allowsCashback, allowsCoupon, type CashbackUse } from './benefits';

/** What decides about the price of an order. */
export type OrderTerms = {
  cart: Partial<Cart>;
  isDelivery: boolean;
  /** As the cart lists it: with this place's fee. */
  address?: DeliveryAddress;
  payment: ChosenPaymentMethod;
  /** The one tied to the cart. */
  coupon?: Coupon;
  cashback: CashbackUse;
};

export type CartBill = {
  /** The products before coupon and cashback. */
  products: Reais;
  /** At most one of these two is above 0. */
  couponValue: Reais;
  cashbackValue: Reais;
  deliveryPrice: Reais;
  serviceFee: Reais;
  /** Exactly 0: there is nothing left to pay. Missing while the cart has no price. */
  total?: Reais;
};

function benefitsOf({ payment, coupon, cashback }: OrderTerms, products: Reais) {
  const couponValue = coupon && allowsCoupon(payment, coupon) ? Math.min(coupon.absoluteValue || 0, products) : 0;
  const { isOffered, balance, choice } = cashback;
  const isSpent = isOffered && choice === 'useCashback' && allowsCashback(payment) && !couponValue;
  return { couponValue, cashbackValue: isSpent ? Math.min(balance?.currencyValue ?? 0, products) : 0 };
}

/** A reduced fee stays out of what the service fee is taken on. */
const feeBase = ({ precoEntrega = 0, precoAntigo = 0 }: Partial<DeliveryAddress>): Reais =>
  precoAntigo > precoEntrega ? 0 : precoEntrega;

export function billOf(terms: OrderTerms): CartBill {
  const { cart, address, isDelivery } = terms;
  const products = cart.precoTotal ?? 0;
  const { couponValue, cashbackValue } = benefitsOf(terms, products);
  const deliveryPrice = (isDelivery && address?.precoEntrega) || 0;
  const serviceFee = cart.isTaxService
    ? calculateTaxService({
        // Cashback is money: the fee is taken on what it pays as well.
        subtotal: products - couponValue,
        deliveryPrice: isDelivery && address ? feeBase(address) : 0,
        taxServiceConfig: cart.taxServiceInfo,
      })
    : 0;
  const total = roundToCents(products - couponValue - cashbackValue + deliveryPrice + serviceFee);
  return { products, couponValue, cashbackValue, deliveryPrice, serviceFee, ...(products > 0 && { total }) };
}

type FreeDelivery = {
  /** The products are worth a free delivery, or no fee is known yet. */
  isReached: boolean;
  /** Worth telling the person: not much is missing. */
  missing?: Reais;
};

/** Share of the free-delivery threshold above which the person is told what is missing. */
const NEAR = 0.4;

export function freeDeliveryOf(
  place: Partial<PlaceRecord>,
  cart: Partial<Cart>,
  address?: DeliveryAddress,
): FreeDelivery {
  const threshold = toCents(place.entregaGratisAPartir ?? 0);
  const products = toCents(cart.precoTotal ?? 0);
  const fee = address?.precoEntrega;
  if (fee && threshold > products) {
    return { isReached: false, ...(products > threshold * NEAR && { missing: (threshold - products) / 100 }) };
  }
  return { isReached: threshold > 0 && fee !== 0 };
}

/**
 * The cash that the person hands over; 0 when they need no change. Missing while they still have to be asked, which is also
 * so when the order has come to cost more than that.
 */
export const changeFor = (amount: Reais | undefined, total: Reais | undefined): Reais | undefined =>
  amount && total && toCents(amount) < toCents(total) ? undefined : amount;
