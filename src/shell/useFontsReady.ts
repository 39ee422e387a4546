import { useEffect } from 'react';
import { firstFonts, markFonts, menuFonts } from '@/config/fonts';
import { loadFonts, useFonts } from '@/platform/fonts';
import { firstScreen } from '@/services/firstScreen';

const drawnAtOnce = { ...firstFonts, ...markFonts };
const drawnLater = { ...markFonts, ...menuFonts };

export function useFontsReady(): boolean {
  useEffect(() => {
    // Where a font does not arrive, its texts are drawn in another.
    firstScreen.stands.then(() => loadFonts(drawnLater)).catch(() => {});
  }, []);
  return useFonts(drawnAtOnce);
}
