import { colors } from '@/config/theme';

/** The few colours that all drawings are made of. */
export const ink = {
  brand: colors.newBrand,
  deep: colors.newBrandDarkLight,
  soft: colors.lightPurple,
  pale: colors.lightVioletThree,
  mist: '#F7F0FF',
  white: colors.white,
  pink: colors.newBrandRed,
  blush: '#F5A9C2',
  sun: colors.newBrandDarkYellow,
  cream: '#FFE9B8',
  leaf: colors.midGreen,
  /** Laid over the far side of a thing, for its volume. */
  shade: 'rgba(60, 12, 110, 0.12)',
  /** Laid over the near side. */
  shine: 'rgba(255, 255, 255, 0.28)',
};
