import { StyleSheet, View } from 'react-native';
import { Picture, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import type { AppCategory } from '@/records';
import { ImgPlaceCategoria } from '@/services/images';
import { displayedName } from './categoryPress';
import { MovingView, type useRippleAnimation } from './useRippleAnimation';

export const CATEGORY_SIZE = normalizeWidPx(70);
export const CATEGORY_NAME_HEIGHT = normalizeWidPx(18);

type CategoryTileProps = {
  category: AppCategory;
  animation: ReturnType<typeof useRippleAnimation>;
  onPress: () => void;
};

export function CategoryTile({ category, animation, onPress }: CategoryTileProps) {
  const { animar, imagem } = category;
  const picture = (
    <Picture
      source={ImgPlaceCategoria(imagem?.publicId, imagem?.version)}
      contentFit="contain"
      style={animar ? styles.smallPicture : styles.picture}
    />
  );
  return (
    <Touchable onPress={onPress} style={styles.tile}>
      {animar && <MovingView style={[styles.ripple, animation.ripple]} />}
      <View style={styles.box}>
        {animar ? <MovingView style={[styles.frame, animation.pulse]}>{picture}</MovingView> : picture}
      </View>
      <Text look="tiny" numberOfLines={1} style={styles.name}>
        {displayedName(category)}
      </Text>
    </Touchable>
  );
}

const FRAME = normalizeWidPx(60);

const styles = StyleSheet.create({
  tile: { alignItems: 'center', width: CATEGORY_SIZE },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    width: CATEGORY_SIZE,
    height: CATEGORY_SIZE,
    borderRadius: normalizeWidPx(16),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.defaultGray10,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  picture: { width: '100%', height: '100%' },
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    width: FRAME,
    height: FRAME,
    borderRadius: normalizeWidPx(14),
  },
  smallPicture: { width: normalizeWidPx(50), height: normalizeWidPx(50), borderRadius: normalizeWidPx(12) },
  ripple: {
    position: 'absolute',
    top: 4,
    right: -2,
    width: normalizeWidPx(82),
    height: normalizeWidPx(82),
    borderRadius: normalizeWidPx(20),
    backgroundColor: '#cbcbcb',
  },
  name: {
    height: CATEGORY_NAME_HEIGHT,
    lineHeight: CATEGORY_NAME_HEIGHT,
    textAlign: 'center',
  },
});
