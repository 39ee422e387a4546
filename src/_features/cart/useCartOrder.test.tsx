import { act, renderHook } from '@testing-library/react-native';
import type { Cart } from '@/records';
import { setupStore } from '@/store';
import { inApp } from '@/testing/inApp';
import { useCartOrder } from './useCartOrder';

const cartThatEarns = (totalValueCashback?: number) =>
  ({ _id: 'cart', place: { _id: 'place' }, quantidadeProdutos: 1, precoTotal: 20, totalValueCashback }) as Cart;

test('cashback is saved up for as long as the person wants it, or until there is none any more', () => {
  const store = setupStore();
  const { result, rerender } = renderHook((cart: Cart) => useCartOrder(cart, false), {
    initialProps: cartThatEarns(0),
    ...inApp(store),
  });
  const choice = () => result.current.order?.cashback.choice;
  // An order that earns nothing is offered like any other.
  act(() => result.current.choose({ cashback: 'accumulateCashback' }));
  expect(choice()).toBe('accumulateCashback');
  rerender(cartThatEarns(1.5));
  expect(choice()).toBe('accumulateCashback');
  rerender(cartThatEarns());
  expect(choice()).toBe('');
  rerender(cartThatEarns(1.5));
  expect(choice()).toBe('');
});
