import { StyleSheet, View } from 'react-native';
import { MARKET_PRODUCT_ITEM_WIDTH, Shimmer, Skeleton } from '@/_components';
import { productCardHeight } from '@/catalogue/products/ProductCard';
import { GRID_MARGIN } from '@/catalogue/products/ProductGrid';
import { normalizeWidPx } from '@/config/theme';

const TILES = Array.from({ length: 9 }, (_, tile) => tile);

/** Stands where the next products will be. */
export const ProductsLoadingSkeleton = () => (
  <Shimmer style={styles.tiles}>
    {TILES.map((tile) => (
      <View key={tile} style={styles.tile}>
        <Skeleton width="100%" height={normalizeWidPx(90)} />
        <View style={styles.place}>
          <Skeleton width={AVATAR} height={AVATAR} borderRadius={AVATAR / 2} />
          <Skeleton width="60%" height={LINE} />
        </View>
        <Skeleton width="50%" height={LINE} />
        <Skeleton width="80%" height={LINE} />
      </View>
    ))}
  </Shimmer>
);

const AVATAR = normalizeWidPx(20);
const LINE = normalizeWidPx(10);

const styles = StyleSheet.create({
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: normalizeWidPx(12),
    paddingHorizontal: GRID_MARGIN,
  },
  tile: { gap: normalizeWidPx(8), width: MARKET_PRODUCT_ITEM_WIDTH, height: productCardHeight(true) },
  place: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(4) },
});
