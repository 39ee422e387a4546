import { latestOnly } from '@/services/latest';
import { Requests } from '@/services/requests';
import type { AppThunk } from '@/store';
import { setCashbackAvailableBalace } from '@/store/actions/cashbackActions';
import { failureText, sendError } from '@/store/actions/errorActions';
import { selectSignedInUsuario } from '@/store/selectors';

const loads = latestOnly();

/** Resolves to whether a balance arrived. */
export const getCashbackAvailableBalance = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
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
