/*
 * Scales a picked picture down to the asked bounds and saves it as a JPEG.
 */
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import type { ImagePickerAsset } from 'expo-image-picker';
import type { ImagePickerOptions, PickedImage } from './types';

/**
 * Four base64 characters hold three bytes, so 8 characters count as 6. Padding can make this up to
 * two bytes too high.
 */
const bytesOf = (base64 = '') => Math.floor((base64.length * 3) / 4);

/** The phone's chooser hands over pictures in their full size. */
export async function scaleImage(
  { uri, fileName, width, height }: ImagePickerAsset,
  { quality, maxWidth, maxHeight }: ImagePickerOptions,
): Promise<PickedImage> {
  // The tighter bound wins, and 1 prevents enlarging. 4000 by 3000 within 1000 by 1000 gives 0.25,
  // so 1000 by 750; the height follows from the width.
  const scale = Math.min(1, maxWidth / width, maxHeight / height);
  const context = ImageManipulator.manipulate(uri);
  if (scale < 1) context.resize({ width: Math.round(width * scale) });
  const picture = await context.renderAsync();
  const saved = await picture.saveAsync({ base64: true, compress: quality, format: SaveFormat.JPEG });
  // The old ending goes, since the saved file is a JPEG whatever it was before: "photo.png"
  // becomes "photo.jpg".
  const name = (fileName ?? uri.slice(uri.lastIndexOf('/') + 1)).replace(/\.\w+$/, '');
  return {
    fileName: `${name}.jpg`,
    fileSize: bytesOf(saved.base64),
    type: 'image/jpeg',
    base64: saved.base64,
    uri: saved.uri,
  };
}
