import { useFonts } from 'expo-font';
import { iconFont } from '@/_components';
import { fonts } from '@/config/fonts';
import { device } from '@/platform/device';

const all = { ...fonts, ...iconFont };

/**
 * A phone draws a text once, in the fonts that it has at that moment, and reads them from the app itself: it waits, under
 * its start picture. A browser draws again when a font arrives.
 */
export function useFontsReady(): boolean {
  const [areLoaded, error] = useFonts(all);
  return device.os === 'web' || areLoaded || error !== null;
}
