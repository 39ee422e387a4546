import { nextOffset } from './categoryProducts';

test.each([
  [1, 0, undefined],
  [1, 14, undefined],
  // A full last page is followed by an empty one, which tells that there is no more.
  [1, 15, 15],
  [2, 15, undefined],
  [2, 31, 30],
  [3, 31, undefined],
])('after %i pages of %i products the next one begins at %s', (pageCount, totalCount, offset) => {
  expect(nextOffset(pageCount, totalCount)).toBe(offset);
});
