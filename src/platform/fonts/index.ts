import { loadAsync, useFonts as useLoaded } from 'expo-font';
import type { FontFiles } from './types';

export const loadFonts = (files: FontFiles): Promise<void> => loadAsync(files);

/**
 * Whether texts can be drawn. A phone draws a text once, in the fonts that it has at that moment, and reads them from the app
 * itself: it waits, under its start picture.
 */
export function useFonts(files: FontFiles): boolean {
  const [areLoaded, error] = useLoaded(files);
  return areLoaded || error !== null;
}
