import { Dimensions, Platform } from 'react-native';

/** Width of the window that the screens were designed on. */
const DESIGN_WIDTH = 370;
/** The widest phone. In a desktop-wide browser window every scaled size would be several times too big. */
const WIDEST_PHONE = 430;

const screen = Dimensions.get('window');

/** Read once: sizes do not follow a later rotation or resizing. */
export const WIDTH_SCREEN = Platform.OS === 'web' ? Math.min(screen.width, WIDEST_PHONE) : screen.width;
export const HEIGHT_SCREEN = screen.height;

/** A percentage of the window's width. */
export const WIDTH_SCREEN_PERCENT = (percent: number): number => (WIDTH_SCREEN * percent) / 100;
/** A percentage of the window's height. */
export const HEIGHT_SCREEN_PERCENT = (percent: number): number => (HEIGHT_SCREEN * percent) / 100;

/** Scales a size of the design to this phone's width. */
export const normalizeWidPx = (size: number): number => (size * WIDTH_SCREEN) / DESIGN_WIDTH;

/** The height of something to press: on the smallest phones too a finger meets it. */
export const touchHeight = (size: number): number => Math.max(44, normalizeWidPx(size));

/** What a screen leaves free at its left and right. */
export const PAGE_EDGE = normalizeWidPx(16);

/**
 * The side of the logo's box while the app starts, the same on every phone. Its lower edge lies on the screen's middle;
 * `src/shell/page/index.html` has it too.
 */
export const START_LOGO_SIZE = 220;

/** Height of the bottom tab bar, which screens keep clear. */
export const TAB_BAR_HEIGHT = normalizeWidPx(50);

export function isIphoneX(): boolean {
  const { width, height } = Dimensions.get('window');
  return Platform.OS === 'ios' && (height === 812 || width === 812);
}
