import type { AppThunk } from '@/store';
import { goToCarrinho } from '@/store/actions/navActions';
import {
  closeCarrinhoFinalizandoModal,
  showGeneralErrorModal,
  sucessoCarrinhoFinalizandoModal,
} from '@/store/actions/noticeActions';
import { NOTIFICATION_ACTIONS } from '@/store/actionTypes';
import { NOTIFICATION_SCREENS, type NotificationScreen } from '@/store/slices/notification';

/** The notice on show can't be drawn. What has changed in a cart can be seen there too, once the person knows of it. */
export const closeFailedNotice =
  (name: NotificationScreen): AppThunk =>
  (dispatch) => {
    dispatch({ type: NOTIFICATION_ACTIONS.NOTICE_FAILED });
    if (name !== NOTIFICATION_SCREENS.CARRINHO_DIFF) return;
    dispatch(goToCarrinho());
    dispatch(
      showGeneralErrorModal('Veja o que mudou e finalize o carrinho novamente', 'Não pudemos finalizar seu pedido'),
    );
  };

/** The view of an order that is being sent can't be drawn. One that is yet to be paid in a wallet can be paid from its screen. */
export const closeFailedFinalization = (): AppThunk => (dispatch, getState) => {
  const { carrinhoFinalizandoResult: result } = getState().notification;
  const isPlaced = result !== null && typeof result === 'object';
  dispatch(isPlaced ? sucessoCarrinhoFinalizandoModal(result) : closeCarrinhoFinalizandoModal());
};
