import type { Id } from '@/records';
import { localStorageItems } from '@/services/storage';
import type { AppThunk } from '@/store';
import { setDestinoEntrega } from '@/store/actions/locationActions';
import { selectSignedInUsuario } from '@/store/selectors';

/** A deleted address is no longer the current one, nor does it come back as such when the app next starts. */
export const forgetAddress =
  (addressId: Id): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const userId = selectSignedInUsuario(getState())?._id;
    if (getState().location.destinoEntrega?._id === addressId) dispatch(setDestinoEntrega(null));
    const stored = await localStorageItems.destinoEntrega.get(userId);
    if (stored?._id === addressId) await localStorageItems.destinoEntrega.delete(userId);
  };
