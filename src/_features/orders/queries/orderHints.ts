import type { Id, OrderHints } from '@/records';
import { Requests } from '@/services/requests';
import { useAppDispatch } from '@/store';
import { sendError } from '@/store/actions/errorActions';

/** What the server remembers of an order for the person, such as a notice that was read. */
export function usePutOrderHints() {
  const dispatch = useAppDispatch();
  const putOrderHints = async (orderId: Id, hints: OrderHints): Promise<void> => {
    try {
      await Requests.putOrderHints(orderId, hints);
    } catch (failure) {
      const event = 'put-order-hints.usePutOrderHints().putOrderHints()';
      dispatch(sendError(`event: ${event} \n message: ${failure}`, 76));
    }
  };
  return { putOrderHints };
}
