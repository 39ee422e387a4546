import { useFonts } from 'expo-font';
import { fonts } from '@/config/fonts';
import { device } from '@/platform/device';

/**
 * A phone draws a text once, in the fonts that it has at that moment, and reads them from the app itself: it waits, under
 * its start picture. A browser draws again when a font arrives.
 */
export function useFontsReady(): boolean {
  const [areLoaded, error] = useFonts(fonts);
  return device.os === 'web' || areLoaded || error !== null;
}
