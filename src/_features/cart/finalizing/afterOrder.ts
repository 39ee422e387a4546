import { GET_FIDELITY_CARD_ACTIVE_LIST } from '@/_features/benefits/queries/fidelityCards';
import type { FinalizeResult } from '@/records';
import { facebookRegisterPurchase, logFirebaseEvent } from '@/services/analytics';
import { queryClient } from '@/services/cache';
import appEventBus, { TD_EVENTS } from '@/services/events';
import type { AppThunk } from '@/store';
import { loadAvailableBalance } from '@/store/actions/cashbackActions';
import { failureText, sendError } from '@/store/actions/errorActions';
import {
  sucessoCarrinhoFinalizandoModal,
  sucessoCarrinhoWithDigitalPayment,
} from '@/store/actions/notices/finalization';
import { closeConnectionNotices } from '@/store/actions/notices/overlays';
import { setFirstOrderPlace } from '@/store/actions/placeListActions';
import type { SentOrder } from '@/store/slices/carts';
import { registerPurchase } from '../analytics';
import type { NextPayment } from '../order';
import { traceCart } from './fate';

/** Runs a step after an order. The order stands even if the step fails. */
function inPeace(step: () => unknown): void {
  try {
    Promise.resolve(step()).catch(() => {});
  } catch {
    // The next step is taken all the same.
  }
}

/**
 * The server has taken the order: the person is led to it, and everything that depends on orders learns of it.
 * `isPurchase`: this phone has sent it.
 */
export const succeed =
  (order: SentOrder, result: FinalizeResult, nextPayment: NextPayment, isPurchase = true): AppThunk =>
  (dispatch) => {
    const { place, cart, bill } = order;
    // They ask to try again, though only something less was lost on the way, like the coupons.
    dispatch(closeConnectionNotices());
    dispatch(
      nextPayment === 'wallet'
        ? sucessoCarrinhoWithDigitalPayment(result)
        : sucessoCarrinhoFinalizandoModal(result, nextPayment !== undefined),
    );
    // The server may use the id of this cart again: that cart begins without a past.
    const noPast = { lastOrder: undefined, lost: undefined, isInDoubt: false, hasLostCoupon: false };
    dispatch(traceCart(cart._id, noPast));
    inPeace(() => queryClient.removeQueries({ queryKey: [GET_FIDELITY_CARD_ACTIVE_LIST] }));
    if (place.isPlaceOnPrimeiroPedido) inPeace(() => dispatch(setFirstOrderPlace([])));
    if (bill.cashbackValue > 0) inPeace(() => dispatch(refreshBalance()));
    if (isPurchase) inPeace(() => dispatch(registerOrder(order, result)));
    inPeace(() => appEventBus.emit(TD_EVENTS.ORDER_COMPLETED));
  };

const registerOrder =
  (order: SentOrder, result: FinalizeResult): AppThunk =>
  (dispatch) => {
    const { precoTotal: price } = order.cart;
    const { deliveryPrice: shipping } = order.bill;
    inPeace(() => dispatch(registerPurchase(order, result)));
    inPeace(() => logFirebaseEvent('ecommerce_purchase', { price, shipping, totalValue: shipping + price }));
    inPeace(() => facebookRegisterPurchase(result.codigo, price));
  };

const refreshBalance = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    await dispatch(loadAvailableBalance());
  } catch (failure) {
    dispatch(sendError(`CartListScreen.finalizarCarrinhoV2().getCashbackSaldo(). ${failureText(failure)} }`, 55));
  }
};
