import { StyleSheet, View } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import { AnalyticsAdapter } from '@/services/analytics';
import { navigate } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { SidewaysStrip } from '../header/SidewaysStrip';
import { StripSkeleton } from '../header/StripSkeleton';
import { CATEGORY_NAME_HEIGHT, CATEGORY_SIZE, CategoryTile } from './CategoryTile';
import { handleCategoryPress } from './categoryPress';
import { useRippleAnimation } from './useRippleAnimation';

export function AppCategoriesCarousel() {
  const dispatch = useAppDispatch();
  const categories = useAppSelector(({ places }) => places.placesCategoriasList);
  const isLoading = useAppSelector(({ places }) => places.placesCategoriasLoading);
  const animation = useRippleAnimation();

  const handleSeeAllCategoriesPress = () => {
    navigate(Routes.appCategories, { categories });
    AnalyticsAdapter.registerEventOnDatabase('CLICK_SEE_ALL_APP_CATEGORIES');
  };

  if (categories.length === 0) {
    return isLoading ? <StripSkeleton nameHeight={CATEGORY_NAME_HEIGHT} /> : null;
  }
  return (
    <SidewaysStrip>
      <Touchable onPress={handleSeeAllCategoriesPress} style={styles.seeAll}>
        <View style={styles.seeAllBox}>
          <Icon set="fontAwesome" name="bars" size={normalizeWidPx(26)} color={colors.brand20} />
        </View>
        <Text look="tiny" style={styles.seeAllText}>
          ver tudo
        </Text>
      </Touchable>
      {categories.map((category, index) => (
        <CategoryTile
          key={category.key}
          category={category}
          animation={animation}
          onPress={() => dispatch(handleCategoryPress(category, index + 1))}
        />
      ))}
    </SidewaysStrip>
  );
}

const styles = StyleSheet.create({
  seeAll: { alignItems: 'center', width: normalizeWidPx(50) },
  seeAllBox: { justifyContent: 'center', height: CATEGORY_SIZE },
  seeAllText: {
    lineHeight: CATEGORY_NAME_HEIGHT,
  },
});
