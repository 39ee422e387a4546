import type { AppThunk } from '@/store';
import { NOTIFICATION_ACTIONS } from '../../actionTypes';
import {
  type ConnectionErrorOptions,
  NOTIFICATION_SCREENS,
  type OrderWithSuggestions,
} from '../../slices/notification';

export const withoutNetwork = () => ({ type: NOTIFICATION_ACTIONS.WITHOUT_NETWORK, payload: true });

export const closeWithoutNetwork = () => ({ type: NOTIFICATION_ACTIONS.WITHOUT_NETWORK, payload: false });

/** With options the notice's button retries, else it only closes. */
export const apiConnectionError = (options?: ConnectionErrorOptions) => ({
  type: NOTIFICATION_ACTIONS.API_CONNECTION_ERROR,
  payload: true,
  options,
});

export const closeApiConnectionError = () => ({
  type: NOTIFICATION_ACTIONS.API_CONNECTION_ERROR,
  payload: false,
  options: null,
});

/** For an outcome that says more than the notices of a lost connection, which would cover it. */
export const closeConnectionNotices = (): AppThunk => (dispatch) => {
  dispatch(closeApiConnectionError());
  dispatch(closeWithoutNetwork());
};

export const avisoManutencao = () => ({ type: NOTIFICATION_ACTIONS.AVISO_MANUTENCAO });

/** A message without text would cover the screen with nothing to read or press. */
const WITHOUT_MESSAGE = 'Por favor, tente novamente mais tarde';

export const showGeneralErrorModal =
  (message?: string, title = ''): AppThunk =>
  (dispatch) => {
    dispatch({
      type: NOTIFICATION_ACTIONS.SET_GENERAL_ERROR_MESSAGE,
      payload: { message: message || WITHOUT_MESSAGE, title },
    });
    dispatch({ type: NOTIFICATION_ACTIONS.SHOW_GENERAL_ERROR_MODAL });
  };

/** Says that a press has failed, where no notice of a lost connection or of maintenance has said so already. */
export const tellFailure =
  (text = 'Um erro inesperado ocorreu. Por favor, tente novamente mais tarde.'): AppThunk =>
  (dispatch, getState) => {
    const { networkError, apiConnectionError: isConnectionLost, screen } = getState().notification;
    if (networkError || isConnectionLost || screen === NOTIFICATION_SCREENS.MANUTENCAO) return;
    dispatch(showGeneralErrorModal(text));
  };

export const closeGeneralErrorModal = (): AppThunk => (dispatch) => {
  dispatch({ type: NOTIFICATION_ACTIONS.CLOSE_GENERAL_ERROR_MODAL });
  dispatch({ type: NOTIFICATION_ACTIONS.SET_GENERAL_ERROR_MESSAGE, payload: { message: '', title: '' } });
};

export const showGeneralSuccessModal =
  (message: string, title = ''): AppThunk =>
  (dispatch) => {
    dispatch({ type: NOTIFICATION_ACTIONS.SET_GENERAL_SUCCESS_MESSAGE, payload: { message, title } });
    dispatch({ type: NOTIFICATION_ACTIONS.SHOW_GENERAL_SUCCESS_MODAL });
  };

export const closeGeneralSuccessModal = (): AppThunk => (dispatch) => {
  dispatch({ type: NOTIFICATION_ACTIONS.CLOSE_GENERAL_SUCCESS_MODAL });
  dispatch({ type: NOTIFICATION_ACTIONS.SET_GENERAL_SUCCESS_MESSAGE, payload: { message: '', title: '' } });
};

export const showNewPhoneNumberSucessModal = () => ({ type: NOTIFICATION_ACTIONS.NEW_PHONE_NUMBER_SUCESS_MODAL });

export const closeNewPhoneNumberSucessModal = () => ({
  type: NOTIFICATION_ACTIONS.CLOSE_NEW_PHONE_NUMBER_SUCESS_MODAL,
});

export const openKnowMoreCashbackModal = () => ({
  type: NOTIFICATION_ACTIONS.SET_KNOW_MORE_CASHBACK_MODAL_MUST_APPEAR,
});

export const closeKnowMoreCashbackModal = () => ({
  type: NOTIFICATION_ACTIONS.SET_KNOW_MORE_CASHBACK_MODAL_MUST_CLOSE,
});

export const openUpdateAppModal = () => ({ type: NOTIFICATION_ACTIONS.OPEN_MUST_UPDATE_APP_MODAL });

export const toggleCartListModal = ({ openModal }: { openModal: boolean }) => ({
  type: NOTIFICATION_ACTIONS.TOGGLE_CART_LIST_MODAL,
  payload: openModal,
});

export const setOrderWithSuggestions = ({
  orderCode = '',
  isModalVisible,
}: Partial<OrderWithSuggestions> & Pick<OrderWithSuggestions, 'isModalVisible'>) => ({
  type: NOTIFICATION_ACTIONS.SET_ORDER_WITH_SUGGESTIONS,
  payload: { orderCode, isModalVisible },
});
