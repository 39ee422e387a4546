import type { ApiResponse, DeliveryAddress, Id } from '@/records';
import { queryClient, type UseMutationOptions, useMutation } from '@/services/cache';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';
import { dataOf } from './dataOf';
import { GET_ADDRESS_BY_USER_ID_KEY } from './getAddressesByUserId';

type Deletion = { addressId: Id };

export const deleteAddress = ({ addressId }: Deletion): Promise<unknown> =>
  apiClient
    .delete<ApiResponse>(`/usuarios/enderecos-entrega/${addressId}`)
    .then(dataOf)
    .catch(handleResponseError({ methodPath: 'deleteAddress' }));

export const useDeleteAddress = (options?: UseMutationOptions<unknown, Error, Deletion>) =>
  useMutation({
    ...options,
    mutationFn: deleteAddress,
    onSuccess(...deletion) {
      const [, { addressId }] = deletion;
      const lists = { queryKey: [GET_ADDRESS_BY_USER_ID_KEY] };
      // Until the lists have loaded again the address could still be chosen.
      queryClient.setQueriesData<DeliveryAddress[]>(lists, (list) => list?.filter(({ _id }) => _id !== addressId));
      queryClient.invalidateQueries(lists);
      return options?.onSuccess?.(...deletion);
    },
  });
