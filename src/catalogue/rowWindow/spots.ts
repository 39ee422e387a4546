import { HEIGHT_SCREEN } from '@/config/theme';

/** Rows drawn beyond each edge of the screen, so that a fling does not outrun them. */
const ROWS_BEYOND = 1;

/** One height for all rows, or a function that gets the first item of a row. */
export type RowHeight<Item> = number | ((firstOfRow: Item) => number);

export type RowMeasures = {
  /** Where each row begins, and after them where the last one ends. */
  edges: number[];
  /** How many rows are ever drawn at once. A row that leaves the screen on one side shows other items on the other. */
  spotCount: number;
  lowest: number;
};

export function measureRows<Item>(items: Item[], columns: number, rowHeight: RowHeight<Item>): RowMeasures {
  const edges = [0];
  let end = 0;
  let lowest = typeof rowHeight === 'number' ? rowHeight : HEIGHT_SCREEN;
  for (let first = 0; first < items.length; first += columns) {
    const height = typeof rowHeight === 'number' ? rowHeight : rowHeight(items[first]!);
    lowest = Math.min(lowest, height);
    end += height;
    edges.push(end);
  }
  return { edges, spotCount: Math.ceil(HEIGHT_SCREEN / lowest) + 1 + 2 * ROWS_BEYOND, lowest };
}

/** Rows to draw, and those of them that are on the screen; each `to` is the first row that no longer counts. */
export type RowRange = { from: number; to: number; seenFrom: number; seenTo: number };

const rowAt = (edges: number[], position: number) => edges.findLastIndex((edge) => edge <= position);

/**
 * What to draw when the rows begin `scrolledPast` points above the screen's upper edge: a number below 0 while a header
 * is there. Rows that the header pushes off the screen are drawn all the same.
 */
export function rangeAt({ edges, spotCount }: RowMeasures, scrolledPast: number): RowRange {
  const seenFrom = rowAt(edges, Math.max(0, scrolledPast));
  const from = Math.max(0, seenFrom - ROWS_BEYOND);
  const rows = edges.length - 1;
  return {
    from,
    to: Math.min(rows, from + spotCount),
    seenFrom,
    seenTo: Math.min(rows, rowAt(edges, scrolledPast + HEIGHT_SCREEN) + 1),
  };
}

/** The rows of which nothing is cut off; `to` is the first one that no longer counts. */
export function wholeRowsAt(edges: number[], scrolledPast: number, height: number): { from: number; to: number } {
  const from = edges.findIndex((edge) => edge >= scrolledPast);
  const to = rowAt(edges, scrolledPast + height);
  return from < 0 || to <= from ? { from: 0, to: 0 } : { from, to };
}

/** By spot, the row that it shows: of nine spots the fourth shows row 3, 12, 21 and so on. */
export type Spots = number[];

const EMPTY = -1;

/** Only the rows that are on the screen, so that they show sooner. */
export const firstSpots = (spotCount: number, { seenTo }: RowRange): Spots =>
  Array.from({ length: spotCount }, (_, spot) => (spot < seenTo ? spot : EMPTY));

/** Whether a row on the screen is still to be drawn. */
export function isGapSeen(spots: Spots, { seenFrom, seenTo }: RowRange): boolean {
  for (let row = seenFrom; row < seenTo; row += 1) {
    if (spots[row % spots.length] !== row) return true;
  }
  return false;
}

/**
 * One step towards drawing the rows around the screen: those on it at once, those beyond it one by one, since a page that
 * has arrived would hold up the scrolling if all of it came together. The same spots come back when nothing is left to do.
 */
export function fillSpots(spots: Spots, { from, to, seenFrom, seenTo }: RowRange): Spots {
  const late: number[] = [];
  for (let row = from; row < to; row += 1) {
    if (spots[row % spots.length] !== row) late.push(row);
  }
  if (late.length === 0) return spots;
  const next = late.filter((row) => row >= seenFrom && row < seenTo);
  // Off the screen the nearest missing row comes first: the person may be scrolling towards it.
  const distance = (row: number) => Math.abs(row - (seenFrom + seenTo) / 2);
  if (next.length === 0) next.push(late.reduce((one, other) => (distance(one) <= distance(other) ? one : other)));

  const filled = [...spots];
  for (const row of next) filled[row % spots.length] = row;
  return filled;
}
