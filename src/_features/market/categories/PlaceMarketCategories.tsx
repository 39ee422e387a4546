import { StyleSheet } from 'react-native';
import { PageWrapper, Text } from '@/_components';
import { PlaceNavigationBar } from '@/_features/place/header/PlaceNavigationBar';
import { getPlaceLayout } from '@/catalogue/placeLayout';
import { RowWindow } from '@/catalogue/rowWindow/RowWindow';
import { normalizeWidPx, PAGE_EDGE, WIDTH_SCREEN } from '@/config/theme';
import { useRouteParams } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { useAppSelector } from '@/store';
import { leaveToMarket, navigateToCategoryOrCategoryProducts } from '../marketNavigation';
import { CATEGORY_ITEM_HEIGHT, CATEGORY_ITEM_WIDTH, CategoryItem } from './CategoryItem';
import { ENUM_PLACE_CATEGORY_VIEW_SOURCE } from './categoryPress';

/** All categories of a market. */
export function PlaceMarketCategories() {
  const { categories, place } = useRouteParams(Routes.placeMarketCategories);
  const userHint = useAppSelector(({ auth }) => auth.usuario?.hints?.placeLayout);
  const { isUniqueBaseActive, hints } = place;
  const { layout } = getPlaceLayout({ userHint, isUniqueBaseActive, placeLayout: hints?.layout });
  const promotions = categories.findIndex(({ title }) => title === 'PROMOÇÃO');
  return (
    <PageWrapper
      customNavigationBar={
        <PlaceNavigationBar place={place} title="Categorias" isTitleAlwaysVisible goBack={leaveToMarket} />
      }
    >
      <RowWindow
        items={categories.filter((_, index) => index !== promotions)}
        columns={COLUMNS}
        rowHeight={CATEGORY_ITEM_HEIGHT + ROW_GAP}
        rowStyle={styles.row}
        ListHeaderComponent={() => (
          <Text role="heading" look="title" color="brand20" style={styles.heading}>
            todas as categorias
          </Text>
        )}
        renderItem={(category, index) => (
          <CategoryItem
            category={category}
            onPress={(pressed) => navigateToCategoryOrCategoryProducts(pressed, place)}
            layout={layout}
            viewSource={ENUM_PLACE_CATEGORY_VIEW_SOURCE.PLACE_SUBCATEGORIES}
            viewPosition={index + 1}
          />
        )}
      />
    </PageWrapper>
  );
}

const COLUMNS = 3;
const MARGIN = normalizeWidPx(8);
const ROW_GAP = normalizeWidPx(26);

const styles = StyleSheet.create({
  heading: { paddingTop: normalizeWidPx(16), paddingBottom: normalizeWidPx(8), paddingHorizontal: PAGE_EDGE },
  row: {
    alignItems: 'flex-start',
    // Two categories in the last row stand under the first two columns.
    gap: (WIDTH_SCREEN - 2 * MARGIN - COLUMNS * CATEGORY_ITEM_WIDTH) / (COLUMNS - 1),
    paddingHorizontal: MARGIN,
  },
});
