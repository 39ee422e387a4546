import { useEffect, useEffectEvent, useState } from 'react';
import { localStorageItems } from '@/services/storage';
import { useAppDispatch, useAppSelector } from '@/store';
import { selectSignedInUsuario } from '@/store/selectors';
import { getCashbackAvailableBalance } from './getCashbackAvailableBalance';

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
