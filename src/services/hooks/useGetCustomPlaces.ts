import { stringifyQueryString } from '@/helpers';
import type { ApiResponse, Id, PlaceRecord } from '@/records';
import {
  type InfiniteData,
  infiniteQueryOptions,
  keepPreviousData,
  type UseInfiniteQueryOptions,
  useInfiniteQuery,
} from '@/services/cache';
import { listOf } from '@/services/dataOf';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';

export const GET_CUSTOM_PLACES = 'GET_CUSTOM_PLACES';

export type CustomPlacesList = {
  url: string;
  municipioId?: Id;
  bairro?: string;
  tagCategoria?: string;
  tagBusca?: string;
  limit: number;
  /** Tells lists apart in the cache; each page is asked for with an offset of its own. */
  offset?: number;
  latitude?: number;
  longitude?: number;
};

type CustomPlacesOptions = Omit<
  UseInfiniteQueryOptions<
    PlaceRecord[],
    Error,
    InfiniteData<PlaceRecord[], number>,
    [typeof GET_CUSTOM_PLACES, CustomPlacesList],
    number
  >,
  'queryKey' | 'queryFn' | 'initialPageParam' | 'getNextPageParam' | 'staleTime' | 'refetchOnMount'
>;

async function getCustomPlaces({ url, ...query }: CustomPlacesList): Promise<PlaceRecord[]> {
  const { data: body } = await apiClient.get<ApiResponse<PlaceRecord[]>>(`${url}?${stringifyQueryString(query)}`);
  if (body.r === false) throw new Error();
  return listOf(body.data);
}

export const customPlacesQuery = (list: CustomPlacesList) =>
  infiniteQueryOptions({
    queryKey: [GET_CUSTOM_PLACES, list] as [typeof GET_CUSTOM_PLACES, CustomPlacesList],
    queryFn: ({ pageParam: offset }) =>
      getCustomPlaces({ ...list, offset }).catch(handleResponseError({ methodPath: 'getCustomPlaces' })),
    initialPageParam: 0,
    getNextPageParam: (lastPage, pages) => (lastPage.length < list.limit ? undefined : pages.length * list.limit),
    staleTime: 60000,
  });

/** The places of one list, page by page. */
export const useGetCustomPlaces = (list: CustomPlacesList, options?: CustomPlacesOptions) =>
  useInfiniteQuery({
    placeholderData: keepPreviousData,
    ...options,
    ...customPlacesQuery(list),
    refetchOnMount: false,
  });
