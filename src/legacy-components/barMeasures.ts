import { normalizeWidPx } from '@/config/theme';

/** In points: these do not grow with the phone's width. */
export const IOS = {
  statusBar: { height: 0, paddingLeft: 8, paddingRight: 8 },
  navigationBar: { height: 44, paddingLeft: 8, paddingRight: 8 },
} as const;

/** Of every title bar: it grows with the phone's width, and on the smallest a finger still meets its buttons. */
export const TITLE_BAR_HEIGHT = Math.max(IOS.navigationBar.height, normalizeWidPx(44));
