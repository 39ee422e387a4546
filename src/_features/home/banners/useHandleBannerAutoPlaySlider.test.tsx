import { act, renderHook } from '@testing-library/react-native';
import type { FlatListInstance } from 'react-native';
import type { HomeBanner } from '@/store/slices/banners';
import { useHandleBannerAutoPlaySlider } from './useHandleBannerAutoPlaySlider';

const bannersNamed = (...ids: string[]) => ids.map((_id) => ({ _id }) as HomeBanner);

const scrollToIndex = jest.fn();
const flatListRef = { current: { scrollToIndex } as unknown as FlatListInstance };

const open = (list: HomeBanner[]) =>
  renderHook((shown: HomeBanner[]) => useHandleBannerAutoPlaySlider({ flatListRef, list: shown }), {
    initialProps: list,
  });

beforeEach(() => {
  jest.useFakeTimers();
  scrollToIndex.mockClear();
});
afterEach(() => jest.useRealTimers());

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

test('moves on every three seconds, whatever the phone tells of its own moves', () => {
  const { result } = open(bannersNamed('a', 'b', 'c'));
  const dots = [1, 2, 0, 1].map(() => {
    pass(3000);
    act(() => result.current.restartAutoPlaySlider());
    return result.current.activeDot;
  });
  expect(dots).toEqual([1, 2, 0, 1]);
});

test('rests while the person moves it, and does not go on after it has gone', () => {
  const { result, unmount } = open(bannersNamed('a', 'b'));
  act(() => result.current.stopAutoPlaySlider());
  pass(10_000);
  expect(scrollToIndex).not.toHaveBeenCalled();
  act(() => result.current.restartAutoPlaySlider());
  pass(2000 + 3000);
  expect(scrollToIndex).toHaveBeenCalledTimes(1);

  act(() => result.current.stopAutoPlaySlider());
  act(() => result.current.restartAutoPlaySlider());
  unmount();
  pass(10_000);
  expect(scrollToIndex).toHaveBeenCalledTimes(1);
});

test('a shorter list has a lit dot too', () => {
  const { result, rerender } = open(bannersNamed('a', 'b', 'c'));
  pass(6000);
  rerender(bannersNamed('d'));
  expect(result.current.activeDot).toBe(0);
});
