import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Picture, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx, WIDTH_SCREEN_PERCENT } from '@/config/theme';
import { ImgCategoria } from '@/services/images';
import { type CategoryTileProps, pressCategory } from './categoryPress';

type CategoryItemProps = CategoryTileProps & {
  numberOfLines?: number;
  categoryImageSize?: number;
  style?: StyleProp<ViewStyle>;
};

/** A category of a market as a framed picture above its name. */
export function CategoryItem({
  numberOfLines = TITLE_LINES,
  categoryImageSize = IMAGE_SIZE,
  style,
  ...press
}: CategoryItemProps) {
  const { title, image } = press.category;
  const frame = { width: categoryImageSize, height: categoryImageSize, borderRadius: categoryImageSize / 2 };
  return (
    <Touchable onPress={() => pressCategory(press)} style={[styles.tile, style]}>
      <View style={[styles.frame, frame]}>
        <Picture source={ImgCategoria(image?.publicId, image?.version)} style={styles.picture} />
      </View>
      <Text look="label" numberOfLines={numberOfLines} style={styles.title}>
        {title.toLowerCase()}
      </Text>
    </Touchable>
  );
}

const IMAGE_SIZE = 70;
const TITLE_GAP = normalizeWidPx(6);
const TITLE_LINES = 3;

export const CATEGORY_TITLE_LINE = normalizeWidPx(15);
export const CATEGORY_ITEM_WIDTH = WIDTH_SCREEN_PERCENT(30) - normalizeWidPx(16);

/** Every tile's height: lists do not measure their rows. */
export const CATEGORY_ITEM_HEIGHT = IMAGE_SIZE + TITLE_GAP + TITLE_LINES * CATEGORY_TITLE_LINE;

const styles = StyleSheet.create({
  tile: { alignItems: 'center', gap: TITLE_GAP, width: CATEGORY_ITEM_WIDTH },
  frame: {
    borderWidth: StyleSheet.hairlineWidth * 3,
    borderColor: colors.placeholder,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  picture: { width: '100%', height: '100%' },
  title: { lineHeight: CATEGORY_TITLE_LINE, textAlign: 'center' },
});
