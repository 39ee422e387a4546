import type { Cart, Coupon, DeliveryAddress, PlaceRecord, TaxServiceConfig } from '@/records';
import { billOf, changeFor, freeDeliveryOf, type OrderTerms } from './totals';

const address = (precoEntrega?: number, precoAntigo?: number) => ({ precoEntrega, precoAntigo }) as DeliveryAddress;
const coupon = (absoluteValue?: number, paymentMethods = ['DINHEIRO', 'PIX_CARTEIRAS_DIGITAIS']) =>
  ({ absoluteValue, paymentMethods }) as Coupon;
const cashback = (currencyValue: number, choice: OrderTerms['cashback']['choice'] = 'useCashback') =>
  ({ isOffered: true, balance: { currencyValue }, choice }) as OrderTerms['cashback'];
const tenPercent: Partial<Cart> = { isTaxService: true, taxServiceInfo: { type: 'PERCENTAGE', value: 10 } };
const PIX = { sigla: 'PIX_CARTEIRAS_DIGITAIS' };
const CASH = { sigla: 'DINHEIRO' };

const terms = ({ cart, ...given }: Partial<OrderTerms>): OrderTerms => ({
  cart: { precoTotal: 50, ...cart },
  isDelivery: true,
  address: address(8),
  payment: {},
  cashback: { isOffered: false, choice: '' },
  ...given,
});

test.each<[string, Partial<OrderTerms>, Partial<ReturnType<typeof billOf>>]>([
  ['the products and their delivery', {}, { total: 58, deliveryPrice: 8, serviceFee: 0 }],
  ['no delivery for who picks the order up', { isDelivery: false }, { total: 50, deliveryPrice: 0 }],
  ['no delivery before an address is known', { address: undefined }, { total: 50, deliveryPrice: 0 }],
  ['whole cents', { cart: { precoTotal: 0.1 }, address: address(0.2) }, { total: 0.3 }],
  ['a fee on products and delivery', { cart: tenPercent }, { serviceFee: 5.8, total: 63.8 }],
  [
    'a reduced delivery, on which no fee is taken',
    { cart: tenPercent, address: address(4, 10) },
    { serviceFee: 5, total: 59 },
  ],
  ['a coupon', { cart: tenPercent, coupon: coupon(10) }, { couponValue: 10, serviceFee: 4.8, total: 52.8 }],
  [
    'a coupon worth more than the products, which pays nothing else',
    { cart: { ...tenPercent, precoTotal: 8 }, coupon: coupon(10) },
    { couponValue: 8, serviceFee: 0.8, total: 8.8 },
  ],
  [
    'no coupon that the way to pay excludes',
    { coupon: coupon(10, ['DINHEIRO']), payment: PIX },
    { couponValue: 0, total: 58 },
  ],
  [
    'cashback, which the fee does not see',
    { cart: tenPercent, cashback: cashback(30) },
    { cashbackValue: 30, serviceFee: 5.8, total: 33.8 },
  ],
  ['nothing left to pay', { isDelivery: false, cashback: cashback(80), payment: PIX }, { cashbackValue: 50, total: 0 }],
  ['cashback only with Pix', { cashback: cashback(30), payment: CASH }, { cashbackValue: 0, total: 58 }],
  ['cashback to earn, not to spend', { cashback: cashback(30, 'accumulateCashback') }, { cashbackValue: 0, total: 58 }],
  [
    'one benefit alone',
    { coupon: coupon(10), cashback: cashback(30) },
    { couponValue: 10, cashbackValue: 0, total: 48 },
  ],
  ['cashback beside a coupon worth nothing', { coupon: coupon(), cashback: cashback(30) }, { cashbackValue: 30 }],
  ['no total while the cart has no price', { cart: { precoTotal: 0 } }, { total: undefined }],
])('the bill holds %s', (_name, given, bill) => {
  const worked = billOf(terms(given));
  expect(worked).toEqual({ ...worked, ...bill });
});

test('a service fee that falls due only below a value follows the coupon', () => {
  const below: TaxServiceConfig = { type: 'FIXED', value: 2, configMinimumOrder: { value: 50, billingType: 'BELOW' } };
  const cart = { isTaxService: true, taxServiceInfo: below };
  expect(billOf(terms({ cart })).total).toBe(58);
  expect(billOf(terms({ cart, coupon: coupon(10) })).total).toBe(50);
});

test.each([
  ['40 % of the way', 20, 8, { isReached: false }],
  ['a cent further', 20.01, 8, { isReached: false, missing: 29.99 }],
  ['there', 50, 8, { isReached: true }],
  ['free anyway', 20, 0, { isReached: false }],
  ['no fee known yet', 20, undefined, { isReached: true }],
])('free delivery from R$ 50: %s', (_name, precoTotal, fee, expected) => {
  const place = { entregaGratisAPartir: 50 } as PlaceRecord;
  expect(freeDeliveryOf(place, { precoTotal }, address(fee))).toEqual(expected);
});

test.each([
  ['enough', 50, 45, 50],
  ['exactly the total', 45, 45, 45],
  ['less than the order has come to cost', 40, 45, undefined],
  ['no change needed', 0, 45, 0],
  ['not asked yet', undefined, 45, undefined],
])('change for cash: %s', (_name, amount, total, expected) => {
  expect(changeFor(amount, total)).toBe(expected);
});
