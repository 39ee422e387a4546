import { StyleSheet, View } from 'react-native';
import { PageWrapper } from '@/_components';
import { CART_BUTTON_AREA, PlaceCartButton } from '@/_features/place/header/PlaceCartButton';
import { PlaceNavigationBar } from '@/_features/place/header/PlaceNavigationBar';
import { NoProducts } from '@/catalogue/products/NoProducts';
import { ProductGrid } from '@/catalogue/products/ProductGrid';
import { ENUM_PRODUCT_VIEW_SOURCE, useProductNavigation } from '@/catalogue/products/productNavigation';
import { normalizeWidPx } from '@/config/theme';
import type { PlaceProduct } from '@/records';
import { useRouteParams } from '@/services/navigation';
import type { RouteParams } from '@/services/navigation/routeParams';
import { Routes } from '@/services/navigation/routes';
import { PlaceMarketCategoryLoader } from './PlaceMarketCategoryLoader';
import { useCategoryProducts } from './queries/categoryProducts';

/** All products of one category. Those that the route brings are shown as they are. */
export const PlaceMarketCategoryProducts = () => (
  <CategoryProducts {...useRouteParams(Routes.placeMarketCategoryProducts)} />
);

export function CategoryProducts({ place, category, products }: RouteParams['placeMarketCategoryProducts']) {
  const { _id: categoryId, title } = category;
  const loaded = useCategoryProducts({ placeId: place._id, categoryId }, { enabled: !products });
  const shown = products ?? loaded.data;
  const { navigateToProduct } = useProductNavigation();

  if (!shown) {
    return (
      <PlaceMarketCategoryLoader
        place={place}
        categoryTitle={title}
        status={loaded.isError ? 'error' : 'loading'}
        handleReload={loaded.refetch}
      />
    );
  }

  const openProduct = (product: PlaceProduct, position: number) =>
    navigateToProduct({
      params: {
        product,
        place,
        viewSource: ENUM_PRODUCT_VIEW_SOURCE.PLACE_PRODUTO_CATEGORIA,
        viewAux: title,
        categoryId,
        categoryName: title,
        viewPosition: position,
      },
      location: `Place Categoria ${title}`,
      positionInList: position,
      listType: 'Place Categoria',
      listName: title,
    });

  return (
    <PageWrapper customNavigationBar={<PlaceNavigationBar place={place} title={title} isTitleAlwaysVisible />}>
      <ProductGrid
        products={shown}
        onPress={openProduct}
        isIncrementerVisible
        analytics={{
          location: title,
          viewSource: ENUM_PRODUCT_VIEW_SOURCE.PLACE_PROFILE,
          viewAux: title,
          categoryId,
          categoryName: title,
        }}
        ListHeaderComponent={() => <View style={styles.header} />}
        ListEmptyComponent={NoProducts}
        contentContainerStyle={styles.content}
      />
      <PlaceCartButton place={place} />
    </PageWrapper>
  );
}

const styles = StyleSheet.create({
  header: { height: normalizeWidPx(20) },
  content: { paddingBottom: CART_BUTTON_AREA },
});
