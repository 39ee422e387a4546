import { useEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import { BackNavigationBar, GeneralError, RefreshControl } from '@/_components';
import { SoldOutNotice } from '@/_features/delivery/SoldOutNotice';
import { PlaceBackgroundImage } from '@/_features/place/header/PlaceBackgroundImage';
import { CARD_TOP } from '@/_features/place/header/PlaceCard';
import { PlaceCartButton } from '@/_features/place/header/PlaceCartButton';
import { PlaceFlatListHeader } from '@/_features/place/header/PlaceFlatListHeader';
import { PlaceNavigationBar, type PlaceNavigationBarHandle } from '@/_features/place/header/PlaceNavigationBar';
import { PlaceSkeleton } from '@/_features/place/header/PlaceSkeleton';
import { PlaceModals } from '@/_features/place/PlaceModals';
import { useGetPlace } from '@/_features/place/queries/place';
import { useGetPlaceTarvoDesconto, useGetProductsWithFirstOrderByPlace } from '@/_features/place/queries/placeProducts';
import { getPlaceLayout } from '@/catalogue/placeLayout';
import { useGetProductsByTag } from '@/catalogue/products/productsByTag';
import { colors } from '@/config/theme';
import type { PlaceRecord } from '@/records';
import appEventBus, { TD_EVENTS } from '@/services/events';
import type { PlaceProfileParams } from '@/services/navigation/routeParams';
import { useAppDispatch, useAppSelector } from '@/store';
import { getCarrinho } from '@/store/actions/cartActions';
import { eventFailureText, sendError } from '@/store/actions/errorActions';
import { branchLinkFoiFechadoTelaInicial } from '@/store/actions/notices/deepLinks';
import { MarketCategories } from './categories/MarketCategories';
import { PlaceUniqueBaseCes } from './PlaceUniqueBaseCes';
import { useCategoryGrid, useExclusiveCategories } from './queries/placeCategories';
import { useGetPlacePromotionalProducts } from './queries/promotions';
import { usePlaceMarketGetCategories } from './queries/sections';
import { MarketSections } from './sections/MarketSections';

/** Between the place's name and its card. */
const OVER_COVER = CARD_TOP - 26;

/** The person has seen the whole page; one that is still empty has no end to reach. */
const handleEndReached = () => appEventBus.emit(TD_EVENTS.UNIQUE_BASE_CES);

/** The catalogue of a market, in sections or as a grid of categories. */
export function PlaceMarket({ params }: { params: PlaceProfileParams }) {
  const dispatch = useAppDispatch();
  const placeId = params.place._id;
  const userHint = useAppSelector(({ auth }) => auth.usuario?.hints?.placeLayout);
  const isGuest = useAppSelector(({ auth }) => auth.visitanteLogado);
  const { isNewUniqueBaseLayout: isGrid } = getPlaceLayout({
    userHint,
    isUniqueBaseActive: params.place.isUniqueBaseActive,
    placeLayout: params.place.hints?.layout,
  });

  const { place, placeLoading, placeError, getPlace } = useGetPlace({ placeId, ...params });
  const discounts = useGetPlaceTarvoDesconto(placeId);
  const mostPurchased = useGetProductsByTag(
    { requestName: 'productsFromLastOrders', placeId, limit: 5 },
    { enabled: !isGuest },
  );
  const sections = usePlaceMarketGetCategories({ placeId, enabled: !isGrid });
  const promotions = useGetPlacePromotionalProducts({ placeId }, { enabled: isGrid });
  const grid = useCategoryGrid(placeId, { enabled: isGrid });
  const exclusive = useExclusiveCategories(placeId, { enabled: isGrid });
  const firstOrder = useGetProductsWithFirstOrderByPlace(placeId);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const [isPulledDown, setIsPulledDown] = useState(false);
  const bar = useRef<PlaceNavigationBarHandle>(null);

  useEffect(() => {
    dispatch(getCarrinho(placeId));
    // Whoever came by a link has looked at a spinner over the whole screen until now.
    dispatch(branchLinkFoiFechadoTelaInicial());
  }, []);

  const reload = () =>
    Promise.all([
      getPlace(),
      discounts.getPlaceTarvoDescontoProducts(),
      firstOrder.getProductsWithFirstOrderByPlace(),
      mostPurchased.refetch(),
      ...(isGrid ? [grid.refetch(), exclusive.refetch(), promotions.refetch()] : [sections.getPlaceMarketCategories()]),
    ]);

  const handleRefresh = async () => {
    setIsRefreshing(true);
    try {
      await reload();
    } catch (failure) {
      dispatch(sendError(eventFailureText('PlaceMarket.handleRefresh()', failure), 76));
    }
    setIsRefreshing(false);
  };

  const handleScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    setIsPulledDown(event.nativeEvent.contentOffset.y < 0);
    bar.current?.handleScroll(event);
  };

  const catalogue = (shown: PlaceRecord) => {
    const header = {
      place: shown,
      showPlaceInfoButton: !isPulledDown,
      tarvoDescontoProducts: discounts.tarvoDescontoProducts,
      firstOrderProducts: firstOrder.data,
      productsFromLastOrders: mostPurchased.data?.pages.flat(),
    };
    const list = {
      place: shown,
      areDiscountsLoading: discounts.tarvoDescontoProductsLoading || firstOrder.loading,
      onScroll: handleScroll,
      refreshControl: (
        <RefreshControl
          refreshing={isRefreshing}
          onRefresh={handleRefresh}
          progressViewOffset={OVER_COVER}
          tintColor={colors.white}
        />
      ),
    };
    return isGrid ? (
      <MarketCategories
        {...list}
        grid={grid}
        onEndReached={handleEndReached}
        header={
          <PlaceFlatListHeader
            {...header}
            promotionalProducts={promotions.data}
            exclusiveCategories={exclusive.categories}
          />
        }
      />
    ) : (
      <MarketSections
        {...list}
        sections={sections}
        hasDiscounts={discounts.tarvoDescontoProducts.length > 0}
        onEndReached={handleEndReached}
        header={<PlaceFlatListHeader {...header} categories={sections.categories} />}
      />
    );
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
        <PlaceNavigationBar ref={bar} goBack={params.goBack} place={place} />
        {catalogue(place)}
        <PlaceCartButton place={place} />
        <PlaceModals place={place} />
        <PlaceUniqueBaseCes placeMetric={place.metric} />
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

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.white } });
