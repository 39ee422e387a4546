import type { Id } from '@/records';
import type { AppThunk } from '@/store';
import { PLACE_ACTIONS } from '../../actionTypes';
import { selectPlaceCart, selectSignedInUsuario, selectTraceOfLostOrder } from '../../selectors';
import { isStillThere } from '../../slices/placeCart';
import { wishForCart } from './queue';
import { readCart } from './turn';

/**
 * Looks whether an order that nobody has answered has taken its cart after all. While the cart is there, it stays as the
 * person has read it: new prices would come in silence.
 */
export const followLostCart =
  (placeId: Id): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const usuario = selectSignedInUsuario(getState());
    const { lost } = selectTraceOfLostOrder(placeId)(getState()) ?? {};
    if (!usuario || !lost) return;
    const { cart } = selectPlaceCart(placeId)(getState());
    const now = await readCart(placeId, usuario._id, true).catch(() => cart);
    if (cart?._id && isStillThere(cart._id, now)) return;
    dispatch({ type: PLACE_ACTIONS.PLACE_CART_CHANGED, payload: { placeId, status: 'loading' } });
    await dispatch(wishForCart(placeId, { kind: 'read', shouldFetchAddress: true }));
  };
