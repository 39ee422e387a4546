import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors, normalizeWidPx } from '@/config/theme';
import type { ImagePickerResult, PickedImage } from '@/platform/imagePicker/types';
import { Button } from '../button';
import { ButtonIcon } from '../buttonIcon';
import { DialogWarning } from '../dialog';
import { Icon } from '../icon';
import { Text } from '../text';
import { bytesToMb } from './bytesToMb';
import { ImagePickerModal } from './ImagePickerModal';

type ImagePickerProps = {
  images?: PickedImage[];
  /** Receives every answer that keeps within the size limit; a cancelled one brings no images. */
  imagePickerCallback: (result: ImagePickerResult) => void;
  /** Receives the position of the image whose cross was pressed. */
  removeImageCallback: (position: number) => void;
  /** The most images that the list may hold. */
  selectionLimit: number;
  /** For all images together; missing or 0 means no limit. */
  imagesSizeLimitInMB?: number;
  style?: StyleProp<ViewStyle>;
};

const NO_CAMERA = 'Para tirar uma foto, permita o acesso à câmera nas configurações do seu celular.';
const FAILED = 'Não foi possível adicionar a imagem. Por favor, tente novamente ou escolha outra.';

export function ImagePicker({
  images = [],
  imagePickerCallback,
  removeImageCallback,
  selectionLimit,
  imagesSizeLimitInMB,
  style,
}: ImagePickerProps) {
  const [isChooserOpen, setIsChooserOpen] = useState(false);
  const [problem, setProblem] = useState('');
  const [hasReachedLimit, setHasReachedLimit] = useState(false);

  useEffect(() => setHasReachedLimit(false), [images.length]);

  function handleSelectImagesPress() {
    if (images.length >= selectionLimit) {
      setHasReachedLimit(true);
    } else {
      setIsChooserOpen(true);
    }
  }

  function handleImagePickerCallback(result: ImagePickerResult) {
    const size = totalSize(images) + totalSize(result.assets);
    if (imagesSizeLimitInMB && bytesToMb(size) > imagesSizeLimitInMB) {
      setProblem(
        `Tamanho máximo de arquivos atingido. Nosso limite é de ${imagesSizeLimitInMB}MB, por favor, envie um arquivo menor ou remova os que foram selecionados previamente.`,
      );
      return;
    }
    if (result.errorCode) setProblem(result.errorCode === 'permission' ? NO_CAMERA : FAILED);
    imagePickerCallback(result);
  }

  return (
    <View style={[styles.container, style]}>
      {images.map(({ fileName }, position) => (
        <View key={position} style={styles.image}>
          <Text look="small" color="brand20" numberOfLines={1} ellipsizeMode="middle" style={styles.fileName}>
            {fileName}
          </Text>
          <ButtonIcon
            icon="close"
            iconSize={normalizeWidPx(16)}
            iconColor={colors.defaultGray20}
            aria-label={`Remover ${fileName ?? 'imagem'}`}
            onPress={() => removeImageCallback(position)}
          />
        </View>
      ))}
      <Text
        look="small"
        color={hasReachedLimit ? 'newBrandRed' : undefined}
        accessibilityLiveRegion="polite"
        style={[styles.hint, images.length > 0 && styles.hintBelowImages]}
      >
        {hasReachedLimit
          ? `Opa! Você atingiu a quantidade máxima de ${selectionLimit} itens!`
          : `(até ${selectionLimit} itens, nos formatos .jpg ou .png)`}
      </Text>
      <Button
        colorScheme="white"
        textOne="adicionar arquivos"
        leftIcon={<Icon name="attach-file" size={normalizeWidPx(18)} color={colors.brand20} />}
        onPress={handleSelectImagesPress}
      />
      <DialogWarning
        visible={problem !== ''}
        handleClose={() => setProblem('')}
        title="Ops!"
        description={problem}
        primaryButton={{ textOne: 'entendi', onPress: () => setProblem('') }}
      />
      <ImagePickerModal
        visible={isChooserOpen}
        handleClose={() => setIsChooserOpen(false)}
        imagePickerCallback={handleImagePickerCallback}
        selectionLimit={selectionLimit - images.length}
      />
    </View>
  );
}

function totalSize(images: PickedImage[] = []): number {
  return images.reduce((sum, { fileSize = 0 }) => sum + fileSize, 0);
}

const styles = StyleSheet.create({
  container: { marginBottom: normalizeWidPx(8) },
  image: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: normalizeWidPx(4),
    paddingHorizontal: normalizeWidPx(12),
    paddingVertical: normalizeWidPx(8),
    borderRadius: normalizeWidPx(10),
    backgroundColor: colors.sutil,
  },
  fileName: { flexShrink: 1 },
  hint: {
    marginBottom: normalizeWidPx(8),
    textAlign: 'center',
  },
  hintBelowImages: { marginTop: normalizeWidPx(32) },
});
