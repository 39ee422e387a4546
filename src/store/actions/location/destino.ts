import { push } from '@/platform/push';
import type { DeliveryAddress } from '@/records';
import appEventBus, { TD_EVENTS } from '@/services/events';
import { latestOnly } from '@/services/latest';
import { Requests } from '@/services/requests';
import { localStorageItems } from '@/services/storage';
import type { AppThunk, RootState } from '@/store';
import { LOCATION_ACTIONS } from '../../actionTypes';
import { selectSignedInUsuario } from '../../selectors';
import { currentSession } from '../auth/session';
import { setNupayAuthBucket } from '../auth/switches';
import { setMunicipioDisponivel } from '../municipioActions';
import { fetchPlacesData, resetPlaceByDestinoEntrega } from '../placeListActions';

/** Each person has an address of their own on the device; a guest's lies under no id. */
const ownerOfAddress = (state: RootState): string => selectSignedInUsuario(state)?._id ?? '';

/** The address that was current when the app was last used; one that can't be read is none. */
export const loadLocationData = (): AppThunk<Promise<DeliveryAddress | null>> => (_dispatch, getState) =>
  localStorageItems.destinoEntrega.get(ownerOfAddress(getState())).catch(() => null);

const choices = latestOnly();

/**
 * Makes an address the current one, for which places, carts and orders are asked. `{}` stands for an address in a city
 * that is not served.
 */
export const setDestinoEntrega =
  (chosen: Partial<DeliveryAddress> | null): AppThunk<Promise<true | undefined>> =>
  async (dispatch, getState) => {
    const choice = choices.begin();
    const session = currentSession();
    const userId = ownerOfAddress(getState());
    const municipio = chosen?.municipio;
    // Some requests read the city's id here, others within `municipio`.
    const address = municipio?._id ? { ...chosen, municipioId: municipio._id } : chosen;
    dispatch({ type: LOCATION_ACTIONS.SET_DESTINO_ENTREGA, payload: address });
    dispatch(resetPlaceByDestinoEntrega());

    if (!municipio?._id) {
      dispatch(setMunicipioDisponivel(false));
      return true;
    }
    if (!address?.latitudeLongitude) {
      await localStorageItems.destinoEntrega.set(null, userId);
      return undefined;
    }
    dispatch(setMunicipioDisponivel(true));
    // Asked for before the home opens, so that its places are on their way by then.
    dispatch(fetchPlacesData());
    dispatch(setNupayAuthBucket());
    await localStorageItems.destinoEntrega.set(address as DeliveryAddress, userId);
    if (!choice.isCurrent() || !session.isCurrent()) return true;
    appEventBus.emit(TD_EVENTS.DESTINO_ENTREGA_FETCHED);
    push.sendTags({ municipioId: municipio._id });
    await Requests.setUsuarioLocationInfo(municipio._id, municipio.nome, municipio.uf);
    return true;
  };

/** Makes an address the current one after it was saved, unless the person has chosen another one meanwhile. */
export const replaceDestinoEntrega =
  (known: DeliveryAddress | null, saved: DeliveryAddress): AppThunk =>
  (dispatch, getState) => {
    if (getState().location.destinoEntrega !== known) return;
    dispatch(setDestinoEntrega(saved)).catch(() => {
      // The address is set; what failed is its record on the server.
    });
  };
