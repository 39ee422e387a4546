import type { ApiResponse, DeliveryAddress, Id, LatestShoppingCarts } from '@/records';
import { PERSONAL, type UseQueryOptions, useQuery } from '@/services/cache';
import { dataOf } from '@/services/dataOf';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';
import { type RootState, useAppSelector } from '@/store';
import { GET_LATEST_SHOPPING_CARTS } from '@/store/actions/cartActions';
import { selectSignedInUsuario } from '@/store/selectors';

const getLatestShoppingCarts = (deliveryAddressId: Id): Promise<LatestShoppingCarts> =>
  apiClient
    .get<ApiResponse<Partial<LatestShoppingCarts>>>(
      `/carrinhos/latest-shopping-carts?deliveryAddressId=${encodeURIComponent(deliveryAddressId)}`,
    )
    .then(({ data }) => ({ shoppingCarts: [], productTotalCount: 0, ...dataOf(data) }))
    .catch(handleResponseError({ methodPath: 'getLatestShoppingCarts' }));

/** The person's open carts at all places, as they stand for an address. Every change of a cart makes them load again. */
const useGetLatestShoppingCarts = (
  deliveryAddressId: Id = '',
  options: Partial<UseQueryOptions<LatestShoppingCarts>> = {},
) =>
  useQuery({
    queryKey: [GET_LATEST_SHOPPING_CARTS, deliveryAddressId],
    queryFn: () => getLatestShoppingCarts(deliveryAddressId),
    staleTime: 5 * 60 * 1000,
    meta: PERSONAL,
    ...options,
  });

/** The address for which carts are listed: complete, and in a city that is served. */
export const selectUsableAddress = ({ location }: RootState): DeliveryAddress | null => {
  const { destinoEntrega: address, municipioDisponivel } = location;
  return municipioDisponivel && address?.logradouro && address.numero ? address : null;
};

type OpenCarts = {
  /** null while they are being read, since their figures are changing. */
  carts: LatestShoppingCarts | null;
  /** There is nothing to wait for: there are no carts, or they could not be read, or nobody is signed in. */
  areMissing: boolean;
  hasFailed: boolean;
};

export function useReadOpenCarts(address: DeliveryAddress | null): OpenCarts {
  const isSignedIn = useAppSelector((state) => selectSignedInUsuario(state) !== null);
  const enabled = isSignedIn && Boolean(address?._id);
  const { data, isFetching } = useGetLatestShoppingCarts(address?._id, { enabled });
  const isRead = enabled && !isFetching;
  const carts = isRead && data?.productTotalCount && data.shoppingCarts.length > 0 ? data : null;
  return { carts, areMissing: !isSignedIn || (isRead && !carts), hasFailed: isRead && !data };
}

/** The carts that the person can go back to. */
export const useOpenCarts = (address: DeliveryAddress | null): LatestShoppingCarts | null =>
  useReadOpenCarts(address).carts;
