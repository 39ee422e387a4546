import type { Cart, Id, PlaceRecord } from '@/records';
import { isRequestFailure } from '@/services/http/client';
import { sendOnce } from '@/services/http/lostReply';
import { Requests } from '@/services/requests';
import type { AppThunk, RootState } from '@/store';
import { selectPlaceCart } from '../../selectors';
import type { CartOutcome } from '../../slices/placeCart';
import { registerAddToCart } from './analytics';
import { type CartChange, type CartRequest, requestFor } from './requests';

const DONE: CartOutcome = { status: 'done' };
const FAILED: CartOutcome = { status: 'failed' };

/** What a turn of the queue has brought. */
export type Ended = {
  outcome: CartOutcome;
  /** As the server holds it now; absent when it did not say. */
  cart?: Partial<Cart>;
  /** The reply says less of the cart than a read does. */
  mustReadAgain?: boolean;
  /** The server does not hold the cart that the app knows. */
  isGone?: boolean;
  failure?: unknown;
  /** The name of a change that the person has to be told of, since it has failed or was refused. */
  action?: CartRequest['action'];
};

/** Reads the cart at a place. It brings nothing when the server answers with `errors`, which say that there is none. */
export async function readCart(placeId: Id, usuarioId: Id, shouldFetchAddress?: boolean): Promise<Cart | undefined> {
  const reply = await Requests.getCarrinho(placeId, usuarioId, shouldFetchAddress);
  if (reply && 'errors' in reply) return undefined;
  if (reply && 'place' in reply) return reply;
  throw new Error('The reply holds no cart');
}

function emptyCart(placeId: Id, { places }: RootState): Partial<Cart> {
  const place = places.place?._id === placeId ? places.place : ({ _id: placeId } as PlaceRecord);
  return { place, produtos: [], quantidadeProdutos: 0 };
}

/**
 * What the app shows where the server has no cart: an empty one. Nothing where the app knows of products in it, which
 * then stay on show.
 */
const missingCart = (placeId: Id, state: RootState): Partial<Cart> | undefined =>
  state.places.carts[placeId]?.cart?.quantidadeProdutos ? undefined : emptyCart(placeId, state);

export const makeRead =
  (placeId: Id, usuarioId: Id, shouldFetchAddress?: boolean): AppThunk<Promise<Ended>> =>
  async (_dispatch, getState) => {
    try {
      const cart = (await readCart(placeId, usuarioId, shouldFetchAddress)) ?? missingCart(placeId, getState());
      return cart ? { outcome: DONE, cart } : { outcome: FAILED, isGone: true };
    } catch (failure) {
      return { outcome: FAILED, failure };
    }
  };

/**
 * Sends a change. When no reply comes, the cart tells whether it was made: sent again, a product could be in it twice.
 * `successor`: the server has replaced the cart that the app knows by this one.
 */
export const makeChange =
  (placeId: Id, usuarioId: Id, wish: CartChange, successor?: Partial<Cart>): AppThunk<Promise<Ended>> =>
  async (dispatch, getState) => {
    const { cart, isGone } = selectPlaceCart(placeId)(getState());
    const known = successor ?? cart ?? {};
    const request = requestFor(known, wish, isGone);
    if (!request) return { outcome: DONE, cart: known };
    const { action, added } = request;
    if (added && !successor) dispatch(registerAddToCart(known, added));
    let now: Partial<Cart> | undefined;
    let held: Cart | undefined;
    const find = async () => {
      const found = await readCart(placeId, usuarioId, true);
      now = found ?? missingCart(placeId, getState());
      held = found ?? (emptyCart(placeId, getState()) as Cart);
      return request.isDoneIn(held) ? { r: true, data: held } : undefined;
    };
    try {
      const reply = await sendOnce(request.send, find);
      if (reply?.r && reply.data) return { outcome: DONE, cart: reply.data, mustReadAgain: !added };
      if (reply?.errors) {
        // The cart was emptied or ordered on another phone. The product can go into the new one just as well.
        const isReplaced = held !== undefined && held._id !== known._id;
        if (added && isReplaced && !successor) return dispatch(makeChange(placeId, usuarioId, wish, held));
        return { outcome: { status: 'refused', errors: reply.errors }, cart: now, mustReadAgain: !now, action };
      }
      throw new Error('The reply holds neither a cart nor errors');
    } catch (failure) {
      // An add that was answered with nothing is no failure to report.
      return { outcome: FAILED, cart: now, failure, action: added && !isRequestFailure(failure) ? undefined : action };
    }
  };
