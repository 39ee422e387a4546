import { StyleSheet } from 'react-native';
import { Picture, Text, Touchable } from '@/_components';
import { useImageOrDefault } from '@/catalogue/useImageOrDefault';
import { colors, normalizeWidPx } from '@/config/theme';
import { PlaceCategoryImage } from '@/services/images';
import { type CategoryTileProps, pressCategory } from './categoryPress';

/** A category of a market as a round picture above its name. */
export function PlaceCategoryCard(press: CategoryTileProps) {
  const { title } = press.category;
  const image = useImageOrDefault(press.category.image);
  return (
    <Touchable activeOpacity={0.7} onPress={() => pressCategory(press)} style={styles.card}>
      <Picture source={PlaceCategoryImage(image?.publicId, image?.version)} style={styles.picture} />
      <Text look="label" numberOfLines={2} style={styles.title}>
        {title.toLowerCase()}
      </Text>
    </Touchable>
  );
}

export const PLACE_CATEGORY_ITEM_WIDTH = 90;

const TITLE_GAP = normalizeWidPx(8);
const TITLE_LINE = normalizeWidPx(15);

/** Every card's height: lists do not measure their rows. */
export const PLACE_CATEGORY_CARD_HEIGHT = PLACE_CATEGORY_ITEM_WIDTH + TITLE_GAP + 2 * TITLE_LINE;

const styles = StyleSheet.create({
  card: { gap: TITLE_GAP, width: PLACE_CATEGORY_ITEM_WIDTH, height: PLACE_CATEGORY_CARD_HEIGHT },
  picture: {
    width: PLACE_CATEGORY_ITEM_WIDTH,
    height: PLACE_CATEGORY_ITEM_WIDTH,
    borderRadius: PLACE_CATEGORY_ITEM_WIDTH / 2,
    backgroundColor: colors.sutil,
  },
  title: { lineHeight: TITLE_LINE, textAlign: 'center' },
});
