import type { Usuario } from '@/records';
import { Requests } from '@/services/requests';
import type { AppThunk } from '@/store';
import { selectSignedInUsuario } from '../../selectors';

/** For `sendOnce`: whether the server shows a change in the person's own record. */
export const findInUsuario =
  (isMade: (usuario: Usuario) => boolean): AppThunk<Promise<boolean>> =>
  async (_dispatch, getState) => {
    const usuario = await Requests.getUsuarioByToken(selectSignedInUsuario(getState())?.token ?? '');
    return Boolean(usuario && '_id' in usuario && isMade(usuario));
  };
