import { Platform, StyleSheet } from 'react-native';
import { colors, normalizeWidPx } from '@/config/theme';
import { imagePicker } from '@/platform/imagePicker';
import type { ImagePickerResult } from '@/platform/imagePicker/types';
import { Button } from '../button';
import { Dialog } from '../dialog';
import { Icon } from '../icon';
import { Text } from '../text';

type ImagePickerModalProps = {
  visible: boolean;
  handleClose: () => void;
  /** Receives every answer of the camera or the gallery, a cancelled one included. */
  imagePickerCallback: (result: ImagePickerResult) => void;
  /** The most images that the gallery may hand over at once. */
  selectionLimit: number;
};

const PICTURE_OPTIONS = { quality: 0.8, maxWidth: 1280, maxHeight: 1280 };

export function ImagePickerModal({ visible, handleClose, imagePickerCallback, selectionLimit }: ImagePickerModalProps) {
  async function pickFrom(launch: () => Promise<ImagePickerResult>) {
    // An iPhone would open the camera or the gallery beneath the dialog.
    if (Platform.OS === 'ios') handleClose();
    imagePickerCallback(await launch());
    handleClose();
  }

  return (
    <Dialog visible={visible} handleClose={handleClose} aria-label="Como deseja adicionar?">
      <Text look="title" style={styles.title}>
        Como deseja adicionar?
      </Text>
      <Text look="label" size="sizeMini" style={styles.description}>
        Selecione a origem do seu arquivo
      </Text>
      <Button
        colorScheme="white"
        textOne="tirar foto"
        leftIcon={<Icon name="photo-camera" size={iconSize} color={colors.brand20} />}
        onPress={() => pickFrom(() => imagePicker.launchCamera(PICTURE_OPTIONS))}
      />
      <Button
        colorScheme="white"
        textOne="abrir galeria"
        leftIcon={<Icon name="image" size={iconSize} color={colors.brand20} />}
        onPress={() => pickFrom(() => imagePicker.launchImageLibrary({ ...PICTURE_OPTIONS, selectionLimit }))}
        style={styles.gallery}
      />
    </Dialog>
  );
}

const iconSize = normalizeWidPx(18);

const styles = StyleSheet.create({
  title: {
    marginBottom: normalizeWidPx(4),
    textAlign: 'center',
  },
  description: {
    marginBottom: normalizeWidPx(24),
    textAlign: 'center',
  },
  gallery: { marginTop: normalizeWidPx(8) },
});
