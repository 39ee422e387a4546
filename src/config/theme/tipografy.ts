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

/** Smaller than that nobody can read a text, however narrow the phone. */
const textSize = (size: number): number => Math.max(10, normalizeWidPx(size));

/** Texts get their weight from the font family. */
export const tipografy = {
  sizeSuperMini: textSize(10),
  sizeMini: textSize(11),
  sizeMiniBody: textSize(12),
  sizeBody: textSize(13),
  sizeSubTitle: textSize(14),
  sizeSubTitle02: textSize(15),
  sizeTitle01: textSize(16),
  sizeTitle02: textSize(18),
  sizeMiddleBig: textSize(20),
  sizeMiniBig: textSize(21),
  sizeBig: textSize(22),
  sizeExtraBig: textSize(26),
  sizeIcon: textSize(30),
  weightSemibd: '600' as const,
  fontFamilies,
};
