import { colors } from './colors';
import { CARD_SHADOW } from './shadows';
import {
  HEIGHT_SCREEN,
  HEIGHT_SCREEN_PERCENT,
  isIphoneX,
  normalizeWidPx,
  PAGE_EDGE,
  START_LOGO_SIZE,
  TAB_BAR_HEIGHT,
  touchHeight,
  WIDTH_SCREEN,
  WIDTH_SCREEN_PERCENT,
} from './sizes';
import { tipografy } from './tipografy';

export type { ColorName } from './colors';
export type { FontFamily } from './tipografy';
export {
  CARD_SHADOW,
  colors,
  HEIGHT_SCREEN,
  HEIGHT_SCREEN_PERCENT,
  isIphoneX,
  normalizeWidPx,
  PAGE_EDGE,
  START_LOGO_SIZE,
  TAB_BAR_HEIGHT,
  tipografy,
  touchHeight,
  WIDTH_SCREEN,
  WIDTH_SCREEN_PERCENT,
};
