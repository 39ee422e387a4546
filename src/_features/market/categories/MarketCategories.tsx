import type { ComponentProps, ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { NextPage, ReloadLine } from '@/_components';
import { CART_BUTTON_AREA } from '@/_features/place/header/PlaceCartButton';
import { PlaceListEmptyComponent } from '@/_features/place/header/PlaceListEmptyComponent';
import { ENUM_PLACE_LAYOUT } from '@/catalogue/placeLayout';
import { RowWindow } from '@/catalogue/rowWindow/RowWindow';
import { colors, normalizeWidPx, PAGE_EDGE, WIDTH_SCREEN } from '@/config/theme';
import type { PlaceCategory, PlaceRecord } from '@/records';
import { navigateToCategoryOrCategoryProducts } from '../marketNavigation';
import type { useMarketCategories } from '../queries/placeCategories';
import { type CategoryTileProps, ENUM_PLACE_CATEGORY_VIEW_SOURCE } from './categoryPress';
import { PLACE_CATEGORY_CARD_HEIGHT, PLACE_CATEGORY_ITEM_WIDTH, PlaceCategoryCard } from './PlaceCategoryCard';

type MarketCategoriesProps = Pick<
  ComponentProps<typeof RowWindow<PlaceCategory>>,
  'onScroll' | 'refreshControl' | 'onEndInSight'
> & {
  place: PlaceRecord;
  grid: Pick<
    ReturnType<typeof useMarketCategories>['grid'],
    'categories' | 'isFetching' | 'isError' | 'reload' | 'loadMore' | 'nextPage'
  >;
  areDiscountsLoading?: boolean;
  viewSource?: CategoryTileProps['viewSource'];
  header: ReactElement;
};

/** A market's categories as cards, three in a row, page by page. */
export function MarketCategories({
  place,
  grid,
  areDiscountsLoading = false,
  viewSource = ENUM_PLACE_CATEGORY_VIEW_SOURCE.PLACE_HOME,
  header,
  ...list
}: MarketCategoriesProps) {
  const { categories, isFetching, isError, reload, loadMore, nextPage } = grid;
  return (
    <RowWindow
      {...list}
      items={categories}
      columns={COLUMNS}
      rowHeight={PLACE_CATEGORY_CARD_HEIGHT + ROW_GAP}
      rowStyle={styles.row}
      rowsStyle={styles.ground}
      renderItem={(category, index) => (
        <PlaceCategoryCard
          category={category}
          onPress={(pressed) => navigateToCategoryOrCategoryProducts(pressed, place)}
          layout={ENUM_PLACE_LAYOUT.UNIQUE_BASE_B}
          viewPosition={index + 1}
          viewSource={viewSource}
        />
      )}
      onEndReached={loadMore}
      ListHeaderComponent={() => header}
      ListEmptyComponent={() =>
        isError ? (
          <ReloadLine text="Não foi possível carregar as categorias." onReload={reload} style={styles.failure} />
        ) : (
          <PlaceListEmptyComponent isCategoriesLoading={isFetching} isTarvoDescontoLoading={areDiscountsLoading} />
        )
      }
      ListFooterComponent={() => <NextPage {...nextPage} style={[styles.ground, styles.end]} />}
    />
  );
}

const COLUMNS = 3;
const MARGIN = 8;
const ROW_GAP = normalizeWidPx(16);

const styles = StyleSheet.create({
  row: { left: MARGIN, gap: (WIDTH_SCREEN - 2 * MARGIN - COLUMNS * PLACE_CATEGORY_ITEM_WIDTH) / (COLUMNS - 1) },
  failure: { paddingHorizontal: PAGE_EDGE, backgroundColor: colors.white },
  ground: { backgroundColor: colors.white },
  /** The line that loads the rest again stands above the cart button. */
  end: { minHeight: 44 + CART_BUTTON_AREA },
});
