import { act, renderHook } from '@testing-library/react-native';
import { phone } from '@/platform/phone';
import { useFingerprint } from './useFingerprint';

type Player = { fingerprint: { set(next: 'works' | 'fails' | 'silent'): void } };

test.each(['fails', 'silent'] as const)('a fingerprint that %s holds up no order', async (outcome) => {
  jest.useFakeTimers();
  (phone as unknown as Player).fingerprint.set(outcome);
  const { result } = renderHook(() => useFingerprint(true));
  expect(result.current.isPreparing).toBe(true);
  await act(() => jest.advanceTimersByTimeAsync(4000));
  expect(result.current).toEqual({ fingerprint: undefined, isPreparing: false });
  jest.useRealTimers();
});
