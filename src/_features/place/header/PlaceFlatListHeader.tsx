import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Icon } from '@/_components';
import { ENUM_PLACE_CATEGORY_VIEW_SOURCE } from '@/_features/market/categories/categoryPress';
import { PlaceCategoryExclusiveList } from '@/_features/market/categories/PlaceCategoryExclusiveList';
import { PlaceMarketCategoriesCarousel } from '@/_features/market/categories/PlaceMarketCategoriesCarousel';
import { navigateToCategoryOrCategoryProducts, seeMoreCategories } from '@/_features/market/marketNavigation';
import { MarketSearchRow } from '@/_features/market/search/MarketSearchRow';
import { getPlaceLayout } from '@/catalogue/placeLayout';
import { ProductCarousel } from '@/catalogue/products/ProductCarousel';
import { ENUM_PRODUCT_VIEW_SOURCE } from '@/catalogue/products/productNavigation';
import { SectionHeader } from '@/catalogue/SectionHeader';
import { colors, normalizeWidPx } from '@/config/theme';
import type { PlaceCategory, PlaceProduct, PlaceRecord, ProductCategory } from '@/records';
import { useAppSelector } from '@/store';
import { FidelityCardBanner } from './FidelityCardBanner';
import { greetingName } from './greetingName';
import { LatePart } from './LatePart';
import { PlaceCard } from './PlaceCard';
import { PlaceInfoButton } from './PlaceInfoButton';

type PlaceFlatListHeaderProps = {
  place: PlaceRecord;
  showPlaceInfoButton: boolean;
  /** Stands below the card. */
  refreshFailure?: ReactNode;
  /** A late part may push down what stands below: there is nothing to press yet, or the person waits for that part. */
  canMove: boolean;
  tarvoDescontoProducts?: PlaceProduct[];
  firstOrderProducts?: PlaceProduct[];
  /** What the person bought here before. */
  productsFromLastOrders?: PlaceProduct[];
  promotionalProducts?: PlaceProduct[];
  /** Those of a market that is listed in sections. */
  categories?: PlaceCategory[];
  /** Those of a market that is listed as a grid of categories. */
  exclusiveCategories?: PlaceCategory[];
  /** A food menu with so many categories that their own screen is worth a button. */
  isCategoryButtonVisible?: boolean;
  /** Opens a category of a food menu, or its top level. */
  handleCategoryPress?: (category?: ProductCategory) => void;
};

/** The top of every place's profile. What lies above the card lets the cover show through. */
export function PlaceFlatListHeader({
  place,
  showPlaceInfoButton,
  refreshFailure,
  canMove,
  tarvoDescontoProducts = [],
  firstOrderProducts = [],
  productsFromLastOrders = [],
  promotionalProducts = [],
  categories = [],
  exclusiveCategories = [],
  isCategoryButtonVisible = false,
  handleCategoryPress,
}: PlaceFlatListHeaderProps) {
  const userHint = useAppSelector(({ auth }) => auth.usuario?.hints?.placeLayout);
  const name = useAppSelector(({ auth }) => auth.usuario?.nome);
  const { isUniqueBaseActive, hints, fidelityCard } = place;
  const { layout, isNewUniqueBaseLayout: isGrid } = getPlaceLayout({
    userHint,
    isUniqueBaseActive,
    placeLayout: hints?.layout,
  });
  const carousel = {
    canMove,
    place,
    placeLayout: layout,
    comesFromPlacePage: true,
    isUniqueBaseActive,
    isProductIncrementerVisible: isUniqueBaseActive,
  };
  return (
    <View style={styles.header}>
      {showPlaceInfoButton && <PlaceInfoButton place={place} positionAbsolute />}
      <PlaceCard place={place} />
      <View style={styles.body}>
        <LatePart isReady={Boolean(refreshFailure)} canMove={canMove}>
          {refreshFailure}
        </LatePart>
        {isGrid && <MarketSearchRow place={place} />}
        {fidelityCard && fidelityCard.qtOrdersToReward > 0 && fidelityCard.rewardValue > 0 && (
          <FidelityCardBanner {...fidelityCard} style={styles.fidelity} />
        )}
        {categories.length > 0 && (
          <PlaceMarketCategoriesCarousel categories={categories} place={place} placeLayout={layout} />
        )}
        <LatePart isReady={isCategoryButtonVisible} canMove={canMove}>
          <Button
            textOne="Categorias"
            leftIcon={<Icon name="filter-list" color={colors.white} />}
            onPress={() => handleCategoryPress?.()}
            style={styles.categories}
          />
        </LatePart>
        <LateCarousel
          {...carousel}
          products={productsFromLastOrders}
          boldTitle={name ? `vai pedir o de sempre, ${greetingName(name)}?` : 'vai pedir o de sempre?'}
          listName="Peça novamente"
          listType={ENUM_PRODUCT_VIEW_SOURCE.PLACE_PECA_NOVAMENTE}
          clickSourceList="PEÇA_NOVAMENTE"
          requestName="productsFromLastOrders"
          isSeeMoreVisible={productsFromLastOrders.length >= 5}
        />
        <LateCarousel
          {...carousel}
          products={firstOrderProducts}
          boldTitle="desconto"
          regularTitle="no primeiro pedido"
          listName="Primeira Compra"
          listType={ENUM_PRODUCT_VIEW_SOURCE.PLACE_PRIMEIRA_COMPRA}
          clickSourceList="PRIMEIRA_COMPRA"
        />
        <LateCarousel
          {...carousel}
          products={tarvoDescontoProducts}
          boldTitle="tarvo"
          regularTitle="desconto"
          listName="Tarvo Desconto"
          listType={ENUM_PRODUCT_VIEW_SOURCE.PLACE_TARVO_DESCONTO}
          clickSourceList="TARVO_DESCONTO"
        />
        <LateCarousel
          {...carousel}
          products={promotionalProducts}
          boldTitle="promoções"
          listName="Promoção"
          listType={ENUM_PRODUCT_VIEW_SOURCE.PLACE_PROFILE}
          clickSourceList="PLACE_PROFILE"
          requestName="placePromotionalProducts"
          viewAux="PLACE_PROMOCAO"
        />
        {isGrid && (
          <>
            <LatePart isReady={exclusiveCategories.length > 0} canMove={canMove}>
              <PlaceCategoryExclusiveList
                categories={exclusiveCategories}
                placeName={place.nomeExibicao}
                viewSource={ENUM_PLACE_CATEGORY_VIEW_SOURCE.PLACE_HOME_EXCLUSIVE}
                onPress={(category) => navigateToCategoryOrCategoryProducts(category, place)}
              />
            </LatePart>
            <SectionHeader boldTitle="categorias" onMorePress={() => seeMoreCategories(place)} style={styles.title} />
          </>
        )}
      </View>
    </View>
  );
}

type LateCarouselProps = ComponentProps<typeof ProductCarousel> & { canMove: boolean };

const LateCarousel = ({ canMove, ...carousel }: LateCarouselProps) => (
  <LatePart isReady={carousel.products.length > 0} canMove={canMove}>
    <ProductCarousel {...carousel} />
  </LatePart>
);

const styles = StyleSheet.create({
  // The card's shadow falls on whatever follows.
  header: { zIndex: 1 },
  body: { paddingTop: normalizeWidPx(8), backgroundColor: colors.white },
  fidelity: { margin: normalizeWidPx(16) },
  categories: {
    alignSelf: 'flex-end',
    height: 44,
    marginVertical: normalizeWidPx(8),
    marginRight: normalizeWidPx(16),
    paddingHorizontal: normalizeWidPx(8),
  },
  title: { paddingVertical: normalizeWidPx(8) },
});
