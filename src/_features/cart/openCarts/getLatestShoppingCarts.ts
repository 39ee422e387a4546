import type { ApiResponse, Id, LatestShoppingCarts } from '@/records';
import { type UseQueryOptions, useQuery } from '@/services/cache';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';
import { GET_LATEST_SHOPPING_CARTS } from '@/store/actions/cartActions';

export const getLatestShoppingCarts = (deliveryAddressId: Id): Promise<LatestShoppingCarts> =>
  apiClient
    .get<ApiResponse<Partial<LatestShoppingCarts>>>(
      `/carrinhos/latest-shopping-carts?deliveryAddressId=${encodeURIComponent(deliveryAddressId)}`,
    )
    .then(({ data }) => ({ shoppingCarts: [], productTotalCount: 0, ...data.data }))
    .catch(handleResponseError({ methodPath: 'getLatestShoppingCarts' }));

/** The person's open carts at all places, as they stand for an address. Every change of a cart makes them load again. */
export const useGetLatestShoppingCarts = (
  deliveryAddressId: Id = '',
  options: Partial<UseQueryOptions<LatestShoppingCarts>> = {},
) =>
  useQuery({
    queryKey: [GET_LATEST_SHOPPING_CARTS, deliveryAddressId],
    queryFn: () => getLatestShoppingCarts(deliveryAddressId),
    staleTime: 5 * 60 * 1000,
    ...options,
  });
