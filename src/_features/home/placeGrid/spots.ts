import { HEIGHT_SCREEN } from '@/config/theme';
import { ROW_HEIGHT } from './measures';

/** Rows drawn beyond each edge of the screen: a fling must not outrun them. */
const ROWS_BEYOND = 2;
const ROWS_ON_SCREEN = Math.ceil(HEIGHT_SCREEN / ROW_HEIGHT) + 1;

/** As many rows as are ever drawn. A row that leaves the screen on one side shows other places on the other. */
export const SPOTS = ROWS_ON_SCREEN + 2 * ROWS_BEYOND;

const EMPTY = -1;
/** Below the home's header there is room for two: they come alone, and so the sooner. */
const SHOWN_AT_ONCE = 2;

/** By spot, the row that it shows: of nine spots the fourth shows row 3, 12, 21 and so on. */
export type Spots = number[];

export const firstSpots = (): Spots =>
  Array.from({ length: SPOTS }, (_, spot) => (spot < SHOWN_AT_ONCE ? spot : EMPTY));

/** The first row to draw when the rows begin that far above the screen. */
export const firstToDraw = (scrolledPast: number): number =>
  Math.max(0, Math.floor(scrolledPast / ROW_HEIGHT) - ROWS_BEYOND);

/**
 * One step towards drawing the rows from `first` on, beginning with those nearest to the screen. A page that has arrived
 * comes row by row: all of it at once would hold up the scrolling. The same spots come back when nothing is left to do.
 */
export function fillSpots(spots: Spots, first: number, rows: number): Spots {
  const rowFor = (spot: number) => first + ((((spot - first) % SPOTS) + SPOTS) % SPOTS);
  const middle = first + SPOTS / 2;
  const late = spots
    .map((shown, spot) => ({ shown, spot, wanted: rowFor(spot) }))
    .filter(({ shown, wanted }) => wanted < rows && shown !== wanted)
    .sort((one, other) => Math.abs(one.wanted - middle) - Math.abs(other.wanted - middle));
  if (late.length === 0) return spots;

  // After a jump nothing on the screen is right any more.
  const step = late.length > SPOTS / 2 ? late.length : 1;
  const filled = [...spots];
  for (const { spot, wanted } of late.slice(0, step)) filled[spot] = wanted;
  return filled;
}
