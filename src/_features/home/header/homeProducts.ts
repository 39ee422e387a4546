import { useListAddress } from '@/catalogue/listAddress';
import {
  GET_PRODUCTS_BY_TAG_KEY,
  type ProductsByTagParams,
  useGetProductsByTag,
} from '@/catalogue/products/productsByTag';
import { queryClient } from '@/services/cache';

function useProducts(list: ProductsByTagParams) {
  const address = useListAddress();
  const { data, isLoading } = useGetProductsByTag(
    { ...list, ...address },
    // While the products of a new address load, those of the one before do not stand in for them.
    { enabled: address !== null, placeholderData: undefined },
  );
  return { products: data?.pages.flat() ?? [], isLoading };
}

export const RECOMMENDED: ProductsByTagParams = {
  requestName: 'productsByTag',
  tagBusca: 'AI_RECOMMENDED_PRODUCTS',
  limit: 15,
  offset: 0,
};
export const FREE_DELIVERY: ProductsByTagParams = { requestName: 'freeDelivery' };

export const useRecommendedProducts = () => useProducts(RECOMMENDED);

export const useFreeDeliveryProducts = () => useProducts(FREE_DELIVERY);

/** Loads only the lists on show: without `type`, disabled queries would be sent too. */
export const refetchHomeProducts = () =>
  queryClient.refetchQueries({ queryKey: [GET_PRODUCTS_BY_TAG_KEY], type: 'active' });
