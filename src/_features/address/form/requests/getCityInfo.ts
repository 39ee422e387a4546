/*
 * Looks a city up by name, state and postal code and keeps the answer in the query cache.
 */
import type { Municipio } from '@/records';
import { type UseQueryOptions, useQuery } from '@/services/cache';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';

export const GET_CITY_INFO_KEY = 'GET_CITY_INFO_KEY';

/** The postal code, digits only, may be missing. */
type CitySearch = { name: string; postalCode: string; state: string };

export const getCityInfo = ({ name, postalCode, state }: CitySearch): Promise<Municipio> =>
  apiClient
    .get<Municipio>('/municipios/app', { params: { cep: postalCode, nome: name, uf: state } })
    .then(({ data }) => data)
    .catch(handleResponseError({ methodPath: 'getCityInfo' }));

/**
 * The whole search is part of the key, so "40140-130" and "40140130" would be two entries and two
 * requests. The options come last and may replace the defaults set here.
 */
export const useGetCityInfo = (search: CitySearch, options?: Partial<UseQueryOptions<Municipio>>) =>
  useQuery({
    queryKey: [GET_CITY_INFO_KEY, search],
    queryFn: () => getCityInfo(search),
    ...options,
  });
