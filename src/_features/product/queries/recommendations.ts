import type { PlaceProduct } from '@/records';
import { Requests } from '@/services/requests';
import { useReportedQuery } from '@/store/useReportedQuery';

const GET_PRODUCT_RECOMMENDATIONS = 'GET_PRODUCT_RECOMMENDATIONS';

async function getRecommendations({ _id, placeId, produtoCategoriaId = '' }: PlaceProduct): Promise<PlaceProduct[]> {
  const reply = await Requests.getProductRecommendations({ placeId, produtoCategoriaId, produtoId: _id });
  if (!Array.isArray(reply)) throw new Error(JSON.stringify(reply));
  return reply;
}

/** What else a market has of the same kind. Without an answer there is simply nothing to recommend. */
export function useGetProductRecommendations(product: PlaceProduct): PlaceProduct[] {
  const { data = [] } = useReportedQuery({
    queryKey: [GET_PRODUCT_RECOMMENDATIONS, product._id],
    queryFn: () => getRecommendations(product),
    step: 'use-get-product-recommendations.useGetProductRecommendations().getProductRecommendations()',
    code: 77,
    enabled: Boolean(product.placeId && product.produtoCategoriaId),
    gcTime: 0,
    staleTime: Number.POSITIVE_INFINITY,
  });
  return data;
}
