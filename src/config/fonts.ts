import { Montserrat_400Regular } from '@expo-google-fonts/montserrat/400Regular';
import { Montserrat_500Medium } from '@expo-google-fonts/montserrat/500Medium';
import { Montserrat_600SemiBold } from '@expo-google-fonts/montserrat/600SemiBold';
import { Montserrat_700Bold } from '@expo-google-fonts/montserrat/700Bold';
import { Montserrat_700Bold_Italic } from '@expo-google-fonts/montserrat/700Bold_Italic';
import { Nunito_400Regular } from '@expo-google-fonts/nunito/400Regular';
import { Nunito_700Bold } from '@expo-google-fonts/nunito/700Bold';
import type { FontFamily } from './theme';

type MenuFont = 'AgletSans-Regular' | 'AgletSans-Bold';

/** What to load before the first text is drawn: the files behind the font families of the theme. */
export const fonts: Record<Exclude<FontFamily, MenuFont>, number> = {
  'Montserrat-Regular': Montserrat_400Regular,
  'Montserrat-Medium': Montserrat_500Medium,
  'Montserrat-SemiBold': Montserrat_600SemiBold,
  'Montserrat-Bold': Montserrat_700Bold,
  'Montserrat-BoldItalic': Montserrat_700Bold_Italic,
};

/** Only the menu has texts in these. */
export const menuFonts: Record<MenuFont, number> = {
  'AgletSans-Regular': Nunito_400Regular,
  'AgletSans-Bold': Nunito_700Bold,
};
