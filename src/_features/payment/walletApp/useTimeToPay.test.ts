import { renderHook } from '@testing-library/react-native';
import type { Pedido } from '@/records';
import { useTimeToPay } from './useTimeToPay';

const NOW = Date.parse('2027-01-31T18:00:00.000Z');
const inSeconds = (seconds: number) => new Date(NOW + seconds * 1000).toISOString();

beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => jest.useRealTimers());

test.each([
  [600, 545, '9:05', 90],
  [600, 600, '10:00', 100],
  [130 * 60, 65 * 60, '65:00', 49],
])('of %d seconds %d are left: %s, %d %%', (total, left, timeLeft, share) => {
  const order = { createdAt: inSeconds(left - total), pagamentoExpiraEm: inSeconds(left) } as Pedido;
  const { result } = renderHook(() => useTimeToPay(order));
  expect(result.current).toEqual({ timeLeft, share, isOver: false });
});
