import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, type TextInputInstance, View } from 'react-native';
import { ButtonIcon, GeneralError, Icon, Loader, PageWrapper, TextField } from '@/_components';
import { EmptyState } from '@/catalogue/EmptyState';
import { ENUM_PRODUCT_VIEW_SOURCE, useProductNavigation } from '@/catalogue/products/productNavigation';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import { keyboard } from '@/platform/keyboard';
import type { PlaceProduct, ProductCategory } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { useDebounce } from '@/services/hooks';
import { navigate, useRouteParams } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { canBeSearched, useMenuSearch } from '../queries/menuSearch';
import { PlaceCategoriesList } from './PlaceCategoriesList';
import { Produto } from './Produto';

const PAUSE = 700;
const SHORTEST_TEXT = 3;

/** Finds categories and dishes of a food menu by their names. */
export function PlaceProdutoBuscaScreen() {
  const { place, categories } = useRouteParams(Routes.placeProdutoBusca);
  const { navigateToProduct } = useProductNavigation();
  const field = useRef<TextInputInstance>(null);
  const [searchText, setSearchText] = useState('');
  const [settledText, isWaiting] = useDebounce(searchText, PAUSE);
  const search = useMenuSearch(place._id, settledText);
  useEffect(() => AnalyticsAdapter.registerScreenView('PlaceProdutoBuscaScreen'));

  const resetSearch = () => {
    // A person who clears the field wants to type on.
    field.current?.focus();
    setSearchText('');
  };

  const selectCategoria = (categoria: ProductCategory) =>
    navigate(Routes.placeCategoriaProdutoScreen, { categories, categoria, place });

  const goToProduto = (product: PlaceProduct, viewPosition: number) => {
    const viewSource = ENUM_PRODUCT_VIEW_SOURCE.PLACE_SEARCH;
    navigateToProduct({ params: { product, place, viewSource, viewAux: searchText, viewPosition } });
  };

  const results = (): ReactNode => {
    if (searchText.length < SHORTEST_TEXT) return <Hint text="Procure por algo" />;
    // A text of blanks is not sent: nothing has that name.
    if (!canBeSearched(searchText)) return <Hint text="Nada foi encontrado" />;
    if (isWaiting || search.isLoading) return <Loader style={styles.loader} />;
    if (!search.data) return <GeneralError buttonText="recarregar" onButtonPress={search.refetch} />;
    const { categorias, produtos } = search.data;
    if (categorias.length + produtos.length === 0) return <Hint text="Nada foi encontrado" />;
    return (
      <>
        <PlaceCategoriesList categorias={categorias} onCategoriaSelect={selectCategoria} />
        {produtos.map((product, index) => (
          <Produto
            key={product._id}
            produto={product}
            place={place}
            hasLineAbove={index > 0}
            onPress={() => goToProduto(product, index + 1)}
          />
        ))}
      </>
    );
  };

  return (
    <PageWrapper barTitle="Buscar" chevronDirection="left">
      <View style={styles.field}>
        <Icon name="search" color={colors.brand20} />
        <TextField
          ref={field}
          accessibilityLabel="Nome do produto, categoria..."
          autoCorrect={false}
          autoFocus
          maxLength={50}
          onChangeText={setSearchText}
          placeholder="Nome do produto, categoria..."
          placeholderTextColor={colors.defaultGray70}
          returnKeyType="done"
          style={styles.input}
          value={searchText}
        />
        {searchText !== '' && (
          <ButtonIcon
            aria-label="Limpar busca"
            icon="clear"
            iconColor={colors.defaultGray70}
            onPress={resetSearch}
            style={styles.clear}
          />
        )}
      </View>
      <ScrollView
        {...keyboard.dismissOnDrag}
        keyboardShouldPersistTaps="handled"
        style={styles.results}
        contentContainerStyle={styles.resultsContent}
      >
        {results()}
      </ScrollView>
    </PageWrapper>
  );
}

const Hint = ({ text }: { text: string }) => <EmptyState icon="search" text={text} isBelowContent />;

const FIELD_HEIGHT = Math.max(48, normalizeWidPx(48));

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(8),
    paddingLeft: normalizeWidPx(16),
    borderBottomWidth: 1,
    borderBottomColor: colors.defaultGray90,
  },
  input: {
    flex: 1,
    minWidth: 0,
    height: FIELD_HEIGHT,
    color: colors.defaultGray50,
    fontFamily: tipografy.fontFamilies.montserratRegular,
    fontSize: tipografy.sizeSubTitle,
  },
  clear: { alignItems: 'center', justifyContent: 'center', width: FIELD_HEIGHT, height: FIELD_HEIGHT },
  results: { flex: 1 },
  resultsContent: { flexGrow: 1, paddingVertical: normalizeWidPx(8) },
  loader: { flex: 1 },
});
