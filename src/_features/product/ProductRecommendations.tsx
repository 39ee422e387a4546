import { ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '@/_components';
import { ProductCard } from '@/catalogue/products/ProductCard';
import { ENUM_PRODUCT_VIEW_SOURCE, usePushToProduct } from '@/catalogue/products/productNavigation';
import { normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import type { PlaceProduct } from '@/records';
import type { PlaceRef } from '@/services/navigation/routeParams';
import { useGetProductRecommendations } from './queries/recommendations';

/** What else a market has of the same kind. */
export function ProductRecommendations({ product, place }: { product: PlaceProduct; place: PlaceRef }) {
  const recommendations = useGetProductRecommendations(product);
  const { pushToProduct } = usePushToProduct();
  if (recommendations.length === 0) return null;

  const analytics = {
    location: 'Recomendações',
    parentProductId: product._id,
    viewAux: product._id,
    viewSource: ENUM_PRODUCT_VIEW_SOURCE.SUGESTAO_COMPRA_PRODUTO,
    viewPosition: 1,
  };
  return (
    <View style={styles.section}>
      <Text role="heading" look="title">
        você também pode se interessar
      </Text>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.toEdge}
        contentContainerStyle={styles.strip}
      >
        {recommendations.map((recommended, index) => (
          <ProductCard
            key={recommended._id}
            product={recommended}
            index={index}
            isIncrementerVisible={place.isUniqueBaseActive}
            analytics={{ ...analytics, viewPosition: index + 1 }}
            onPress={() => pushToProduct({ ...analytics, product: recommended, place, isProductSuggested: true })}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: normalizeWidPx(10), paddingTop: normalizeWidPx(20) },
  toEdge: { marginHorizontal: -PAGE_EDGE },
  strip: { gap: normalizeWidPx(10), paddingHorizontal: PAGE_EDGE },
});
