import { useEffect } from 'react';
import { firstFonts, menuFonts } from '@/config/fonts';
import { loadFonts, useFonts } from '@/platform/fonts';
import { firstScreen } from '@/services/firstScreen';

export function useFontsReady(): boolean {
  useEffect(() => {
    // A text without its font is drawn in another.
    firstScreen.stands.then(() => loadFonts(menuFonts)).catch(() => {});
  }, []);
  return useFonts(firstFonts);
}
