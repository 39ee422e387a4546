import type { ImagePickerOptions, PickedImage } from './types';

/** Brings a chosen file down to the asked size and quality, as the phones' pickers do. */
export async function readImage(file: File, options: ImagePickerOptions): Promise<PickedImage> {
  const picture = await createImageBitmap(file);
  const scale = Math.min(1, options.maxWidth / picture.width, options.maxHeight / picture.height);
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(picture.width * scale);
  canvas.height = Math.round(picture.height * scale);
  canvas.getContext('2d')?.drawImage(picture, 0, 0, canvas.width, canvas.height);
  picture.close();

  const uri = canvas.toDataURL(file.type, options.quality);
  const base64 = uri.slice(uri.indexOf(',') + 1);
  return { fileName: file.name, fileSize: Math.floor((base64.length * 3) / 4), type: file.type, base64, uri };
}
