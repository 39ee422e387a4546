import { ORDER_CARD_STATUS } from '@/catalogue/orders/orderCardStatus';
import type { OrderListEntry } from '@/records';
import type { AppThunk } from '@/store';
import { errorCarrinhoFinalizandoModal } from '@/store/actions/notices/finalization';
import { reloadPedidos } from '@/store/actions/orderActions';
import type { CartTrace, SentOrder } from '@/store/slices/carts';
import { isStillThere } from '@/store/slices/placeCart';
import { followFate, traceCart } from './fate';
import { FAILED, forgetSpentPayment, leadTo, leaveOpen, type Outcome, replaceCart } from './outcomes';
import { PACE } from './sendOrder';

const tellFailure = (): AppThunk<Outcome> => (dispatch) => {
  dispatch(errorCarrinhoFinalizandoModal(FAILED));
  return { is: 'failed', isCard: false };
};

const lookFor = (order: SentOrder) => followFate(order, PACE.unlisted, ({ is }) => is === 'gone');

/** The cart is gone before this phone could send it: another phone has ordered it, or an earlier attempt of this one. */
export const tellOfGoneCart =
  (order: SentOrder): AppThunk<Promise<Outcome>> =>
  async (dispatch, getState) => {
    const { lost } = getState().places.cartTraces[order.cart._id] ?? {};
    const fate = await dispatch(lookFor(order));
    if (fate.is === 'placed') return dispatch(leadTo(order, fate.found, lost !== undefined));
    if (fate.is === 'untold' || fate.is === 'unknown') return dispatch(leaveOpen(lost ?? order));
    if (fate.is === 'gone') dispatch(traceCart(order.cart._id, { lost: undefined }));
    dispatch(replaceCart(fate));
    return dispatch(tellFailure());
  };

/**
 * Looks for an order that was sent and never answered: when the person presses "verificar", and by itself when its cart is
 * gone. `isInDoubt`: the person was asked about the order. Only then do they read that there is none.
 */
export const lookAgain =
  ({ lost: order, isInDoubt }: CartTrace): AppThunk<Promise<Outcome>> =>
  async (dispatch, getState) => {
    if (!order) return { is: 'dropped' };
    const cartBefore = getState().places.carts[order.place._id]?.cart;
    const fate = await dispatch(lookFor(order));
    const { notification, places } = getState();
    const trace = places.cartTraces[order.cart._id];
    // The cart was left and opened again meanwhile, and that look has found the order.
    if (!trace?.lost && !trace?.lastOrder) return { is: 'dropped' };
    // The person is ordering at another place by now, and would take this for the outcome there. The cart looks again
    // when it opens.
    if (notification.finalizingScreen !== '' && places.openCartPlaceId !== order.place._id) return { is: 'dropped' };
    if (fate.is === 'placed') return dispatch(showFound(order, fate.found, isInDoubt));

    const cartNow = places.carts[order.place._id]?.cart;
    const isOnShow = isStillThere(order.cart._id, cartNow);
    // Nobody is asked about an order while its cart is on show, unless they were asked before.
    if (fate.is === 'unknown' && isOnShow && !isInDoubt) return { is: 'dropped' };
    if (fate.is === 'unknown' || (fate.is === 'untold' && !isInDoubt)) return dispatch(leaveOpen(order));

    // The server may still make an order of a cart that is there.
    dispatch(traceCart(order.cart._id, { lost: fate.is === 'waiting' ? order : undefined, isInDoubt: false }));
    // What the person has put into a new cart meanwhile stays there, and what they have taken out stays away.
    const isUntouched = !cartNow?.quantidadeProdutos && cartNow === cartBefore;
    if (isOnShow || isUntouched) dispatch(replaceCart(fate));
    if (!isInDoubt) return { is: 'dropped' };
    if (fate.is === 'untold') {
      if (getState().system.pedidosScreenHasMounted) dispatch(reloadPedidos());
      return { is: 'listed' };
    }
    dispatch(forgetSpentPayment(order));
    return dispatch(tellFailure());
  };

/** Leads to the order, unless the person knows of it and has come for another cart. */
const showFound =
  (order: SentOrder, found: OrderListEntry, isInDoubt = false): AppThunk<Outcome> =>
  (dispatch, getState) => {
    const { places, system } = getState();
    const cartNow = places.carts[order.place._id]?.cart;
    const isReceived = ORDER_CARD_STATUS[found.status]?.CTA_REDO_ORDER === true;
    const isKnown =
      system.actualPedido.codigo === found.codigo || (isReceived && Boolean(cartNow?.quantidadeProdutos) && !isInDoubt);
    if (!isKnown || isStillThere(order.cart._id, cartNow)) return dispatch(leadTo(order, found));
    dispatch(traceCart(order.cart._id, { lost: undefined, isInDoubt: false }));
    return { is: 'dropped' };
  };
