import { useState } from 'react';
import type { ConfirmSuggestionsPayload, Id, Pedido } from '@/records';
import { Requests } from '@/services/requests';
import { useAppDispatch } from '@/store';
import { sendError } from '@/store/actions/errorActions';

/** The loader does not just flash up. */
const LOADER_STAYS = 600;

export function usePutConfirmOrderSuggestionsReplacements() {
  const dispatch = useAppDispatch();
  const [loading, setLoading] = useState(false);

  const putConfirmOrderSuggestionsReplacements = async ({
    orderId,
    payload,
  }: {
    orderId: Id;
    payload: ConfirmSuggestionsPayload;
  }): Promise<Pedido> => {
    setLoading(true);
    try {
      const { r, data, errors, message } = await Requests.putConfirmOrderSuggestions(orderId, payload);
      // A success has nothing to add.
      if (!r || message || !data?.data) throw new Error(message || errors?.join(', '));
      return data.data;
    } catch (failure) {
      const event = 'put-confirm-order-suggestions.putConfirmOrderSuggestions()';
      dispatch(sendError(`event: ${event} \n error: ${failure}`, 75));
      throw failure;
    } finally {
      setTimeout(() => setLoading(false), LOADER_STAYS);
    }
  };

  return { putConfirmOrderSuggestionsReplacements, loading };
}
