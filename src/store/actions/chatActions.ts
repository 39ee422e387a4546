import type { Id } from '@/records';
import { CHAT_ACTIONS } from '../actionTypes';

/** A push about a chat message was opened: the home leads on to the order's chat. */
export const chatMessageNotificationWasOpened = (
  chatNotificationUsuarioId: Id,
  chatNotificationPedidoCodigo: string,
) => ({
  type: CHAT_ACTIONS.MESSAGE_NOTIFICATION_WAS_OPENED,
  payload: { chatNotificationUsuarioId, chatNotificationPedidoCodigo },
});

export const clearMessageNotificationInfo = () => ({ type: CHAT_ACTIONS.CLEAR_MESSAGE_NOTIFICATION_INFO });
