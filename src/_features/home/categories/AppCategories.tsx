import { StyleSheet } from 'react-native';
import { PageWrapper } from '@/_components';
import { normalizeWidPx } from '@/config/theme';
import { useRouteParams } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { useAppDispatch } from '@/store';
import { CategoryCard } from './CategoryCard';
import { handleCategoryPress } from './categoryPress';
import { useRippleAnimation } from './useRippleAnimation';

/** All categories that the home's strip scrolls through. */
export function AppCategories() {
  const { categories } = useRouteParams(Routes.appCategories);
  const dispatch = useAppDispatch();
  const animation = useRippleAnimation();
  return (
    <PageWrapper barTitle="Categorias" chevronDirection="left" scrollable contentStyle={styles.content}>
      {categories.map((category, index) => (
        <CategoryCard
          key={category.key}
          category={category}
          animation={animation}
          onPress={() => dispatch(handleCategoryPress(category, index + 1))}
        />
      ))}
    </PageWrapper>
  );
}

const styles = StyleSheet.create({
  content: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    alignContent: 'flex-start',
    rowGap: normalizeWidPx(16),
    paddingHorizontal: 16,
    paddingVertical: normalizeWidPx(20),
  },
});
