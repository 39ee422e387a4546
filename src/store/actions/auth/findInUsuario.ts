import type { ApiResponse, Usuario } from '@/records';
import { Requests } from '@/services/requests';
import type { AppThunk } from '@/store';
import { selectSignedInUsuario } from '../../selectors';

/** For `sendOnce`: the answer to a change of the person's own record, once the server shows it there. */
export const findInUsuario =
  (isMade: (usuario: Usuario) => boolean): AppThunk<Promise<ApiResponse | undefined>> =>
  async (_dispatch, getState) => {
    const usuario = await Requests.getUsuarioByToken(selectSignedInUsuario(getState())?.token ?? '');
    return usuario && '_id' in usuario && isMade(usuario) ? { r: true } : undefined;
  };
