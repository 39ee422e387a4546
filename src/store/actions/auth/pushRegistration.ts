import { APP_VERSION } from '@/config/environment';
import { device } from '@/platform/device';
import { push } from '@/platform/push';
import type { Usuario } from '@/records';
import { firstScreen } from '@/services/firstScreen';
import { Requests } from '@/services/requests';
import { localStorageItems } from '@/services/storage';
import type { AppThunk } from '@/store';
import { failureText, sendError } from '../errorActions';
import { currentSession } from './session';
import { withoutToken } from './withoutToken';

/** Delivery is on unless the person switched it off on this device. */
async function applyPushChoice(usuario: Usuario): Promise<void> {
  const session = currentSession();
  try {
    const choice = await localStorageItems.userIsSubscribedToOneSignal.get(usuario._id);
    if (session.isCurrent()) await push.disablePush(choice === 'false');
  } catch {
    // Delivery stays as it is.
  }
}

function introduceToPushService({ _id, celular, nome }: Usuario): void {
  push.sendTags({
    usuarioId: _id,
    usuarioCelular: celular,
    usuarioNome: nome ?? '',
    systemVersion: device.systemVersion,
    buildNumber: device.buildNumber,
    appVersion: device.version,
    appBundleVersion: APP_VERSION,
  });
  push.setExternalUserId(_id);
}

/** Ties this device's pushes to the person. Nobody waits for it. */
export const setOneSignalData =
  (usuario: Usuario): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const session = currentSession();
    try {
      introduceToPushService(usuario);
      // Comes before the state is read, since delivery is off on the sign-in screens.
      await applyPushChoice(usuario);
      await firstScreen.stands;
      const state = await push.getDeviceState();
      if (!state || !session.isCurrent()) return;
      await Requests.setUsuarioNotificationInfo({
        emailAddress: usuario.email,
        emailSubscribed: state.emailSubscribed ?? false,
        emailUserId: state.emailUserId,
        notificationsEnabled: state.hasNotificationPermission,
        pushToken: state.pushToken,
        userId: state.userId,
        userSubscriptionEnabled: state.isSubscribed,
      });
    } catch (failure) {
      const report = JSON.stringify({ usuario: withoutToken(usuario) });
      const text = `event: authActions.setUsuario().setOneSignalData()\n${failureText(failure)}${report}`;
      dispatch(sendError(text, 4));
    }
  };
