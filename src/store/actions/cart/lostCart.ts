import type { Id } from '@/records';
import type { AppThunk } from '@/store';
import { PLACE_ACTIONS } from '../../actionTypes';
import { selectPlaceCart, selectSignedInUsuario, selectTraceOfLostOrder } from '../../selectors';
import { isStillThere } from '../../slices/placeCart';
import { wishForCart } from './queue';
import { readCart } from './turn';

/**
 * Looks whether an order without an answer was placed after all, which removes its cart. A cart that is still there
 * stays as the person saw it: its prices would change without a word.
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
