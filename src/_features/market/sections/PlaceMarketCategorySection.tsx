import { StyleSheet, View } from 'react-native';
import { Icon, MARKET_PRODUCT_ITEM_WIDTH, Text, Touchable } from '@/_components';
import { ProductCard, productCardHeight } from '@/catalogue/products/ProductCard';
import { ENUM_PRODUCT_VIEW_SOURCE } from '@/catalogue/products/productNavigation';
import { Strip } from '@/catalogue/rowWindow/Strip';
import { colors, normalizeWidPx } from '@/config/theme';
import { capitalizeFirstLetter } from '@/helpers';
import type { PlaceCategory, PlaceProduct } from '@/records';
import { PLACE_MARKET_SECTION_ITEMS_LIMIT } from '@/services/requests';

type PlaceMarketCategorySectionProps = {
  category: PlaceCategory;
  onPressProduct: (category: PlaceCategory, product: PlaceProduct, position: number) => void;
  onPressSeeMore: (category: PlaceCategory) => void;
};

/** A category with the first of its products in a row. One that fills its row has more. */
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
      <View style={styles.header}>
        <Text role="heading" look="title" numberOfLines={1} style={styles.title}>
          {capitalizeFirstLetter(title)}
        </Text>
        {isSeeMoreVisible && (
          <Touchable aria-label={`Ver mais de ${title}`} hitSlop={14} onPress={seeMore}>
            <Text look="label" face="montserratBold" color="newBrand">
              Ver mais
            </Text>
          </Touchable>
        )}
      </View>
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
        last={
          isSeeMoreVisible ? (
            <Touchable onPress={seeMore} style={styles.more}>
              <Text look="label" face="montserratBold" color="newBrand">
                Ver mais
              </Text>
              <Icon name="add" size={normalizeWidPx(28)} color={colors.newBrand} />
            </Touchable>
          ) : null
        }
      />
    </View>
  );
}

const HEADER_HEIGHT = normalizeWidPx(44);
const ROW_HEIGHT = productCardHeight(false);

/** For the list, which measures nothing. */
export const SECTION_HEIGHT = HEADER_HEIGHT + ROW_HEIGHT + normalizeWidPx(12);

const styles = StyleSheet.create({
  section: { width: '100%' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(12),
    height: HEADER_HEIGHT,
    paddingHorizontal: normalizeWidPx(16),
  },
  title: { flex: 1 },
  row: { height: ROW_HEIGHT, paddingHorizontal: normalizeWidPx(16) },
  more: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(4),
    width: normalizeWidPx(98),
    borderRadius: normalizeWidPx(10),
    borderWidth: 1,
    borderColor: colors.lightGrayToBorder,
    backgroundColor: colors.white,
  },
});
