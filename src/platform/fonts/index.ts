import { loadAsync, useFonts as useLoaded } from 'expo-font';
import type { FontFiles } from './types';

export const loadFonts = (files: FontFiles): Promise<void> => loadAsync(files);

/**
 * Whether texts can be drawn. A phone draws a text once, in the fonts that it has at that moment, so the app waits for
 * them under its start picture. The wait is short, since they come with the app.
 */
export function useFonts(files: FontFiles): boolean {
  const [areLoaded, error] = useLoaded(files);
  return areLoaded || error !== null;
}
