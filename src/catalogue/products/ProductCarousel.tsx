import { ScrollView, StyleSheet, View } from 'react-native';
import { normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import type { PlaceProduct } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { useIsScreenDrawn } from '@/services/hooks';
import { navigate } from '@/services/navigation';
import type { PlaceRef, ProductsListSource } from '@/services/navigation/routeParams';
import { ROOT_ROUTES, Routes } from '@/services/navigation/routes';
import { useNavigateToPlace } from '@/services/navigation/useNavigateToPlace';
import { MoreTile, SectionHeader } from '../SectionHeader';
import { ProductCard } from './ProductCard';
import { type ProductNavigationMethod, useProductNavigation } from './productNavigation';

type ProductCarouselProps = {
  products: PlaceProduct[];
  boldTitle: string;
  regularTitle?: string;
  subtitle?: string;
  /** Where the whole list comes from, when it can be loaded or has pages. */
  requestName?: ProductsListSource;
  /** Identity of the list. */
  clickSourceList: string;
  /** Its name for people: the title of the whole list. */
  listName: string;
  listType?: string;
  /** The layout of the place's page, where the strip stands on one. */
  placeLayout?: string;
  viewAux?: string;
  /** The strip is on a place's page: its products open directly. Elsewhere they open by way of their place's page. */
  comesFromPlacePage?: boolean;
  /** The place of products that do not name one. */
  place?: PlaceRef;
  navigationMethod?: ProductNavigationMethod;
  isProductIncrementerVisible?: boolean;
  /** Offers the whole list however short it is. */
  isSeeMoreVisible?: boolean;
  /** "ver mais" loads the whole list anew, in place of handing on these products. */
  refetchOnSeeMore?: boolean;
  isUniqueBaseActive?: boolean;
  /** The view around has the page's padding: the strip reaches the screen's edge all the same. */
  noPadding?: boolean;
};

const MOST_TILES = 15;
/** So many tiles fit on the screen: they are drawn first. */
const FITTING = 4;

/** A titled strip with the first products of a list, and the way to all of them. */
export function ProductCarousel({
  products,
  boldTitle,
  regularTitle,
  subtitle,
  requestName,
  clickSourceList,
  listName,
  listType,
  placeLayout,
  viewAux,
  comesFromPlacePage = false,
  place,
  navigationMethod,
  isProductIncrementerVisible,
  isSeeMoreVisible = false,
  refetchOnSeeMore = false,
  isUniqueBaseActive = false,
  noPadding = false,
}: ProductCarouselProps) {
  const { navigateToProduct } = useProductNavigation(navigationMethod);
  const { navigateToPlace } = useNavigateToPlace();
  const isWhole = useIsScreenDrawn();
  if (products.length === 0) return null;

  const openList = () => {
    AnalyticsAdapter.registerEventOnDatabase('CLICK_SEE_MORE_PRODUCTS', { viewSource: listType, viewAux, placeLayout });
    navigate(ROOT_ROUTES.MAIN, {
      screen: Routes.productsList,
      params: {
        products: refetchOnSeeMore ? [] : products,
        list: { listName, subtitle, requestName, listType, clickSourceList },
        comesFromPlacePage,
        isUniqueBaseActive,
        place,
        viewAux,
      },
    });
  };

  const openProduct = (product: PlaceProduct, position: number) => {
    const list = { listName, clickSourceList, listType: listType || listName, positionInList: position };
    const productPlace = product.place ?? place;
    const found = { place: productPlace, product, viewSource: listType, viewPosition: position };
    if (comesFromPlacePage) {
      const isProductSuggested = clickSourceList === 'PRODUTOS_SUGERIDOS';
      navigateToProduct({ ...list, params: { ...found, isProductSuggested, viewAux } });
    } else if (productPlace) {
      navigateToPlace({ ...found, ...list, place: productPlace, viewAux: viewAux || product._id });
    }
  };

  return (
    <View style={[styles.carousel, noPadding && styles.toEdge]}>
      <SectionHeader
        boldTitle={boldTitle}
        regularTitle={regularTitle}
        subtitle={subtitle}
        onMorePress={isSeeMoreVisible || products.length >= MOST_TILES ? openList : undefined}
      />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
        {products.slice(0, isWhole ? MOST_TILES : FITTING).map((product, index) => (
          <ProductCard
            key={clickSourceList + product._id + index}
            product={product}
            index={index}
            onPress={openProduct}
            isPlaceInfoVisible={!comesFromPlacePage}
            isIncrementerVisible={isProductIncrementerVisible}
            analytics={{ location: listName, viewSource: listType, viewAux: viewAux ?? '', viewPosition: index + 1 }}
          />
        ))}
        {isWhole && products.length > MOST_TILES && <MoreTile onPress={openList} />}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  carousel: { gap: normalizeWidPx(10), paddingVertical: normalizeWidPx(8) },
  strip: { gap: normalizeWidPx(10), paddingHorizontal: PAGE_EDGE },
  toEdge: { marginHorizontal: -PAGE_EDGE },
});
