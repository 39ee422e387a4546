import type { ApiResponse, DeliveryAddress, Id } from '@/records';
import {
  PERSONAL,
  queryClient,
  type UseMutationOptions,
  type UseQueryOptions,
  useMutation,
  useQuery,
} from '@/services/cache';
import { dataOf, listOf, optionalDataOf } from '@/services/dataOf';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';
import { isUnanswered } from '@/services/http/lostReply';
import { useAppSelector } from '@/store';
import { selectSignedInUsuario } from '@/store/selectors';

/** First in the key of every list of saved addresses. */
const GET_ADDRESS_BY_USER_ID_KEY = 'GET_ADDRESS_BY_USER_ID_KEY';

/** No notice opens for these requests: the screens themselves say that a change has failed. */
const WITHOUT_NOTICE = { headers: { noHandler: true } };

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
    meta: PERSONAL,
    ...options,
  });

/** The person's addresses, after a change has failed: they tell whether it was made all the same, or can be made at all. */
const addressesAfter = (failure: unknown, userId: Id): Promise<DeliveryAddress[]> =>
  getAddressesByUserId(userId).catch(() => Promise.reject(failure));

const isSameDoor = (one: DeliveryAddress, other: DeliveryAddress): boolean =>
  one.numero === other.numero &&
  (one.complemento ?? '') === (other.complemento ?? '') &&
  one.latitudeLongitude?.latitude === other.latitudeLongitude.latitude &&
  one.latitudeLongitude?.longitude === other.latitudeLongitude.longitude;

async function saveAddress(address: DeliveryAddress, userId: Id): Promise<DeliveryAddress> {
  try {
    const { data } = await apiClient.post<ApiResponse<DeliveryAddress>>(
      '/usuarios/endereco-entrega-v3',
      address,
      WITHOUT_NOTICE,
    );
    return dataOf(data);
  } catch (failure) {
    // Changes to an address can simply be sent again, while a new one would then stand in the list twice.
    if (isUnanswered(failure) === Boolean(address._id)) throw failure;
    const saved = await addressesAfter(failure, userId);
    if (!address._id) {
      const found = saved.find((one) => isSameDoor(one, address));
      if (found) return found;
    } else if (!saved.some(({ _id }) => _id === address._id)) {
      // Deleted on another phone meanwhile: what the person has typed makes a new one.
      return saveAddress({ ...address, _id: undefined }, userId);
    }
    throw failure;
  }
}

/** Saves a new address, or, with its `_id`, the changes to a saved one. */
export const postSaveAddress = (address: DeliveryAddress, userId: Id): Promise<DeliveryAddress> =>
  saveAddress(address, userId).catch(handleResponseError({ methodPath: 'postSaveAddress' }));

export function usePostSaveAddress(options?: UseMutationOptions<DeliveryAddress, Error, DeliveryAddress>) {
  const userId = useAppSelector(selectSignedInUsuario)?._id ?? '';
  return useMutation({
    ...options,
    mutationFn: (address) => postSaveAddress(address, userId),
    onSuccess(...saved) {
      const followUp = options?.onSuccess?.(...saved);
      queryClient.invalidateQueries({ queryKey: [GET_ADDRESS_BY_USER_ID_KEY] });
      return followUp;
    },
  });
}

type Deletion = { addressId: Id; userId: Id };

const deleteAddress = ({ addressId, userId }: Deletion): Promise<unknown> =>
  apiClient
    .delete<ApiResponse>(`/usuarios/enderecos-entrega/${addressId}`, WITHOUT_NOTICE)
    .then(({ data }) => optionalDataOf(data))
    .catch(async (failure) => {
      // Only the reply was lost, or another phone has deleted it before.
      const left = await addressesAfter(failure, userId);
      if (left.some(({ _id }) => _id === addressId)) throw failure;
    })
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
