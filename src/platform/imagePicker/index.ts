import * as ExpoImagePicker from 'expo-image-picker';
import type { ImagePickerOptions, ImagePickerResult, ImagePickerService } from './types';

const phoneOptions = ({ quality, selectionLimit }: ImagePickerOptions): ExpoImagePicker.ImagePickerOptions => ({
  mediaTypes: ['images'],
  presentationStyle: ExpoImagePicker.UIImagePickerPresentationStyle.FULL_SCREEN,
  cameraType: ExpoImagePicker.CameraType.back,
  base64: true,
  quality,
  allowsMultipleSelection: selectionLimit !== undefined && selectionLimit !== 1,
  selectionLimit,
});

function toResult({ canceled, assets }: ExpoImagePicker.ImagePickerResult): ImagePickerResult {
  return {
    didCancel: canceled,
    assets: assets?.map(({ fileName, fileSize, mimeType, base64, uri }) => ({
      fileName: fileName ?? uri.slice(uri.lastIndexOf('/') + 1),
      fileSize,
      type: mimeType,
      base64: base64 ?? undefined,
      uri,
    })),
  };
}

const failed = (): ImagePickerResult => ({ errorCode: 'others' });

export const imagePicker: ImagePickerService = {
  async launchCamera(options) {
    const permission = await ExpoImagePicker.requestCameraPermissionsAsync();
    if (!permission.granted) {
      return { errorCode: 'permission' };
    }
    return ExpoImagePicker.launchCameraAsync(phoneOptions(options)).then(toResult, failed);
  },
  launchImageLibrary: (options) =>
    ExpoImagePicker.launchImageLibraryAsync(phoneOptions(options)).then(toResult, failed),
};
