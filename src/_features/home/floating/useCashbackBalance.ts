import { useEffect, useEffectEvent, useState } from 'react';
import { localStorageItems } from '@/services/storage';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/store';
import { loadAvailableBalance } from '@/store/actions/cashbackActions';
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
  // Loads again when the banners tell whether cashback is offered: the balance may have changed by then.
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

/** Resolves to whether a balance arrived. */
const getCashbackAvailableBalance = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  if (!selectSignedInUsuario(getState())?.cashbackAtivo) return false;
  try {
    return await dispatch(loadAvailableBalance());
  } catch (failure) {
    dispatch(sendError(`PlaceListaScreen.getCashbackSaldo(). ${failureText(failure)} }`, 48));
    return false;
  }
};
