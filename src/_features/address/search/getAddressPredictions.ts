import type { AutocompleteReply } from '@/records';
import { type UseQueryOptions, useQuery } from '@/services/cache';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';

export const GET_ADDRESS_PREDICTIONS_KEY = 'GET_ADDRESS_PREDICTIONS_KEY';

type TypedText = { address: string };

/** What the maps service thinks the person is typing. */
export const getAddressPredictions = ({ address }: TypedText): Promise<AutocompleteReply> =>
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
