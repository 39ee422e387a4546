/*
 * Checks the row arithmetic without drawing anything: a scroll position becomes a wanted range,
 * and repeated steps fill the spots until that range is drawn. The spots that one step returns are
 * the input of the next.
 */
import { HEIGHT_SCREEN } from '@/config/theme';
import { fillSpots, firstSpots, measureRows, type RowRange, rangeAt, type Spots, wholeRowsAt } from './spots';

/** Five rows fit on the screen. Scrolled by half a row, it shows parts of six. */
const ROW = HEIGHT_SCREEN / 5;
const COLUMNS = 3;
const range = (from: number, to: number) => Array.from({ length: to - from }, (_, index) => from + index);
const uniform = (rows: number) => measureRows(range(0, rows * COLUMNS), COLUMNS, ROW);
const measures = uniform(400);
/**
 * Five rows on the screen, one for a position between two rows and one beyond each edge: 5 + 1 + 2
 * = 8 spots.
 */
const { spotCount } = measures;

/**
 * Takes rows, not points. Below 0 a header is there: at -3.5 it leaves 1.5 rows of screen, so rows
 * 0 and 1 are seen.
 */
const at = (row: number) => rangeAt(measures, row * ROW);
const onShow = (spots: Spots) => spots.filter((row) => row >= 0).sort((one, other) => one - other);

/** What is drawn after each frame, until nothing is left to do. */
function frames(spots: Spots, wanted: RowRange): Spots[] {
  // The recursion ends by identity: `fillSpots` has to return the same array, not an equal copy,
  // once no row is missing.
  const next = fillSpots(spots, wanted);
  return next === spots ? [] : [next, ...frames(next, wanted)];
}

const settled = (wanted: RowRange) =>
  frames(firstSpots(spotCount, wanted), wanted).at(-1) ?? firstSpots(spotCount, wanted);

test('rows below a header stand alone for a frame, then those under the screen join them', () => {
  const belowHeader = at(-3.5);
  expect(onShow(firstSpots(spotCount, belowHeader))).toEqual([0, 1]);
  expect(onShow(settled(belowHeader))).toEqual(range(0, 8));
});

test('while the person scrolls one row a frame is drawn anew, and none is missing on the screen', () => {
  let spots = settled(at(0));
  for (const top of [...range(0, 60), ...range(0, 60).reverse()]) {
    // From top 1 to top 2 the wanted rows become 1 to 8, so row 8 takes spot 0 from row 0 while
    // still below the screen.
    const next = fillSpots(spots, at(top + 0.5));
    expect(next.filter((row, spot) => row !== spots[spot]).length).toBeLessThanOrEqual(1);
    expect(next).toEqual(expect.arrayContaining(range(top, top + 6)));
    spots = next;
  }
});

test('a jump brings everything on the screen at once', () => {
  const [first] = frames(settled(at(0)), at(300.5));
  expect(first).toEqual(expect.arrayContaining(range(300, 306)));
});

test('a page that arrives comes row by row', () => {
  const end = settled(rangeAt(uniform(5), 0));
  expect(onShow(end)).toEqual(range(0, 5));
  const changes = frames(end, at(-0.5)).map((spots, frame, all) => {
    const before = all[frame - 1] ?? end;
    return spots.filter((row, spot) => row !== before[spot]).length;
  });
  expect(changes).toEqual([1, 1, 1]);
});

test('rows of different heights are found where they stand', () => {
  const heights = range(0, 100).map((index) => (index % 4 === 0 ? ROW / 2 : ROW));
  const menu = measureRows(heights, 1, (height) => height);
  expect(menu.edges.slice(0, 4)).toEqual([0, ROW / 2, ROW * 1.5, ROW * 2.5]);
  const wanted = rangeAt(menu, 8.6 * ROW);
  // Four rows take 3.5 `ROW`, so row 10 begins at 8.5 and row 15 at 13. The lowest row gives 10 +
  // 1 + 2 = 13 spots: 9 up to 22.
  expect(wanted).toEqual({ from: 9, to: 22, seenFrom: 10, seenTo: 16 });
  expect(fillSpots(firstSpots(menu.spotCount, rangeAt(menu, 0)), wanted)).toEqual(
    expect.arrayContaining(range(10, 16)),
  );
});

test.each([
  ['below a header that leaves room for two', -250, 500, { from: 0, to: 2 }],
  ['at the very top', 0, 500, { from: 0, to: 5 }],
  ['with the first and the last cut off', 150, 500, { from: 2, to: 6 }],
  ['at the end of the list', 700, 500, { from: 7, to: 10 }],
  ['where one row is higher than the list', 110, 80, { from: 0, to: 0 }],
  ['far below a header', -600, 500, { from: 0, to: 0 }],
])('rows stand on the list in full %s', (_where, scrolledPast, height, expected) => {
  // Ten rows of 100. At 150 with height 500, the first edge from 150 on is 200 and the last up to
  // 650 is 600: rows 2 to 5.
  expect(
    wholeRowsAt(
      range(0, 11).map((row) => row * 100),
      scrolledPast,
      height,
    ),
  ).toEqual(expected);
});
