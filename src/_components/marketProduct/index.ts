import { normalizeWidPx } from '@/config/theme';

/** Width of a product's tile. The quantity control over it is measured by this too. */
export const MARKET_PRODUCT_ITEM_WIDTH = normalizeWidPx(102);
