import { useMissingBasicData } from '@/_features/basicData/useMissingBasicData';
import { dataOf } from '@/services/dataOf';
import { useSending } from '@/services/hooks';
import { isUnanswered } from '@/services/http/lostReply';
import { Requests } from '@/services/requests';
import { useAppDispatch } from '@/store';
import { eventFailureText, sendError } from '@/store/actions/errorActions';
import { showGeneralErrorModal, showGeneralSuccessModal } from '@/store/actions/noticeActions';

const NO_SUCH_CODE = 'Digite um código de cupom válido.';
const FAILED = 'Um erro inesperado ocorreu, por favor, tente novamente mais tarde.';

/**
 * Adds a code, and looks for its coupon when the reply is lost: a second try would be refused, since a code counts
 * once.
 */
async function addOnce(code: string): Promise<boolean> {
  try {
    return (await Requests.addCoupon(code)).r;
  } catch (failure) {
    if (!isUnanswered(failure)) throw failure;
    const coupons = await Requests.getCoupons().then((reply) => dataOf(reply, Array.isArray));
    if (coupons.some((coupon) => coupon.code.toUpperCase() === code.trim().toUpperCase())) return true;
    throw failure;
  }
}

/** Adds a coupon by its code, once the person's data are complete. */
export function useAddCoupon(onAdded: () => Promise<void>, isOrdering: boolean) {
  const dispatch = useAppDispatch();
  const { find, ask, sheet } = useMissingBasicData(isOrdering ? undefined : 'adicionar um cupom');
  const { isSending: addCouponLoading, send } = useSending();

  const report = (step: string, code: number) => (failure: unknown) => {
    dispatch(sendError(eventFailureText(`CouponModal.onAddCoupon()${step}`, failure), code));
    throw failure;
  };

  const add = async (code: string): Promise<void> => {
    if (!code) {
      dispatch(showGeneralErrorModal(NO_SUCH_CODE));
      return;
    }
    try {
      const missing = await find().catch(report('.checkIfUserHasBasicData()', 59));
      if (missing) ask(missing);
      else {
        if (await addOnce(code).catch(report('', 57))) {
          dispatch(showGeneralSuccessModal('Cupom adicionado com sucesso!'));
          await onAdded();
        } else dispatch(showGeneralErrorModal(NO_SUCH_CODE));
      }
    } catch {
      dispatch(showGeneralErrorModal(FAILED));
    }
  };

  return { onAddCoupon: (code: string) => send(() => add(code)), addCouponLoading, basicDataSheet: sheet };
}
