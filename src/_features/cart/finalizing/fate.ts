import type { Cart, Id, OrderListEntry } from '@/records';
import { listOf } from '@/services/dataOf';
import { whileSignedIn } from '@/services/http/client';
import { keepLooking } from '@/services/http/lostReply';
import { serverNow } from '@/services/http/serverTime';
import { inTime } from '@/services/inTime';
import { Requests } from '@/services/requests';
import type { AppThunk } from '@/store';
import { readCart } from '@/store/actions/cart/turn';
import { getCarrinho } from '@/store/actions/cartActions';
import { PLACE_ACTIONS } from '@/store/actionTypes';
import { selectPlaceCart, selectSignedInUsuario } from '@/store/selectors';
import type { CartTrace, SentOrder } from '@/store/slices/carts';
import { isStillThere } from '@/store/slices/placeCart';

/**
 * What has become of a cart that was sent, when no answer names its order. The person then meets what this table says; "?" is
 * the question "Seu pedido foi feito?", by which they let the app look again.
 *
 * |         | after a refusal | after an error | without an answer | after that question  |
 * |---------|-----------------|----------------|-------------------|----------------------|
 * | placed  | the order       | the order      | the order         | the order            |
 * | waiting | the refusal     | a failure      | ?                 | a failure            |
 * | gone    | the refusal     | ?              | ?                 | a failure            |
 * | untold  | ?               | ?              | ?                 | the list of orders   |
 * | unknown | the refusal     | ?              | ?                 | ?                    |
 */
export type Fate =
  | { is: 'placed'; found: OrderListEntry }
  /** The cart is still there, and may yet become an order. */
  | { is: 'waiting'; cart: Cart }
  /** The cart is gone, and no order has come of it. After an error the order may only not be listed yet. */
  | { is: 'gone'; cart?: Cart }
  /** The cart is gone, and nobody knows which of the person's orders are new. */
  | { is: 'untold'; cart?: Cart }
  /** The server does not say. */
  | { is: 'unknown' };

type KnownOrder = Exclude<CartTrace['lastOrder'], 'unknown' | undefined>;

const FIRST_PAGE = 10;
/** Milliseconds. If the newest order is not known by then, the next one is sent all the same. */
const LAST_ORDER_LIMIT = 3000;
/** Milliseconds by which the app may misjudge the server's time. */
const CLOCK_ERROR = 5000;

export const traceCart = (cartId: Id, known: CartTrace) => ({
  type: PLACE_ACTIONS.CART_TRACED,
  payload: { cartId, ...known },
});

async function newestOrders(usuarioId: Id, limit = FIRST_PAGE): Promise<OrderListEntry[]> {
  const { data } = await Requests.getAllPedidosByUsuarioContext(limit, 0, usuarioId);
  return listOf(data?.data);
}

async function readLastOrder(usuarioId: Id): Promise<KnownOrder | undefined> {
  try {
    const [last] = await newestOrders(usuarioId, 1);
    return last ? { createdAt: last.createdAt } : 'none';
  } catch {
    return undefined;
  }
}

/**
 * Loads the cart at a place for the cart's screen, and remembers the person's newest order at that time. Should the
 * cart be gone later, only an order newer than that one can have come of it. An order that was placed while both were
 * loading is not remembered: it may have come of this very cart.
 */
export const loadCart =
  (placeId: Id): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const usuario = selectSignedInUsuario(getState());
    const beganAt = serverNow();
    const asked = usuario ? readLastOrder(usuario._id) : undefined;
    const { status } = await dispatch(getCarrinho(placeId, true));
    const lastOrder = await asked;
    const cartId = selectPlaceCart(placeId)(getState()).cart?._id;
    if (status !== 'done' || !cartId || !lastOrder) return;
    if (lastOrder !== 'none' && Date.parse(lastOrder.createdAt) > beganAt - CLOCK_ERROR) return;
    if (!getState().places.cartTraces[cartId]?.lastOrder) dispatch(traceCart(cartId, { lastOrder }));
  };

/**
 * Reads the cart once more, right before its order is sent. The store does not get it: for each new cart there, the
 * cart's screen has the address checked, and a refusal would show above the order.
 */
export const readCartToSend =
  ({ cart, place }: SentOrder, usuarioId: Id): AppThunk<Promise<Cart | undefined>> =>
  async (dispatch, getState) => {
    const isKnown = () => getState().places.cartTraces[cart._id]?.lastOrder !== undefined;
    const lastOrder = isKnown() ? undefined : await whileSignedIn(inTime(readLastOrder(usuarioId), LAST_ORDER_LIMIT));
    const now = await readCart(place._id, usuarioId, true);
    // The newest order was asked for only now: it may have come of this very cart, unless the cart is still there.
    if (lastOrder && !isKnown() && isStillThere(cart._id, now)) dispatch(traceCart(cart._id, { lastOrder }));
    return now;
  };

/** Adds what the list may leave out of an order: where it was placed, and how it is paid. */
async function withDetails(entry: OrderListEntry): Promise<OrderListEntry> {
  try {
    const order = await Requests.getPedidoByUsuarioContextAndCodigo(entry.codigo);
    return 'errors' in order ? entry : { ...entry, ...order };
  } catch (failure) {
    if (entry.placeId) return entry;
    throw failure;
  }
}

/** Finds the first order at a place since another order. */
async function firstOrderSince(lastOrder: KnownOrder, placeId: Id, usuarioId: Id): Promise<OrderListEntry | undefined> {
  const orders = await newestOrders(usuarioId);
  const later = orders.filter(({ createdAt }) => lastOrder === 'none' || createdAt > lastOrder.createdAt);
  for (const entry of later.reverse()) {
    if (entry.placeId && entry.placeId !== placeId) continue;
    const order = await withDetails(entry);
    if (order.placeId === placeId) return order;
  }
  return undefined;
}

/** Finds out what has become of an order when no answer says so. The server removes a cart that becomes an order. */
const findOut =
  ({ cart: { _id: cartId }, place }: SentOrder): AppThunk<Promise<Fate>> =>
  async (_dispatch, getState) => {
    const usuario = selectSignedInUsuario(getState());
    if (!usuario) return { is: 'unknown' };
    try {
      const cart = await readCart(place._id, usuario._id, true);
      if (isStillThere(cartId, cart)) return { is: 'waiting', cart };
      const lastOrder = getState().places.cartTraces[cartId]?.lastOrder ?? 'unknown';
      if (lastOrder === 'unknown') return { is: 'untold', cart };
      const found = await firstOrderSince(lastOrder, place._id, usuario._id);
      return found ? { is: 'placed', found } : { is: 'gone', cart };
    } catch {
      return { is: 'unknown' };
    }
  };

/** Finds that out again after each pause while it may change. */
export const followFate =
  (order: SentOrder, pauses: number[], mayChange: (fate: Fate) => boolean): AppThunk<Promise<Fate>> =>
  (dispatch) =>
    keepLooking(() => dispatch(findOut(order)), pauses, mayChange);
