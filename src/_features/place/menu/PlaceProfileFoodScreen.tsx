import { type ReactNode, useDeferredValue, useEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet, View } from 'react-native';
import { BackNavigationBar, GeneralError, RefreshControl } from '@/_components';
import { SoldOutNotice } from '@/_features/delivery/SoldOutNotice';
import { ENUM_PRODUCT_VIEW_SOURCE, useProductNavigation } from '@/catalogue/products/productNavigation';
import { useGetProductsByTag } from '@/catalogue/products/productsByTag';
import { colors } from '@/config/theme';
import type { PlaceProduct, ProductCategory } from '@/records';
import { logFirebaseEvent } from '@/services/analytics';
import { navigate } from '@/services/navigation';
import type { PlaceProfileParams } from '@/services/navigation/routeParams';
import { Routes } from '@/services/navigation/routes';
import { useAppDispatch } from '@/store';
import { getCarrinho } from '@/store/actions/cartActions';
import { eventFailureText, sendError } from '@/store/actions/errorActions';
import { branchLinkFoiFechadoTelaInicial } from '@/store/actions/notices/deepLinks';
import { PlaceBackgroundImage } from '../header/PlaceBackgroundImage';
import { CARD_TOP } from '../header/PlaceCard';
import { PlaceCartButton } from '../header/PlaceCartButton';
import { PlaceFlatListHeader } from '../header/PlaceFlatListHeader';
import { PlaceListEmptyComponent } from '../header/PlaceListEmptyComponent';
import { PlaceNavigationBar, type PlaceNavigationBarHandle } from '../header/PlaceNavigationBar';
import { PlaceSkeleton } from '../header/PlaceSkeleton';
import { PlaceModals } from '../PlaceModals';
import { categoriesIn, useMenuCategories } from '../queries/menuCategories';
import { useGetPlace } from '../queries/place';
import { useGetPlaceTarvoDesconto, useGetProductsWithFirstOrderByPlace } from '../queries/placeProducts';
import { PlaceProfileFoodCategories } from './PlaceProfileFoodCategories';
import { Produto } from './Produto';

/** From so many top-level categories on they have a screen of their own. */
const MANY_CATEGORIES = 10;

/** Between the place's name and its card. */
const OVER_COVER = CARD_TOP - 26;

/** The menu of a restaurant, and of every place that is not a market. */
export function PlaceProfileFoodScreen({ params }: { params: PlaceProfileParams }) {
  const dispatch = useAppDispatch();
  const placeId = params.place._id;
  const { place, placeLoading, placeError, getPlace } = useGetPlace({ placeId, ...params });
  const categories = useMenuCategories(placeId);
  const topCategories = categoriesIn(null, categories.data);
  const promotions = useGetProductsByTag({ requestName: 'placePromotionalProducts', placeId, limit: 10, offset: 0 });
  const promotionalProducts = promotions.data?.pages[0]?.filter(({ status }) => status !== 'EM_FALTA') ?? [];
  const discounts = useGetPlaceTarvoDesconto(placeId);
  const firstOrder = useGetProductsWithFirstOrderByPlace(placeId);
  const { navigateToProduct } = useProductNavigation();
  const [isRefreshing, setIsRefreshing] = useState(false);
  const [isPulledDown, setIsPulledDown] = useState(false);
  const bar = useRef<PlaceNavigationBarHandle>(null);

  useEffect(() => {
    dispatch(getCarrinho(placeId));
    // Whoever came by a link has looked at a spinner over the whole screen until now.
    dispatch(branchLinkFoiFechadoTelaInicial());
  }, []);

  const reloadMenu = () => Promise.all([categories.refetch(), promotions.refetch()]);
  const reload = () =>
    Promise.all([
      getPlace(),
      reloadMenu(),
      discounts.getPlaceTarvoDescontoProducts(),
      firstOrder.getProductsWithFirstOrderByPlace(),
      dispatch(getCarrinho(placeId)),
    ]);

  const handleRefresh = async () => {
    setIsRefreshing(true);
    try {
      await reload();
    } catch (failure) {
      dispatch(sendError(eventFailureText('PlaceProfileFoodScreen.handleRefresh()', failure), 76));
    }
    setIsRefreshing(false);
  };

  const handleScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    setIsPulledDown(event.nativeEvent.contentOffset.y < 0);
    bar.current?.handleScroll(event);
  };

  const handlePromotionPress = (product: PlaceProduct, viewPosition: number) => {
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

  const handleCategoryPress = (categoria?: ProductCategory) => {
    if (categoria) logFirebaseEvent('click_category', { category: categoria.nome, where: 'Loja' });
    if (!place) return;
    navigate(Routes.placeCategoriaProdutoScreen, {
      categories: categories.data,
      categoria: categoria ?? null,
      place,
    });
  };

  const page = () => {
    if (placeLoading && !isRefreshing) return <PlaceSkeleton place={params.place} handleGoBack={params.goBack} />;
    if (placeError || !place) {
      return (
        <>
          <BackNavigationBar barTitle={params.place.nomeExibicao} chevronDirection="left" />
          <GeneralError buttonText="recarregar" onButtonPress={reload} />
        </>
      );
    }
    return (
      <>
        <PlaceBackgroundImage place={place} />
        <PlaceNavigationBar ref={bar} goBack={params.goBack} place={place} categories={categories.data} />
        <ScrollView
          onScroll={handleScroll}
          scrollEventThrottle={16}
          refreshControl={
            <RefreshControl
              refreshing={isRefreshing}
              onRefresh={handleRefresh}
              progressViewOffset={OVER_COVER}
              tintColor={colors.white}
            />
          }
          contentContainerStyle={styles.content}
        >
          <PlaceFlatListHeader
            place={place}
            showPlaceInfoButton={!isPulledDown}
            tarvoDescontoProducts={discounts.tarvoDescontoProducts}
            firstOrderProducts={firstOrder.data}
            promotionalProductsLength={promotionalProducts.length}
            isCategoryButtonVisible={topCategories.length >= MANY_CATEGORIES}
            handleCategoryPress={handleCategoryPress}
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
                  onPress={() => handlePromotionPress(product, index + 1)}
                />
              ))}
            </View>
            <PlaceProfileFoodCategories
              categories={topCategories}
              hasFailed={categories.isError || promotions.isError}
              isListEmpty={
                categories.isSuccess && promotions.isSuccess && topCategories.length + promotionalProducts.length === 0
              }
              handleCategoryPress={handleCategoryPress}
              onReload={reloadMenu}
            />
          </AfterFirstScreen>
        </ScrollView>
        <PlaceCartButton place={place} />
        <PlaceModals place={place} />
      </>
    );
  };
  return (
    <View style={styles.screen}>
      {page()}
      <SoldOutNotice place={place} />
    </View>
  );
}

/** What lies further down waits until the top of the page and its pictures are under way. */
const AfterFirstScreen = ({ children }: { children: ReactNode }) => useDeferredValue(true, false) && children;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  promotions: { backgroundColor: colors.white },
  // The last row stands clear of the cart button.
  content: { paddingBottom: 80 },
});
