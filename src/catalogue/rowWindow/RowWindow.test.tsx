/*
 * Checks that `RowWindow` repeats a refused `onEndReached` at the next draw and then stays quiet.
 */
import { render } from '@testing-library/react-native';
import { View } from 'react-native';
import { RowWindow } from './RowWindow';

test('an owner that was busy when the end came is asked once more', () => {
  const onEndReached = jest.fn<unknown, []>().mockReturnValueOnce(false);
  const list = () => (
    <RowWindow items={[1, 2]} rowHeight={100} renderItem={() => <View />} onEndReached={onEndReached} />
  );
  const { rerender } = render(list());
  expect(onEndReached).toHaveBeenCalledTimes(1);
  // The first redraw asks again and gets undefined, which counts as accepted, so the other two add
  // no call.
  for (let change = 0; change < 3; change += 1) rerender(list());
  expect(onEndReached).toHaveBeenCalledTimes(2);
});
