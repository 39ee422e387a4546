import { normalizeWidPx } from './sizes';

const fontFamilies = {
  montserratRegular: 'Montserrat-Regular',
  montserratMedium: 'Montserrat-Medium',
  montserratSemiBold: 'Montserrat-SemiBold',
  montserratBold: 'Montserrat-Bold',
  montserratBoldItalic: 'Montserrat-BoldItalic',
  agletSansRegular: 'AgletSans-Regular',
  agletSansBold: 'AgletSans-Bold',
} as const;

export type FontFamily = (typeof fontFamilies)[keyof typeof fontFamilies];

/** Texts get their weight from the font family. */
export const tipografy = {
  sizeSuperMini: normalizeWidPx(10),
  sizeMini: normalizeWidPx(11),
  sizeMiniBody: normalizeWidPx(12),
  sizeBody: normalizeWidPx(13),
  sizeSubTitle: normalizeWidPx(14),
  sizeSubTitle02: normalizeWidPx(15),
  sizeTitle01: normalizeWidPx(16),
  sizeTitle02: normalizeWidPx(18),
  sizeMiddleBig: normalizeWidPx(20),
  sizeMiniBig: normalizeWidPx(21),
  sizeBig: normalizeWidPx(22),
  sizeExtraBig: normalizeWidPx(26),
  sizeIcon: normalizeWidPx(30),
  weightSemibd: '600' as const,
  fontFamilies,
};
