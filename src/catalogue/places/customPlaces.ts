import { DEFAULT_LIMIT_RESPONSE_SIZE, LISTA_TIPO } from '@/config/constants';
import { stringifyQueryString } from '@/helpers';
import type { ApiResponse, Id, PlaceRecord } from '@/records';
import { infiniteQueryOptions, refreshQueries, useInfiniteQuery } from '@/services/cache';
import { listOf } from '@/services/dataOf';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';
import { type ListAddress, useListAddress } from '../listAddress';

type CustomPlacesList = {
  url: string;
  municipioId?: Id;
  bairro?: string;
  tagCategoria?: string;
  tagBusca?: string;
  limit: number;
  /** Only a part of the cache key: each page is asked for with an offset of its own. */
  offset?: number;
  latitude?: number;
  longitude?: number;
};

async function getCustomPlaces({ url, ...query }: CustomPlacesList): Promise<PlaceRecord[]> {
  const { data: body } = await apiClient.get<ApiResponse<PlaceRecord[]>>(`${url}?${stringifyQueryString(query)}`);
  if (body.r === false) throw new Error();
  return listOf(body.data);
}

const GET_CUSTOM_PLACES = 'GET_CUSTOM_PLACES';

/** The places of one list, page by page. */
export const customPlacesQuery = (list: CustomPlacesList) =>
  infiniteQueryOptions({
    queryKey: [GET_CUSTOM_PLACES, list],
    queryFn: ({ pageParam: offset }) =>
      getCustomPlaces({ ...list, offset }).catch(handleResponseError({ methodPath: 'getCustomPlaces' })),
    initialPageParam: 0,
    getNextPageParam: (lastPage, pages) => (lastPage.length < list.limit ? undefined : pages.length * list.limit),
    staleTime: 60000,
  });

const getPlaceUrl = (listaTipo: string): string =>
  listaTipo === LISTA_TIPO.PLACE_CATEGORIA
    ? '/api/places/app/pagined-tag-categoria'
    : '/api/places/app/pagined-tag-busca-v2';

/** What tells a list of places from the others. */
type ListOfPlaces = { listaTipo: string; listaId?: string };

export const customPlacesListOf = (
  { listaTipo, listaId }: ListOfPlaces,
  address: ListAddress | null,
): CustomPlacesList => ({
  url: getPlaceUrl(listaTipo),
  ...address,
  tagCategoria: listaId,
  tagBusca: listaTipo,
  limit: DEFAULT_LIMIT_RESPONSE_SIZE,
  offset: DEFAULT_LIMIT_RESPONSE_SIZE,
});

type CustomPlacesOptions = {
  /** False: returns what is in the cache, and asks the server for nothing. */
  enabled?: boolean;
};

/** One list's places at the current address. All who ask for the same list share its pages. */
export function useCustomPlaces(list: ListOfPlaces, { enabled = true }: CustomPlacesOptions = {}) {
  const address = useListAddress();
  return useInfiniteQuery({
    ...customPlacesQuery(customPlacesListOf(list, address)),
    enabled: enabled && address !== null,
    refetchOnMount: false,
  });
}

/** Loads all lists anew, since places may have opened or closed. A list stays as it is until all pages are there. */
export const refreshCustomPlaces = (): void => refreshQueries({ queryKey: [GET_CUSTOM_PLACES] });
