import { StyleSheet, View } from 'react-native';
import { ENUM_PLACE_LAYOUT } from '@/catalogue/placeLayout';
import { Strip } from '@/catalogue/rowWindow/Strip';
import { SectionHeader } from '@/catalogue/SectionHeader';
import { normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import type { PlaceCategory } from '@/records';
import { type CategoryTileProps, ENUM_PLACE_CATEGORY_VIEW_SOURCE } from './categoryPress';
import { PLACE_CATEGORY_ITEM_WIDTH, PlaceCategoryCard } from './PlaceCategoryCard';

type PlaceCategoryExclusiveListProps = Pick<CategoryTileProps, 'onPress'> & {
  categories: PlaceCategory[];
  placeName: string;
  viewSource?: CategoryTileProps['viewSource'];
};

/** The categories that only this market has. */
export function PlaceCategoryExclusiveList({
  categories,
  placeName,
  onPress,
  viewSource = ENUM_PLACE_CATEGORY_VIEW_SOURCE.PLACE_SEE_ALL_CATEGORIES_EXCLUSIVE,
}: PlaceCategoryExclusiveListProps) {
  if (categories.length === 0) return null;
  return (
    <View style={styles.block}>
      <SectionHeader
        boldTitle="categorias"
        regularTitle="exclusivas"
        subtitle={`promoções exclusivas ${placeName}`}
        style={styles.title}
      />
      <Strip
        items={categories}
        itemWidth={PLACE_CATEGORY_ITEM_WIDTH}
        gap={normalizeWidPx(16)}
        contentContainerStyle={styles.strip}
        renderItem={(category, index) => (
          <PlaceCategoryCard
            category={category}
            onPress={onPress}
            layout={ENUM_PLACE_LAYOUT.UNIQUE_BASE_B}
            viewPosition={index + 1}
            viewSource={viewSource}
          />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  title: { paddingVertical: normalizeWidPx(8) },
  block: { paddingBottom: normalizeWidPx(8) },
  strip: { paddingHorizontal: PAGE_EDGE },
});
