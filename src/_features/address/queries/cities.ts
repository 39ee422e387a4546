import type { ApiResponse, LocateRequest, Municipio } from '@/records';
import { type UseMutationOptions, type UseQueryOptions, useMutation, useQuery } from '@/services/cache';
import { optionalDataOf } from '@/services/dataOf';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';

const GET_CITY_INFO_KEY = 'GET_CITY_INFO_KEY';

/** The postal code, digits only, may be missing. */
type CitySearch = { name: string; postalCode: string; state: string };

const getCityInfo = ({ name, postalCode, state }: CitySearch): Promise<Municipio> =>
  apiClient
    .get<Municipio>('/municipios/app', { params: { cep: postalCode, nome: name, uf: state } })
    .then(({ data }) => {
      // A refusal is no city, and must not read as one without service.
      if (typeof data?.nome !== 'string') throw new Error('The reply holds no city');
      return data;
    })
    .catch(handleResponseError({ methodPath: 'getCityInfo' }));

export const useGetCityInfo = (search: CitySearch, options?: Partial<UseQueryOptions<Municipio>>) =>
  useQuery({
    queryKey: [GET_CITY_INFO_KEY, search],
    queryFn: () => getCityInfo(search),
    ...options,
  });

/** Tells the marketplace where people want it. */
const postUserLocationAnalytic = (location: LocateRequest): Promise<unknown> =>
  apiClient
    .post<ApiResponse>('/usuarios/locate', location)
    .then(({ data }) => optionalDataOf(data))
    .catch(handleResponseError({ methodPath: 'postUserLocationAnalytic' }));

export const usePostUserLocationAnalytic = (options?: UseMutationOptions<unknown, Error, LocateRequest>) =>
  useMutation({ ...options, mutationFn: postUserLocationAnalytic });
