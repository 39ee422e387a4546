import { useMissingBasicData } from '@/_features/basicData/useMissingBasicData';
import type { ApiResponse, Coupon } from '@/records';
import { dataOf } from '@/services/dataOf';
import { useSending } from '@/services/hooks';
import { mayStillBeDone } from '@/services/http/client';
import { sendOnce } from '@/services/http/lostReply';
import { Requests } from '@/services/requests';
import { useAppDispatch } from '@/store';
import { eventFailureText, sendError } from '@/store/actions/errorActions';
import { showGeneralErrorModal, showGeneralSuccessModal } from '@/store/actions/noticeActions';

const NO_SUCH_CODE = 'Digite um código de cupom válido.';
const FAILED = 'Um erro inesperado ocorreu, por favor, tente novamente mais tarde.';

const isCodeOf = (code: string) => (coupon: Coupon) => coupon.code.toUpperCase() === code.trim().toUpperCase();

const isAdded = async (code: string): Promise<boolean> =>
  dataOf(await Requests.getCoupons(), Array.isArray).some(isCodeOf(code));

/** Adds a code, which counts once. A coupon that may have been there before says nothing of a code that was refused. */
const addOnce = (code: string, available: Coupon[] | undefined): Promise<ApiResponse> =>
  sendOnce(
    () => Requests.addCoupon(code),
    async (isLost) => {
      const wasThere = available?.some(isCodeOf(code)) ?? !isLost;
      return !wasThere && isAdded(code);
    },
    mayStillBeDone,
  );

/** Adds a coupon by its code to the `available` ones, as far as they are known, once the person's data are complete. */
export function useAddCoupon(available: Coupon[] | undefined, onAdded: () => Promise<void>, isOrdering: boolean) {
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
        const { r } = await addOnce(code, available).catch(report('', 57));
        if (r) {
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
