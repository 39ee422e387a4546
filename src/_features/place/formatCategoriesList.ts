import { type EmptySlot, formatDataToFillLastRowEmptySlots } from '@/helpers';
import type { PlaceCategory } from '@/records';

const COLUMNS = 4;

/** A market's categories as its grid shows them: without the promotions, the last row filled up. */
export function formatCategoriesList(categories: readonly PlaceCategory[]): (PlaceCategory | EmptySlot)[] {
  const promotions = categories.findIndex(({ title }) => title === 'PROMOÇÃO');
  const shown = categories.filter((_, index) => index !== promotions);
  return formatDataToFillLastRowEmptySlots(shown, COLUMNS, 'categories-list');
}
