/*
 * Fetches the details of a place by its id and caches them, treating a reply without a usable
 * result as a failure.
 */
import type { PlaceDetailsReply } from '@/records';
import { type UseQueryOptions, useQuery } from '@/services/cache';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';

export const GET_PLACE_ID_ADDRESS_DETAILS_KEY = 'GET_PLACE_ID_ADDRESS_DETAILS_KEY';

type Place = { placeId: string };

/** What the maps service knows about a place that was found by its name. */
export const getPlaceIdAddressDetails = ({ placeId }: Place): Promise<PlaceDetailsReply> =>
  apiClient
    .get<PlaceDetailsReply>('/util/google-maps/place/details', {
      params: { placeid: placeId, language: 'pt-BR', components: 'country:br' },
    })
    .then(({ data }) => {
      // A request can succeed while its body reports a problem. Throwing here sends that case to
      // the same catch as a failed request, so a reply that is returned has a `result`.
      if (data.status !== 'OK' || !data.result) throw new Error(data.error_message);
      return data;
    })
    .catch(handleResponseError({ methodPath: 'getPlaceIdAddressDetails' }));

/**
 * An answer counts as fresh for 300000 ms, five minutes, unless the options, which are spread
 * last, say otherwise.
 */
export const useGetPlaceIdAddressDetails = (place: Place, options?: Partial<UseQueryOptions<PlaceDetailsReply>>) =>
  useQuery({
    queryKey: [GET_PLACE_ID_ADDRESS_DETAILS_KEY, place],
    queryFn: () => getPlaceIdAddressDetails(place),
    staleTime: 300000,
    ...options,
  });
