import { act, renderHook } from '@testing-library/react-native';
import { setupStore } from '@/store';
import { inApp } from '@/testing/inApp';
import type { CartOrder } from './order';
import { useCartPayment } from './useCartPayment';

const PIX = { nome: 'PIX', sigla: 'PIX_CARTEIRAS_DIGITAIS' };
const CARD = { nome: 'Visa crédito', sigla: 'VISA_CREDITO' };

const order = {
  cart: { _id: 'cart', produtos: [] },
  place: { _id: 'place' },
  payment: PIX,
  bill: {},
  cashback: { isOffered: true, choice: 'useCashback', earned: '' },
} as unknown as CartOrder;

test.each([
  ['and says so', false],
  ['without a word where a coupon lowers the bill', true],
])('a way to pay that excludes cashback drops that choice, %s', (_name, hasCoupon) => {
  const store = setupStore();
  const chooseCashback = jest.fn();
  const { result } = renderHook(() => useCartPayment(order, hasCoupon, chooseCashback), inApp(store));
  act(() => result.current.selectPayment({ paymentMethod: PIX }));
  expect(chooseCashback).not.toHaveBeenCalled();
  act(() => result.current.selectPayment({ paymentMethod: CARD, changeValue: 0 }));
  expect(chooseCashback).toHaveBeenCalledWith('');
  expect(result.current.pixOnlyNotice.visible).toBe(!hasCoupon);
});
