import type { ApiResponse } from '@/records';
import { useAppDispatch } from '@/store';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import { fetchCountPedidosCorrentes } from '@/store/actions/orderActions';
import type { OrderOnShow } from '../../orderOnShow';
import type { OrderActionProps } from '../OrderCard';
import { useOneAtATime } from './useOneAtATime';

type Answer = Pick<OrderActionProps, 'refreshScreen'> & {
  send: () => Promise<ApiResponse>;
  /** Whether the order shows that the answer has arrived, although the reply to it was lost. */
  isKnown: (order: OrderOnShow) => boolean;
  /** Shown whatever went wrong. */
  failureText: string;
};

/**
 * The person says whether the order has arrived. The server takes that for the order as it is now alone, so that after a
 * failure it has to be loaded again too: with what is on show every further try would be refused.
 */
export function useConfirmDelivery({ send, isKnown, refreshScreen, failureText }: Answer) {
  const dispatch = useAppDispatch();
  return useOneAtATime(async () => {
    const isTaken = await send().then(
      ({ r }) => r,
      () => false,
    );
    dispatch(fetchCountPedidosCorrentes());
    const current = await refreshScreen();
    if (!isTaken && !(current && isKnown(current))) dispatch(showGeneralErrorModal(failureText));
  });
}
