import { CHAT_ACTIONS } from '../actionTypes';
import { sliceReducer } from './sliceReducer';

/** From the push about a chat message that was opened: the person whom it was for, and the order's code. */
type ChatState = {
  chatNotificationUsuarioId: string | undefined;
  chatNotificationPedidoCodigo: string | undefined;
};

const initialState = (): ChatState => ({ chatNotificationUsuarioId: '', chatNotificationPedidoCodigo: '' });

export const chatReducer = sliceReducer(initialState, {
  [CHAT_ACTIONS.MESSAGE_NOTIFICATION_WAS_OPENED]: (
    _state,
    { chatNotificationUsuarioId, chatNotificationPedidoCodigo }: ChatState,
  ) => ({ chatNotificationUsuarioId, chatNotificationPedidoCodigo }),
  [CHAT_ACTIONS.CLEAR_MESSAGE_NOTIFICATION_INFO]: initialState,
});
