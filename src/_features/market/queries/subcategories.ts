import { stringifyQueryString } from '@/helpers';
import type { ApiResponse, Id, PlaceCategory } from '@/records';
import { useQuery } from '@/services/cache';
import { dataOf } from '@/services/dataOf';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';
import { serverPath } from '@/services/http/serverPath';
import { PLACE_MARKET_SECTION_ITEMS_LIMIT } from '@/services/requests';

const GET_PLACE_MARKET_CATEGORIES_CACHE_KEY = 'GET_PLACE_MARKET_CATEGORIES_CACHE_KEY';

type MarketCategoriesParams = { placeId: Id; categoryId: Id };

async function getPlaceMarketCategories({ placeId, categoryId }: MarketCategoriesParams): Promise<PlaceCategory[]> {
  const query = stringifyQueryString({ categoriaId: categoryId, limitProducts: PLACE_MARKET_SECTION_ITEMS_LIMIT });
  const { data } = await apiClient.get<ApiResponse<PlaceCategory[]>>(
    `${serverPath`/produtos/place/${placeId}/market`}?${query}`,
  );
  return dataOf(data, Array.isArray);
}

/** The sub-categories of a market's category. */
export const useGetPlaceMarketCategories = (params: MarketCategoriesParams) =>
  useQuery({
    queryKey: [GET_PLACE_MARKET_CATEGORIES_CACHE_KEY, params],
    queryFn: () =>
      getPlaceMarketCategories(params).catch(handleResponseError({ methodPath: 'getPlaceMarketCategories' })),
    staleTime: 300_000,
  });
