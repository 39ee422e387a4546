import { ENV } from '@/config/constants';
import type { CashbackBalance, Id, RemoteSwitch } from '@/records';
import { dataOf } from '@/services/dataOf';
import { latestOnly } from '@/services/latest';
import { Requests } from '@/services/requests';
import type { AppThunk } from '@/store';
import { CASHBACK_ACTIONS } from '../actionTypes';
import { selectSignedInUsuario } from '../selectors';
import { failureText, sendError } from './errorActions';

export const setIsCashbackVisible = (visible: boolean) => ({
  type: CASHBACK_ACTIONS.SET_IS_CASHBACK_VISIBLE,
  payload: visible,
});

const setCashbackAvailableBalace = (balance: CashbackBalance) => ({
  type: CASHBACK_ACTIONS.SET_CASHBACK_AVAILABLE_BALANCE,
  payload: balance,
});

const setCashbackPendingBalance = (balance: CashbackBalance) => ({
  type: CASHBACK_ACTIONS.SET_CASHBACK_PENDING_BALANCE,
  payload: balance,
});

const readings = latestOnly();

/**
 * Loads what the person can spend. Resolves to false when a later request has overtaken this one, whose answer may be
 * from before an order. Fails when the server doesn't say.
 */
export const loadAvailableBalance = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  const reading = readings.begin();
  const balance = dataOf(await Requests.getCashbackSaldo());
  const isNews = reading.isCurrent();
  if (isNews) dispatch(setCashbackAvailableBalace(balance));
  return isNews;
};

/** What was earned and can't be spent yet. */
export const loadPendingBalance = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(setCashbackPendingBalance(dataOf(await Requests.getCashbackSaldoPendente())));
};

/** Whether cashback is offered to the person in a city. The switch file has to allow it first. */
export const verifyIfCashbackIsVisible =
  (municipioId: Id): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const usuario = selectSignedInUsuario(getState());
    const { destinoEntrega } = getState().location;
    if (!usuario || !destinoEntrega) return false;
    try {
      const file = await Requests.getCashbackBucket(ENV);
      const { allowAll, municipioIds, usuarioIds }: RemoteSwitch = await file.json();
      if (!allowAll && !municipioIds.includes(destinoEntrega.municipioId) && !usuarioIds.includes(usuario._id)) {
        return false;
      }
      const isVisible = await Requests.getCashbackShouldAppear(municipioId);
      return isVisible === true && selectSignedInUsuario(getState())?._id === usuario._id;
    } catch (failure) {
      dispatch(sendError(`cashackActions.verifyIfCashbackIsVisible(). ${failureText(failure)}`, 44));
      return false;
    }
  };
