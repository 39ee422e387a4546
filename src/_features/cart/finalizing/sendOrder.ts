import { refreshSlots } from '@/_features/delivery/queries/slots';
import { forgetCardIfGone } from '@/_features/payment/queries/savedCards';
import { withoutNulls } from '@/helpers/withoutNulls';
import type { CartDiff, FinalizeCartPayload, FinalizeResult } from '@/records';
import { logFirebaseEvent } from '@/services/analytics';
import { isRequestFailure, isUnanswered, mayStillBeDone, whileSignedIn } from '@/services/http/client';
import { keepLooking, LOOKS_AFTER } from '@/services/http/lostReply';
import { pause } from '@/services/inTime';
import { Requests } from '@/services/requests';
import type { AppThunk } from '@/store';
import { followUsuario } from '@/store/actions/authActions';
import { removeCouponFromCart } from '@/store/actions/couponActions';
import { sendError } from '@/store/actions/errorActions';
import {
  diffCarrinhoFinalizandoModal,
  erroCartaoModal,
  errorCarrinhoFinalizandoModal,
} from '@/store/actions/notices/finalization';
import { selectSignedInUsuario } from '@/store/selectors';
import type { SentOrder } from '@/store/slices/carts';
import { type CartOrder, nextPaymentOf } from '../order';
import { succeed } from './afterOrder';
import { changesSince } from './confirmedCart';
import { type Fate, findOut, traceCart } from './fate';
import { FAILED, forgetSpentPayment, leadTo, leaveOpen, type Outcome, replaceCart, showCart } from './outcomes';

const PROMOTION_USED = 'ops, vi que você já participou dessa promoção, na próxima nos encontramos de novo, tá?! 😃💜';

/** Milliseconds */
export const PACE = {
  /** A refusal shows no earlier, so that it can be told from a press that did nothing. */
  refusal: 700,
  /** After a refusal the app reads a cart once more that it could not read at first. */
  unread: 3000,
  looks: LOOKS_AFTER,
  /** A server that has failed at an order is seldom still at work on it: the person hears of the failure sooner. */
  looksAfterError: [1000, 2000, 5000],
  /** An order may take its cart a moment before it is listed. */
  unlisted: [1000, 2000],
};

type Answer =
  | { result: FinalizeResult }
  | { diff: Partial<CartDiff>; text: string }
  | { refusal: string[] }
  /** `isTaken`: the server said yes, but not to which order. */
  | { failure: unknown; isTaken?: boolean };

async function send(payload: FinalizeCartPayload): Promise<Answer> {
  try {
    const reply = await Requests.finalizarCarrinhoV2(payload);
    if (reply?.r && reply.data) return { result: reply.data };
    if (reply?.r) return { failure: new Error('The reply names no order'), isTaken: true };
    if (reply?.r !== false) throw new Error('The reply says nothing of an order');
    const { errors = [] } = reply;
    if (errors[0] !== 'DIFF') return { refusal: errors };
    // Half a report is as good as none.
    return { diff: { ...withoutNulls(JSON.parse(errors[1] ?? '')) }, text: errors.join(' - ') };
  } catch (failure) {
    return { failure };
  }
}

/** Orders the cart once, and stays with it until it is known what became of it. */
export const finalizeCarrinhoRequest =
  (order: CartOrder, payload: FinalizeCartPayload): AppThunk<Promise<Outcome>> =>
  async (dispatch, getState) => {
    const cartId = order.cart._id;
    if (!getState().places.cartTraces[cartId]?.lastOrder) dispatch(traceCart(cartId, { lastOrder: 'unknown' }));
    const answer = await send(payload);
    dispatch(removeCouponFromCart(cartId));
    if ('refusal' in answer || 'diff' in answer) refreshSlots(order.place._id);
    // Another phone may have taken the authorisation of the bank account back.
    if ('refusal' in answer && order.payment.fundingSource) dispatch(followUsuario());
    if ('refusal' in answer && order.payment.cartao) dispatch(forgetCardIfGone(order.payment.cartao._id));
    if ('result' in answer) {
      const { result } = answer;
      dispatch(succeed(order, result, result.wasTotallyPaidWithCashback ? undefined : nextPaymentOf(order)));
      return { is: 'placed' };
    }
    if (!('diff' in answer)) return dispatch(settle(order, answer));
    registerError(answer.text);
    dispatch(forgetSpentPayment(order));
    dispatch(diffCarrinhoFinalizandoModal(answer.diff));
    return { is: 'changed' };
  };

type Bad = Extract<Answer, { refusal: string[] } | { failure: unknown }>;

/** A refusal, an error and a lost reply have in common that the order may stand all the same. */
const settle =
  (order: CartOrder, answer: Bad): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    const isRefused = 'refusal' in answer;
    const isLost = !isRefused && isUnanswered(answer.failure);
    const mayStillCome = !isRefused && mayStillBeDone(answer.failure);
    if (mayStillCome) dispatch(traceCart(order.cart._id, { lost: order }));
    const isAtOnce = !isRefused || answer.refusal.includes(PROMOTION_USED);
    // A phone may send a request again by itself: then the refusal is that of a cart which is an order already.
    const pauses = isLost ? PACE.looks : mayStillCome ? PACE.looksAfterError : isRefused ? [PACE.unread] : [];
    const mayChange = ({ is }: Fate) => (mayStillCome ? is === 'waiting' || is === 'gone' : is === 'unknown');
    const [fate] = await whileSignedIn(
      Promise.all([keepLooking(() => dispatch(findOut(order)), pauses, mayChange), pause(isAtOnce ? 0 : PACE.refusal)]),
    );
    if (fate.is === 'placed') return dispatch(leadTo(order, fate.found));
    if (!isRefused) dispatch(reportFailure(order, answer.failure));
    // After a failure nobody but the order may have taken the cart, though it is not listed yet.
    const isOpen = isLost || (!isRefused && (fate.is !== 'waiting' || answer.isTaken));
    if (isOpen || fate.is === 'untold') return dispatch(leaveOpen(order));
    dispatch(replaceCart(fate));
    // What the cart says beside its prices may be why the order was refused: a higher minimum, an address out of reach.
    if (fate.is === 'waiting' && !changesSince(order, fate.cart)) dispatch(showCart(fate.cart));
    return dispatch(fail(order, answer));
  };

const fail =
  (order: SentOrder, answer: Bad): AppThunk<Outcome> =>
  (dispatch) => {
    const isOnline = order.payment.pagamentoOnline === true;
    dispatch(forgetSpentPayment(order));
    if ('failure' in answer) {
      registerError(String(answer.failure));
      if (isOnline) dispatch(erroCartaoModal());
      dispatch(errorCarrinhoFinalizandoModal(FAILED));
      return { is: 'failed', isCard: isOnline };
    }
    const text = answer.refusal.join(' - ');
    const isCard = isOnline && !answer.refusal.includes(PROMOTION_USED);
    registerError(text);
    dispatch(isCard ? erroCartaoModal(text) : errorCarrinhoFinalizandoModal(text));
    return { is: 'failed', isCard };
  };

const registerError = (error: string): void => {
  logFirebaseEvent('purchase_error', { error });
};

/** Reports what came back, and nothing of what was sent: that holds tokens. */
const reportFailure =
  (order: SentOrder, failure: unknown): AppThunk =>
  (dispatch, getState) => {
    const { message } = failure as Error;
    const response = isRequestFailure(failure) ? failure.response : undefined;
    const report = JSON.stringify({
      response: response && { status: response.status, data: response.data },
      carrinho: order.cart._id,
      usuario: selectSignedInUsuario(getState())?._id,
    });
    dispatch(sendError(`CartListScreen.confirm > Requests.finalizarCarrinho(). ${message}\n${report}`, 19));
  };
