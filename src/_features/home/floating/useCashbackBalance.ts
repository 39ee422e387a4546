import { useEffect, useEffectEvent, useState } from 'react';
import { latestOnly } from '@/services/latest';
import { Requests } from '@/services/requests';
import { localStorageItems } from '@/services/storage';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/store';
import { setCashbackAvailableBalace } from '@/store/actions/cashbackActions';
import { failureText, sendError } from '@/store/actions/errorActions';
import { selectSignedInUsuario } from '@/store/selectors';

/** The person's cashback, and whether the amount may be read off the screen. */
export function useCashbackBalance(onArrival: () => void) {
  const dispatch = useAppDispatch();
  const usuarioId = useAppSelector((state) => selectSignedInUsuario(state)?._id);
  const isActive = useAppSelector((state) => selectSignedInUsuario(state)?.cashbackAtivo ?? false);
  const isOffered = useAppSelector(({ cashback }) => cashback.isCashbackVisible);
  const balance = useAppSelector(({ cashback }) => cashback.availableBalance);
  const [isBalanceShown, setIsBalanceShown] = useState(true);

  const load = useEffectEvent(async () => {
    if (await dispatch(getCashbackAvailableBalance())) onArrival();
  });
  // Whether cashback is offered is known only when the banners are: the balance may have changed by then.
  useEffect(() => {
    load();
  }, [isActive, isOffered]);

  useEffect(() => {
    if (!usuarioId) return;
    localStorageItems.showCashbackBalance
      .get(usuarioId)
      .then((stored) => stored !== null && setIsBalanceShown(stored))
      .catch(() => {});
  }, [usuarioId]);

  const setShowCashbackBalance = () => {
    setIsBalanceShown(!isBalanceShown);
    localStorageItems.showCashbackBalance.set(!isBalanceShown, usuarioId).catch(() => {});
  };

  return { balance: isActive ? balance : undefined, isBalanceShown, setShowCashbackBalance };
}

const loads = latestOnly();

/** Resolves to whether a balance arrived. */
const getCashbackAvailableBalance = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const usuario = selectSignedInUsuario(getState());
  if (!usuario?.cashbackAtivo) return false;
  const load = loads.begin();
  try {
    const { r, data } = await Requests.getCashbackSaldo();
    const isWanted = load.isCurrent() && selectSignedInUsuario(getState())?._id === usuario._id;
    if (!r || !data || !isWanted) return false;
    dispatch(setCashbackAvailableBalace(data));
    return true;
  } catch (failure) {
    dispatch(sendError(`PlaceListaScreen.getCashbackSaldo(). ${failureText(failure)} }`, 48));
    return false;
  }
};
