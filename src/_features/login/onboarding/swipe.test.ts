import { sceneAfterSwipe } from './swipe';

test.each([
  { travel: 0.29, index: 1, after: 1 },
  { travel: 0.3, index: 1, after: 0 },
  { travel: -0.29, index: 1, after: 1 },
  { travel: -0.3, index: 1, after: 2 },
  { travel: 0.9, index: 0, after: 0 },
  { travel: -0.9, index: 3, after: 3 },
])('a swipe over $travel of the width at scene $index of 3 leads to scene $after', ({ travel, index, after }) => {
  expect(sceneAfterSwipe({ travel, index, lastIndex: 3 })).toBe(after);
});
