import type { ApiResponse, DeliveryAddress, Id } from '@/records';
import {
  PERSONAL,
  queryClient,
  readAgain,
  type UseMutationOptions,
  type UseQueryOptions,
  useMutation,
  useQuery,
} from '@/services/cache';
import { dataOf, listOf, optionalDataOf } from '@/services/dataOf';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';
import { isUnanswered } from '@/services/http/client';
import { sendOnce } from '@/services/http/lostReply';
import { useAppDispatch, useAppSelector } from '@/store';
import { currentSession, type Session } from '@/store/actions/auth/session';
import { forgetAddress } from '@/store/actions/locationActions';
import { selectSignedInUsuario } from '@/store/selectors';

/** First in the key of every list of saved addresses. */
const GET_ADDRESS_BY_USER_ID_KEY = 'GET_ADDRESS_BY_USER_ID_KEY';

const lists = { queryKey: [GET_ADDRESS_BY_USER_ID_KEY] };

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

/** The new address that was sent last. A person can go back to the form while it is being saved, and send it again. */
let latest: { address: DeliveryAddress; sent: Promise<DeliveryAddress>; session: Session } | undefined;

/** A new address that was sent twice would stand in the list twice. Changes to one can simply be sent again. */
async function saveAddress(address: DeliveryAddress, userId: Id): Promise<DeliveryAddress> {
  const send = async (body = address) =>
    (await apiClient.post<ApiResponse<DeliveryAddress>>('/usuarios/endereco-entrega-v3', body, WITHOUT_NOTICE)).data;
  const find = async () => {
    const data = (await getAddressesByUserId(userId)).find((one) => isSameDoor(one, address));
    return data && { r: true, data };
  };
  if (!address._id) {
    // After a log-out no answer comes to what was sent before it.
    const earlier = latest?.session.isCurrent() && isSameDoor(latest.address, address) ? latest.sent : undefined;
    const saveOnce = async () => {
      if (!earlier) return dataOf(await sendOnce(send, find));
      await earlier.catch(() => undefined);
      // Also after a failure: the address may be there although no answer said so.
      const sendAgain = async () => send({ ...address, _id: (await find())?.data._id });
      // It may lack the new landmark: then this change was not made.
      const findAsSent = async () => {
        const saved = await find();
        return (saved?.data.referencia || '') === (address.referencia || '') ? saved : undefined;
      };
      return dataOf(await sendOnce(sendAgain, findAsSent));
    };
    const sent = saveOnce();
    latest = { address, sent, session: currentSession() };
    return sent;
  }
  try {
    return dataOf(await send());
  } catch (failure) {
    const saved = isUnanswered(failure) ? undefined : await addressesAfter(failure, userId);
    if (!saved || saved.some(({ _id }) => _id === address._id)) throw failure;
    // Deleted on another phone meanwhile: what the person has typed makes a new one.
    return saveAddress({ ...address, _id: undefined }, userId);
  }
}

/** Saves a new address, or, with its `_id`, the changes to a saved one. */
export const postSaveAddress = (address: DeliveryAddress, userId: Id): Promise<DeliveryAddress> =>
  saveAddress(address, userId)
    .finally(() => void readAgain(lists))
    .catch(handleResponseError({ methodPath: 'postSaveAddress' }));

export function usePostSaveAddress(options?: UseMutationOptions<DeliveryAddress, Error, DeliveryAddress>) {
  const userId = useAppSelector(selectSignedInUsuario)?._id ?? '';
  return useMutation({ ...options, mutationFn: (address: DeliveryAddress) => postSaveAddress(address, userId) });
}

type Deletion = { addressId: Id; userId: Id };

const deleteAddress = ({ addressId, userId }: Deletion): Promise<unknown> =>
  apiClient
    .delete<ApiResponse>(`/usuarios/enderecos-entrega/${addressId}`, WITHOUT_NOTICE)
    .then(({ data }) => optionalDataOf(data))
    .catch(async (failure) => {
      // If the address is gone, only the reply was lost, or another phone has deleted it before.
      const left = await addressesAfter(failure, userId);
      if (left.some(({ _id }) => _id === addressId)) throw failure;
    })
    .catch(handleResponseError({ methodPath: 'deleteAddress' }));

export function useDeleteAddress(options?: UseMutationOptions<unknown, Error, Deletion>) {
  const dispatch = useAppDispatch();
  return useMutation({
    ...options,
    async mutationFn(deletion: Deletion) {
      await deleteAddress(deletion);
      const { addressId } = deletion;
      // Until the lists have loaded again the address could still be chosen.
      queryClient.setQueriesData<DeliveryAddress[]>(lists, (list) => list?.filter(({ _id }) => _id !== addressId));
      readAgain(lists);
      await dispatch(forgetAddress(addressId));
    },
  });
}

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
