import type { ApiResponse, DeliveryAddress, Id } from '@/records';
import { type UseMutationOptions, useMutation } from '@/services/cache';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';

type Choice = { address: DeliveryAddress; userId: Id };

/** Tells the server which of the saved addresses was chosen. */
export const postSelectAddressAnalytic = ({ address, userId }: Choice): Promise<unknown> =>
  apiClient
    .post<ApiResponse>(`usuarios/enderecos-entrega/${userId}`, { enderecoDTO: address })
    .then(({ data }) => data.data)
    .catch(handleResponseError({ methodPath: 'postSelectAddressAnalytic' }));

export const usePostSelectAddressAnalytic = (options?: UseMutationOptions<unknown, Error, Choice>) =>
  useMutation({ ...options, mutationFn: postSelectAddressAnalytic });
