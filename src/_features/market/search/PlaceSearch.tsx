import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageWrapper, Text } from '@/_components';
import { getPlaceLayout } from '@/catalogue/placeLayout';
import { ProductGrid } from '@/catalogue/products/ProductGrid';
import { ENUM_PRODUCT_VIEW_SOURCE, useProductNavigation } from '@/catalogue/products/productNavigation';
import { SearchEmptyList } from '@/catalogue/search/SearchEmptyList';
import { SearchInput } from '@/catalogue/search/SearchInput';
import { normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import type { PlaceProduct } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { useRouteParams } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import { leaveToMarket } from '../marketNavigation';
import { useMarketSearch } from '../queries/search';
import { PlaceCategoryList } from './PlaceCategoryList';

const PAUSE = 600;
const SHORTEST_TEXT = 2;
const LOCATION = 'Place Busca';

/** Finds the products of a market. A market whose categories are a grid shows them here until something is searched. */
export function PlaceSearch() {
  const { place, isUniqueBaseLayoutB = false, inputAutoFocus = true } = useRouteParams(Routes.placeSearch);
  const dispatch = useAppDispatch();
  const userHint = useAppSelector(({ auth }) => auth.usuario?.hints?.placeLayout);
  const { navigateToProduct } = useProductNavigation();
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [text, setText] = useState('');
  const [search, setSearch] = useState('');
  const { data: products = [], isFetching, isError, refetch } = useMarketSearch(place._id, search);
  useEffect(() => () => clearTimeout(pause.current), []);

  const searchFor = (typed: string, isTypingOn = false) => {
    clearTimeout(pause.current);
    const trimmed = typed.trim();
    if (trimmed.length < SHORTEST_TEXT) {
      dispatch(showGeneralErrorModal('Por favor, insira ao menos 2 caracteres válidos.'));
      return;
    }
    // While the person types, the field keeps the blank after a word: the next word follows it.
    if (!isTypingOn) setText(trimmed);
    setSearch(trimmed);
  };

  const handleChange = (typed: string) => {
    clearTimeout(pause.current);
    setText(typed);
    if (typed === '') setSearch('');
    else if (typed.length >= SHORTEST_TEXT) pause.current = setTimeout(() => searchFor(typed, true), PAUSE);
  };

  const handlePressIn = () => {
    const { isUniqueBaseActive, hints } = place;
    AnalyticsAdapter.registerEventOnDatabase('CLICK_PLACE_SEARCH_PRODUCTS', {
      clickSource: 'PLACE_SEARCH_SCREEN',
      layout: getPlaceLayout({ userHint, isUniqueBaseActive, placeLayout: hints?.layout }).layout,
    });
  };

  const openProduct = (product: PlaceProduct, position: number) =>
    navigateToProduct({
      params: {
        product,
        place,
        viewSource: ENUM_PRODUCT_VIEW_SOURCE.PLACE_SEARCH,
        viewAux: text,
        viewPosition: position,
      },
      location: LOCATION,
      positionInList: position,
      listType: LOCATION,
      listName: search,
    });

  const areCategoriesOnShow = isUniqueBaseLayoutB && search === '';
  return (
    <PageWrapper
      barTitle={areCategoriesOnShow ? 'Categorias' : 'Busca'}
      chevronDirection="left"
      onChevronPress={leaveToMarket}
    >
      <View style={styles.field}>
        <SearchInput
          placeholder={`Buscar produto em ${place.nomeExibicao}`}
          autoFocus={inputAutoFocus}
          value={text}
          onChangeText={handleChange}
          onSubmitEditing={() => searchFor(text)}
          onPressIn={handlePressIn}
          clearSearchButtonVisible={text !== ''}
          handleClearSearch={() => handleChange('')}
          cancelFocusButtonVisible={search !== ''}
          handleCancelSearch={() => handleChange('')}
        />
      </View>
      {areCategoriesOnShow && <PlaceCategoryList place={place} />}
      {search !== '' && (
        <ProductGrid
          // A new list begins at its top.
          key={search}
          products={products}
          onPress={openProduct}
          isIncrementerVisible={place.isUniqueBaseActive}
          analytics={{ location: LOCATION, viewSource: ENUM_PRODUCT_VIEW_SOURCE.PLACE_SEARCH, viewAux: search }}
          ListHeaderComponent={() =>
            products.length > 0 ? <Text style={styles.results}>Resultados para {search}</Text> : null
          }
          ListEmptyComponent={() => (
            <SearchEmptyList loadingList={isFetching} searchError={isError} reloadSearch={refetch} />
          )}
        />
      )}
    </PageWrapper>
  );
}

const styles = StyleSheet.create({
  field: { paddingVertical: normalizeWidPx(12), paddingHorizontal: PAGE_EDGE },
  results: { paddingBottom: normalizeWidPx(12), paddingHorizontal: PAGE_EDGE },
});
