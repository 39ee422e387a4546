import { useState } from 'react';
import type { Pedido } from '@/records';
import { queryClient, useQuery, useQueryClient } from '@/services/cache';
import { latestOnly } from '@/services/latest';
import { Requests } from '@/services/requests';
import { type AppThunk, useAppDispatch } from '@/store';
import { reloadPedidos, updatePedidoInState } from '@/store/actions/orderActions';
import { type OrderOnShow, toOrderOnShow } from '../orderOnShow';

/** The server's refusal to show an order, with its reason. */
export class OrderRefusal extends Error {}

/** An order by its code. The neighbourhood of the current address decides what its place offers there. */
export const fetchOrder =
  (codigo: string): AppThunk<Promise<Pedido>> =>
  async (_dispatch, getState) => {
    const { destinoEntrega } = getState().location;
    const reply = await Requests.getPedidoByUsuarioContextAndCodigo(codigo, destinoEntrega?.bairro);
    if (reply && 'errors' in reply) throw new OrderRefusal(reply.errors?.join('\n'));
    if (!reply?._id) throw new Error('An order should have an id');
    return reply;
  };

/** The list may still hold an order that was removed on another phone. */
const reloadListWith =
  (codigo: string): AppThunk =>
  (dispatch, getState) => {
    if (getState().system.pedidos.some((listed) => listed.codigo === codigo)) dispatch(reloadPedidos());
  };

const keyOf = (codigo: string) => ['GET_ORDER', codigo];

/**
 * Called once the place has the person's choices. The order on show is changed at once: until it is loaded again, the
 * person could choose a second time.
 */
export async function showReplacementsConfirmed(codigo: string): Promise<void> {
  const queryKey = keyOf(codigo);
  // A request under way may have been answered before the choices arrived.
  await queryClient.cancelQueries({ queryKey });
  queryClient.setQueryData<OrderOnShow>(
    queryKey,
    (order) =>
      order && {
        ...order,
        hasUserConfirmedSuggestion: true,
        isSuggestionAvailableToUser: false,
        orderNeedsChanges: false,
      },
  );
}

/** Both are missing when no answer came. */
type Refreshed = { arrived?: OrderOnShow; refusal?: OrderRefusal };

/** The order on show. What has arrived stays through every failure of a later request. */
export function useOrder(codigo: string) {
  const dispatch = useAppDispatch();
  const client = useQueryClient();
  const [requests] = useState(latestOnly);
  const queryKey = keyOf(codigo);
  const { data, error, isFetching, isRefetchError, refetch } = useQuery({
    queryKey,
    async queryFn() {
      const request = requests.begin();
      const order = await dispatch(fetchOrder(codigo)).catch((failure) => {
        if (failure instanceof OrderRefusal) dispatch(reloadListWith(codigo));
        throw failure;
      });
      if (request.isCurrent()) dispatch(updatePedidoInState(order));
      return toOrderOnShow(order);
    },
    // Forgotten with its screen: at the next visit the order has moved on.
    gcTime: 0,
    // Makes each answer a new record, so that what depends on the clock is worked out anew.
    structuralSharing: false,
    refetchOnReconnect: ({ state }) => state.status === 'error',
  });

  /** Forgets the order and loads it as if the screen had just been opened. */
  const startOver = () => client.resetQueries({ queryKey });

  /**
   * Loads the order again. A request under way may have been answered before the change that this one is to show, so it
   * is replaced.
   */
  const refresh = async (): Promise<Refreshed> => {
    if (!data) {
      await startOver();
      return {};
    }
    const { data: arrived, error: failure } = await refetch();
    if (!failure) return { arrived };
    return failure instanceof OrderRefusal ? { refusal: failure } : {};
  };

  return {
    order: data,
    failure: data ? null : error,
    isOutdated: isRefetchError && !isFetching,
    isFetching,
    refresh,
    startOver,
  };
}
