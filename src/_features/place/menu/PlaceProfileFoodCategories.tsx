import { StyleSheet, View } from 'react-native';
import { ReloadLine, Text } from '@/_components';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import type { ProductCategory } from '@/records';
import { PlaceCategoriesList } from './PlaceCategoriesList';

type PlaceProfileFoodCategoriesProps = {
  categories: ProductCategory[];
  /** The place has said that it sells nothing yet. */
  isListEmpty: boolean;
  /** Some of the menu did not arrive. */
  hasFailed: boolean;
  handleCategoryPress: (category: ProductCategory) => void;
  onReload: () => void;
};

/** The menu's top level, below everything else on a food place's page. */
export const PlaceProfileFoodCategories = ({
  categories,
  isListEmpty,
  hasFailed,
  handleCategoryPress,
  onReload,
}: PlaceProfileFoodCategoriesProps) => (
  <View style={styles.block}>
    <Text look="title" accessibilityRole="header" style={styles.title}>
      CATEGORIAS
    </Text>
    <PlaceCategoriesList categorias={categories} onCategoriaSelect={handleCategoryPress} />
    {hasFailed && (
      <ReloadLine text="Não foi possível carregar todo o cardápio." onReload={onReload} style={styles.failure} />
    )}
    {isListEmpty && <Text style={styles.empty}>Novidades em breve!</Text>}
  </View>
);

const styles = StyleSheet.create({
  block: { paddingTop: normalizeWidPx(16), backgroundColor: colors.white },
  title: { marginHorizontal: PAGE_EDGE },
  failure: { marginHorizontal: PAGE_EDGE },
  empty: { padding: normalizeWidPx(24), textAlign: 'center' },
});
