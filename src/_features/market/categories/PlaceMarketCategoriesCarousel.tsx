import { StyleSheet, View } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { ENUM_PLACE_LAYOUT, type PlaceLayout } from '@/catalogue/placeLayout';
import { Strip } from '@/catalogue/rowWindow/Strip';
import { colors, normalizeWidPx } from '@/config/theme';
import type { PlaceCategory, PlaceRecord } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { PLACE_MARKET } from '@/services/requests';
import { useAppSelector } from '@/store';
import { navigateToCategoryOrCategoryProducts, navigateToSeeAllCategories } from '../marketNavigation';
import { CATEGORY_TITLE_LINE, CategoryItem } from './CategoryItem';
import { ENUM_PLACE_CATEGORY_VIEW_SOURCE } from './categoryPress';

type PlaceMarketCategoriesCarouselProps = {
  /** The first one may be the section of the promotions, which gets no entry here. */
  categories: PlaceCategory[];
  placeLayout: PlaceLayout;
  place: PlaceRecord;
};

/** A market's categories in a row, after the way to all of them. */
export function PlaceMarketCategoriesCarousel({ categories, placeLayout, place }: PlaceMarketCategoriesCarouselProps) {
  const address = useAppSelector(({ location }) => location.destinoEntrega);
  const shown = categories.filter(({ _id }) => _id !== PLACE_MARKET.PROMOTION_SECTION_ID);
  // Positions count the section of the promotions too.
  const firstPosition = categories.length - shown.length + 1;

  const seeAll = () => {
    navigateToSeeAllCategories(categories, place);
    AnalyticsAdapter.registerEventOnDatabase('PLACE_CLICK_SEE_ALL_CATEGORIES', {
      municipioId: address?.municipioId ?? '',
      municipio: address?.municipio?.nome ?? '',
      clickSource: 'PLACE',
      viewAux: 'BODY',
      layout: ENUM_PLACE_LAYOUT.UNIQUE_BASE_A,
    });
  };

  return (
    <Strip
      items={shown}
      itemWidth={ENTRY_WIDTH}
      style={styles.strip}
      first={
        <Touchable onPress={seeAll} style={styles.entry}>
          <View style={styles.circle}>
            <Icon set="fontAwesome" name="bars" size={normalizeWidPx(26)} color={colors.brand20} />
          </View>
          <Text look="label" style={styles.text}>
            categorias
          </Text>
        </Touchable>
      }
      renderItem={(category, index) => (
        <CategoryItem
          category={category}
          onPress={(pressed) => navigateToCategoryOrCategoryProducts(pressed, place)}
          numberOfLines={2}
          categoryImageSize={CIRCLE}
          layout={placeLayout}
          viewSource={ENUM_PLACE_CATEGORY_VIEW_SOURCE.PLACE_HOME}
          viewPosition={firstPosition + index}
          style={styles.entry}
        />
      )}
    />
  );
}

const ENTRY_WIDTH = 90;
const CIRCLE = 60;

const styles = StyleSheet.create({
  strip: { flexGrow: 0, paddingVertical: normalizeWidPx(8) },
  entry: { alignItems: 'center', gap: normalizeWidPx(6), width: ENTRY_WIDTH, paddingHorizontal: 4 },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: CIRCLE / 2,
    borderWidth: StyleSheet.hairlineWidth * 3,
    borderColor: colors.placeholder,
  },
  text: { lineHeight: CATEGORY_TITLE_LINE },
});
