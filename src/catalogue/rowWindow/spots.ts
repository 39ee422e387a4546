import { HEIGHT_SCREEN } from '@/config/theme';
import { ROW_HEIGHT } from '../places/measures';

/** Rows drawn beyond each edge of the screen, so that a fling does not outrun them. */
const ROWS_BEYOND = 1;
export const ROWS_ON_SCREEN = Math.ceil(HEIGHT_SCREEN / ROW_HEIGHT) + 1;

/** As many rows as are ever drawn. A row that leaves the screen on one side shows other places on the other. */
export const SPOTS = ROWS_ON_SCREEN + 2 * ROWS_BEYOND;

const EMPTY = -1;
/** Below the home's header there is room for two: they come alone, and so the sooner. */
const SHOWN_AT_ONCE = 2;

/** By spot, the row that it shows: of nine spots the fourth shows row 3, 12, 21 and so on. */
export type Spots = number[];

/** The row at the screen's upper edge, as long as nobody knows how high the header is. */
export const FIRST_TOP = SHOWN_AT_ONCE - ROWS_ON_SCREEN;

export const firstSpots = (): Spots =>
  Array.from({ length: SPOTS }, (_, spot) => (spot < SHOWN_AT_ONCE ? spot : EMPTY));

/** The row at the screen's upper edge when the rows begin that far above it; below 0 while a header stands there. */
export const rowAtTop = (scrolledPast: number): number => Math.floor(scrolledPast / ROW_HEIGHT);

/**
 * One step towards drawing the rows around the screen: those on it at once, those beyond it one by one, since a page that
 * has arrived would hold up the scrolling if all of it came together. The same spots come back when nothing is left to do.
 */
export function fillSpots(spots: Spots, top: number, rows: number): Spots {
  const first = Math.max(0, top - ROWS_BEYOND);
  const rowFor = (spot: number) => first + ((((spot - first) % SPOTS) + SPOTS) % SPOTS);
  const isOnScreen = (row: number) => row >= top && row < top + ROWS_ON_SCREEN;

  const late = spots.map((_, spot) => rowFor(spot)).filter((row) => row < rows && spots[row % SPOTS] !== row);
  if (late.length === 0) return spots;
  const next = late.filter(isOnScreen);
  // Beyond the screen the person scrolls towards the rows that are missing: the nearest of them comes first.
  if (next.length === 0)
    next.push(late.reduce((one, other) => (distance(one, top) <= distance(other, top) ? one : other)));

  const filled = [...spots];
  for (const row of next) filled[row % SPOTS] = row;
  return filled;
}

const distance = (row: number, top: number) => Math.abs(row - (top + ROWS_ON_SCREEN / 2));
