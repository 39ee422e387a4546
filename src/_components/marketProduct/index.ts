import { normalizeWidPx } from '@/config/theme';

/** Width of a market product's tile, and the measure of what is laid over it. */
export const MARKET_PRODUCT_ITEM_WIDTH = normalizeWidPx(102);
