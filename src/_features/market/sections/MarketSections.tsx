import type { ComponentProps, ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { ReloadLine } from '@/_components';
import { CART_BUTTON_AREA } from '@/_features/place/header/PlaceCartButton';
import { PlaceListEmptyComponent } from '@/_features/place/header/PlaceListEmptyComponent';
import { getPlaceLayout } from '@/catalogue/placeLayout';
import { ENUM_PRODUCT_VIEW_SOURCE, useProductNavigation } from '@/catalogue/products/productNavigation';
import { colors, PAGE_EDGE } from '@/config/theme';
import type { PlaceCategory, PlaceProduct, PlaceRecord } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { PLACE_MARKET } from '@/services/requests';
import { useAppSelector } from '@/store';
import { navigateToCategory, navigateToCategoryProducts, navigateToSeeAllCategories } from '../marketNavigation';
import type { usePlaceMarketGetCategories } from '../queries/sections';
import { ListMenu } from './ListMenu';
import { PlaceMarketCategorySection, SECTION_HEIGHT } from './PlaceMarketCategorySection';

type MarketSectionsProps = Pick<
  ComponentProps<typeof ListMenu<PlaceCategory>>,
  'onScroll' | 'refreshControl' | 'onEndInSight'
> & {
  place: PlaceRecord;
  sections: ReturnType<typeof usePlaceMarketGetCategories>;
  areDiscountsLoading: boolean;
  /** The row of discounts makes the header higher. */
  hasDiscounts: boolean;
  header: ReactElement;
};

/** A market's catalogue as one long list of its categories, with a menu to jump between them. */
export function MarketSections({
  place,
  sections,
  areDiscountsLoading,
  hasDiscounts,
  header,
  ...list
}: MarketSectionsProps) {
  const { categories, categoriesLoading, categoriesError, getPlaceMarketCategories } = sections;
  const userHint = useAppSelector(({ auth }) => auth.usuario?.hints?.placeLayout);
  const { navigateToProduct } = useProductNavigation();

  const openProduct = ({ _id, title }: PlaceCategory, product: PlaceProduct, position: number) =>
    navigateToProduct({
      params: {
        product,
        place,
        viewPosition: position,
        categoryId: _id,
        categoryName: title,
        viewSource: ENUM_PRODUCT_VIEW_SOURCE.PLACE_PROFILE,
        viewAux: title,
      },
      location: `Place Categoria ${title}`,
      positionInList: position,
      listType: 'Place Categoria',
      listName: title,
    });

  const seeMore = (section: PlaceCategory) => {
    const { isUniqueBaseActive, hints } = place;
    AnalyticsAdapter.registerEventOnDatabase('CLICK_PLACE_SEE_MORE_CATEGORIES', {
      categoryId: section._id,
      viewSource: 'PLACE',
      viewAux: section.title.toUpperCase(),
      layout: getPlaceLayout({ userHint, isUniqueBaseActive, placeLayout: hints?.layout }).layout,
    });
    // The server knows no category of promotions, so their products are handed on.
    const isPromotions = section._id === PLACE_MARKET.PROMOTION_SECTION_ID;
    if (section.sizeCategoryTree !== 0) navigateToCategory(section, place);
    else navigateToCategoryProducts(section, place, isPromotions ? section.data : undefined);
  };

  return (
    <ListMenu
      {...list}
      items={categories}
      rowHeight={SECTION_HEIGHT}
      rowStyle={styles.row}
      rowsStyle={styles.ground}
      renderItem={(category) => (
        <PlaceMarketCategorySection category={category} onPressProduct={openProduct} onPressSeeMore={seeMore} />
      )}
      menuHeaderVisibilityOffset={hasDiscounts ? 310 : 265}
      seeAllItemsTitle="ver todas as categorias"
      handleSeeAllItemsPress={() => navigateToSeeAllCategories(categories, place)}
      ListHeaderComponent={() => header}
      ListEmptyComponent={() =>
        categoriesError ? (
          <ReloadLine
            text="Não foi possível carregar os produtos."
            onReload={getPlaceMarketCategories}
            style={styles.failure}
          />
        ) : (
          <PlaceListEmptyComponent
            isCategoriesLoading={categoriesLoading}
            isTarvoDescontoLoading={areDiscountsLoading}
          />
        )
      }
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  row: { backgroundColor: colors.white },
  ground: { backgroundColor: colors.white },
  failure: { paddingHorizontal: PAGE_EDGE, backgroundColor: colors.white },
  content: { paddingBottom: CART_BUTTON_AREA },
});
