import type { ApiResponse, DeliveryAddress, Id } from '@/records';
import { queryClient, type UseMutationOptions, type UseQueryOptions, useMutation, useQuery } from '@/services/cache';
import { dataOf, listOf, optionalDataOf } from '@/services/dataOf';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';

/** First in the key of every list of saved addresses. */
const GET_ADDRESS_BY_USER_ID_KEY = 'GET_ADDRESS_BY_USER_ID_KEY';

const getAddressesByUserId = (userId: Id): Promise<DeliveryAddress[]> =>
  apiClient
    .get<DeliveryAddress[] | undefined>(`/usuarios/enderecosEntrega/${userId}`)
    .then(({ data }) => listOf(data || []))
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

/** Saves a new address, or, with its `_id`, the changes to a saved one. */
export const postSaveAddress = (address: DeliveryAddress): Promise<DeliveryAddress> =>
  apiClient
    .post<ApiResponse<DeliveryAddress>>('/usuarios/endereco-entrega-v3', address)
    .then(({ data }) => dataOf(data))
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

type Deletion = { addressId: Id };

const deleteAddress = ({ addressId }: Deletion): Promise<unknown> =>
  apiClient
    .delete<ApiResponse>(`/usuarios/enderecos-entrega/${addressId}`)
    .then(({ data }) => optionalDataOf(data))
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

type Choice = { address: DeliveryAddress; userId: Id };

/** Tells the server which of the saved addresses was chosen. */
const postSelectAddressAnalytic = ({ address, userId }: Choice): Promise<unknown> =>
  apiClient
    .post<ApiResponse>(`usuarios/enderecos-entrega/${userId}`, { enderecoDTO: address })
    .then(({ data }) => optionalDataOf(data))
    .catch(handleResponseError({ methodPath: 'postSelectAddressAnalytic' }));

export const usePostSelectAddressAnalytic = (options?: UseMutationOptions<unknown, Error, Choice>) =>
  useMutation({ ...options, mutationFn: postSelectAddressAnalytic });

/** The address with that id leads, the others keep their order. */
export function withFirst(addresses: DeliveryAddress[], id: Id | undefined): DeliveryAddress[] {
  const first = id && addresses.find(({ _id }) => _id === id);
  return first ? [first, ...addresses.filter((address) => address !== first)] : addresses;
}
