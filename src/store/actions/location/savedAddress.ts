import type { DeliveryAddress, Id } from '@/records';
import { Requests } from '@/services/requests';
import { localStorageItems } from '@/services/storage';
import type { AppThunk } from '@/store';
import { selectSignedInUsuario } from '../../selectors';
import { setDestinoEntrega } from './destino';

/** Makes sure that a deleted address is not the current one, nor becomes it at the next start. */
export const forgetAddress =
  (addressId: Id): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const userId = selectSignedInUsuario(getState())?._id;
    if (getState().location.destinoEntrega?._id === addressId) dispatch(setDestinoEntrega(null));
    const stored = await localStorageItems.destinoEntrega.get(userId);
    if (stored?._id === addressId) await localStorageItems.destinoEntrega.delete(userId);
  };

const contentOf = ({
  logradouro,
  numero,
  bairro,
  complemento,
  referencia,
  municipio,
  latitudeLongitude,
}: DeliveryAddress) =>
  JSON.stringify([
    [logradouro, numero, bairro, complemento || '', referencia || '', municipio?._id],
    [latitudeLongitude?.latitude, latitudeLongitude?.longitude],
  ]);

/** Brings the current address up to date with the saved ones: another phone may have changed or deleted it there. */
export const followSavedAddress = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const usuario = selectSignedInUsuario(getState());
  const { destinoEntrega: current } = getState().location;
  // One without a place on the map has still to be completed by the person.
  if (!usuario || !current?._id || !current.latitudeLongitude) return;
  const addresses = await Requests.getEnderecosEntrega(usuario._id).catch(() => undefined);
  // An address that was chosen or saved meanwhile may be missing in the list.
  if (!Array.isArray(addresses) || getState().location.destinoEntrega !== current) return;
  const saved = addresses.find(({ _id }) => _id === current._id);
  if (!saved) await dispatch(forgetAddress(current._id));
  else if (contentOf(saved) !== contentOf(current)) await dispatch(setDestinoEntrega(saved)).catch(() => {});
};
