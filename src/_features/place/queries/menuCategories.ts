import type { Id, ProductCategory } from '@/records';
import { Requests } from '@/services/requests';
import { useReportedQuery } from '@/store/useReportedQuery';

const NONE: ProductCategory[] = [];

async function getMenuCategories(placeId: Id): Promise<ProductCategory[]> {
  const categories = await Requests.getCategoriasByPlaceId(placeId);
  if (!Array.isArray(categories)) throw new Error('Categories should be an array');
  return categories;
}

/** The categories inside another one or, without one, the menu's top level. */
export const categoriesIn = (parentId: Id | undefined, categories: readonly ProductCategory[]): ProductCategory[] =>
  categories.filter((category) => category.parentId === parentId);

/** Every category of a food place's menu, of all levels. */
export function useMenuCategories(placeId: Id) {
  const query = useReportedQuery({
    queryKey: ['GET_MENU_CATEGORIES', placeId],
    queryFn: () => getMenuCategories(placeId),
    step: 'PlaceProfileFoodScreen.getCategories()',
    code: 71,
  });
  return { ...query, data: query.data ?? NONE };
}
