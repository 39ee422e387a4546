import { DEFAULT_LIMIT_RESPONSE_SIZE } from '@/config/constants';
import { stringifyQueryString } from '@/helpers';
import type { Id, PlaceProduct } from '@/records';
import {
  type InfiniteData,
  infiniteQueryOptions,
  keepPreviousData,
  type UseInfiniteQueryOptions,
  useInfiniteQuery,
} from '@/services/cache';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';
import { serverPath } from '@/services/http/serverPath';
import type { ProductsListSource } from '@/services/navigation/routeParams';

export const GET_PRODUCTS_BY_TAG_KEY = 'GET_PRODUCTS_BY_TAG_KEY';

export type ProductsByTagParams = {
  requestName: ProductsListSource;
  /** Of `productsByTag`: a banner's `sigla`, "PRIMEIRA_COMPRA" or "AI_RECOMMENDED_PRODUCTS". */
  tagBusca?: string;
  municipioId?: Id;
  bairro?: string;
  latitude?: number | string;
  longitude?: number | string;
  /** Where the first page begins. */
  offset?: number;
  limit?: number;
  /** For lists that belong to one place. */
  placeId?: Id;
};

type ProductsByTagOptions = Partial<
  Omit<
    UseInfiniteQueryOptions<
      PlaceProduct[],
      Error,
      InfiniteData<PlaceProduct[], number | undefined>,
      [typeof GET_PRODUCTS_BY_TAG_KEY, ProductsByTagParams],
      number | undefined
    >,
    'queryKey' | 'queryFn' | 'initialPageParam' | 'getNextPageParam'
  >
>;

const PAGED: ProductsListSource[] = ['productsByTag', 'placePromotionalProducts'];

const pathOf = ({ requestName, placeId = '' }: ProductsByTagParams): string =>
  ({
    tarvoDesconto: '/api/places/app/sazonal',
    freeDelivery: '/produtos/app/free-delivery',
    productsByTag: '/produtos/app/products-by-tag',
    productsFromLastOrders: '/produtos/app/most-purchased',
    placePromotionalProducts: serverPath`/produtos/place/${placeId}/venda/promocao`,
  })[requestName];

function queryOf({ requestName, placeId, limit, latitude, longitude, ...address }: ProductsByTagParams) {
  if (requestName === 'productsFromLastOrders') return { limit, placeId };
  return { ...address, latitude: Number(latitude) || undefined, longitude: Number(longitude) || undefined, limit };
}

export async function getProductsByTag(params: ProductsByTagParams): Promise<PlaceProduct[]> {
  const { data: products } = await apiClient.get<PlaceProduct[]>(
    `${pathOf(params)}?${stringifyQueryString(queryOf(params))}`,
  );
  if (!Array.isArray(products)) throw new Error('Products should be an array');
  return products;
}

export const productsByTagQuery = (params: ProductsByTagParams) =>
  infiniteQueryOptions({
    queryKey: [GET_PRODUCTS_BY_TAG_KEY, params] as [typeof GET_PRODUCTS_BY_TAG_KEY, ProductsByTagParams],
    queryFn: ({ pageParam: offset }) =>
      getProductsByTag({ ...params, offset }).catch(handleResponseError({ methodPath: 'getProductsByTag' })),
    initialPageParam: params.offset,
    getNextPageParam: (lastPage, pages) => {
      const limit = params.limit ?? DEFAULT_LIMIT_RESPONSE_SIZE;
      const isLast = !PAGED.includes(params.requestName) || lastPage.length < limit;
      return isLast ? undefined : pages.length * limit;
    },
    staleTime: 60_000,
  });

/** Every list of products that is not a place's own catalogue, page by page where it has pages. */
export const useGetProductsByTag = (params: ProductsByTagParams, options?: ProductsByTagOptions) =>
  useInfiniteQuery({ ...productsByTagQuery(params), placeholderData: keepPreviousData, ...options });
