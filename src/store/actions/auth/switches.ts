import { ENV } from '@/config/constants';
import type { Id, RemoteSwitch } from '@/records';
import { firstScreen } from '@/services/firstScreen';
import { Requests } from '@/services/requests';
import { fetchSwitchFile } from '@/services/requests/remoteSwitch';
import type { AppThunk } from '@/store';
import { AUTH_ACTIONS } from '../../actionTypes';

/**
 * The one-click bank payment is offered to everybody, in some cities, or to some people. The first screen never offers
 * it, so the question waits until that stands.
 */
export const setNupayAuthBucket = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await firstScreen.stands;
  try {
    const file = await Requests.getNupayAuthBucket(ENV);
    const { allowAll, municipioIds, usuarioIds }: RemoteSwitch = await file.json();
    const { auth, location } = getState();
    const isListed = (ids: Id[], id: Id | undefined) => id !== undefined && ids.includes(id);
    const isVisible =
      allowAll ||
      isListed(municipioIds, location.destinoEntrega?.municipioId) ||
      isListed(usuarioIds, auth.usuario?._id);
    dispatch({ type: AUTH_ACTIONS.NUPAY_AUTH_VISIBILITY, payload: isVisible });
  } catch {
    // What was known stays.
  }
};

/** The cities in which the privacy settings offer the credit report. */
export const getWhichMunicipiosSrcBannerIsGonnaBeVisible = (): AppThunk<Promise<void>> => async (dispatch) => {
  await firstScreen.stands;
  try {
    const file = await fetchSwitchFile('municipios-scr-to-allow.json');
    const municipioIds: unknown = await file.json();
    if (!Array.isArray(municipioIds)) return;
    dispatch({ type: AUTH_ACTIONS.SET_USUARIO_MUNICIPIOS_SCR_IS_VISIBLE, payload: municipioIds });
  } catch {
    // What was known stays.
  }
};
