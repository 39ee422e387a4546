import { DEFAULT_LIMIT_RESPONSE_SIZE } from '@/config/constants';
import { stringifyQueryString } from '@/helpers';
import type { Id, PlaceCategoriesPage, PlaceCategory } from '@/records';
import { useInfiniteQuery, useNextPage } from '@/services/cache';
import { listOf } from '@/services/dataOf';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';
import { serverPath } from '@/services/http/serverPath';

const GET_PLACE_CATEGORIES_CACHE_KEY = 'GET_PLACE_CATEGORIES_CACHE_KEY';

type PlaceCategoriesParams = {
  placeId: Id;
  /** True: the categories that only this market has. */
  showAsList?: boolean;
  /** 0: all. */
  limit: number;
  offset: number;
};

async function getPlaceCategories({ placeId, showAsList = false, ...page }: PlaceCategoriesParams) {
  const path = serverPath`produto-categorias/places/${placeId}/unique-base-place`;
  const { data } = await apiClient.get<PlaceCategoriesPage>(`${path}?${stringifyQueryString({ showAsList, ...page })}`);
  return listOf(data?.categories);
}

/** A market's page and its search share these categories in the cache. */
function useGetPlaceCategories(params: PlaceCategoriesParams, enabled: boolean) {
  const { data, ...query } = useInfiniteQuery({
    queryKey: [GET_PLACE_CATEGORIES_CACHE_KEY, params],
    queryFn: ({ pageParam: offset }) =>
      getPlaceCategories({ ...params, offset }).catch(handleResponseError({ methodPath: 'getPlaceCategories' })),
    initialPageParam: params.offset,
    getNextPageParam: (lastPage, pages) =>
      params.limit === 0 || lastPage.length < params.limit ? undefined : pages.length * params.limit,
    staleTime: 60_000,
    refetchOnMount: false,
    enabled,
  });
  return { ...query, categories: data?.pages.flat() ?? NONE, ...useNextPage({ data, ...query }) };
}

const NONE: PlaceCategory[] = [];

/** The grid of a market's categories, and the exclusive ones that stand above it. */
export function useMarketCategories(placeId: Id, { enabled } = { enabled: true }) {
  const exclusive = useGetPlaceCategories({ placeId, limit: 0, offset: 0, showAsList: true }, enabled);
  const grid = useGetPlaceCategories({ placeId, limit: DEFAULT_LIMIT_RESPONSE_SIZE, offset: 0 }, enabled);
  // Loads both lists, since nothing on the screen tells when only the exclusive categories are missing.
  const reload = () => Promise.all([exclusive.refetch(), grid.refetch()]);
  return { exclusive, grid: { ...grid, reload } };
}
