import { fetchOrder } from '@/_features/orders/queries/order';
import type { ConfirmSuggestionsPayload, Pedido } from '@/records';
import { Requests } from '@/services/requests';
import { useAppDispatch } from '@/store';
import { sendError } from '@/store/actions/errorActions';

type Confirmation = { order: Pick<Pedido, '_id' | 'codigo'>; payload: ConfirmSuggestionsPayload };

/** Sends the person's choices, and resolves to the order as it is with them. */
export function usePutConfirmOrderSuggestionsReplacements() {
  const dispatch = useAppDispatch();

  const put = async ({ order, payload }: Confirmation): Promise<Pedido> => {
    const { r, data, errors, message } = await Requests.putConfirmOrderSuggestions(order._id, payload);
    // A reply with a message is a failure, whatever `r` says.
    if (!r || message || !data?.data) throw new Error(message || errors?.join(', '));
    return data.data;
  };

  /**
   * When the reply is lost, the place may have the choices all the same, and the difference may be paid: the order tells. Also
   * after a refusal, since a phone may send a request again by itself.
   */
  const findOut = async ({ order }: Confirmation): Promise<Pedido | undefined> => {
    const current = await dispatch(fetchOrder(order.codigo)).catch(() => undefined);
    return current?.hasUserConfirmedSuggestion ? current : undefined;
  };

  const putConfirmOrderSuggestionsReplacements = async (confirmation: Confirmation): Promise<Pedido> => {
    try {
      return await put(confirmation);
    } catch (failure) {
      const confirmed = await findOut(confirmation);
      if (confirmed) return confirmed;
      const event = 'put-confirm-order-suggestions.putConfirmOrderSuggestions()';
      dispatch(sendError(`event: ${event} \n error: ${failure}`, 75));
      throw failure;
    }
  };

  return { putConfirmOrderSuggestionsReplacements };
}
