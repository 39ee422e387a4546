import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { PageWrapper } from '@/_components';
import { ENUM_PRODUCT_VIEW_SOURCE, useProductNavigation } from '@/catalogue/products/productNavigation';
import { registerProductClick } from '@/catalogue/products/registerProductClick';
import { RowWindow } from '@/catalogue/rowWindow/RowWindow';
import { normalizeWidPx } from '@/config/theme';
import type { PlaceProduct, ProductCategory } from '@/records';
import { AnalyticsAdapter, logFirebaseEvent } from '@/services/analytics';
import { push, useRouteParams, useScreenNavigation } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { useCategoryProducts } from '../queries/categoryProducts';
import { categoriesIn } from '../queries/menuCategories';
import { CategoryBar } from './CategoryBar';
import { PlaceCategoriesList } from './PlaceCategoriesList';
import { PRODUTO_HEIGHT, Produto } from './Produto';

const NONE: PlaceProduct[] = [];

/** One category of a food menu: the categories inside it or, where there are none, its dishes. */
export function PlaceCategoriaProdutoScreen() {
  const { place, categoria, categories } = useRouteParams(Routes.placeCategoriaProdutoScreen);
  const { isFocused } = useScreenNavigation();
  const { navigateToProduct } = useProductNavigation();
  // Decided when the screen opens: a grid does not turn into a list of dishes, nor the other way round.
  const [categoriasFilhas] = useState(() => categoriesIn(categoria?._id, categories));
  const isGrid = categoriasFilhas.length > 0 || !categoria;
  const products = useCategoryProducts(place._id, isGrid ? undefined : categoria._id);

  useEffect(() => AnalyticsAdapter.registerScreenView('PlaceCategoriaProdutoScreen'));

  const selectCategoria = (pressed: ProductCategory) => {
    // The second half of a double press finds the next screen on show already.
    if (!isFocused()) return;
    logFirebaseEvent('click_category', { category: pressed.nome, where: 'Loja' });
    push(Routes.placeCategoriaProdutoScreen, { categories, categoria: pressed, place });
  };

  const goToProduto = (product: PlaceProduct, viewPosition: number) => {
    const params = {
      product,
      place,
      viewSource: ENUM_PRODUCT_VIEW_SOURCE.PLACE_PRODUTO_CATEGORIA,
      viewAux: categoria?.nome,
      viewPosition,
      categoryId: categoria?._id,
      categoryName: categoria?.nome,
    };
    navigateToProduct({ params });
    registerProductClick({
      product,
      positionInList: viewPosition,
      listType: 'Place Categoria',
      listName: categoria?.nome ?? '',
    });
  };

  return (
    <PageWrapper
      barTitle={categoria?.nome ?? place.nomeExibicao}
      capitalizeBarTitle={false}
      chevronDirection="left"
      loading={products.isLoading}
      error={products.isError && !products.data}
      handleReload={products.refetch}
    >
      {isGrid ? (
        <ScrollView contentContainerStyle={styles.grid}>
          <PlaceCategoriesList categorias={categoriasFilhas} onCategoriaSelect={selectCategoria} />
        </ScrollView>
      ) : (
        <RowWindow
          items={products.data ?? NONE}
          rowHeight={PRODUTO_HEIGHT}
          renderItem={(product, index) => (
            <Produto
              produto={product}
              place={place}
              hasLineAbove={index > 0}
              onPress={() => goToProduto(product, index + 1)}
            />
          )}
          style={styles.list}
        />
      )}
      <CategoryBar place={place} />
    </PageWrapper>
  );
}

const styles = StyleSheet.create({
  grid: { flexGrow: 1, paddingVertical: normalizeWidPx(8) },
  list: { flex: 1 },
});
