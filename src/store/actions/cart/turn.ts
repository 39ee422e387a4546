import type { Cart, Id, PlaceRecord } from '@/records';
import { isRequestFailure } from '@/services/http/client';
import { isUnanswered, keepLooking } from '@/services/http/lostReply';
import { Requests } from '@/services/requests';
import type { AppThunk, RootState } from '@/store';
import { selectPlaceCart } from '../../selectors';
import type { CartOutcome } from '../../slices/placeCart';
import { currentSession } from '../auth/session';
import { registerAddToCart } from './analytics';
import { type CartChange, type CartRequest, requestFor } from './requests';
import { PACE } from './wishes';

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

/** Stands for a cart that the server does not hold. One with something in it stays as the app knows it. */
function missingCart(placeId: Id, { places }: RootState): Partial<Cart> | undefined {
  const { cart } = places.carts[placeId] ?? {};
  if (cart?.quantidadeProdutos) return undefined;
  const place = places.place?._id === placeId ? places.place : ({ _id: placeId } as PlaceRecord);
  return { place, produtos: [], quantidadeProdutos: 0 };
}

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
 * Sends a change. When no reply comes, nobody knows whether it was made: the cart is read, and only what it lacks is sent
 * once more.
 */
export const makeChange =
  (placeId: Id, usuarioId: Id, wish: CartChange): AppThunk<Promise<Ended>> =>
  async (dispatch, getState) => {
    const session = currentSession();
    const { cart: known, isGone } = selectPlaceCart(placeId)(getState());
    let cart = known ?? {};
    for (let isRepeated = false; ; isRepeated = true) {
      const request = requestFor(cart, wish, isGone);
      if (!request) return { outcome: DONE, cart };
      const { action, added } = request;
      if (added && !isRepeated) dispatch(registerAddToCart(cart, added));
      try {
        const reply = await request.send();
        if (reply?.r && reply.data) return { outcome: DONE, cart: reply.data, mustReadAgain: !added };
        if (reply?.errors) return { outcome: { status: 'refused', errors: reply.errors }, mustReadAgain: true, action };
        throw new Error('The reply holds neither a cart nor errors');
      } catch (failure) {
        if (!session.isCurrent()) return { outcome: { status: 'dropped' } };
        // The server may still be at work: a product that is sent, or pressed, again too early comes twice. That there is
        // no cart yet is an answer, too; null stands for none.
        const now = await keepLooking(
          () => readCart(placeId, usuarioId, true).catch(() => null),
          added && isUnanswered(failure) ? PACE.looks : [],
          (found) => session.isCurrent() && found !== null && !(found && request.isDoneIn(found)),
        );
        if (now && request.isDoneIn(now)) return { outcome: DONE, cart: now };
        const isLost = isRequestFailure(failure) && !failure.response;
        if (!now || !isLost || isRepeated || !session.isCurrent()) {
          // An add that was answered with nothing is no failure to report.
          return {
            outcome: FAILED,
            cart: now ?? undefined,
            failure,
            action: added && !isRequestFailure(failure) ? undefined : action,
          };
        }
        cart = now;
      }
    }
  };
