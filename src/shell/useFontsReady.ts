import { loadAsync, useFonts } from 'expo-font';
import { useEffect } from 'react';
import { fonts, menuFonts } from '@/config/fonts';
import { iconFonts } from '@/config/glyphs';
import { device } from '@/platform/device';
import { firstScreen } from '@/services/firstScreen';

const first = { ...fonts, ...iconFonts };

/**
 * A phone draws a text once, in the fonts that it has at that moment, and reads them from the app itself: it waits, under
 * its start picture. A browser draws again when a font arrives.
 */
export function useFontsReady(): boolean {
  const [areLoaded, error] = useFonts(first);
  useEffect(() => {
    // A text without its font is drawn in another.
    firstScreen.stands.then(() => loadAsync(menuFonts)).catch(() => {});
  }, []);
  return device.os === 'web' || areLoaded || error !== null;
}
