import type { DeliveryAddress, LatestShoppingCarts } from '@/records';
import { useAppSelector } from '@/store';
import { selectSignedInUsuario } from '@/store/selectors';
import { useGetLatestShoppingCarts } from './getLatestShoppingCarts';

/** The carts that the person can go back to; none while they are being read, since their figures are changing. */
export function useOpenCarts(address: DeliveryAddress | null): LatestShoppingCarts | null {
  const isSignedIn = useAppSelector((state) => selectSignedInUsuario(state) !== null);
  const enabled = isSignedIn && Boolean(address?._id);
  const { data, isFetching } = useGetLatestShoppingCarts(address?._id, { enabled });
  return enabled && !isFetching && data?.productTotalCount && data.shoppingCarts.length > 0 ? data : null;
}
