import { render, screen, userEvent } from '@testing-library/react-native';
import type { OrderProductLine } from '@/records';
import { inApp } from '@/testing/inApp';
import { OrderProducts } from './OrderProducts';

const listOf = (count: number) => {
  const lines = Array.from({ length: count }, (_, index) => ({ _id: `${index}`, nome: `Prato ${index}` }));
  return <OrderProducts lines={lines as unknown as OrderProductLine[]} />;
};
const shown = () => screen.getAllByText(/^Prato/).length;

test('a long list is folded, unless it has grown long under the eyes of the person', async () => {
  const { rerender } = render(listOf(11), inApp());
  expect(shown()).toBe(10);
  await userEvent.press(screen.getByText('Ver mais'));
  expect(shown()).toBe(11);
  await userEvent.press(screen.getByText('Ver menos'));
  expect(shown()).toBe(10);
  rerender(listOf(10));
  expect(screen.queryByText(/^Ver/)).toBeNull();
  rerender(listOf(11));
  expect(shown()).toBe(11);
  expect(screen.queryByText(/^Ver/)).toBeNull();
});
