import { ENV } from '@/config/constants';
import type { CashbackBalance, Id, RemoteSwitch } from '@/records';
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

export const setCashbackAvailableBalace = (balance: CashbackBalance) => ({
  type: CASHBACK_ACTIONS.SET_CASHBACK_AVAILABLE_BALANCE,
  payload: balance,
});

export const setCashbackPendingBalance = (balance: CashbackBalance) => ({
  type: CASHBACK_ACTIONS.SET_CASHBACK_PENDING_BALANCE,
  payload: balance,
});

const checks = latestOnly();

/** Asks whether cashback is offered in a city, if the switch file lets the person in; it never clears the flag. */
export const verifyIfCashbackIsVisible =
  (municipioId: Id): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const usuario = selectSignedInUsuario(getState());
    const { destinoEntrega } = getState().location;
    if (!usuario || !destinoEntrega) return;
    const check = checks.begin();
    try {
      const file = await Requests.getCashbackBucket(ENV);
      const { allowAll, municipioIds, usuarioIds }: RemoteSwitch = await file.json();
      if (!allowAll && !municipioIds.includes(destinoEntrega.municipioId) && !usuarioIds.includes(usuario._id)) return;
      const isVisible = await Requests.getCashbackShouldAppear(municipioId);
      const isSamePerson = selectSignedInUsuario(getState())?._id === usuario._id;
      if (check.isCurrent() && isSamePerson) dispatch(setIsCashbackVisible(isVisible === true));
    } catch (failure) {
      dispatch(sendError(`cashackActions.verifyIfCashbackIsVisible(). ${failureText(failure)}`, 44));
    }
  };
