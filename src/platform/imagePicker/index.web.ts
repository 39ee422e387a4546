/*
 * Lets the browser's file chooser play camera and library. The promise settles from the chooser's
 * own events, and readImage scales each chosen file.
 */
import { readImage } from './readImage';
import type { ImagePickerOptions, ImagePickerResult, ImagePickerService } from './types';

function chooseFiles(options: ImagePickerOptions, fromCamera: boolean): Promise<ImagePickerResult> {
  const chooser = document.createElement('input');
  chooser.type = 'file';
  chooser.accept = 'image/jpeg,image/png';
  if (fromCamera) {
    // Asks for the rear camera; a browser without support for it shows its usual chooser.
    chooser.setAttribute('capture', 'environment');
  } else {
    chooser.multiple = options.selectionLimit !== 1;
  }
  return new Promise((resolve) => {
    chooser.addEventListener('cancel', () => resolve({ didCancel: true }));
    chooser.addEventListener('change', () => {
      // The chooser itself knows no maximum: with a limit of 3, five chosen files are cut to the
      // first three. 0 becomes undefined, which keeps them all.
      const files = [...(chooser.files ?? [])].slice(0, options.selectionLimit || undefined);
      Promise.all(files.map((file) => readImage(file, options))).then(
        (assets) => resolve({ assets }),
        () => resolve({ errorCode: 'others' }),
      );
    });
    chooser.click();
  });
}

export const imagePicker: ImagePickerService = {
  launchCamera: (options) => chooseFiles(options, true),
  launchImageLibrary: (options) => chooseFiles(options, false),
};
