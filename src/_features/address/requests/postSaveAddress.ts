import type { ApiResponse, DeliveryAddress } from '@/records';
import { queryClient, type UseMutationOptions, useMutation } from '@/services/cache';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';
import { dataOf } from './dataOf';
import { GET_ADDRESS_BY_USER_ID_KEY } from './getAddressesByUserId';

/** Saves a new address, or, with its `_id`, the changes to a saved one. */
export const postSaveAddress = (address: DeliveryAddress): Promise<DeliveryAddress> =>
  apiClient
    .post<ApiResponse<DeliveryAddress>>('/usuarios/endereco-entrega-v3', address)
    .then(dataOf)
    .catch(handleResponseError({ methodPath: 'postSaveAddress' }));

export const usePostSaveAddress = (options?: UseMutationOptions<DeliveryAddress, Error, DeliveryAddress>) =>
  useMutation({
    ...options,
    mutationFn: postSaveAddress,
    onSuccess(...saved) {
      const followUp = options?.onSuccess?.(...saved);
      queryClient.invalidateQueries({ queryKey: [GET_ADDRESS_BY_USER_ID_KEY] });
      return followUp;
    },
  });
