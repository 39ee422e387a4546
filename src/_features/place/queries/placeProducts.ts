import type { Id, PlaceProduct } from '@/records';
import { Requests } from '@/services/requests';
import { useReportedQuery } from '@/store/useReportedQuery';

const NONE: PlaceProduct[] = [];

async function getSeasonalProducts(placeId: Id): Promise<PlaceProduct[]> {
  const products = (await Requests.getProdutosSazonaisByPlaceId(placeId)) || NONE;
  if (!Array.isArray(products)) throw new Error('Products should be an array');
  return products;
}

/** The products of a place's discount carousel. */
export function useGetPlaceTarvoDesconto(placeId: Id) {
  const {
    data = NONE,
    isFetching,
    isError,
    refetch,
  } = useReportedQuery({
    queryKey: ['GET_PLACE_TARVO_DESCONTO', placeId],
    queryFn: () => getSeasonalProducts(placeId),
    step: 'useGetPlaceTarvoDesconto.getPlaceTarvoDescontoProducts()',
    code: 72,
  });
  return {
    tarvoDescontoProducts: data,
    tarvoDescontoProductsLoading: isFetching,
    tarvoDescontoProductsError: isError,
    getPlaceTarvoDescontoProducts: refetch,
  };
}

async function getFirstOrderProducts(placeId: Id): Promise<PlaceProduct[]> {
  const reply = await Requests.getProductsWithFirstOrderByPlace(placeId);
  if (!Array.isArray(reply?.data)) throw new Error(JSON.stringify(reply));
  return reply.data;
}

/** What a place sells cheaper to people who buy there for the first time. */
export function useGetProductsWithFirstOrderByPlace(placeId: Id) {
  const {
    data = NONE,
    isFetching,
    isError,
    refetch,
  } = useReportedQuery({
    queryKey: ['GET_PRODUCTS_WITH_FIRST_ORDER_BY_PLACE', placeId],
    queryFn: () => getFirstOrderProducts(placeId),
    step: 'get-products-with-first-order-by-place().getProductsWithFirstOrderByPlace()',
    code: 77,
  });
  return { data, loading: isFetching, error: isError, getProductsWithFirstOrderByPlace: refetch };
}
