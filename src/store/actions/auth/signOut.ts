import { queryClient } from '@/services/cache';
import { clearSessionHeaders } from '@/services/http/apiClient';
import { localStorageItems } from '@/services/storage';
import type { AppThunk, RootState } from '@/store';
import { NOTIFICATION_ACTIONS, RESET_STATE, SYSTEM_ACTIONS } from '../../actionTypes';
import { forgetCashback } from '../../slices/cashback';
import { forgetCampaign } from '../../slices/egg';
import { forgetLikeDislikeCampaign } from '../../slices/eggLikeDislike';
import { dropCartWishes } from '../cart/queue';
import { resetNav } from '../navFlags';
import { desvincularOneSignal } from '../systemActions';
import { forgetInAnalytics } from './analyticsPerson';
import { beginSession } from './session';

/** Deletes what the device keeps for a session. A guest's address is kept without an id. */
function deleteStoredSession({ auth }: RootState): Promise<unknown> {
  const { visitanteLogado, usuario } = auth;
  const userId = visitanteLogado ? '' : usuario?._id;
  if (userId === undefined) return Promise.resolve();
  const deletions = [
    localStorageItems.token.delete(),
    localStorageItems.lastLoginCodeRequested.delete(),
    localStorageItems.destinoEntrega.delete(userId),
    localStorageItems.numeroCelular.delete(),
    localStorageItems.dynamicDevUrl.delete(),
  ];
  if (userId) {
    deletions.push(
      localStorageItems.userHasSeenEmailModal.delete(userId),
      localStorageItems.userHasSeenEditProductBanner.delete(userId),
      localStorageItems.userHasSeenNewCartListModal.delete(userId),
      localStorageItems.userHasSeenPicpayModal.delete(userId),
      localStorageItems.showCashbackBalance.delete(userId),
    );
  }
  return Promise.allSettled(deletions);
}

/** Clears what belongs to the person but stays after `RESET_STATE`. */
const forgetPerson = (): AppThunk => (dispatch) => {
  for (const action of [...forgetCampaign, ...forgetLikeDislikeCampaign, ...forgetCashback]) dispatch(action);
  // The view of an order on its way: no answer reaches it any more.
  dispatch({ type: NOTIFICATION_ACTIONS.CARRINHO_FINALIZANDO_CLOSE_MODAL });
  dispatch({ type: SYSTEM_ACTIONS.SET_ACTUAL_PEDIDO, payload: {} });
  dispatch({ type: SYSTEM_ACTIONS.PEDIDOS_CORRENTES_COUNT, payload: 0 });
  queryClient.clear();
};

const endSession = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // First of all: a guest token that arrives during the deletions must stay.
  clearSessionHeaders();
  beginSession();
  dispatch(dropCartWishes());
  dispatch(desvincularOneSignal());
  await deleteStoredSession(getState());
  forgetInAnalytics();
  dispatch({ type: RESET_STATE });
  dispatch(forgetPerson());
  dispatch(resetNav());
};

let signOut: Promise<void> | undefined;

/** Several refused requests end the session once. */
export const logOut = (): AppThunk<Promise<void>> => (dispatch) => {
  signOut ??= dispatch(endSession()).finally(() => {
    signOut = undefined;
  });
  return signOut;
};

/** Settles when no log-out is under way. */
export const untilSignedOut = async (): Promise<void> => signOut;
