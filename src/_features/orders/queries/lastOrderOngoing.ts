import type { Pedido } from '@/records';
import { useQuery } from '@/services/cache';
import { handleThrowError } from '@/services/errors';
import { apiClient } from '@/services/http';

/** Without an order under way the server sends an empty body, which arrives as a text. */
async function getLastOrderOngoing(): Promise<Pedido | null> {
  try {
    const { data } = await apiClient.get<Partial<Pedido> | string | null>('/pedidos/last-order-ongoing');
    return typeof data === 'object' && data?.codigo ? (data as Pedido) : null;
  } catch (failure) {
    handleThrowError('getLastOrderOngoing', (failure as Error).message);
    throw failure;
  }
}

/** The person's latest order that is still on its way, asked for at every visit. */
export const useGetLastOrderOngoing = ({ enabled }: { enabled: boolean }) =>
  useQuery({ queryKey: ['GET_LAST_ORDER_ONGOING_KEY'], queryFn: getLastOrderOngoing, gcTime: 0, enabled });
