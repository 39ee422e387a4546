import type { CdnImage } from '../../../src/records/common';
import { plainText } from '../../server/text.ts';

/** The folder decides the composition: a cover is wide, a banner carries its text. */
type PictureFolder = 'produtos' | 'lojas' | 'capas' | 'categorias' | 'banners' | 'pagamentos';

/** A public id has no accents, the text on a picture does. */
const texts = new Map<string, string>();

const slug = (text: string): string =>
  plainText(text)
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');

/**
 * A picture of the image CDN that shows what the text names: `cdnImage('produtos', 'Coxinha de frango')`. Any text gets
 * a picture; words that the picture list does not know give a card with the text on it.
 */
export function cdnImage(folder: PictureFolder, text: string): CdnImage {
  const publicId = `tarvodelivery/${folder}/${slug(text)}`;
  texts.set(publicId, text);
  return { publicId, version: 1 };
}

/** The text that a picture was asked for by, or its public id made readable. */
export const textOfPicture = (publicId: string): string =>
  texts.get(publicId) ?? (publicId.split('/').at(-1) ?? '').replace(/\.\w+$/, '').replaceAll('-', ' ');
