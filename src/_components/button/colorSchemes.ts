import { colors, normalizeWidPx } from '@/config/theme';

export type ButtonColorScheme =
  'purple' | 'white' | 'yellow' | 'transparentPurple' | 'transparentRed' | 'transparentGray';

type ColorScheme = {
  backgroundColor: string;
  borderWidth?: number;
  borderColor?: string;
  /** Of label and spinner. */
  color: string;
};

export const colorSchemes: Record<ButtonColorScheme, ColorScheme> = {
  purple: { backgroundColor: colors.brand20, color: colors.white },
  white: {
    backgroundColor: colors.white,
    borderWidth: normalizeWidPx(1),
    borderColor: colors.brand20,
    color: colors.brand20,
  },
  yellow: { backgroundColor: colors.newBrandYellow, color: colors.brand20 },
  transparentPurple: { backgroundColor: colors.transparent, color: colors.brand20 },
  transparentRed: { backgroundColor: colors.transparent, color: colors.newBrandRed },
  transparentGray: { backgroundColor: colors.transparent, color: colors.defaultGray70 },
};
