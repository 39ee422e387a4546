/*
 * Checks how a score is cut into stars on the plain function, without rendering, and then sends
 * one press through the rendered row.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StarsRating } from '.';
import { makeStarsValues } from './stars';

// 4.1 and 4.5 both end in a half star, as the size of the fraction doesn't count. NaN fails each
// comparison, so its stars stay empty.
test.each([
  [4.5, 'filled filled filled filled half'],
  [4.1, 'filled filled filled filled half'],
  [4, 'filled filled filled filled empty'],
  [0.3, 'half empty empty empty empty'],
  [7, 'filled filled filled filled filled'],
  [-0.5, 'empty empty empty empty empty'],
  [Number.NaN, 'empty empty empty empty empty'],
  [undefined, 'empty empty empty empty empty'],
])('shows a score of %s as %s', (score, stars) => {
  expect(makeStarsValues(score).map(({ status }) => status)).toEqual(stars.split(' '));
});

test('hands over the value of the pressed star', () => {
  const onPress = jest.fn();
  render(<StarsRating starsFilled={5} onPress={onPress} />);
  fireEvent.press(screen.getByRole('button', { name: '3 estrelas' }));
  expect(onPress).toHaveBeenCalledWith(3);
});
