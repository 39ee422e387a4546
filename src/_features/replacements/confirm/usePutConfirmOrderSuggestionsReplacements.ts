import { fetchOrder } from '@/_features/orders/queries/order';
import type { ConfirmSuggestionsPayload, Pedido } from '@/records';
import { isUnanswered, mayStillBeDone } from '@/services/http/client';
import { keepLooking, LOOKS_AFTER, LOOKS_AFTER_ERROR } from '@/services/http/lostReply';
import { Requests } from '@/services/requests';
import { useAppDispatch } from '@/store';
import { sendError } from '@/store/actions/errorActions';
import { closeConnectionNotices } from '@/store/actions/noticeActions';
import { holdsReplacements } from '../replacementChoices';

type Confirmation = { order: Omit<Pedido, 'place'>; payload: ConfirmSuggestionsPayload };

type Confirmed = {
  order: Pedido;
  /** False: it was confirmed before, with other choices. */
  isAsChosen: boolean;
};

/** Sends the person's choices, and resolves to the order as it is confirmed. */
export function usePutConfirmOrderSuggestionsReplacements() {
  const dispatch = useAppDispatch();

  const put = async ({ order, payload }: Confirmation): Promise<Pedido> => {
    const { r, data, errors, message } = await Requests.putConfirmOrderSuggestions(order._id, payload);
    // A reply with a message is a failure, whatever `r` says.
    if (!r || message || !data?.data) throw new Error(message || errors?.join(', '));
    return data.data;
  };

  /**
   * Looks at the order after a failure: the place may have the choices all the same, or get them a moment later, and
   * the difference may be paid. Also after a refusal, since a phone may send a request twice by itself.
   */
  const findOut = async ({ order }: Confirmation, failure: unknown): Promise<Pedido | undefined> => {
    const pauses = isUnanswered(failure) ? LOOKS_AFTER : mayStillBeDone(failure) ? LOOKS_AFTER_ERROR : [];
    const current = await keepLooking(
      () => dispatch(fetchOrder(order.codigo)).catch(() => undefined),
      pauses,
      (found) => !found?.hasUserConfirmedSuggestion,
    );
    return current?.hasUserConfirmedSuggestion ? current : undefined;
  };

  const putConfirmOrderSuggestionsReplacements = async (confirmation: Confirmation): Promise<Confirmed> => {
    try {
      return { order: await put(confirmation), isAsChosen: true };
    } catch (failure) {
      const confirmed = await findOut(confirmation, failure);
      dispatch(closeConnectionNotices());
      if (confirmed) {
        const isAsChosen = holdsReplacements(confirmed, confirmation.order, confirmation.payload);
        return { order: confirmed, isAsChosen };
      }
      const event = 'put-confirm-order-suggestions.putConfirmOrderSuggestions()';
      dispatch(sendError(`event: ${event} \n error: ${failure}`, 75));
      throw failure;
    }
  };

  return { putConfirmOrderSuggestionsReplacements };
}
