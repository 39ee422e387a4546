import { PlaceFlatListHeader } from '@/_features/place/header/PlaceFlatListHeader';
import { PlacePage, type PlacePageList } from '@/_features/place/PlacePage';
import { useGetPlaceTarvoDesconto, useGetProductsWithFirstOrderByPlace } from '@/_features/place/queries/placeProducts';
import { getPlaceLayout } from '@/catalogue/placeLayout';
import { useGetProductsByTag } from '@/catalogue/products/productsByTag';
import type { PlaceRecord } from '@/records';
import appEventBus, { TD_EVENTS } from '@/services/events';
import type { PlaceProfileParams } from '@/services/navigation/routeParams';
import { useAppSelector } from '@/store';
import { MarketCategories } from './categories/MarketCategories';
import { PlaceUniqueBaseCes } from './PlaceUniqueBaseCes';
import { useMarketCategories } from './queries/placeCategories';
import { useGetPlacePromotionalProducts } from './queries/promotions';
import { usePlaceMarketGetCategories } from './queries/sections';
import { MarketSections } from './sections/MarketSections';

/** Tells that the person has seen the whole page. */
const askForSurvey = () => appEventBus.emit(TD_EVENTS.UNIQUE_BASE_CES);

/** The catalogue of a market, in sections or as a grid of categories. */
export function PlaceMarket({ params }: { params: PlaceProfileParams }) {
  const placeId = params.place._id;
  const userHint = useAppSelector(({ auth }) => auth.usuario?.hints?.placeLayout);
  const isGuest = useAppSelector(({ auth }) => auth.visitanteLogado);
  const { isNewUniqueBaseLayout: isGrid } = getPlaceLayout({
    userHint,
    isUniqueBaseActive: params.place.isUniqueBaseActive,
    placeLayout: params.place.hints?.layout,
  });

  const discounts = useGetPlaceTarvoDesconto(placeId);
  const mostPurchased = useGetProductsByTag(
    { requestName: 'productsFromLastOrders', placeId, limit: 5 },
    { enabled: !isGuest },
  );
  const sections = usePlaceMarketGetCategories({ placeId, enabled: !isGrid });
  const promotions = useGetPlacePromotionalProducts({ placeId }, { enabled: isGrid });
  const { grid, exclusive } = useMarketCategories(placeId, { enabled: isGrid });
  const firstOrder = useGetProductsWithFirstOrderByPlace(placeId);

  const reloadLayout = () =>
    Promise.all([
      discounts.getPlaceTarvoDescontoProducts(),
      firstOrder.getProductsWithFirstOrderByPlace(),
      !isGuest && mostPurchased.refetch(),
      ...(isGrid ? [grid.reload(), promotions.refetch()] : [sections.getPlaceMarketCategories()]),
    ]);

  const catalogue = (
    place: PlaceRecord,
    { showPlaceInfoButton, refreshFailure, canMove, ...scroll }: PlacePageList,
  ) => {
    const header = {
      place,
      showPlaceInfoButton,
      refreshFailure,
      canMove:
        canMove ||
        // After a failure the exclusive categories are loaded when the person asks for that, and so expects them.
        exclusive.errorUpdateCount > 0 ||
        (isGrid ? grid.categories : sections.categories).length === 0,
      tarvoDescontoProducts: discounts.tarvoDescontoProducts,
      firstOrderProducts: firstOrder.data,
      productsFromLastOrders: mostPurchased.data?.pages.flat(),
    };
    const list = {
      ...scroll,
      place,
      areDiscountsLoading: discounts.tarvoDescontoProductsLoading || firstOrder.loading,
    };
    return isGrid ? (
      <MarketCategories
        {...list}
        grid={grid}
        onEndInSight={askForSurvey}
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
        onEndInSight={askForSurvey}
        header={<PlaceFlatListHeader {...header} categories={sections.categories} />}
      />
    );
  };

  const isLayoutLoading =
    discounts.tarvoDescontoProductsLoading ||
    firstOrder.loading ||
    mostPurchased.isLoading ||
    (isGrid ? promotions.isLoading || exclusive.isLoading : sections.categoriesLoading);

  const isLayoutIncomplete =
    discounts.tarvoDescontoProductsError ||
    firstOrder.error ||
    mostPurchased.isError ||
    // If the grid has failed too, the line in its place loads both again.
    (isGrid ? promotions.isError || (exclusive.isError && !grid.isError) : sections.arePromotionsMissing);

  return (
    <PlacePage
      params={params}
      isLayoutLoading={isLayoutLoading}
      isLayoutIncomplete={isLayoutIncomplete}
      reloadLayout={reloadLayout}
      refreshStep="PlaceMarket.handleRefresh()"
    >
      {(place, list) => (
        <>
          {catalogue(place, list)}
          <PlaceUniqueBaseCes placeMetric={place.metric} />
        </>
      )}
    </PlacePage>
  );
}
