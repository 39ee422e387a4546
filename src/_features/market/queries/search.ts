import { isInStock } from '@/catalogue/products/productRules';
import type { Id, PlaceProduct } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { useQuery } from '@/services/cache';
import { listOf } from '@/services/dataOf';
import { Requests } from '@/services/requests';

const MOST_RESULTS = 200;

async function searchProducts(placeId: Id, search: string): Promise<PlaceProduct[]> {
  AnalyticsAdapter.registerEvent('search', { search, where: 'Loja' });
  const { produtos } = await Requests.buscaPorProdutoECategoria(placeId, search, MOST_RESULTS);
  return listOf(produtos).filter(isInStock);
}

/** A market's products that fit a text. Each text has its own cache entry, so that a late answer fills no other. */
export const useMarketSearch = (placeId: Id, search: string) =>
  useQuery({
    queryKey: ['MARKET_SEARCH', placeId, search],
    queryFn: () => searchProducts(placeId, search),
    enabled: search !== '',
    gcTime: 0,
  });
