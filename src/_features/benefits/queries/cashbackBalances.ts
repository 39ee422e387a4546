import type { ApiResponse, CashbackBalance } from '@/records';
import { dataOf } from '@/services/dataOf';
import { Requests } from '@/services/requests';
import type { AppThunk } from '@/store';
import { setCashbackAvailableBalace, setCashbackPendingBalance } from '@/store/actions/cashbackActions';
import { selectSignedInUsuario } from '@/store/selectors';

const loadBalance =
  (
    request: () => Promise<ApiResponse<CashbackBalance>>,
    keep: typeof setCashbackAvailableBalace | typeof setCashbackPendingBalance,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const person = selectSignedInUsuario(getState())?._id;
    const balance = dataOf(await request());
    if (selectSignedInUsuario(getState())?._id === person) dispatch(keep(balance));
  };

/** What can be spent now. Fails when the server doesn't say. */
export const loadAvailableBalance = () => loadBalance(Requests.getCashbackSaldo, setCashbackAvailableBalace);

/** What was earned and can't be spent yet. */
export const loadPendingBalance = () => loadBalance(Requests.getCashbackSaldoPendente, setCashbackPendingBalance);
