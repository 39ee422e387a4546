import type { Usuario } from '@/records';
import { setApiClientUserId } from '@/services/http/apiClient';
import { inTime } from '@/services/inTime';
import { Requests } from '@/services/requests';
import { localStorageItems } from '@/services/storage';
import type { AppThunk } from '@/store';
import { selectSignedInUsuario } from '../../selectors';
import { sendError } from '../errorActions';
import { getAvatarDefault } from '../systemActions';
import { introduceToAnalytics } from './analyticsPerson';
import { checkIn } from './checkIn';
import { setClearGuestAuth, setUsuarioCellphone, setUsuarioData, setUsuarioHasSeenPrivacyPolitic } from './flags';
import { setOneSignalData } from './pushRegistration';
import { beginSession, currentSession } from './session';
import { getWhichMunicipiosSrcBannerIsGonnaBeVisible } from './switches';

/** For a person who came by a coupon link: they get their coupons even when the server could not be told. */
const activateCoupons = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    const { r, errors } = await Requests.setCouponActive();
    if (!r) throw new Error(errors?.join(' - '));
  } catch (failure) {
    const { message } = failure as Error;
    dispatch(sendError(`event: "authActions.setUsuario().setCouponActive()" ${message}`, 61));
  }
};

/** Somebody who is signed in follows a coupon link: from then on the cart offers them their coupons. */
export const followCouponLink = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const usuario = selectSignedInUsuario(getState());
  if (!usuario || usuario.isCouponActive) return;
  await dispatch(activateCoupons());
  const latest = selectSignedInUsuario(getState());
  if (latest) dispatch(setUsuarioData({ ...latest, isCouponActive: true }));
};

/** Milliseconds */
const COUPONS_LIMIT = 5000;

/** Makes this person the one who uses the app. The promise settles when the store says so. */
export const setUsuario =
  (usuario: Usuario, askLocationPermission?: boolean, noLocation?: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (selectSignedInUsuario(getState())?._id !== usuario._id) beginSession();
    const session = currentSession();
    setApiClientUserId(usuario._id);
    introduceToAnalytics(usuario);
    localStorageItems.token.set(usuario.token).catch(() => {
      // The person signs in again at the next start.
    });

    let adopted = usuario;
    const cameByCouponLink = getState().notification.deeplink?.kind === 'COUPON';
    if (cameByCouponLink && !usuario.isCouponActive) {
      // The start of the app waits for this. The limit also ends it when the person signs out meanwhile: then no answer
      // comes.
      await inTime(dispatch(activateCoupons()), COUPONS_LIMIT);
      if (!session.isCurrent()) return;
      adopted = { ...usuario, isCouponActive: true };
    }

    dispatch(setOneSignalData(adopted));
    dispatch(checkIn(askLocationPermission, noLocation));
    dispatch(setUsuarioData(adopted));
    // The person is no guest any more: otherwise every purchase would ask for a sign-in again.
    if (getState().auth.visitanteLogado) dispatch(setClearGuestAuth());
    dispatch(setUsuarioCellphone(adopted.celular));
    dispatch(setUsuarioHasSeenPrivacyPolitic(adopted.isCientePoliticaPrivacidade));
    dispatch(getWhichMunicipiosSrcBannerIsGonnaBeVisible());
    dispatch(getAvatarDefault());
  };
