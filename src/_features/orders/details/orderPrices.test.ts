import type { Pedido } from '@/records';
import { amountDueOf, calculateOrderTotalPrice, formatOrderPaymentCashbackValues, serviceFeeOf } from './orderPrices';

const spent = { transactionType: 'Executada', totalValueCashbackUsed: 5 };
const earned = { transactionType: 'Agendada', totalValueCashback: 2 };
const coupon = { valueOfDiscountCoupon: 10 };

test.each([
  ['cashback before a coupon', { cashbackPedido: spent, cupomPedido: coupon }, 45],
  ['a coupon', { cupomPedido: coupon }, 40],
  ['a coupon beside cashback that was earned', { cashbackPedido: earned, cupomPedido: coupon }, 40],
  ['nothing for cashback that was earned', { cashbackPedido: earned }, 50],
  ['no more than there is', { cupomPedido: { valueOfDiscountCoupon: 60 } }, 0],
])('the total takes off %s', (_name, benefits, total) => {
  expect(calculateOrderTotalPrice({ precoTotal: 50, ...benefits })).toBe(total);
});

test.each([
  [{ awaitingPaymentPrice: 7.5, precoTotalCashbackDescontado: 30 }, 7.5],
  [{ awaitingPaymentPrice: 0, precoTotalCashbackDescontado: 30, precoTotalCupomDescontado: 40 }, 30],
  [{ awaitingPaymentPrice: 0, precoTotalCupomDescontado: 40 }, 40],
  [{}, 50],
])('of %j and a total of 50, %d is due', (prices, due) => {
  expect(amountDueOf({ precoTotal: 50, ...prices } as Pedido)).toBe(due);
});

test('cashback says whether it was spent or earned', () => {
  expect(formatOrderPaymentCashbackValues(spent)).toEqual({ label: 'cashback utilizado', value: '-  R$ 5,00' });
  expect(formatOrderPaymentCashbackValues(earned)).toEqual({ label: 'cashback acumulado', value: ' R$ 2,00' });
});

test('the service fee is a share of what the coupon leaves, and of the delivery', () => {
  const order = {
    precoProdutos: 40,
    isTaxService: true,
    taxServiceInfo: { type: 'PERCENTAGE', value: 10 } as const,
    cupomPedido: coupon,
    entrega: { isRetirada: false, preco: 5 },
  };
  expect(serviceFeeOf(order)).toBe(3.5);
  expect(serviceFeeOf({ ...order, isTaxService: false })).toBe(0);
});
