import { MUST_UPDATE_APP } from '@/config/constants';
import { APP_VERSION } from '@/config/environment';
import { device } from '@/platform/device';
import type { Visitante, VisitanteInfo } from '@/records';
import { callService, logFirebaseEvent, segmentClient } from '@/services/analytics';
import { Requests } from '@/services/requests';
import { localStorageItems } from '@/services/storage';
import type { AppThunk } from '@/store';
import { AUTH_ACTIONS } from '../../actionTypes';
import { selectSignedInUsuario } from '../../selectors';
import { sendError } from '../errorActions';
import { offerRetry } from '../notices/offerRetry';
import { openUpdateAppModal } from '../notices/overlays';
import { getAvatarDefault } from '../systemActions';
import { setClientsToken } from './clientHeaders';
import { statusOf } from './failures';
import { setTokenChecked } from './flags';
import { currentSession, type Session } from './session';
import { untilSignedOut } from './signOut';

const setLoadingVisitanteToken = (loading: boolean) => ({
  type: AUTH_ACTIONS.LOADING_VISITANTE_TOKEN,
  payload: loading,
});

/** The server knows a guest by `anonymousId`, and so does product analytics. */
const setVisitante =
  (visitante: Visitante, anonymousId: string): AppThunk =>
  (dispatch) => {
    dispatch({ type: AUTH_ACTIONS.SET_VISITANTE, payload: visitante });
    try {
      callService(() => segmentClient.setAnonymousId(anonymousId));
    } catch {
      // The guest stays without a name in the statistics.
    }
  };

async function describeDevice(): Promise<VisitanteInfo> {
  const isEmulator = await device.isEmulator();
  return {
    uniqueId: await device.getUniqueId(),
    manufacturer: device.manufacturer,
    brand: device.brand,
    model: device.model,
    systemName: device.systemName,
    systemVersion: device.systemVersion,
    bundleId: device.bundleId,
    buildNumber: device.buildNumber,
    appVersion: device.version,
    deviceName: device.deviceName,
    userAgent: await device.getUserAgent(),
    isEmulator,
    isTablet: device.isTablet,
    apiLevel: String(device.apiLevel),
    lastInstallTime: await device.getLastUpdateTime(),
    serialNumber: device.serialNumber,
    appBundleVersion: APP_VERSION,
  };
}

const registerEntry = (): void => {
  Requests.registraVisitanteEntradaApp().catch(() => {
    // The server's count of entries lacks one.
  });
};

/** Keeps the guest and their token. A guest who has already chosen to enter was waiting for it, and enters now. */
const adoptVisitante =
  (session: Session, visitante: Visitante, anonymousId: string): AppThunk =>
  (dispatch, getState) => {
    // Somebody is signing in: the clients already speak for that person.
    if (!session.isCurrent()) return;
    const wasWaiting = getState().auth.visitanteLogado && !getState().auth.visitante;
    setClientsToken(visitante.token);
    dispatch(setVisitante(visitante, anonymousId));
    if (!wasWaiting) return;
    dispatch(getAvatarDefault());
    registerEntry();
  };

/** Without a token a guest can neither enter nor ask for a code. */
const offerRetryWithoutGuest =
  (session: Session): AppThunk =>
  (dispatch, getState) => {
    if (session.isCurrent() && !getState().auth.visitante) dispatch(offerRetry(checkVisitanteToken));
  };

const geraVisitanteToken =
  (session: Session): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      const info = await describeDevice();
      const { r, data, errors } = await Requests.getVisitanteToken(info);
      if (r && data) {
        await localStorageItems.visitanteToken.set(data.token);
        dispatch(adoptVisitante(session, { ...info, token: data.token }, data.visitantId));
      } else if (errors?.[0] === MUST_UPDATE_APP) dispatch(openUpdateAppModal());
      else dispatch(offerRetryWithoutGuest(session));
    } catch {
      dispatch(offerRetryWithoutGuest(session));
    }
  };

type CheckOutcome = true | null | undefined;

const validateOrIssue =
  (session: Session): AppThunk<Promise<CheckOutcome>> =>
  async (dispatch, getState) => {
    // A log-out that is still under way would sign the guest out too.
    await untilSignedOut();
    const token = await localStorageItems.visitanteToken.get().catch(() => null);
    if (selectSignedInUsuario(getState()) || !session.isCurrent()) return undefined;
    if (!token) {
      await dispatch(geraVisitanteToken(session));
      return undefined;
    }
    setClientsToken(token);
    try {
      const { r, data, errors } = await Requests.validaVisitanteToken(token);
      if (r && data) {
        dispatch(adoptVisitante(session, { token }, data.visitantId));
        return true;
      }
      if (errors?.[0] === MUST_UPDATE_APP) dispatch(openUpdateAppModal());
      await dispatch(geraVisitanteToken(session));
      return undefined;
    } catch (failure) {
      const status = statusOf(failure);
      if (status === 401 || status === 403) {
        await dispatch(geraVisitanteToken(session));
        return null;
      }
      dispatch(sendError('Erro ao validar token de visitante', 34));
      dispatch(offerRetryWithoutGuest(session));
      return undefined;
    }
  };

let check: { session: Session; outcome: Promise<CheckOutcome> } | undefined;

/**
 * Sees to it that the guest holds a token that the server accepts. Resolves to true when the stored one does, to null
 * when it was refused. Panels that open one after the other share a check that is under way.
 */
export const checkVisitanteToken = (): AppThunk<Promise<CheckOutcome>> => (dispatch) => {
  if (check?.session.isCurrent()) return check.outcome;
  const session = currentSession();
  dispatch(setLoadingVisitanteToken(true));
  const outcome = dispatch(validateOrIssue(session)).finally(() => {
    if (check?.outcome !== outcome) return;
    check = undefined;
    dispatch(setLoadingVisitanteToken(false));
  });
  check = { session, outcome };
  return outcome;
};

/** The guest's token for a request that needs one. Null when none can be had: a notice then offers another try. */
export const ensureVisitanteToken = (): AppThunk<Promise<string | null>> => async (dispatch, getState) => {
  if (!getState().auth.visitante) await dispatch(checkVisitanteToken());
  return getState().auth.visitante?.token ?? null;
};

export const setVisitanteLogado = (): AppThunk => (dispatch, getState) => {
  dispatch({ type: AUTH_ACTIONS.SET_VISITANTE_LOGADO, payload: true });
  if (getState().auth.visitante) dispatch(getAvatarDefault());
};

/** The person looks around without signing in. The app opens as soon as the guest holds a token. */
export const enterAsGuest = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { visitante } = getState().auth;
  if (visitante) setClientsToken(visitante.token);
  dispatch(setVisitanteLogado());
  dispatch(setTokenChecked());
  logFirebaseEvent('guest_login');
  if (visitante) registerEntry();
  else await dispatch(checkVisitanteToken());
};
