import { withoutNulls } from '@/helpers/withoutNulls';
import type { PushNotificationPayload } from '@/platform/push';
import type { Hints } from '@/records';
import appEventBus, { TD_EVENTS } from '@/services/events';
import type { AppThunk } from '@/store';
import { setUsuarioData } from '@/store/actions/authActions';
import { handlePedidoNotification } from '@/store/actions/orderActions';
import { selectSignedInUsuario } from '@/store/selectors';
import { readOrderAddress } from './orderAddress';

/** The person won a coupon: the notice that says so reads it from the hints. */
const showFidelityReward =
  (reward: Hints['couponFidelityCard']): AppThunk =>
  (dispatch, getState) => {
    const usuario = selectSignedInUsuario(getState());
    if (!usuario) return;
    const hints = { ...usuario.hints, hasSeenCouponFidelityCard: false, couponFidelityCard: reward };
    dispatch(setUsuarioData({ ...usuario, couponFidelityCard: reward, hints }));
  };

/** A push that arrives while the app is in front. */
export const onNotificationReceived =
  (push: PushNotificationPayload): AppThunk =>
  (dispatch) => {
    const { launchURL, additionalData } = withoutNulls(push);
    const reward = additionalData?.couponFidelityCard as Hints['couponFidelityCard'];
    if (reward) dispatch(showFidelityReward(reward));
    const order = readOrderAddress(launchURL);
    if (!order) return;
    if (additionalData?.newChatMessage) {
      appEventBus.emit(TD_EVENTS.PEDIDO_NEW_MESSAGE, order);
      return;
    }
    const { codigo: orderCode, usuarioId: userId } = order;
    dispatch(handlePedidoNotification({ userId, orderCode, pushType: additionalData?.type }));
  };
