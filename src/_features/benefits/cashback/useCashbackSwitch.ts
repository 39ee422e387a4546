import { mayStillBeDone } from '@/services/http/client';
import { sendOnce } from '@/services/http/lostReply';
import { Requests } from '@/services/requests';
import { useAppDispatch } from '@/store';
import { findInUsuario } from '@/store/actions/auth/findInUsuario';
import { setUsuarioCashback } from '@/store/actions/authActions';
import { loadAvailableBalance } from '@/store/actions/cashbackActions';
import { eventFailureText, sendError } from '@/store/actions/errorActions';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';

const NOT_TURNED = 'Um erro inesperado ocorreu, por favor, tente novamente mais tarde.';
const NO_BALANCE = 'Um erro inesperado ao consultar seu saldo cashback ocorreu, por favor, tente novamente mais tarde.';

/** The name of the owner in the server's log, and the numbers of its two failures. */
const CAROUSEL = { name: 'ModalCashbackCarousel', switchCode: 45, balanceCode: 47 };

/** Turns cashback on or off, and resolves to whether the server did. `onClose` runs before the notice of a failure. */
export function useCashbackSwitch(onClose: () => void, { name, switchCode, balanceCode } = CAROUSEL) {
  const dispatch = useAppDispatch();
  const fail = (message: string) => {
    onClose();
    dispatch(showGeneralErrorModal(message));
  };

  const showBalance = async () => {
    try {
      await dispatch(loadAvailableBalance());
    } catch (failure) {
      dispatch(sendError(eventFailureText(`${name}.getCashbackSaldo()`, failure), balanceCode));
      fail(NO_BALANCE);
    }
  };

  return async (isOn: boolean): Promise<boolean> => {
    try {
      const { r } = await sendOnce(
        () => Requests.setCashbackUsuario(isOn),
        () => dispatch(findInUsuario(({ cashbackAtivo }) => cashbackAtivo === isOn)),
        mayStillBeDone,
      );
      if (r) {
        if (isOn) showBalance();
        dispatch(setUsuarioCashback(isOn));
        return true;
      }
    } catch (failure) {
      dispatch(sendError(eventFailureText(`${name}.setCashbackUsuario()`, failure), switchCode));
    }
    fail(NOT_TURNED);
    return false;
  };
}
