import { MUST_UPDATE_APP } from '@/config/constants';
import { APP_VERSION } from '@/config/environment';
import { device } from '@/platform/device';
import type { Visitante, VisitanteInfo } from '@/records';
import { logFirebaseEvent, segmentClient } from '@/services/analytics';
import { Requests } from '@/services/requests';
import { localStorageItems } from '@/services/storage';
import type { AppThunk } from '@/store';
import { AUTH_ACTIONS } from '../../actionTypes';
import { selectSignedInUsuario } from '../../selectors';
import { sendError } from '../errorActions';
import { openUpdateAppModal } from '../notices/overlays';
import { getAvatarDefault } from '../systemActions';
import { setClientsToken } from './clientHeaders';
import { statusOf } from './failures';
import { setTokenChecked } from './flags';
import { offerRetry } from './offerRetry';
import { untilSignedOut } from './signOut';

const setLoadingVisitanteToken = (loading: boolean) => ({
  type: AUTH_ACTIONS.LOADING_VISITANTE_TOKEN,
  payload: loading,
});

/** The server knows a guest by `anonymousId`, and so does product analytics. */
export const setVisitante =
  (visitante: Visitante, anonymousId: string): AppThunk =>
  (dispatch) => {
    dispatch({ type: AUTH_ACTIONS.SET_VISITANTE, payload: visitante });
    try {
      segmentClient.setAnonymousId(anonymousId);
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
    // Only a count.
  });
};

/** A guest who has entered already was only waiting for this. */
const adoptVisitante =
  (visitante: Visitante, anonymousId: string): AppThunk =>
  (dispatch, getState) => {
    if (selectSignedInUsuario(getState())) return;
    const wasWaiting = getState().auth.visitanteLogado && !getState().auth.visitante;
    setClientsToken(visitante.token);
    dispatch(setVisitante(visitante, anonymousId));
    if (!wasWaiting) return;
    dispatch(getAvatarDefault());
    registerEntry();
  };

/** Without a token a guest can neither enter nor ask for a code. */
const offerRetryWithoutGuest = (): AppThunk => (dispatch, getState) => {
  const { usuario, visitante } = getState().auth;
  if (!usuario?._id && !visitante) dispatch(offerRetry(checkVisitanteToken));
};

const geraVisitanteToken = (): AppThunk<Promise<void>> => async (dispatch) => {
  // A refused token signs out, and that would take the new guest along.
  await untilSignedOut();
  try {
    const info = await describeDevice();
    const { r, data, errors } = await Requests.getVisitanteToken(info);
    if (r && data) {
      await localStorageItems.visitanteToken.set(data.token);
      dispatch(adoptVisitante({ ...info, token: data.token }, data.visitantId));
    } else if (errors?.[0] === MUST_UPDATE_APP) dispatch(openUpdateAppModal());
    else dispatch(offerRetryWithoutGuest());
  } catch {
    dispatch(offerRetryWithoutGuest());
  }
};

const validateOrIssue = (): AppThunk<Promise<true | null | undefined>> => async (dispatch, getState) => {
  const token = await localStorageItems.visitanteToken.get().catch(() => null);
  if (selectSignedInUsuario(getState())) return undefined;
  if (!token) {
    await dispatch(geraVisitanteToken());
    return undefined;
  }
  setClientsToken(token);
  try {
    const { r, data, errors } = await Requests.validaVisitanteToken(token);
    if (r && data) {
      dispatch(adoptVisitante({ token }, data.visitantId));
      return true;
    }
    if (errors?.[0] === MUST_UPDATE_APP) dispatch(openUpdateAppModal());
    await dispatch(geraVisitanteToken());
    return undefined;
  } catch (failure) {
    const status = statusOf(failure);
    if (status === 401 || status === 403) {
      await dispatch(geraVisitanteToken());
      return null;
    }
    dispatch(sendError('Erro ao validar token de visitante', 34));
    dispatch(offerRetryWithoutGuest());
    return undefined;
  }
};

let check: Promise<true | null | undefined> | undefined;

/**
 * Sees to it that the guest holds a token that the server accepts. Resolves to true when the stored one does, to null
 * when it was refused. Panels that open one after the other share a check that is under way.
 */
export const checkVisitanteToken = (): AppThunk<Promise<true | null | undefined>> => (dispatch) => {
  if (!check) {
    dispatch(setLoadingVisitanteToken(true));
    check = dispatch(validateOrIssue()).finally(() => {
      check = undefined;
      dispatch(setLoadingVisitanteToken(false));
    });
  }
  return check;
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
