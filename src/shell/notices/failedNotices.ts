import type { AppThunk } from '@/store';
import { goToCarrinho } from '@/store/actions/navActions';
import {
  closeCarrinhoFinalizandoModal,
  showGeneralErrorModal,
  sucessoCarrinhoFinalizandoModal,
} from '@/store/actions/noticeActions';
import { NOTIFICATION_ACTIONS } from '@/store/actionTypes';
import { NOTIFICATION_SCREENS, type NotificationScreen } from '@/store/slices/notification';

/** For a notice that can't be drawn. Instead of the one that lists the changes in a cart, the cart itself opens. */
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

/**
 * For a view of the order under way that can't be drawn. An order that is placed already, and yet to be paid in a
 * wallet, can be paid from its own screen.
 */
export const closeFailedFinalization = (): AppThunk => (dispatch, getState) => {
  const { carrinhoFinalizandoResult: result } = getState().notification;
  const isPlaced = result !== null && typeof result === 'object';
  dispatch(isPlaced ? sucessoCarrinhoFinalizandoModal(result) : closeCarrinhoFinalizandoModal());
};
