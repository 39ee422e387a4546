import { isInStock } from '@/catalogue/products/productRules';
import { stringifyQueryString } from '@/helpers';
import type { Id, PlaceProduct } from '@/records';
import { useInfiniteQuery, useNextPage } from '@/services/cache';
import { listOf } from '@/services/dataOf';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';
import { serverPath } from '@/services/http/serverPath';
import { Requests } from '@/services/requests';
import { useReportedQuery } from '@/store/useReportedQuery';

const GET_PLACE_MARKET_PRODUCTS_BY_CATEGORY_ID_CACHE_KEY = 'GET_PLACE_MARKET_PRODUCTS_BY_CATEGORY_ID_CACHE_KEY';
const TOTAL_COUNT_HEADER = 'x-total-count';
const PAGE_SIZE = 15;

type CategoryOfPlace = { placeId: Id; categoryId: Id };

/** `totalCount` counts what is out of stock too. */
type PlaceMarketCategoryPage = { products: PlaceProduct[]; totalCount: number };

async function getPlaceMarketProductsByCategoryId(
  { placeId, categoryId }: CategoryOfPlace,
  page: { limit: number; offset: number },
): Promise<PlaceMarketCategoryPage> {
  const path = serverPath`/produtos/place/${placeId}/categoria/${categoryId}`;
  const { data, headers } = await apiClient.get<PlaceProduct[]>(`${path}?${stringifyQueryString(page)}`);
  return { products: listOf(data), totalCount: Number.parseInt(String(headers[TOTAL_COUNT_HEADER]), 10) };
}

/** Where the page after so many pages begins; undefined when they hold everything. */
export function nextOffset(pageCount: number, totalCount: number): number | undefined {
  const offset = pageCount * PAGE_SIZE;
  return offset <= totalCount ? offset : undefined;
}

/** The products of a sub-category, page by page. Those out of stock are left out, though the server counts them. */
export function useGetPlaceMarketProductsByCategoryId(params: CategoryOfPlace) {
  const { data, ...query } = useInfiniteQuery({
    queryKey: [GET_PLACE_MARKET_PRODUCTS_BY_CATEGORY_ID_CACHE_KEY, { limit: PAGE_SIZE, ...params }],
    queryFn: ({ pageParam: offset }) =>
      getPlaceMarketProductsByCategoryId(params, { limit: PAGE_SIZE, offset }).catch(
        handleResponseError({ methodPath: 'getPlaceMarketProductsByCategoryId' }),
      ),
    initialPageParam: 0,
    getNextPageParam: ({ totalCount }, pages) => nextOffset(pages.length, totalCount),
    staleTime: 60_000,
    refetchOnMount: false,
  });
  const pages = data?.pages.map(({ products }) => products.filter(isInStock)) ?? [];
  return { ...query, pages, ...useNextPage({ data, ...query }) };
}

async function getProducts({ placeId, categoryId }: CategoryOfPlace): Promise<PlaceProduct[]> {
  const products = await Requests.getProdutosByCategoriaId(placeId, categoryId);
  if (!Array.isArray(products)) throw new Error('response is not an array.');
  return products.filter(isInStock);
}

/** All products of a category at once. */
export const useCategoryProducts = (category: CategoryOfPlace, { enabled }: { enabled: boolean }) =>
  useReportedQuery({
    queryKey: ['GET_MARKET_CATEGORY_PRODUCTS', category],
    queryFn: () => getProducts(category),
    step: 'PlaceMarketCategoryProducts.getProducts()',
    code: 73,
    gcTime: 0,
    enabled,
  });
