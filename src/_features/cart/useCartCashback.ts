import { useEffect, useEffectEvent, useState } from 'react';
import type { Cart } from '@/records';
import { useAppDispatch, useAppSelector } from '@/store';
import { loadAvailableBalance } from '@/store/actions/cashbackActions';
import { failureText, sendError } from '@/store/actions/errorActions';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import { selectSignedInUsuario } from '@/store/selectors';
import { earnedCashback, isCashbackOffered, isEmptyBalance } from './benefits';

const FAILED = 'Um erro inesperado ao buscar seu saldo cashback ocorreu ): Por favor, tente novamente mais tarde.';

export type BalanceState = 'loading' | 'known' | 'failed';

/** What the person can spend and earn with a cart. The balance is asked for at each opening, and until there is any use for it. */
export function useCartCashback(cart: Partial<Cart>) {
  const dispatch = useAppDispatch();
  const usuario = useAppSelector(selectSignedInUsuario);
  const balance = useAppSelector(({ cashback }) => cashback.availableBalance);
  const [ended, setEnded] = useState<'answered' | 'failed'>();
  const isOffered = isCashbackOffered(usuario, cart, balance);

  const getCashbackAvailableBalance = useEffectEvent(async () => {
    if (!usuario?.cashbackAtivo || !cart._id || (ended && isOffered)) return;
    try {
      await dispatch(loadAvailableBalance());
      setEnded('answered');
    } catch (failure) {
      setEnded('failed');
      dispatch(showGeneralErrorModal(FAILED));
      dispatch(sendError(`CartListScreen.getCashbackAvailableBalance(). ${failureText(failure)} }`, 51));
    }
  });
  useEffect(() => {
    getCashbackAvailableBalance();
  }, [cart, usuario?.cashbackAtivo]);

  // Of two requests only the later one brings the balance: an answer to the first says nothing yet.
  const balanceState: BalanceState = ended && balance ? 'known' : ended === 'failed' ? 'failed' : 'loading';

  return {
    isOffered,
    balance,
    earned: earnedCashback(cart),
    balanceState,
    /** There is nothing to spend, and no other benefit to choose. */
    isAccumulateOnly: Boolean(cart.totalValueCashback) && isEmptyBalance(balance) && !usuario?.isCouponActive,
  };
}
