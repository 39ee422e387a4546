import type { PlaceRecord } from '@/records';
import { COLUMNS } from './measures';

export type PlaceRow = { key: string; places: PlaceRecord[]; firstIndex: number };

/**
 * The grid's rows. A place that leads the grid because it is offered for a first order may stand among the others once
 * more, so that a row's key also says where in the list it begins.
 */
export function gridRows(leading: PlaceRecord[], places: PlaceRecord[]): PlaceRow[] {
  const shown = [...leading, ...places];
  const rows: PlaceRow[] = [];
  for (let firstIndex = 0; firstIndex < shown.length; firstIndex += COLUMNS.length) {
    const inRow = shown.slice(firstIndex, firstIndex + COLUMNS.length);
    rows.push({ key: `${firstIndex}-${inRow[0]?._id}`, places: inRow, firstIndex });
  }
  return rows;
}
