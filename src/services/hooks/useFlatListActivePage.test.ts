import { act, renderHook } from '@testing-library/react-native';
import { useFlatListActivePage } from '.';

test('the first visible item is the active page, and tells the latest callback', () => {
  const outdated = jest.fn();
  const latest = jest.fn();
  const { result, rerender } = renderHook(
    (onViewableItemsChangedCallback: jest.Mock) => useFlatListActivePage({ onViewableItemsChangedCallback }),
    { initialProps: outdated },
  );
  const { viewabilityConfigCallbackPairs } = result.current;
  rerender(latest);

  const token = (index?: number) => ({ item: { id: index }, key: String(index), index, isViewable: true });
  const show = (...viewableItems: ReturnType<typeof token>[]) =>
    act(() => viewabilityConfigCallbackPairs[0]?.onViewableItemsChanged({ viewableItems }));
  show(token(2), token(3));
  show();
  show(token());

  expect(result.current.activePage).toBe(2);
  expect(result.current.viewabilityConfigCallbackPairs).toBe(viewabilityConfigCallbackPairs);
  expect(latest.mock.calls).toEqual([[token(2)]]);
  expect(outdated).not.toHaveBeenCalled();
});
