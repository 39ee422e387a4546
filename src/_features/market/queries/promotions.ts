import { isInStock } from '@/catalogue/products/productRules';
import type { Id, PlaceProduct } from '@/records';
import { useQuery } from '@/services/cache';
import { listOf } from '@/services/dataOf';
import { handleResponseError } from '@/services/errors';
import { Requests } from '@/services/requests';

const GET_PLACE_PROMOTIONAL_PRODUCTS_KEY = 'GET_PLACE_PROMOTIONAL_PRODUCTS_KEY';

async function getPlacePromotionalProducts(placeId: Id): Promise<PlaceProduct[]> {
  return listOf(await Requests.getProdutosEmPromocaoByPlaceId(placeId)).filter(isInStock);
}

/** What a market has on offer. */
export const useGetPlacePromotionalProducts = ({ placeId }: { placeId: Id }, { enabled }: { enabled: boolean }) =>
  useQuery({
    queryKey: [GET_PLACE_PROMOTIONAL_PRODUCTS_KEY, { placeId }],
    queryFn: () =>
      getPlacePromotionalProducts(placeId).catch(handleResponseError({ methodPath: 'getPlacePromotionalProducts' })),
    enabled,
  });
