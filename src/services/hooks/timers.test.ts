import { act, renderHook } from '@testing-library/react-native';
import { useCountdown, useInterval, useIsFirstRender, usePressGuard } from '.';

const NOW = new Date('2027-01-31T18:00:00.000Z');

beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => jest.useRealTimers());

const pass = (milliseconds: number) => act(async () => jest.advanceTimersByTime(milliseconds));
const inMilliseconds = (milliseconds: number) => new Date(NOW.getTime() + milliseconds).toISOString();

test('a new interval takes the place of the last, and none outlives its component', () => {
  const first = jest.fn();
  const second = jest.fn();
  const { result, unmount } = renderHook(() => useInterval());
  result.current.createSetInterval(first, 100);
  result.current.createSetInterval(second, 200);
  jest.advanceTimersByTime(400);
  expect(first).not.toHaveBeenCalled();
  expect(second).toHaveBeenCalledTimes(2);

  result.current.clearSetInterval();
  jest.advanceTimersByTime(400);
  expect(second).toHaveBeenCalledTimes(2);

  result.current.createSetInterval(first, 100);
  unmount();
  expect(jest.getTimerCount()).toBe(0);
});

const MINUTE = 60000;

test.each([
  // [milliseconds left, whole minutes in all] -> [days, hours, minutes, seconds, bar]
  [59 * MINUTE + 59000, 60, [0, 0, 59, 59, 99]],
  [9 * MINUTE + 5000, 10, [0, 0, 9, 5, 90]],
  [5 * MINUTE + 7000, 10, [0, 0, 5, 7, 50]],
  [(26 * 60 + 3) * MINUTE + 999, 2000, [1, 2, 3, 0, 0]],
])('%d ms of %d minutes left', (left, total, [days, hours, minutes, seconds, progressionBarSize]) => {
  const countDownStartsAt = inMilliseconds(left - total * MINUTE - 30000);
  const { result } = renderHook(() => useCountdown({ countDownStartsAt, countDownEndsAt: inMilliseconds(left) }));
  expect(result.current).toEqual({
    days,
    hours,
    minutes,
    seconds,
    progressionBarSize,
    isCountdownOver: false,
    differenceBetweenStartAndEndCountdown: total,
  });
});

test('a countdown ends with less than a second left, and goes on with a new end', async () => {
  const countDownStartsAt = inMilliseconds(-MINUTE);
  const { result, rerender } = renderHook(useCountdown, {
    initialProps: { countDownStartsAt, countDownEndsAt: inMilliseconds(2999) },
  });
  await pass(1000);
  expect(result.current).toMatchObject({ seconds: 1, isCountdownOver: false });
  const timersWhileCounting = jest.getTimerCount();
  await pass(1000);
  expect(result.current).toMatchObject({ minutes: 0, seconds: 0, isCountdownOver: true });
  expect(jest.getTimerCount()).toBe(timersWhileCounting - 1);

  await pass(MINUTE);
  rerender({ countDownStartsAt, countDownEndsAt: inMilliseconds(2 * MINUTE) });
  expect(result.current).toMatchObject({ minutes: 0, seconds: 58, isCountdownOver: false });
});

test('a countdown shows every second, though its timers ring late', async () => {
  const shown = new Set<number>();
  const countdown = { countDownStartsAt: inMilliseconds(-MINUTE), countDownEndsAt: inMilliseconds(9005) };
  renderHook(() => shown.add(useCountdown(countdown).seconds));
  for (let step = 0; step < 90; step++) {
    await pass(100);
    if (step % 10 === 9) jest.setSystemTime(Date.now() + 3);
  }
  expect([...shown]).toEqual([9, 8, 7, 6, 5, 4, 3, 2, 1, 0]);
});

test('only the first render is the first', () => {
  const { result, rerender } = renderHook(() => useIsFirstRender());
  expect(result.current).toBe(true);
  rerender(null);
  expect(result.current).toBe(false);
});

test('a press counts once the time has passed, wherever the phone has set its clock', () => {
  const { result } = renderHook(() => usePressGuard(1500));
  const clock = jest.spyOn(Date, 'now').mockReturnValue(NOW.getTime());
  expect([result.current('a'), result.current('a'), result.current('b')]).toEqual([false, true, false]);
  clock.mockReturnValue(NOW.getTime() - 60 * MINUTE);
  jest.advanceTimersByTime(1500);
  expect(result.current('b')).toBe(false);
  clock.mockRestore();
});
