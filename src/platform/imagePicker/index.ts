/*
 * Opens the phone's camera or picture library and gives back pictures scaled to the asked size.
 * Both ways run through pick, which turns a cancelled choice or a failure into a result, so
 * callers read the result there instead of catching.
 */
import * as ExpoImagePicker from 'expo-image-picker';
import { scaleImage } from './scaleImage';
import type { ImagePickerOptions, ImagePickerResult, ImagePickerService } from './types';

/**
 * A missing limit means one picture. 0 switches multiple selection on and leaves the number to the
 * system.
 */
const phoneOptions = ({ selectionLimit = 1 }: ImagePickerOptions): ExpoImagePicker.ImagePickerOptions => ({
  mediaTypes: ['images'],
  presentationStyle: ExpoImagePicker.UIImagePickerPresentationStyle.FULL_SCREEN,
  cameraType: ExpoImagePicker.CameraType.back,
  allowsMultipleSelection: selectionLimit !== 1,
  selectionLimit,
});

async function pick(
  launch: (options: ExpoImagePicker.ImagePickerOptions) => Promise<ExpoImagePicker.ImagePickerResult>,
  options: ImagePickerOptions,
): Promise<ImagePickerResult> {
  // Covers the scaling too: if one picture of several fails, the whole choice ends as "others".
  try {
    const { canceled, assets } = await launch(phoneOptions(options));
    if (canceled) return { didCancel: true };
    return { assets: await Promise.all(assets.map((asset) => scaleImage(asset, options))) };
  } catch {
    return { errorCode: 'others' };
  }
}

export const imagePicker: ImagePickerService = {
  async launchCamera(options) {
    // The camera opens only after consent; a refusal has its own code, so that the screen can tell
    // it from a failure.
    const permission = await ExpoImagePicker.requestCameraPermissionsAsync();
    return permission.granted ? pick(ExpoImagePicker.launchCameraAsync, options) : { errorCode: 'permission' };
  },
  launchImageLibrary: (options) => pick(ExpoImagePicker.launchImageLibraryAsync, options),
};
