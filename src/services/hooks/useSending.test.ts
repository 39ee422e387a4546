import { act, renderHook } from '@testing-library/react-native';
import { useSending } from './useSending';

test('of two presses in a row only the first sends, and the next one counts again after a failure', async () => {
  const { result } = renderHook(useSending);
  const step = jest.fn(async () => {
    throw new Error('Lost');
  });
  const { send } = result.current;
  await act(() => Promise.allSettled([send(step), send(step)]));
  expect(step).toHaveBeenCalledTimes(1);
  expect(result.current.isSending).toBe(false);
  await act(() => Promise.allSettled([result.current.send(step)]));
  expect(step).toHaveBeenCalledTimes(2);
});
