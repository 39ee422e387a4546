import { withoutNulls } from '@/helpers/withoutNulls';
import type { CartDiff, FinalizeCartPayload, FinalizeResult } from '@/records';
import { logFirebaseEvent } from '@/services/analytics';
import { isRequestFailure } from '@/services/http/client';
import { pause } from '@/services/inTime';
import { Requests } from '@/services/requests';
import type { AppThunk } from '@/store';
import { currentSession } from '@/store/actions/auth/session';
import { removeTheLittleCartFormOfPayment } from '@/store/actions/cartActions';
import { removeCouponFromCart } from '@/store/actions/couponActions';
import { sendError } from '@/store/actions/errorActions';
import {
  closeCarrinhoFinalizandoModal,
  diffCarrinhoFinalizandoModal,
  erroCartaoModal,
  errorCarrinhoFinalizandoModal,
} from '@/store/actions/notices/finalization';
import { closeApiConnectionError, closeWithoutNetwork } from '@/store/actions/notices/overlays';
import { selectSignedInUsuario } from '@/store/selectors';
import { succeed } from './afterOrder';
import { type Attempt, findOut } from './fate';

export type Outcome =
  | { is: 'placed' }
  /** The person reads what has changed at the place. */
  | { is: 'changed' }
  /** The person has been told. Where it was the card's fault, the cart's screen offers another way to pay. */
  | { is: 'failed'; isCard: boolean }
  /** No answer came, and nothing else tells what became of the order. */
  | { is: 'unknown'; attempt: Attempt }
  /** Signed out meanwhile. */
  | { is: 'dropped' };

export const FAILED = 'Não conseguimos finalizar seu pedido. Tente novamente em instantes.';

const PROMOTION_USED = 'ops, vi que você já participou dessa promoção, na próxima nos encontramos de novo, tá?! 😃💜';

/** Milliseconds */
export const PACE = {
  /** A refusal shows no earlier, so that it can be told from a press that did nothing. */
  refusal: 700,
  /** A server that lost the connection may still be busy with the order. */
  lost: 3000,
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

/** Ends the view without a word, since somebody has signed out, or in, meanwhile. */
const drop = (): AppThunk<Outcome> => (dispatch) => {
  dispatch(closeCarrinhoFinalizandoModal());
  return { is: 'dropped' };
};

/** Orders the cart once, and stays with it until it is known what became of it. */
export const finalizeCarrinhoRequest =
  (attempt: Attempt): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    const { order, payload } = attempt;
    const session = currentSession();
    const answer = await send(payload);
    if (!session.isCurrent()) return dispatch(drop());
    dispatch(removeCouponFromCart(order.cart._id));
    if ('result' in answer) {
      dispatch(succeed(attempt, answer.result));
      return { is: 'placed' };
    }
    if (!('diff' in answer)) return dispatch(settle(attempt, answer));
    registerError(answer.text);
    dispatch(forgetSpentPayment(attempt));
    dispatch(diffCarrinhoFinalizandoModal(answer.diff));
    return { is: 'changed' };
  };

type Bad = Extract<Answer, { refusal: string[] } | { failure: unknown }>;

/** After a refusal, an error or a lost reply alike, the order may have been placed all the same: this finds out. */
const settle =
  (attempt: Attempt, answer: Bad): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    const session = currentSession();
    const isRefused = 'refusal' in answer;
    const isLost = !isRefused && isRequestFailure(answer.failure) && !answer.failure.response;
    const isAtOnce = !isRefused || answer.refusal.includes(PROMOTION_USED);
    let [fate] = await Promise.all([dispatch(findOut(attempt)), pause(isAtOnce ? 0 : PACE.refusal)]);
    // A phone may send a request again by itself: then the refusal is that of a cart which is an order already.
    if (isLost ? fate.is === 'notPlaced' : isRefused && fate.is === 'unknown') {
      await pause(PACE.lost);
      fate = await dispatch(findOut(attempt));
    }
    if (!session.isCurrent()) return dispatch(drop());
    if (fate.is === 'placed') {
      dispatch(succeed(attempt, fate.result));
      return { is: 'placed' };
    }
    if (!isRefused) dispatch(reportFailure(attempt, answer.failure));
    if (!isRefused && (fate.is === 'unknown' || answer.isTaken)) return dispatch(leaveOpen(attempt));
    return dispatch(fail(attempt, answer));
  };

/** Closes the view and the notices of a lost connection, which would cover the cart: its screen has more to say. */
const leaveOpen =
  (attempt: Attempt): AppThunk<Outcome> =>
  (dispatch) => {
    dispatch(closeCarrinhoFinalizandoModal());
    dispatch(closeApiConnectionError());
    dispatch(closeWithoutNetwork());
    return { is: 'unknown', attempt };
  };

const fail =
  (attempt: Attempt, answer: Bad): AppThunk<Outcome> =>
  (dispatch) => {
    const isOnline = attempt.order.payment.pagamentoOnline === true;
    dispatch(forgetSpentPayment(attempt));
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

/** For "verificar": looks once more for an order of which nothing is known. */
export const lookAgain =
  (attempt: Attempt): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    const session = currentSession();
    const fate = await dispatch(findOut(attempt));
    if (!session.isCurrent()) return dispatch(drop());
    if (fate.is === 'unknown') return dispatch(leaveOpen(attempt));
    if (fate.is === 'placed') {
      dispatch(succeed(attempt, fate.result));
      return { is: 'placed' };
    }
    dispatch(forgetSpentPayment(attempt));
    dispatch(errorCarrinhoFinalizandoModal(FAILED));
    return { is: 'failed', isCard: false };
  };

/** Drops a wallet's one-time token: it has served this attempt, and the next one needs another. */
const forgetSpentPayment =
  ({ order, payload }: Attempt): AppThunk =>
  (dispatch) => {
    if (payload.nonce) dispatch(removeTheLittleCartFormOfPayment(order.cart._id));
  };

const registerError = (error: string): void => {
  logFirebaseEvent('purchase_error', { error });
};

/** Reports what came back, and nothing of what was sent: that holds tokens. */
const reportFailure =
  ({ order }: Attempt, failure: unknown): AppThunk =>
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
