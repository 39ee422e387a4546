import { refreshSlots } from '@/_features/delivery/queries/slots';
import { forgetCardIfGone } from '@/_features/payment/queries/savedCards';
import { withoutNulls } from '@/helpers/withoutNulls';
import type { CartChanges, CartDiff, FinalizeCartPayload, FinalizeResult } from '@/records';
import { logFirebaseEvent } from '@/services/analytics';
import { isRequestFailure, isUnanswered, mayStillBeDone, whileSignedIn } from '@/services/http/client';
import { LOOKS_AFTER, LOOKS_AFTER_ERROR } from '@/services/http/lostReply';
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
import { isStillThere } from '@/store/slices/placeCart';
import { type CartOrder, nextPaymentOf } from '../order';
import { succeed } from './afterOrder';
import { changesSince } from './confirmedCart';
import { type Fate, followFate, traceCart } from './fate';
import { FAILED, forgetSpentPayment, leadTo, leaveOpen, type Outcome, replaceCart, showCart } from './outcomes';

const PROMOTION_USED = 'ops, vi que você já participou dessa promoção, na próxima nos encontramos de novo, tá?! 😃💜';

/** What came in place of an order. */
type Trouble =
  /** The server says why there is none. */
  | 'refusal'
  /** No answer: the server may still be at work on the order. */
  | 'unanswered'
  /** An error of the server itself. */
  | 'error'
  /** The server said yes, but not to which order. */
  | 'unnamed'
  /** Anything else, like a status 404 or an answer that nobody can read. */
  | 'failure';

/** Milliseconds */
export const PACE = {
  /** A refusal shows no earlier, so that it can be told from a press that did nothing. */
  refusal: 700,
  /** After each of them the app looks for the order again. */
  looks: {
    refusal: [3000],
    unanswered: LOOKS_AFTER,
    error: LOOKS_AFTER_ERROR,
    unnamed: [],
    failure: [],
  } as Record<Trouble, number[]>,
  /** An order may take its cart a moment before it is listed. */
  unlisted: [1000, 2000],
};

type Answer =
  | { result: FinalizeResult }
  | { diff: Partial<CartDiff>; text: string }
  | { refusal: string[] }
  | { failure: unknown; trouble: Exclude<Trouble, 'refusal'> };

async function send(payload: FinalizeCartPayload): Promise<Answer> {
  try {
    const reply = await Requests.finalizarCarrinhoV2(payload);
    if (reply?.r && reply.data) return { result: reply.data };
    if (reply?.r) return { failure: new Error('The reply names no order'), trouble: 'unnamed' };
    if (reply?.r !== false) throw new Error('The reply says nothing of an order');
    const { errors = [] } = reply;
    if (errors[0] !== 'DIFF') return { refusal: errors };
    // A report that can't be read counts as a failure.
    return { diff: { ...withoutNulls(JSON.parse(errors[1] ?? '')) }, text: errors.join(' - ') };
  } catch (failure) {
    return { failure, trouble: isUnanswered(failure) ? 'unanswered' : mayStillBeDone(failure) ? 'error' : 'failure' };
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
    dispatch(traceCart(cartId, { hasLostCoupon: order.coupon !== undefined }));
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
    dispatch(diffCarrinhoFinalizandoModal(reportOf(order, answer.diff)));
    return { is: 'changed' };
  };

/** Beside what the server lists: that the coupon has left the cart, and what is different where the server names nothing. */
function reportOf(order: CartOrder, diff: Partial<CartDiff>): CartChanges {
  const { balance } = order.cashback;
  const own = isStillThere(order.cart._id, diff.cart) ? changesSince(order, diff.cart, { balance }) : undefined;
  const told = Object.entries(diff).filter(([, list]) => !Array.isArray(list) || list.length > 0);
  return { ...own, ...Object.fromEntries(told) };
}

type Bad = Extract<Answer, { refusal: string[] } | { failure: unknown }>;

/** Whether the person is asked to let the app look for the order, before they can send the cart again. */
function isInDoubt(trouble: Trouble, { is }: Fate): boolean {
  if (trouble === 'refusal') return is === 'untold';
  // A cart that is gone may have become the order, which is not listed yet.
  return trouble === 'unanswered' || trouble === 'unnamed' || is !== 'waiting';
}

/**
 * Whatever came in place of an order, the order may stand. Even after a refusal: a phone may send a request a second time by
 * itself, which is refused because the first one has made an order of the cart. `fate.ts` lists what the person is told.
 */
const settle =
  (order: CartOrder, answer: Bad): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    const trouble = 'refusal' in answer ? 'refusal' : answer.trouble;
    const mayStillCome = trouble === 'unanswered' || trouble === 'error';
    if (mayStillCome) dispatch(traceCart(order.cart._id, { lost: order }));
    // A refusal is final: then the app looks again only where it could not read the cart.
    const mayChange = ({ is }: Fate) => (mayStillCome ? is === 'waiting' || is === 'gone' : is === 'unknown');
    const toldAfter = 'refusal' in answer && !answer.refusal.includes(PROMOTION_USED) ? PACE.refusal : 0;
    const [fate] = await whileSignedIn(
      Promise.all([dispatch(followFate(order, PACE.looks[trouble], mayChange)), pause(toldAfter)]),
    );
    if (fate.is === 'placed') return dispatch(leadTo(order, fate.found));
    if ('failure' in answer) dispatch(reportFailure(order, answer.failure));
    if (isInDoubt(trouble, fate)) return dispatch(leaveOpen(order));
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
