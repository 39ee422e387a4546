import { fillSpots, firstSpots, ROWS_ON_SCREEN, SPOTS, type Spots } from './spots';

const onShow = (spots: Spots) => spots.filter((row) => row >= 0).sort((one, other) => one - other);

/** What is drawn after each frame, until nothing is left to do. */
function frames(spots: Spots, top: number, rows: number): Spots[] {
  const next = fillSpots(spots, top, rows);
  return next === spots ? [] : [next, ...frames(next, top, rows)];
}

const settled = (top: number, rows: number) => frames(firstSpots(), top, rows).at(-1) ?? firstSpots();
const range = (from: number, to: number) => Array.from({ length: to - from }, (_, index) => from + index);

test('the first rows stand alone for a frame, then the others join them', () => {
  expect(onShow(firstSpots())).toEqual([0, 1]);
  expect(onShow(settled(-2, 400))).toEqual(range(0, SPOTS));
});

test('while the person scrolls one row a frame is drawn anew, and none is missing on the screen', () => {
  let spots = settled(0, 400);
  for (const top of [...range(0, 60), ...range(0, 60).reverse()]) {
    const next = fillSpots(spots, top, 400);
    expect(next.filter((row, spot) => row !== spots[spot]).length).toBeLessThanOrEqual(1);
    expect(next).toEqual(expect.arrayContaining(range(top, top + ROWS_ON_SCREEN)));
    spots = next;
  }
});

test('a jump brings everything on the screen at once', () => {
  const [first] = frames(settled(0, 400), 300, 400);
  expect(first).toEqual(expect.arrayContaining(range(300, 300 + ROWS_ON_SCREEN)));
});

test('a page that arrives comes row by row', () => {
  const end = settled(3, ROWS_ON_SCREEN);
  expect(onShow(end)).toEqual(range(0, ROWS_ON_SCREEN));
  const changes = frames(end, -1, 400).map((spots, frame, all) => {
    const before = all[frame - 1] ?? end;
    return spots.filter((row, spot) => row !== before[spot]).length;
  });
  expect(changes).toEqual([1, 1]);
});
