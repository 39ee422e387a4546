import { normalizeWidPx } from '@/config/theme';

/** Scales a size of the design to the width of the window. */
export const toPx = normalizeWidPx;

/** Sizes of the design, for `toPx`. */
export const fontSizes = { title: 16, subtitle: 14, body: 12, caption: 10, small: 8 };
export const lineHeights: Record<keyof typeof fontSizes, number> = {
  title: 18,
  subtitle: 16,
  body: 14,
  caption: 12,
  small: 10,
};

export const fontFamilies = {
  regular: 'Montserrat-Regular',
  medium: 'Montserrat-Medium',
  semiBold: 'Montserrat-SemiBold',
  bold: 'Montserrat-Bold',
};

/** Lets the chat use the fonts of the app that shows it. To be called before the first chat is drawn. */
export const setFontFamilies = (families: Partial<typeof fontFamilies>): void => {
  Object.assign(fontFamilies, families);
};

export const colors = {
  primaryLightest: '#f2e7fd',
  primaryMedium: '#9b4dee',
  secondaryMedium: '#e0457b',
  neutralColorLowLightest: '#707070',
  neutralColorHighLightest: '#ffffff',
  neutralColorHighLight: '#f9f9f9',
  neutralColorHighMedium: '#f2f2f2',
  neutralColorHighDark: '#d6d6d6',
};

export const shadows = { medium: { boxShadow: '0px 2px 4px rgba(0, 0, 0, 0.15)' } };
