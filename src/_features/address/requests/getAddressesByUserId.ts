import type { DeliveryAddress, Id } from '@/records';
import { type UseQueryOptions, useQuery } from '@/services/cache';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';

/** First in the key of every list of saved addresses. */
export const GET_ADDRESS_BY_USER_ID_KEY = 'GET_ADDRESS_BY_USER_ID_KEY';

export const getAddressesByUserId = (userId: Id): Promise<DeliveryAddress[]> =>
  apiClient
    .get<DeliveryAddress[] | undefined>(`/usuarios/enderecosEntrega/${userId}`)
    .then(({ data }) => data || [])
    .catch(handleResponseError({ methodPath: 'getAddressesByUserId' }));

export const useGetAddressesByUserId = (
  { userId }: { userId: Id },
  options?: Partial<UseQueryOptions<DeliveryAddress[]>>,
) =>
  useQuery({
    queryKey: [GET_ADDRESS_BY_USER_ID_KEY, { userId }],
    queryFn: () => getAddressesByUserId(userId),
    staleTime: 300000,
    ...options,
  });
