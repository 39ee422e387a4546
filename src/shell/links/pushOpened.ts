import { closeWindows } from '@/_components/modalWindow';
import { withoutNulls } from '@/helpers/withoutNulls';
import type { PushNotificationPayload } from '@/platform/push';
import type { Id } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import type { AppThunk } from '@/store';
import { chatMessageNotificationWasOpened } from '@/store/actions/chatActions';
import { closeModalDoYouWantToVisitDeepLink } from '@/store/actions/noticeActions';
import { handlePedidoNotification } from '@/store/actions/orderActions';
import { selectSignedInUsuario } from '@/store/selectors';
import { NOTIFICATION_SCREENS } from '@/store/slices/notification';
import { followLink } from './followLink';
import { readOrderAddress } from './orderAddress';

const LASTING_NOTICES: string[] = [NOTIFICATION_SCREENS.MUST_UPDATE_APP_MODAL, NOTIFICATION_SCREENS.MANUTENCAO];

/** What lies above the screens would hide the order that is about to open. */
const clearTheView =
  (userId: Id): AppThunk =>
  (dispatch, getState) => {
    if (selectSignedInUsuario(getState())?._id !== userId) return;
    closeWindows();
    const { screen } = getState().notification;
    if (screen && !LASTING_NOTICES.includes(screen)) dispatch(closeModalDoYouWantToVisitDeepLink());
  };

/** A push that the person tapped. */
export const onNotificationOpened =
  (push: PushNotificationPayload): AppThunk =>
  (dispatch) => {
    AnalyticsAdapter.registerEventOnDatabase('USUARIO_PUSH_CLICK', push);
    const { launchURL, additionalData } = withoutNulls(push);
    if (additionalData?.deepLinkPath) {
      dispatch(followLink(additionalData.deepLinkPath, additionalData.deepLinkData ?? {}));
      return;
    }
    const order = readOrderAddress(launchURL);
    if (!order) return;
    const { codigo: orderCode, usuarioId: userId } = order;
    dispatch(clearTheView(userId));
    if (additionalData?.newChatMessage) {
      dispatch(chatMessageNotificationWasOpened(userId, orderCode));
      return;
    }
    const pushType = additionalData?.type;
    dispatch(handlePedidoNotification({ userId, orderCode, pushType, shouldNavigateToOrderScreen: true }));
  };
