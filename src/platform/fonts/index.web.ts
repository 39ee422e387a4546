import type { FontFiles } from './types';

async function load(family: string, file: number): Promise<void> {
  // The bundler names a file by a number on phones, and by its address here.
  const font = new FontFace(family, `url(${file})`);
  document.fonts.add(font);
  await font.load();
}

export async function loadFonts(files: FontFiles): Promise<void> {
  await Promise.all(Object.entries(files).map(([family, file]) => load(family, file)));
}

/** Nothing waits for a font: a browser draws its texts anew when it arrives. */
export const useFonts = () => true;
