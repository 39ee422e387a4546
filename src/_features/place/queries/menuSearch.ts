import type { Id, PlaceSearchResult } from '@/records';
import { logFirebaseEvent } from '@/services/analytics';
import { useQuery } from '@/services/cache';
import { Requests } from '@/services/requests';

const LIMIT = 30;
const SHORTEST = 3;

export const canBeSearched = (text: string): boolean => text.trim().length >= SHORTEST;

async function searchMenu(placeId: Id, text: string): Promise<PlaceSearchResult> {
  const { categorias, produtos } = await Requests.buscaPorProdutoECategoria(placeId, text, LIMIT);
  logFirebaseEvent('search', { search: text, where: 'Loja' });
  if (!Array.isArray(categorias) || !Array.isArray(produtos)) throw new Error('Categories or products are missing');
  return { categorias, produtos };
}

/** What fits a text in a food menu. Each text has a cache entry of its own, so that a late answer fills no other. */
export const useMenuSearch = (placeId: Id, text: string) =>
  useQuery({
    queryKey: ['SEARCH_MENU', placeId, text],
    queryFn: () => searchMenu(placeId, text),
    enabled: canBeSearched(text),
  });
