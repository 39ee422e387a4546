import type { IconSet } from './glyphCodes';
import type { FontFamily } from './theme';

type MenuFont = 'AgletSans-Regular' | 'AgletSans-Bold';
type MarkFont = 'Montserrat-BoldItalic';

/** What the first screen is drawn with: the files behind the font families of the theme, and the icons. */
export const firstFonts: Record<Exclude<FontFamily, MenuFont | MarkFont> | IconSet, number> = {
  'Montserrat-Regular': require('@/assets/fonts/Montserrat-Regular.ttf'),
  'Montserrat-Medium': require('@/assets/fonts/Montserrat-Medium.ttf'),
  'Montserrat-SemiBold': require('@/assets/fonts/Montserrat-SemiBold.ttf'),
  'Montserrat-Bold': require('@/assets/fonts/Montserrat-Bold.ttf'),
  material: require('@/assets/fonts/MaterialIcons.ttf'),
  fontAwesome: require('@/assets/fonts/FontAwesome.ttf'),
};

/** For the marks on places, which lie below the first screen. */
export const markFonts: Record<MarkFont, number> = {
  'Montserrat-BoldItalic': require('@/assets/fonts/Montserrat-BoldItalic.ttf'),
};

/** Only the account's menu has texts in these. */
export const menuFonts: Record<MenuFont, number> = {
  'AgletSans-Regular': require('@/assets/fonts/Nunito-Regular.ttf'),
  'AgletSans-Bold': require('@/assets/fonts/Nunito-Bold.ttf'),
};
