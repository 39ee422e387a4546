import { ENUM_PLACE_LAYOUT } from '@/catalogue/placeLayout';
import type { PlaceCategory, PlaceProduct, PlaceRecord } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import appEventBus, { TD_EVENTS } from '@/services/events';
import { goBack, navigate } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';

const { placeRoutes, placeMarketCategories, placeMarketSubcategoriesList, placeMarketCategoryProducts, placeSearch } =
  Routes;

export const navigateToSeeAllCategories = (categories: PlaceCategory[], place: PlaceRecord): void =>
  navigate(placeRoutes, { screen: placeMarketCategories, params: { categories, place } });

/** The sub-categories of a category, each with its products. */
export const navigateToCategory = (category: PlaceCategory, place: PlaceRecord): void =>
  navigate(placeRoutes, { screen: placeMarketSubcategoriesList, params: { place, category } });

/** Products that are handed on are shown as they are; without any the category's own are loaded. */
export const navigateToCategoryProducts = (
  category: PlaceCategory,
  place: PlaceRecord,
  products?: PlaceProduct[],
): void => navigate(placeRoutes, { screen: placeMarketCategoryProducts, params: { place, category, products } });

export const navigateToCategoryOrCategoryProducts = (category: PlaceCategory, place: PlaceRecord): void =>
  category.sizeCategoryTree === 0 ? navigateToCategoryProducts(category, place) : navigateToCategory(category, place);

/** Events of a market whose categories are a grid. */
const ofGrid = { viewAux: 'BODY', layout: ENUM_PLACE_LAYOUT.UNIQUE_BASE_B } as const;

/** The search of such a market, which shows its categories until something is searched. */
const openCategoriesPage = (place: PlaceRecord): void =>
  navigate(placeRoutes, {
    screen: placeSearch,
    params: { place, isUniqueBaseLayoutB: true, inputAutoFocus: false },
  });

export function openPlaceSearch(place: PlaceRecord): void {
  AnalyticsAdapter.registerEventOnDatabase('CLICK_PLACE_SEARCH_PRODUCTS', { clickSource: 'PLACE', ...ofGrid });
  navigate(placeRoutes, { screen: placeSearch, params: { place, isUniqueBaseLayoutB: true } });
}

export function seeAllCategories(place: PlaceRecord): void {
  AnalyticsAdapter.registerEventOnDatabase('PLACE_CLICK_SEE_ALL_CATEGORIES', { clickSource: 'PLACE', ...ofGrid });
  openCategoriesPage(place);
}

export function seeMoreCategories(place: PlaceRecord): void {
  AnalyticsAdapter.registerEventOnDatabase('CLICK_PLACE_SEE_MORE_CATEGORIES', { viewSource: 'PLACE', ...ofGrid });
  openCategoriesPage(place);
}

/** Leads from an inner screen back to the market's page, where the person may be asked how easy it was. */
export function leaveToMarket(): void {
  appEventBus.emit(TD_EVENTS.UNIQUE_BASE_CES);
  goBack();
}
