import type { Usuario } from '@/records';
import { LocalStorageAdapter } from '@/services/storage';
import { useAppDispatch } from '@/store';
import { NO_LOCATION_KEY } from '@/store/actions/auth/checkIn';
import { refreshUsuarioData } from '@/store/actions/authActions';
import { eventFailureText, sendError } from '@/store/actions/errorActions';

const REPORT = { event: 'useGetRefreshedUser.getRefreshedUser()', code: 62 };

/** `getRefreshedUser` asks the server for the person's record. It never fails: without an answer it gives nothing. */
export function useGetRefreshedUser({ event, code } = REPORT) {
  const dispatch = useAppDispatch();
  return {
    async getRefreshedUser(): Promise<Usuario | null> {
      try {
        const isWithoutPosition = Boolean(await new LocalStorageAdapter().getItem(NO_LOCATION_KEY));
        return await dispatch(refreshUsuarioData(false, isWithoutPosition ? 'nao' : 'sim'));
      } catch (failure) {
        dispatch(sendError(eventFailureText(event, failure), code));
        return null;
      }
    },
  };
}
