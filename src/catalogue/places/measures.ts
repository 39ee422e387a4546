import { normalizeWidPx, WIDTH_SCREEN } from '@/config/theme';

export const COLUMNS = 3;

/** The smallest phones have no width to spare. */
export const ROW_MARGIN = WIDTH_SCREEN >= 360 ? normalizeWidPx(2.5) : 0;

export const PICTURE_SIZE = normalizeWidPx(100);
export const NAME_HEIGHT = normalizeWidPx(33);
/** The fidelity pill reaches below the picture. */
export const NAME_MARGIN = normalizeWidPx(5);
export const DELIVERY_HEIGHT = normalizeWidPx(22);
export const TAGS_HEIGHT = normalizeWidPx(24);
export const TILE_GAP = normalizeWidPx(8);
/** From the top of the picture, half of which stands above the card, to the card's lower edge. */
export const TILE_HEIGHT =
  PICTURE_SIZE + NAME_MARGIN + NAME_HEIGHT + DELIVERY_HEIGHT + TAGS_HEIGHT + normalizeWidPx(10);
/** Whole, so that no row's text stands between two of the screen's points. */
export const ROW_HEIGHT = Math.ceil(TILE_HEIGHT + TILE_GAP);
