import type { PlaceLayout } from '@/catalogue/placeLayout';
import { sameNames } from '@/helpers/sameNames';
import type { PlaceCategory } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';

/** Where a category of a market was pressed. */
export const ENUM_PLACE_CATEGORY_VIEW_SOURCE = sameNames(
  'PLACE_HOME',
  'PLACE_HOME_EXCLUSIVE',
  'PLACE_SEE_ALL_CATEGORIES',
  'PLACE_SEE_ALL_CATEGORIES_EXCLUSIVE',
  'PLACE_SUBCATEGORIES',
);

/** What every tile of a category is given. */
export type CategoryTileProps = {
  category: PlaceCategory;
  onPress: (category: PlaceCategory) => void;
  layout: PlaceLayout;
  /** From 1. */
  viewPosition: number;
  viewSource: keyof typeof ENUM_PLACE_CATEGORY_VIEW_SOURCE;
};

export function pressCategory({ category, onPress, layout, viewPosition, viewSource }: CategoryTileProps): void {
  AnalyticsAdapter.registerEventOnDatabase('CLICK_PLACE_CATEGORY', {
    categoryId: category._id,
    viewAux: category.title,
    viewSource,
    viewPosition,
    layout,
  });
  onPress(category);
}
