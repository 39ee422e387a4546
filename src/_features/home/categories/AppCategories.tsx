import type { RouteProp } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { PageWrapper } from '@/_components';
import { normalizeWidPx } from '@/config/theme';
import type { AppCategory } from '@/records';
import { useAppDispatch } from '@/store';
import { CategoryCard } from './CategoryCard';
import { handleCategoryPress } from './categoryPress';
import { useRippleAnimation } from './useRippleAnimation';

type AppCategoriesProps = { route: RouteProp<{ appCategories: { categories: AppCategory[] } }> };

/** All categories that the home's strip scrolls through. */
export function AppCategories({ route }: AppCategoriesProps) {
  const dispatch = useAppDispatch();
  const animation = useRippleAnimation();
  return (
    <PageWrapper barTitle="Categorias" chevronDirection="left" scrollable contentStyle={styles.content}>
      {route.params.categories.map((category, index) => (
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
