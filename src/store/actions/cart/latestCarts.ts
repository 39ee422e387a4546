import type { Cart, Id, LatestShoppingCarts } from '@/records';
import { queryClient, readAgain } from '@/services/cache';
import type { AppThunk } from '@/store';

/** With a delivery address's id behind it: the cache key of the person's latest carts for that address. */
export const GET_LATEST_SHOPPING_CARTS = 'GET_LATEST_SHOPPING_CARTS';

/** The lists of latest carts: read again at once where one is on show, else when one is next. */
export const invalidateLatestShoppingCartsQuery = (): AppThunk => (_dispatch, getState) => {
  const addressId = getState().location.destinoEntrega?._id;
  if (!addressId) return;
  readAgain({ queryKey: [GET_LATEST_SHOPPING_CARTS, addressId] });
};

/** A cart that was read tells whether the list is out of date: another phone may have filled, emptied or ordered it. */
export const compareWithLatestShoppingCarts =
  (placeId: Id, { quantidadeProdutos = 0 }: Partial<Cart>): AppThunk =>
  (dispatch, getState) => {
    const key = [GET_LATEST_SHOPPING_CARTS, getState().location.destinoEntrega?._id];
    const list = queryClient.getQueryState<LatestShoppingCarts>(key);
    if (!list?.data || list.fetchStatus === 'fetching') return;
    const listed = list.data.shoppingCarts.find(({ place }) => place._id === placeId);
    if ((listed?.quantidadeProdutos ?? 0) !== quantidadeProdutos) dispatch(invalidateLatestShoppingCartsQuery());
  };
