import type { Id, PlaceProduct } from '@/records';
import { useQuery } from '@/services/cache';
import { Requests } from '@/services/requests';

async function getCategoryProducts(placeId: Id, categoryId: Id): Promise<PlaceProduct[]> {
  const products = await Requests.getProdutosByCategoriaId(placeId, categoryId);
  if (!Array.isArray(products)) throw new Error('Products should be an array');
  return products;
}

/** The dishes of one menu category; nothing is asked without one. */
export const useCategoryProducts = (placeId: Id, categoryId: Id | undefined) =>
  useQuery({
    queryKey: ['GET_CATEGORY_PRODUCTS', placeId, categoryId],
    queryFn: () => getCategoryProducts(placeId, categoryId as Id),
    enabled: categoryId !== undefined,
  });
