/*
 * Asks the server for the coordinates of a typed address. It is a mutation, so it runs when a
 * caller triggers it and not on render.
 */
import type { AddressLocation, ApiResponse } from '@/records';
import { type UseMutationOptions, useMutation } from '@/services/cache';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';
import { dataOf } from '../../requests/dataOf';

/**
 * The number and the postal code are sent as `house` and `postcode`; the other fields go out under
 * the names they have here, so renaming one changes the request.
 */
type TypedAddress = {
  addressNumber: string;
  city: string;
  neighborhood: string;
  postalCode: string;
  state: string;
  street: string;
};

/** Where a written address lies on the map. */
export const getAddressLatLong = ({ addressNumber, postalCode, ...address }: TypedAddress): Promise<AddressLocation> =>
  apiClient
    .get<ApiResponse<AddressLocation>>('/usuarios/localizacao-by-endereco', {
      params: { ...address, house: addressNumber, postcode: postalCode },
    })
    .then(dataOf)
    .catch(handleResponseError({ methodPath: 'getAddressLatLong' }));

export const useGetAddressLatLong = (options?: UseMutationOptions<AddressLocation, Error, TypedAddress>) =>
  useMutation({ ...options, mutationFn: getAddressLatLong });
