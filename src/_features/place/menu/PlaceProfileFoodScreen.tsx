import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ENUM_PRODUCT_VIEW_SOURCE, useProductNavigation } from '@/catalogue/products/productNavigation';
import { isInStock } from '@/catalogue/products/productRules';
import { useGetProductsByTag } from '@/catalogue/products/productsByTag';
import { colors } from '@/config/theme';
import type { PlaceProduct, PlaceRecord, ProductCategory } from '@/records';
import { logFirebaseEvent } from '@/services/analytics';
import { useIsScreenDrawn } from '@/services/hooks';
import { navigate } from '@/services/navigation';
import type { PlaceProfileParams } from '@/services/navigation/routeParams';
import { Routes } from '@/services/navigation/routes';
import { CART_BUTTON_AREA } from '../header/PlaceCartButton';
import { PlaceFlatListHeader } from '../header/PlaceFlatListHeader';
import { PlaceListEmptyComponent } from '../header/PlaceListEmptyComponent';
import { PlacePage } from '../PlacePage';
import { categoriesIn, useMenuCategories } from '../queries/menuCategories';
import { useGetPlaceTarvoDesconto, useGetProductsWithFirstOrderByPlace } from '../queries/placeProducts';
import { PlaceProfileFoodCategories } from './PlaceProfileFoodCategories';
import { Produto } from './Produto';

/** From so many top-level categories on they have a screen of their own. */
const MANY_CATEGORIES = 10;

/** The menu of a restaurant, and of every place that is not a market. */
export function PlaceProfileFoodScreen({ params }: { params: PlaceProfileParams }) {
  const placeId = params.place._id;
  const categories = useMenuCategories(placeId);
  const topCategories = categoriesIn(undefined, categories.data);
  const promotions = useGetProductsByTag({ requestName: 'placePromotionalProducts', placeId, limit: 10, offset: 0 });
  const promotionalProducts = promotions.data?.pages[0]?.filter(isInStock) ?? [];
  const discounts = useGetPlaceTarvoDesconto(placeId);
  const firstOrder = useGetProductsWithFirstOrderByPlace(placeId);
  const { navigateToProduct } = useProductNavigation();

  const reloadMenu = () => Promise.all([categories.refetch(), promotions.refetch()]);
  const reloadLayout = () =>
    Promise.all([
      reloadMenu(),
      discounts.getPlaceTarvoDescontoProducts(),
      firstOrder.getProductsWithFirstOrderByPlace(),
    ]);

  const openPromotion = (place: PlaceRecord, product: PlaceProduct, viewPosition: number) => {
    const category = product.produtoCategoria?.[0]?.nome;
    if (category) logFirebaseEvent('click_tarvo_desconto', { brand: product.nome, category, where: 'Loja' });
    navigateToProduct({
      params: {
        place,
        product,
        viewSource: ENUM_PRODUCT_VIEW_SOURCE.PLACE_PROFILE,
        viewAux: 'PLACE_PROMOCAO',
        viewPosition,
      },
      location: 'Place',
      positionInList: viewPosition,
      listType: 'Place Categoria',
      listName: 'Promoção',
    });
  };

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
      {(place, { showPlaceInfoButton, refreshFailure, ...list }) => (
        <ScrollView {...list} scrollEventThrottle={16} contentContainerStyle={styles.content}>
          <PlaceFlatListHeader
            place={place}
            showPlaceInfoButton={showPlaceInfoButton}
            refreshFailure={refreshFailure}
            tarvoDescontoProducts={discounts.tarvoDescontoProducts}
            firstOrderProducts={firstOrder.data}
            promotionalProductsLength={promotionalProducts.length}
            isCategoryButtonVisible={topCategories.length >= MANY_CATEGORIES}
            handleCategoryPress={(category) => openCategory(place, category ?? null)}
          />
          <AfterFirstScreen>
            {promotionalProducts.length === 0 && (
              <PlaceListEmptyComponent
                isCategoriesLoading={promotions.isLoading}
                isTarvoDescontoLoading={discounts.tarvoDescontoProductsLoading || firstOrder.loading}
              />
            )}
            <View style={styles.promotions}>
              {promotionalProducts.map((product, index) => (
                <Produto
                  key={product._id}
                  produto={product}
                  place={place}
                  hasLineAbove={index > 0}
                  onPress={() => openPromotion(place, product, index + 1)}
                />
              ))}
            </View>
            <PlaceProfileFoodCategories
              categories={topCategories}
              hasFailed={categories.isError || promotions.isError}
              isListEmpty={
                categories.isSuccess && promotions.isSuccess && topCategories.length + promotionalProducts.length === 0
              }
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

const styles = StyleSheet.create({
  promotions: { backgroundColor: colors.white },
  content: { paddingBottom: CART_BUTTON_AREA },
});
