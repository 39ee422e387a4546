import type { PushNotificationPayload } from '@/platform/push';
import { AnalyticsAdapter } from '@/services/analytics';
import type { AppThunk } from '@/store';
import { chatMessageNotificationWasOpened } from '@/store/actions/chatActions';
import {
  deepLinkWasOpenedOnPlaceScreen,
  openModalDoYouWantToVisitDeepLink,
  setDeepLink,
  toggleCartListModal,
} from '@/store/actions/noticeActions';
import { handlePedidoNotification } from '@/store/actions/orderActions';
import { beginLink } from './beginLink';
import { deepLinkToPlaceAppOpen } from './openLinkedPlace';
import { readOrderAddress } from './orderAddress';
import { whereabouts } from './whereabouts';

type LinkOfPush = Pick<NonNullable<PushNotificationPayload['additionalData']>, 'deepLinkPath' | 'deepLinkData'>;

const handleDeepLink =
  ({ deepLinkPath = '', deepLinkData = {} }: LinkOfPush): AppThunk =>
  (dispatch, getState) => {
    if (deepLinkPath === 'CART_LIST') {
      dispatch(toggleCartListModal({ openModal: true }));
      return;
    }
    if (!dispatch(beginLink(deepLinkPath, deepLinkData.placeId))) return;
    dispatch(setDeepLink(deepLinkData));
    const where = whereabouts(getState());
    if (deepLinkPath === 'PLACE') dispatch(deepLinkToPlaceAppOpen(deepLinkData));
    else if (where === 'home') dispatch(deepLinkWasOpenedOnPlaceScreen(deepLinkPath));
    else if (where === 'elsewhere') dispatch(openModalDoYouWantToVisitDeepLink());
  };

/** A push that the person tapped. */
export const onNotificationOpened =
  (push: PushNotificationPayload): AppThunk =>
  (dispatch) => {
    const { launchURL, additionalData } = push;
    AnalyticsAdapter.registerEventOnDatabase('USUARIO_PUSH_CLICK', push);
    if (additionalData?.deepLinkPath) {
      dispatch(handleDeepLink(additionalData));
      return;
    }
    const order = readOrderAddress(launchURL);
    if (!order) return;
    const { codigo: orderCode, usuarioId: userId } = order;
    if (additionalData?.newChatMessage) {
      dispatch(chatMessageNotificationWasOpened(userId, orderCode));
      return;
    }
    const pushType = additionalData?.type;
    dispatch(handlePedidoNotification({ userId, orderCode, pushType, shouldNavigateToOrderScreen: true }));
  };
