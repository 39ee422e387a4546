import { useState } from 'react';
import type { Pedido } from '@/records';
import { useQuery, useQueryClient } from '@/services/cache';
import { latestOnly } from '@/services/latest';
import { Requests } from '@/services/requests';
import { type AppThunk, useAppDispatch } from '@/store';
import { updatePedidoInState } from '@/store/actions/orderActions';
import { type OrderOnShow, toOrderOnShow } from '../orderOnShow';

/** The server knows the order, or its code, and says why it does not show it. */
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

/** Neither when no answer came. */
type Refreshed = { arrived?: OrderOnShow; refusal?: OrderRefusal };

/** The order on show. What has arrived stays through every failure of a later request. */
export function useOrder(codigo: string) {
  const dispatch = useAppDispatch();
  const client = useQueryClient();
  const [requests] = useState(latestOnly);
  const queryKey = ['GET_ORDER', codigo];
  const { data, error, isFetching, isRefetchError, refetch } = useQuery({
    queryKey,
    async queryFn() {
      const request = requests.begin();
      const order = await dispatch(fetchOrder(codigo));
      if (request.isCurrent()) dispatch(updatePedidoInState(order));
      return toOrderOnShow(order);
    },
    // An earlier visit's order has moved on by now.
    gcTime: 0,
    // Each answer is a new record: what was worked out of the clock with it is new too.
    structuralSharing: false,
    refetchOnReconnect: ({ state }) => state.status === 'error',
  });

  /** As if the screen had just been opened: nothing of the order is left. */
  const startOver = () => client.resetQueries({ queryKey });

  /** A request that is under way may have been answered before what it is to show, so a new one takes its place. */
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
