/**
 * A result carries one of didCancel, errorCode or assets, so a caller checks the first two before
 * it reads pictures. The maximum sizes are bounds, not targets.
 */
export type PickedImage = { fileName?: string; fileSize?: number; type?: string; base64?: string; uri?: string };
export type ImagePickerResult = { didCancel?: boolean; errorCode?: string; assets?: PickedImage[] };
export type ImagePickerOptions = { quality: number; maxWidth: number; maxHeight: number; selectionLimit?: number };

export interface ImagePickerService {
  launchCamera(options: ImagePickerOptions): Promise<ImagePickerResult>;
  launchImageLibrary(options: ImagePickerOptions): Promise<ImagePickerResult>;
}
// index exports: imagePicker
