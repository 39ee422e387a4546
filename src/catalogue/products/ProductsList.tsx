import { StyleSheet } from 'react-native';
import { NextPage, PageWrapper, Text } from '@/_components';
import { DEFAULT_LIMIT_RESPONSE_SIZE } from '@/config/constants';
import type { Id, PlaceProduct } from '@/records';
import { useNextPage } from '@/services/cache';
import { useRouteParams } from '@/services/navigation';
import type { ProductsListParams } from '@/services/navigation/routeParams';
import { Routes } from '@/services/navigation/routes';
import { useNavigateToPlace } from '@/services/navigation/useNavigateToPlace';
import { useAppSelector } from '@/store';
import { AddressMissing } from '../EmptyState';
import { type ListAddress, useListAddress } from '../listAddress';
import { NoProducts } from './NoProducts';
import { GRID_MARGIN, ProductGrid } from './ProductGrid';
import { useProductNavigation } from './productNavigation';
import { type ProductsByTagParams, useGetProductsByTag } from './productsByTag';

function queryOf(
  { requestName = 'productsByTag', clickSourceList }: ProductsListParams['list'],
  address: ListAddress | null,
  placeId: Id | undefined,
): ProductsByTagParams {
  if (requestName === 'productsFromLastOrders') return { requestName, placeId, limit: 50 };
  const page = { limit: DEFAULT_LIMIT_RESPONSE_SIZE, offset: 0 };
  if (requestName === 'placePromotionalProducts') return { requestName, placeId, ...page };
  return {
    requestName,
    ...address,
    ...(requestName === 'productsByTag' && { tagBusca: clickSourceList, ...page }),
  };
}

/** A whole list of products, page by page where it has pages. */
export function ProductsList() {
  const {
    products: given = [],
    list,
    comesFromPlacePage = false,
    isUniqueBaseActive = false,
    place,
  } = useRouteParams(Routes.productsList);
  const { navigateToProduct } = useProductNavigation();
  const { navigateToPlace } = useNavigateToPlace();
  const address = useListAddress();
  const openPlaceId = useAppSelector(({ places }) => places.place?._id);

  const { requestName, listName, listType, clickSourceList, subtitle } = list;
  const belongsToPlace = requestName === 'placePromotionalProducts';
  const isKnownByAddress = requestName !== undefined && requestName !== 'productsFromLastOrders' && !belongsToPlace;
  const isAddressMissing = isKnownByAddress && given.length === 0 && address === null;
  const query = useGetProductsByTag(queryOf(list, address, place?._id ?? openPlaceId), {
    enabled:
      requestName === 'productsFromLastOrders' ||
      (requestName !== undefined && given.length === 0 && !isAddressMissing),
  });
  const loaded = query.data?.pages.flat() ?? [];
  const products = loaded.length > 0 ? loaded : given;

  const openProduct = (product: PlaceProduct, position: number) => {
    const productPlace = product.place ?? place;
    const found = { viewAux: product._id, viewPosition: position, viewSource: listType };
    const from = { clickSourceList, listType: clickSourceList, listName, positionInList: position };
    if (comesFromPlacePage) navigateToProduct({ ...from, params: { ...found, product, place: productPlace } });
    else if (productPlace) navigateToPlace({ ...found, ...from, product, place: productPlace });
  };

  const { loadMore, nextPage } = useNextPage(query);
  return (
    <PageWrapper
      barTitle={listName}
      chevronDirection="left"
      loading={products.length === 0 && query.isFetching}
      error={products.length === 0 && query.isError}
      handleReload={() => query.refetch()}
    >
      <ProductGrid
        products={products}
        onPress={openProduct}
        onEndReached={loadMore}
        isPlaceInfoVisible={!comesFromPlacePage}
        isIncrementerVisible={isUniqueBaseActive}
        analytics={({ _id }) => ({ location: listName, viewAux: _id, viewSource: listType })}
        ListHeaderComponent={() => <Text style={styles.header}>{subtitle}</Text>}
        ListEmptyComponent={() => (isAddressMissing ? <AddressMissing /> : <NoProducts />)}
        ListFooterComponent={() => <NextPage {...nextPage} />}
      />
    </PageWrapper>
  );
}

const styles = StyleSheet.create({
  header: { padding: GRID_MARGIN },
});
