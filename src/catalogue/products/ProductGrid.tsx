import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { MARKET_PRODUCT_ITEM_WIDTH } from '@/_components';
import { normalizeWidPx, WIDTH_SCREEN } from '@/config/theme';
import type { PlaceProduct, ProductTileAnalytics } from '@/records';
import { RowWindow } from '../rowWindow/RowWindow';
import { ProductCard, productCardHeight } from './ProductCard';

type ListProps = Pick<
  ComponentProps<typeof RowWindow>,
  | 'onEndReached'
  | 'ListHeaderComponent'
  | 'ListEmptyComponent'
  | 'ListFooterComponent'
  | 'refreshControl'
  | 'aria-label'
  | 'contentContainerStyle'
  | 'style'
>;

type ProductGridProps = ListProps & {
  products: PlaceProduct[];
  onPress: (product: PlaceProduct, position: number) => void;
  /** Sent to the analytics when a tile's quantity control is pressed; the grid adds the position. */
  analytics?: ProductTileAnalytics | ((product: PlaceProduct) => ProductTileAnalytics);
  isIncrementerVisible: boolean;
  isPlaceInfoVisible?: boolean;
};

const COLUMNS = 3;

/** Any number of products as tiles, three in a row. */
export const ProductGrid = ({
  products,
  onPress,
  analytics,
  isIncrementerVisible,
  isPlaceInfoVisible = false,
  ...list
}: ProductGridProps) => (
  <RowWindow
    items={products}
    columns={COLUMNS}
    rowHeight={productCardHeight(isPlaceInfoVisible) + ROW_GAP}
    rowStyle={styles.row}
    renderItem={(product, index) => (
      <ProductCard
        product={product}
        index={index}
        onPress={onPress}
        isPlaceInfoVisible={isPlaceInfoVisible}
        isIncrementerVisible={isIncrementerVisible}
        analytics={{
          ...(typeof analytics === 'function' ? analytics(product) : analytics),
          viewPosition: index + 1,
        }}
      />
    )}
    {...list}
  />
);

/** Between the screen's edge and the outer tiles. */
export const GRID_MARGIN = normalizeWidPx(14);
const ROW_GAP = normalizeWidPx(12);

const styles = StyleSheet.create({
  row: {
    left: GRID_MARGIN,
    gap: (WIDTH_SCREEN - 2 * GRID_MARGIN - COLUMNS * MARKET_PRODUCT_ITEM_WIDTH) / (COLUMNS - 1),
  },
});
