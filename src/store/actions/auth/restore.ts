import { MUST_UPDATE_APP } from '@/config/constants';
import { clearSessionHeaders } from '@/services/http/apiClient';
import { latestOnly } from '@/services/latest';
import { Requests } from '@/services/requests';
import { localStorageItems } from '@/services/storage';
import type { AppThunk } from '@/store';
import { selectSignedInUsuario } from '../../selectors';
import { loadLocationData, setDestinoEntrega } from '../location/destino';
import { offerRetry } from '../notices/offerRetry';
import { openUpdateAppModal } from '../notices/overlays';
import { setUsuario } from './adoption';
import { forgetInAnalytics } from './analyticsPerson';
import { setClientsToken } from './clientHeaders';
import { statusOf } from './failures';
import { clearAuth, setTokenChecked } from './flags';
import { currentSession } from './session';
import { untilSignedOut } from './signOut';

/**
 * Marks the check as done, once no log-out is under way. The log-out would remove an earlier mark, and the session
 * would be checked again, for ever.
 */
const endCheck = (): AppThunk<Promise<void>> => async (dispatch) => {
  await untilSignedOut();
  dispatch(setTokenChecked());
};

/** The address that the person used last becomes the current one. Without any the home asks for one. */
const setupUserAddress = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const session = currentSession();
  const address = await dispatch(loadLocationData());
  if (session.isCurrent() && selectSignedInUsuario(getState())) {
    // Nobody waits for the server to know of it. The home asks for an address that could not be applied.
    dispatch(setDestinoEntrega(address)).catch(() => {});
  }
  // After the address is applied: this opens the home, which would otherwise apply it too, and load everything twice.
  await dispatch(endCheck());
};

const enterNobody = (): AppThunk<Promise<void>> => (dispatch) => {
  clearSessionHeaders();
  // The services remember the person from one start to the next.
  forgetInAnalytics();
  dispatch(clearAuth());
  return dispatch(endCheck());
};

/** Without a reply, or with a fault of the server, nothing is known about the session. */
const actOnFailure =
  (status = 500): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (status < 500) await dispatch(enterNobody());
    else if (status !== 503) dispatch(offerRetry(verificarAuth));
  };

const checks = latestOnly();

/** Looks at the stored session. The promise settles when the check has ended, whatever came of it. */
export const verificarAuth = (): AppThunk<Promise<void>> => async (dispatch) => {
  const check = checks.begin();
  const token = await localStorageItems.token.get().catch(() => null);
  if (!check.isCurrent()) return;
  if (!token) {
    await dispatch(endCheck());
    return;
  }
  setClientsToken(token);
  let reply: Awaited<ReturnType<typeof Requests.getUsuarioByToken>>;
  try {
    reply = await Requests.getUsuarioByToken(token);
  } catch (failure) {
    if (check.isCurrent()) await dispatch(actOnFailure(statusOf(failure)));
    return;
  }
  if (!check.isCurrent()) return;
  if (reply && '_id' in reply) {
    await dispatch(setUsuario(reply, true));
    await dispatch(setupUserAddress());
  } else if (reply?.errors?.[0] === MUST_UPDATE_APP) dispatch(openUpdateAppModal());
  else await dispatch(enterNobody());
};
