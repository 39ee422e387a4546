import type {
  AddressLocation,
  ApiResponse,
  AutocompleteReply,
  GeocodeReply,
  LatitudeLongitude,
  PlaceDetailsReply,
} from '@/records';
import { type UseMutationOptions, type UseQueryOptions, useMutation, useQuery } from '@/services/cache';
import { dataOf } from '@/services/dataOf';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';

const GET_ADDRESS_PREDICTIONS_KEY = 'GET_ADDRESS_PREDICTIONS_KEY';

type TypedText = { address: string };

/** What the maps service thinks the person is typing. */
const getAddressPredictions = ({ address }: TypedText): Promise<AutocompleteReply> =>
  apiClient
    .get<AutocompleteReply>('/util/google-maps/place/autocomplete', {
      params: { input: address, language: 'pt-BR', components: 'country:br' },
    })
    .then(({ data }) => data)
    .catch(handleResponseError({ methodPath: 'getAddressPredictions' }));

export const useGetAddressPredictions = (text: TypedText, options?: Partial<UseQueryOptions<AutocompleteReply>>) =>
  useQuery({
    queryKey: [GET_ADDRESS_PREDICTIONS_KEY, text],
    queryFn: () => getAddressPredictions(text),
    staleTime: 300000,
    ...options,
  });

const GET_PLACE_ID_ADDRESS_DETAILS_KEY = 'GET_PLACE_ID_ADDRESS_DETAILS_KEY';

type Place = { placeId: string };

/** What the maps service knows about a place that was found by its name. */
const getPlaceIdAddressDetails = ({ placeId }: Place): Promise<PlaceDetailsReply> =>
  apiClient
    .get<PlaceDetailsReply>('/util/google-maps/place/details', {
      params: { placeid: placeId, language: 'pt-BR', components: 'country:br' },
    })
    .then(({ data }) => {
      if (data.status !== 'OK' || !data.result) throw new Error(data.error_message);
      return data;
    })
    .catch(handleResponseError({ methodPath: 'getPlaceIdAddressDetails' }));

export const useGetPlaceIdAddressDetails = (place: Place, options?: Partial<UseQueryOptions<PlaceDetailsReply>>) =>
  useQuery({
    queryKey: [GET_PLACE_ID_ADDRESS_DETAILS_KEY, place],
    queryFn: () => getPlaceIdAddressDetails(place),
    staleTime: 300000,
    ...options,
  });

const GET_ADDRESS_FROM_COORDINATES_KEY = 'GET_ADDRESS_FROM_COORDINATES_KEY';

const getAddressFromCoordinates = ({ latitude, longitude }: LatitudeLongitude): Promise<GeocodeReply> =>
  apiClient
    .get<GeocodeReply>('/util/google-maps/geocode', { params: { latlng: `${latitude},${longitude}` } })
    .then(({ data }) => data)
    .catch(handleResponseError({ methodPath: 'getAddressFromCoordinates' }));

/** Positions less than some 11 metres apart are one and the same to the cache. */
const hashKey = (key: readonly unknown[]): string =>
  key
    .map((part) => {
      if (typeof part === 'string') return part;
      const { latitude, longitude } = part as LatitudeLongitude;
      return `${latitude.toFixed(4)}-${longitude.toFixed(4)}`;
    })
    .join('_');

export const useGetAddressFromCoordinates = (
  { latitude, longitude }: LatitudeLongitude,
  options?: Partial<UseQueryOptions<GeocodeReply>>,
) =>
  useQuery({
    queryKey: [GET_ADDRESS_FROM_COORDINATES_KEY, { latitude, longitude }],
    queryFn: () => getAddressFromCoordinates({ latitude, longitude }),
    queryKeyHashFn: hashKey,
    staleTime: 300000,
    ...options,
  });

type TypedAddress = {
  addressNumber: string;
  city: string;
  neighborhood: string;
  postalCode: string;
  state: string;
  street: string;
};

/** Where a written address lies on the map. */
const getAddressLatLong = ({ addressNumber, postalCode, ...address }: TypedAddress): Promise<AddressLocation> =>
  apiClient
    .get<ApiResponse<AddressLocation>>('/usuarios/localizacao-by-endereco', {
      params: { ...address, house: addressNumber, postcode: postalCode },
    })
    .then(({ data }) => dataOf(data))
    .catch(handleResponseError({ methodPath: 'getAddressLatLong' }));

export const useGetAddressLatLong = (options?: UseMutationOptions<AddressLocation, Error, TypedAddress>) =>
  useMutation({ ...options, mutationFn: getAddressLatLong });
