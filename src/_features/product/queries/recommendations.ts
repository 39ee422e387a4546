import type { PlaceProduct } from '@/records';
import { useQuery } from '@/services/cache';
import { Requests } from '@/services/requests';
import { useAppDispatch } from '@/store';
import { eventFailureText, sendError } from '@/store/actions/errorActions';

export const GET_PRODUCT_RECOMMENDATIONS = 'GET_PRODUCT_RECOMMENDATIONS';

const PATH = 'use-get-product-recommendations.useGetProductRecommendations().getProductRecommendations()';

async function getRecommendations({ _id, placeId, produtoCategoriaId = '' }: PlaceProduct): Promise<PlaceProduct[]> {
  const reply = await Requests.getProductRecommendations({ placeId, produtoCategoriaId, produtoId: _id });
  if (!Array.isArray(reply)) throw new Error(JSON.stringify(reply));
  return reply;
}

/** What else a market has of the same kind. Without an answer there is simply nothing to recommend. */
export function useGetProductRecommendations(product: PlaceProduct): PlaceProduct[] {
  const dispatch = useAppDispatch();
  const { data = [] } = useQuery({
    queryKey: [GET_PRODUCT_RECOMMENDATIONS, product._id],
    queryFn: () =>
      getRecommendations(product).catch((failure: Error) => {
        dispatch(sendError(eventFailureText(PATH, failure), 77));
        throw failure;
      }),
    enabled: Boolean(product.placeId && product.produtoCategoriaId),
    retry: false,
    gcTime: 0,
    staleTime: Number.POSITIVE_INFINITY,
  });
  return data;
}
