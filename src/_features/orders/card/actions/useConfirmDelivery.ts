import type { ApiResponse } from '@/records';
import { useSending } from '@/services/hooks';
import { sendOnce } from '@/services/http/lostReply';
import { useAppDispatch } from '@/store';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import { fetchCountPedidosCorrentes } from '@/store/actions/orderActions';
import type { OrderActionProps, OrderOnShow } from '../../orderOnShow';

type Answer = Pick<OrderActionProps, 'refreshScreen'> & {
  sendAnswer: () => Promise<ApiResponse>;
  /** Whether the order shows the person's answer: then only the reply to it was lost. */
  isKnown: (order: OrderOnShow) => boolean;
  /** Shown whatever went wrong. */
  failureText: string;
};

/**
 * Sends whether the order has arrived. The server takes that only for the order's latest state, so the order is loaded
 * again after a failure too: with the one on show every further try would be refused.
 */
export function useConfirmDelivery({ sendAnswer, isKnown, refreshScreen, failureText }: Answer) {
  const dispatch = useAppDispatch();
  const { isSending, send } = useSending();
  const confirm = () =>
    send(async () => {
      const find = async () => {
        const current = await refreshScreen();
        return current && isKnown(current);
      };
      const isTaken = await sendOnce(sendAnswer, find).then(
        ({ r }) => r,
        () => false,
      );
      dispatch(fetchCountPedidosCorrentes());
      if (isTaken) await refreshScreen();
      else dispatch(showGeneralErrorModal(failureText));
    });
  return [confirm, isSending] as const;
}
