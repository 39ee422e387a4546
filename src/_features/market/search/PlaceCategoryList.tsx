import { StyleSheet } from 'react-native';
import { SectionHeader } from '@/catalogue/SectionHeader';
import { normalizeWidPx } from '@/config/theme';
import type { PlaceRecord } from '@/records';
import { ENUM_PLACE_CATEGORY_VIEW_SOURCE } from '../categories/categoryPress';
import { MarketCategories } from '../categories/MarketCategories';
import { PlaceCategoryExclusiveList } from '../categories/PlaceCategoryExclusiveList';
import { navigateToCategoryOrCategoryProducts } from '../marketNavigation';
import { useMarketCategories } from '../queries/placeCategories';

/** All categories of a market, the exclusive ones first. */
export function PlaceCategoryList({ place }: { place: PlaceRecord }) {
  const { grid, exclusive } = useMarketCategories(place._id);
  return (
    <MarketCategories
      place={place}
      // The grid waits for the exclusive categories above it: arriving later, they would push away what the person is
      // about to press.
      grid={exclusive.isLoading ? { ...grid, categories: [], isFetching: true, isError: false } : grid}
      viewSource={ENUM_PLACE_CATEGORY_VIEW_SOURCE.PLACE_SEE_ALL_CATEGORIES}
      header={
        <>
          <PlaceCategoryExclusiveList
            categories={exclusive.categories}
            placeName={place.nomeExibicao}
            onPress={(category) => navigateToCategoryOrCategoryProducts(category, place)}
          />
          {grid.categories.length > 0 && !exclusive.isLoading && (
            <SectionHeader boldTitle="categorias" style={styles.title} />
          )}
        </>
      }
    />
  );
}

const styles = StyleSheet.create({ title: { paddingVertical: normalizeWidPx(8) } });
