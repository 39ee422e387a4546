import type { Cart, Id } from '@/records';
import type { AppThunk } from '@/store';
import { PLACE_ACTIONS } from '../actionTypes';

/** A product card sends its new quantity after so long without a press. */
const PRESSES_SENT_AFTER = 1000;

/** By product: until when its card is ahead of the server. A cart that arrives before must not take presses back. */
const aheadUntil = new Map<Id, number>();

const isAhead = (productId: Id): boolean => (aheadUntil.get(productId) ?? 0) > Date.now();

const showQuantity = (productId: Id, quantity: number) => ({
  type: PLACE_ACTIONS.UPDATE_CART_PRODUCT_QUANTITY,
  payload: { productId, quantity },
});

export const stepQuantity = (productId: Id, quantity: number) => {
  aheadUntil.set(productId, Date.now() + PRESSES_SENT_AFTER);
  return showQuantity(productId, quantity);
};

/** Once the request has ended, what the server holds counts again, unless the card was pressed meanwhile. */
export async function whileSending<Reply>(productId: Id | undefined, request: Promise<Reply>): Promise<Reply> {
  if (!productId) return request;
  aheadUntil.set(productId, Number.POSITIVE_INFINITY);
  try {
    return await request;
  } finally {
    if (aheadUntil.get(productId) === Number.POSITIVE_INFINITY) aheadUntil.delete(productId);
  }
}

export const confirmQuantity =
  (productId: Id, quantity: number): AppThunk =>
  (dispatch) => {
    if (!isAhead(productId)) dispatch(showQuantity(productId, quantity));
  };

/** Shows the quantities of a cart's lines, of two lines of a product the later. */
export const setCartProductsQuantity =
  (cart: Partial<Cart> | null): AppThunk =>
  (dispatch, getState) => {
    const inCart = (cart?.produtos ?? []).map(({ produtoId, quantidade }) => [produtoId, quantidade]);
    const pressed = Object.entries(getState().places.cartProductsQuantity).filter(([productId]) => isAhead(productId));
    dispatch({
      type: PLACE_ACTIONS.SET_CART_PRODUCTS_QUANTITY,
      payload: Object.fromEntries([...inCart, ...pressed]),
    });
  };
