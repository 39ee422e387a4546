import type { DeliveryAddress, Id } from '@/records';
import { listOf } from '@/services/dataOf';
import { latestOnly } from '@/services/latest';
import { Requests } from '@/services/requests';
import type { AppThunk } from '@/store';
import { LOCATION_ACTIONS } from '../../actionTypes';
import { selectSignedInUsuario } from '../../selectors';
import { currentSession } from '../auth/session';
import { failureText, sendError } from '../errorActions';

const setLoading = (loading: boolean) => ({ type: LOCATION_ACTIONS.ENDERECO_ENTREGA_LOADING, payload: loading });

const setAddresses = (addresses: DeliveryAddress[]) => ({
  type: LOCATION_ACTIONS.ENDERECO_ENTREGA_FETCHED,
  payload: addresses,
});

const loads = latestOnly();

/** Loads the person's saved addresses. Resolves to them, or to false when that failed. */
export const fetchEnderecosEntrega = (): AppThunk<Promise<DeliveryAddress[] | false>> => async (dispatch, getState) => {
  const usuarioId = selectSignedInUsuario(getState())?._id;
  if (!usuarioId) return [];
  const load = loads.begin();
  const session = currentSession();
  const isWanted = () => load.isCurrent() && session.isCurrent();
  dispatch(setLoading(true));
  try {
    const addresses = listOf((await Requests.getAllEnderecoEntregaByUsuarioId(usuarioId)) ?? []);
    if (isWanted()) {
      dispatch(setAddresses(addresses));
      dispatch(setLoading(false));
    }
    return addresses;
  } catch (failure) {
    if (isWanted()) dispatch(setLoading(false));
    const report = JSON.stringify({ usuarioId });
    dispatch(sendError(`locationActions.fetchEnderecosEntrega(). ${failureText(failure)}${report}`, 7));
    return false;
  }
};

const NO_ADDRESSES = 'Erro ao obter endereços, por favor, tente novamente mais tarde';

/** The person's addresses that a place delivers to. */
export const fetchAvailableDeliveryAddresses =
  (placeId: Id, municipioId: Id): AppThunk<Promise<DeliveryAddress[]>> =>
  async () => {
    const { r, data } = await Requests.getAvailableDeliveryAddresses(placeId, municipioId);
    if (!r) throw new Error(NO_ADDRESSES);
    return listOf(data ?? []);
  };
