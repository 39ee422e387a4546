import { GET_FIDELITY_CARD_ACTIVE_LIST } from '@/_features/benefits/queries/fidelityCards';
import { paymentKindOf } from '@/catalogue/payments/paymentKinds';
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
import { setFirstOrderPlace } from '@/store/actions/placeListActions';
import { registerPurchase } from '../analytics';
import { isPaidInWallet } from '../order';
import type { Attempt } from './fate';

/** Runs a step after an order. The order stands even if the step fails. */
function inPeace(step: () => unknown): void {
  try {
    Promise.resolve(step()).catch(() => {});
  } catch {
    // Nor does a failure keep the next step from being taken.
  }
}

/** The server has taken the order: the person is led to it, and everything that depends on orders learns of it. */
export const succeed =
  ({ order, payload }: Attempt, result: FinalizeResult): AppThunk =>
  (dispatch) => {
    const { payment, place, cart } = order;
    const isPix = paymentKindOf(payment).payOn === 'pixPage';
    const isPaid = !isPaidInWallet(order) || result.wasTotallyPaidWithCashback;
    dispatch(
      isPaid || isPix ? sucessoCarrinhoFinalizandoModal(result, !isPaid) : sucessoCarrinhoWithDigitalPayment(result),
    );
    inPeace(() => queryClient.removeQueries({ queryKey: [GET_FIDELITY_CARD_ACTIVE_LIST] }));
    if (place.isPlaceOnPrimeiroPedido) inPeace(() => dispatch(setFirstOrderPlace([])));
    if (payload.useCashback) inPeace(() => dispatch(refreshBalance()));
    inPeace(() => dispatch(registerPurchase(order, result)));
    inPeace(() => {
      const { preco } = payload.entrega;
      const { precoTotal: price } = cart;
      return logFirebaseEvent('ecommerce_purchase', { price, shipping: preco, totalValue: preco + price });
    });
    inPeace(() => facebookRegisterPurchase(result.codigo, cart.precoTotal));
    inPeace(() => appEventBus.emit(TD_EVENTS.ORDER_COMPLETED));
  };

const refreshBalance = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    await dispatch(loadAvailableBalance());
  } catch (failure) {
    dispatch(sendError(`CartListScreen.finalizarCarrinhoV2().getCashbackSaldo(). ${failureText(failure)} }`, 55));
  }
};
