import { normalizeWidPx } from '@/config/theme';

/** Every row has the same height, so that the list can open at any of them without drawing those before it. */
export const NEIGHBORHOOD_ITEM_HEIGHT = normalizeWidPx(42);
export const NEIGHBORHOOD_ITEM_HEIGHT_WITH_MARGIN = NEIGHBORHOOD_ITEM_HEIGHT + normalizeWidPx(10);
