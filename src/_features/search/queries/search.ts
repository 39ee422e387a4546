import { type ListAddress, useListAddress } from '@/catalogue/listAddress';
import { DEFAULT_LIMIT_RESPONSE_SIZE } from '@/config/constants';
import { stringifyQueryString } from '@/helpers';
import type { ApiResponse, Id, PlacesSearchPage, ProductsSearchPage } from '@/records';
import { useInfiniteQuery, useNextPage, useRefreshOnFocus, useReloadOnReturn } from '@/services/cache';
import { dataOf } from '@/services/dataOf';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';
import { useAppDispatch } from '@/store';
import { coordinate } from '@/store/actions/deliveryArea';
import { arePlacesOutdated } from '@/store/actions/systemActions';

const GET_SEARCH_PLACES_CACHE_KEY = 'GET_SEARCH_PLACES_CACHE_KEY';
const GET_SEARCH_PRODUCTS_CACHE_KEY = 'GET_SEARCH_PRODUCTS_CACHE_KEY';

export const SHORTEST_TERM = 2;

type SearchQuery = {
  municipioId?: Id;
  bairro?: string;
  search: string;
  latitude?: string;
  longitude?: string;
  limit: number;
};

const queryOf = (search: string, address: ListAddress | null): SearchQuery => ({
  municipioId: address?.municipioId,
  bairro: address?.bairro,
  search,
  latitude: coordinate(address?.latitude),
  longitude: coordinate(address?.longitude),
  limit: DEFAULT_LIMIT_RESPONSE_SIZE,
});

async function getPage<Page>(
  path: string,
  { search, limit, municipioId, bairro, latitude, longitude }: SearchQuery,
  offset: number,
  list: keyof Page,
): Promise<Page> {
  const position = { latitude: Number(latitude), longitude: Number(longitude) };
  const query = stringifyQueryString({ search, limit, offset, municipioId, bairro, ...position });
  const { data: reply } = await apiClient.get<ApiResponse<Page>>(`${path}?${query}`);
  return dataOf(reply, (data) => Array.isArray((data as Page | undefined)?.[list]));
}

const getSearchPlaces = (query: SearchQuery, offset: number) =>
  getPage<PlacesSearchPage>('/produtos/search/places', query, offset, 'places').catch(
    handleResponseError({ methodPath: 'getSearchPlaces' }),
  );

const getSearchProducts = (query: SearchQuery, offset: number) =>
  getPage<ProductsSearchPage>('/produtos/search', query, offset, 'products').catch(
    handleResponseError({ methodPath: 'getSearchProducts' }),
  );

type SearchOptions = {
  /** True only for the tab on show. */
  enabled: boolean;
};

function useSearch<Page extends { totalCount: number }>(
  key: string,
  getResults: (query: SearchQuery, offset: number) => Promise<Page>,
  search: string,
  { enabled }: SearchOptions,
) {
  const dispatch = useAppDispatch();
  const address = useListAddress();
  const query = queryOf(search, address);
  const isAsked = enabled && address !== null && search.length >= SHORTEST_TERM;
  const results = useInfiniteQuery({
    // Each text and each address has an entry of its own, which a late answer fills and no other.
    queryKey: [key, query],
    queryFn: ({ pageParam: offset }) => getResults(query, offset),
    initialPageParam: 0,
    getNextPageParam({ totalCount }, pages) {
      const offset = pages.length * query.limit;
      return offset <= totalCount ? offset : undefined;
    },
    staleTime: 30_000,
    enabled: isAsked,
  });
  // `refetch` would also send a query that is switched off.
  const readAgain = () => isAsked && results.refetch();
  useRefreshOnFocus(readAgain);
  useReloadOnReturn(() => dispatch(arePlacesOutdated()) && readAgain());

  const { loadMore, nextPage } = useNextPage(results);
  return { ...results, loadMore: () => isAsked && loadMore(), nextPage };
}

/** The places at the address that fit a text, or sell what does. */
export const useGetSearchPlaces = (search: string, options: SearchOptions) =>
  useSearch(GET_SEARCH_PLACES_CACHE_KEY, getSearchPlaces, search, options);

export const useGetSearchProducts = (search: string, options: SearchOptions) =>
  useSearch(GET_SEARCH_PRODUCTS_CACHE_KEY, getSearchProducts, search, options);
