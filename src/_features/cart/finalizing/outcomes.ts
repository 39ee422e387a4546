import { ORDER_CARD_STATUS } from '@/catalogue/orders/orderCardStatus';
import type { Cart, FinalizeResult, OrderListEntry } from '@/records';
import type { AppThunk } from '@/store';
import { removeTheLittleCartFormOfPayment, showCartOf } from '@/store/actions/cartActions';
import {
  closeCarrinhoFinalizandoModal,
  openCarrinhoFinalizandoDigitalWalletModal,
  openCarrinhoFinalizandoModal,
} from '@/store/actions/notices/finalization';
import { closeConnectionNotices } from '@/store/actions/notices/overlays';
import { PLACE_ACTIONS } from '@/store/actionTypes';
import type { SentOrder } from '@/store/slices/carts';
import { isStillThere } from '@/store/slices/placeCart';
import { paymentAfterOrder } from '../order';
import { succeed } from './afterOrder';
import { type Fate, traceCart } from './fate';

export type Outcome =
  | { is: 'placed' }
  /** The person reads what has changed at the place. */
  | { is: 'changed' }
  /** The person has been told; the host offers another way to pay where it was the card's fault. */
  | { is: 'failed'; isCard: boolean }
  /** Nobody knows whether there is an order: the host asks the person to let the app look for it. */
  | { is: 'unknown' }
  /** The app can't tell whether there is an order: the host shows the person all of theirs. */
  | { is: 'listed' }
  /** There is nothing to say. */
  | { is: 'dropped' };

export const FAILED = 'Não conseguimos finalizar seu pedido. Tente novamente em instantes.';

/**
 * Leads to an order that was found. The order itself says how it is paid: another phone may have placed it, or an earlier
 * attempt. Nobody is asked to pay an order twice.
 */
export const leadTo =
  (order: SentOrder, found: OrderListEntry, isPurchase = true): AppThunk<Outcome> =>
  (dispatch, getState) => {
    const { _id, codigo, status, formaPagamento: sigla = order.payment.sigla, linkPagamento } = found;
    const { carts, cartTraces } = getState().places;
    const { lost } = cartTraces[order.cart._id] ?? {};
    const cartNow = carts[order.place._id]?.cart;
    const isOfNewCart = Boolean(cartNow?.quantidadeProdutos) && !isStillThere(order.cart._id, cartNow);
    const payment = [order, lost].map((sent) => sent?.payment).find((chosen) => chosen?.sigla === sigla) ?? { sigla };
    const isDue = status === 'PAGAMENTO_PENDENTE';
    const payIn = paymentAfterOrder(payment);
    const hasWallet = Boolean(linkPagamento) && payment.isDigitalWalletPayment === true;
    const nextPayment = isDue && (payIn !== 'wallet' || hasWallet) ? payIn : undefined;
    // The person may have opened another cart since this one was sent.
    dispatch(showCartOf(order.place._id));
    dispatch(
      nextPayment === 'wallet' ? openCarrinhoFinalizandoDigitalWalletModal(payment) : openCarrinhoFinalizandoModal(),
    );
    const result: FinalizeResult = {
      pedidoId: _id,
      pedidoCodigo: codigo,
      codigo,
      wasTotallyPaidWithCashback: found.precoTotalCashbackDescontado === 0,
      linkPagamento,
    };
    const isCanceled = ORDER_CARD_STATUS[status]?.CANCELED === true;
    dispatch(succeed({ ...order, payment }, result, nextPayment, isPurchase && !isCanceled));
    // The order's page says how it stands. A word of success would be wrong for a cancelled order, and over a new cart
    // it would seem to be about that one.
    if (isCanceled || (isOfNewCart && nextPayment !== 'wallet')) dispatch(closeCarrinhoFinalizandoModal());
    return { is: 'placed' };
  };

export const leaveOpen =
  (order: SentOrder): AppThunk<Outcome> =>
  (dispatch) => {
    dispatch(traceCart(order.cart._id, { lost: order, isInDoubt: true }));
    dispatch(closeCarrinhoFinalizandoModal());
    dispatch(closeConnectionNotices());
    return { is: 'unknown' };
  };

export const showCart = (cart: Partial<Cart>) => ({ type: PLACE_ACTIONS.CARRINHO_FETCHED, payload: cart });

/**
 * Where the cart is gone, shows what the server has in its place. A cart that is still there stays as the person saw
 * it: its prices would change without a word. The last look before the next order tells of new ones.
 */
export const replaceCart =
  (fate: Fate): AppThunk =>
  (dispatch) => {
    if ((fate.is === 'gone' || fate.is === 'untold') && fate.cart) dispatch(showCart(fate.cart));
  };

/** A wallet's one-time token pays one attempt: the next one needs another. */
export const forgetSpentPayment =
  ({ cart, payment: { nonce } }: SentOrder): AppThunk =>
  (dispatch, getState) => {
    const kept = getState().places.littleCartIdAssociatedWithFormOfPayment.get(cart._id);
    if (nonce && kept?.chosenFormOfPayment.nonce === nonce) dispatch(removeTheLittleCartFormOfPayment(cart._id));
  };
