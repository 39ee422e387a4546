import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { GeneralError, Loader, NextPage, RefreshControl, RefreshFailure } from '@/_components';
import { CART_BUTTON_AREA } from '@/_features/place/header/PlaceCartButton';
import { NoProducts } from '@/catalogue/products/NoProducts';
import { ProductGrid } from '@/catalogue/products/ProductGrid';
import { ENUM_PRODUCT_VIEW_SOURCE, useProductNavigation } from '@/catalogue/products/productNavigation';
import { normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import type { PlaceCategory, PlaceProduct, PlaceRecord } from '@/records';
import { useGetPlaceMarketProductsByCategoryId } from '../queries/categoryProducts';

type ProductsListProps = { category: PlaceCategory; place: PlaceRecord };

/** The products of one sub-category. */
export function ProductsList({ category, place }: ProductsListProps) {
  const { _id: categoryId, title } = category;
  const query = useGetPlaceMarketProductsByCategoryId({ placeId: place._id, categoryId });
  const { pages, loadMore, nextPage } = query;
  const { navigateToProduct } = useProductNavigation();

  // A page whose products are all out of stock adds nothing to scroll, so the next one is asked for at once.
  const isLastPageEmpty = pages.at(-1)?.length === 0;
  useEffect(() => {
    if (isLastPageEmpty) loadMore();
  }, [isLastPageEmpty, pages.length]);

  if (query.isLoading) return <Loader />;
  if (pages.length === 0) {
    return <GeneralError buttonText="recarregar" onButtonPress={query.refetch} containerStyle={styles.failure} />;
  }

  const from = {
    viewSource: ENUM_PRODUCT_VIEW_SOURCE.PLACE_PRODUTO_CATEGORIA,
    viewAux: title,
    categoryId,
    categoryName: title,
  };
  const refresh = () => void query.refetch();
  const openProduct = (product: PlaceProduct, viewPosition: number) =>
    navigateToProduct({ params: { product, place, ...from, viewPosition }, positionInList: viewPosition });

  return (
    <ProductGrid
      aria-label="Lista de produtos"
      products={pages.flat()}
      onPress={openProduct}
      onEndReached={loadMore}
      isIncrementerVisible={place.isUniqueBaseActive}
      analytics={{ location: '', ...from }}
      refreshControl={<RefreshControl refreshing={query.isRefetching} onRefresh={refresh} />}
      ListHeaderComponent={() => (
        <View style={styles.header}>
          {query.isRefetchError && !query.isRefetching && <RefreshFailure onReload={refresh} />}
        </View>
      )}
      ListEmptyComponent={() => (nextPage.isLoading || nextPage.hasFailed ? null : <NoProducts />)}
      ListFooterComponent={() => <NextPage {...nextPage} style={styles.end} />}
    />
  );
}

const styles = StyleSheet.create({
  failure: { marginBottom: CART_BUTTON_AREA },
  header: { minHeight: normalizeWidPx(12), paddingHorizontal: PAGE_EDGE },
  /** The line that loads the rest again stands above the cart button. */
  end: { minHeight: 44 + CART_BUTTON_AREA },
});
