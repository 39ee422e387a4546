import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { isInStock } from '@/catalogue/products/productRules';
import { useGetProductsByTag } from '@/catalogue/products/productsByTag';
import type { PlaceRecord, ProductCategory } from '@/records';
import { logFirebaseEvent } from '@/services/analytics';
import { useIsScreenDrawn } from '@/services/hooks';
import { navigate } from '@/services/navigation';
import type { PlaceProfileParams } from '@/services/navigation/routeParams';
import { Routes } from '@/services/navigation/routes';
import { LatePart } from '../header/LatePart';
import { CART_BUTTON_AREA } from '../header/PlaceCartButton';
import { PlaceFlatListHeader } from '../header/PlaceFlatListHeader';
import { PlaceListEmptyComponent } from '../header/PlaceListEmptyComponent';
import { PlacePage } from '../PlacePage';
import { categoriesIn, useMenuCategories } from '../queries/menuCategories';
import { useGetPlaceTarvoDesconto, useGetProductsWithFirstOrderByPlace } from '../queries/placeProducts';
import { PlaceProfileFoodCategories } from './PlaceProfileFoodCategories';
import { MOST_PROMOTIONS, PlacePromotions } from './PlacePromotions';

/** A menu with so many top-level categories has a button that shows them on a screen of their own. */
const MANY_CATEGORIES = 10;

/** The menu of a restaurant, and of every place that is not a market. */
export function PlaceProfileFoodScreen({ params }: { params: PlaceProfileParams }) {
  const placeId = params.place._id;
  const categories = useMenuCategories(placeId);
  const topCategories = categoriesIn(undefined, categories.data);
  const promotions = useGetProductsByTag({
    requestName: 'placePromotionalProducts',
    placeId,
    limit: MOST_PROMOTIONS,
    offset: 0,
  });
  const promotionalProducts = promotions.data?.pages[0]?.filter(isInStock) ?? [];
  const isMenuEmpty = topCategories.length + promotionalProducts.length === 0;
  const discounts = useGetPlaceTarvoDesconto(placeId);
  const firstOrder = useGetProductsWithFirstOrderByPlace(placeId);

  const reloadMenu = () => Promise.all([categories.refetch(), promotions.refetch()]);
  const reloadLayout = () =>
    Promise.all([
      reloadMenu(),
      discounts.getPlaceTarvoDescontoProducts(),
      firstOrder.getProductsWithFirstOrderByPlace(),
    ]);

  const openCategory = (place: PlaceRecord, categoria: ProductCategory | null) => {
    if (categoria) logFirebaseEvent('click_category', { category: categoria.nome, where: 'Loja' });
    navigate(Routes.placeCategoriaProdutoScreen, { categories: categories.data, categoria, place });
  };

  return (
    <PlacePage
      params={params}
      categories={categories.data}
      isLayoutLoading={
        categories.isLoading || promotions.isLoading || discounts.tarvoDescontoProductsLoading || firstOrder.loading
      }
      isLayoutIncomplete={discounts.tarvoDescontoProductsError || firstOrder.error}
      reloadLayout={reloadLayout}
      refreshStep="PlaceProfileFoodScreen.handleRefresh()"
    >
      {(place, { showPlaceInfoButton, refreshFailure, canMove, ...list }) => (
        <ScrollView {...list} scrollEventThrottle={16} contentContainerStyle={styles.content}>
          <PlaceFlatListHeader
            place={place}
            showPlaceInfoButton={showPlaceInfoButton}
            refreshFailure={refreshFailure}
            canMove={canMove || isMenuEmpty}
            tarvoDescontoProducts={discounts.tarvoDescontoProducts}
            firstOrderProducts={firstOrder.data}
            isCategoryButtonVisible={topCategories.length >= MANY_CATEGORIES}
            handleCategoryPress={(category) => openCategory(place, category ?? null)}
          />
          <AfterFirstScreen>
            {isMenuEmpty && (
              <PlaceListEmptyComponent
                isCategoriesLoading={categories.isLoading || promotions.isLoading}
                isTarvoDescontoLoading={discounts.tarvoDescontoProductsLoading || firstOrder.loading}
              />
            )}
            <LatePart
              isReady={promotionalProducts.length > 0}
              // After a failure the promotions are loaded when the person asks for that, and so expects them.
              canMove={canMove || promotions.errorUpdateCount > 0 || topCategories.length === 0}
            >
              <PlacePromotions place={place} products={promotionalProducts} />
            </LatePart>
            <PlaceProfileFoodCategories
              categories={topCategories}
              hasFailed={categories.isError || promotions.isError}
              isListEmpty={categories.isSuccess && promotions.isSuccess && isMenuEmpty}
              handleCategoryPress={(category) => openCategory(place, category)}
              onReload={reloadMenu}
            />
          </AfterFirstScreen>
        </ScrollView>
      )}
    </PlacePage>
  );
}

/** What lies further down waits until the top of the page and its pictures are under way. */
const AfterFirstScreen = ({ children }: { children: ReactNode }) => useIsScreenDrawn() && children;

const styles = StyleSheet.create({ content: { paddingBottom: CART_BUTTON_AREA } });
