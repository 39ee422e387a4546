import { StyleSheet, View } from 'react-native';
import { MARKET_PRODUCT_ITEM_WIDTH } from '@/_components';
import { ProductCard, productCardHeight } from '@/catalogue/products/ProductCard';
import { ENUM_PRODUCT_VIEW_SOURCE } from '@/catalogue/products/productNavigation';
import { Strip } from '@/catalogue/rowWindow/Strip';
import { MoreTile, SectionHeader } from '@/catalogue/SectionHeader';
import { normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { capitalizeFirstLetter } from '@/helpers';
import type { PlaceCategory, PlaceProduct } from '@/records';
import { PLACE_MARKET_SECTION_ITEMS_LIMIT } from '@/services/requests';

type PlaceMarketCategorySectionProps = {
  category: PlaceCategory;
  onPressProduct: (category: PlaceCategory, product: PlaceProduct, position: number) => void;
  onPressSeeMore: (category: PlaceCategory) => void;
};

/** A category with its first products in a row. If they fill the row, there may be more. */
export function PlaceMarketCategorySection({
  category,
  onPressProduct,
  onPressSeeMore,
}: PlaceMarketCategorySectionProps) {
  const { _id, title, data: products } = category;
  const isSeeMoreVisible = products.length >= PLACE_MARKET_SECTION_ITEMS_LIMIT;
  const seeMore = () => onPressSeeMore(category);
  return (
    <View style={styles.section}>
      <SectionHeader
        boldTitle={capitalizeFirstLetter(title)}
        onMorePress={isSeeMoreVisible ? seeMore : undefined}
        moreText="Ver mais"
        moreLabel={`Ver mais de ${title}`}
        style={styles.header}
      />
      <Strip
        id={_id}
        items={products}
        itemWidth={MARKET_PRODUCT_ITEM_WIDTH}
        gap={normalizeWidPx(10)}
        contentContainerStyle={styles.row}
        renderItem={(product, index) => (
          <ProductCard
            product={product}
            index={index}
            onPress={(pressed, position) => onPressProduct(category, pressed, position)}
            isIncrementerVisible
            analytics={{
              location: title,
              viewSource: ENUM_PRODUCT_VIEW_SOURCE.PLACE_PROFILE,
              viewAux: title,
              viewPosition: index + 1,
              categoryId: _id,
              categoryName: title,
            }}
          />
        )}
        last={isSeeMoreVisible ? <MoreTile onPress={seeMore} /> : null}
      />
    </View>
  );
}

const HEADER_HEIGHT = normalizeWidPx(44);
const ROW_HEIGHT = productCardHeight(false);

/** For the list, which does not measure its rows. */
export const SECTION_HEIGHT = HEADER_HEIGHT + ROW_HEIGHT + normalizeWidPx(12);

const styles = StyleSheet.create({
  section: { width: '100%' },
  header: { height: HEADER_HEIGHT },
  row: { height: ROW_HEIGHT, paddingHorizontal: PAGE_EDGE },
});
