/*
 * Turns a latitude and longitude into the reply of the geocode endpoint and keeps it in the query
 * cache. The hook builds the key, hashes it by rounded coordinates, and asks the server only when
 * that hash holds no fresh reply.
 */
import type { GeocodeReply, LatitudeLongitude } from '@/records';
import { type UseQueryOptions, useQuery } from '@/services/cache';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';

export const GET_ADDRESS_FROM_COORDINATES_KEY = 'GET_ADDRESS_FROM_COORDINATES_KEY';

export const getAddressFromCoordinates = ({ latitude, longitude }: LatitudeLongitude): Promise<GeocodeReply> =>
  apiClient
    .get<GeocodeReply>('/util/google-maps/geocode', { params: { latlng: `${latitude},${longitude}` } })
    .then(({ data }) => data)
    .catch(handleResponseError({ methodPath: 'getAddressFromCoordinates' }));

/** Positions less than some 11 metres apart are one and the same to the cache. */
const hashKey = (key: readonly unknown[]): string =>
  key
    .map((part) => {
      // Other parts of the key must carry both coordinates as numbers, because toFixed is called
      // on them.
      if (typeof part === 'string') return part;
      const { latitude, longitude } = part as LatitudeLongitude;
      // Latitude -23.55052 with longitude -46.63331 gives "-23.5505--46.6333", and so does
      // -23.55049 with the same longitude.
      return `${latitude.toFixed(4)}-${longitude.toFixed(4)}`;
    })
    .join('_');

/**
 * The options are spread last, so a caller can replace the five minutes of staleTime as well as
 * add enabled or retry.
 */
export const useGetAddressFromCoordinates = (
  { latitude, longitude }: LatitudeLongitude,
  options?: Partial<UseQueryOptions<GeocodeReply>>,
) =>
  useQuery({
    queryKey: [GET_ADDRESS_FROM_COORDINATES_KEY, { latitude, longitude }],
    // The request carries the full coordinates; only the hash is rounded.
    queryFn: () => getAddressFromCoordinates({ latitude, longitude }),
    queryKeyHashFn: hashKey,
    staleTime: 300000,
    ...options,
  });
