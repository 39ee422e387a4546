import { useEffect } from 'react';
import { clickedPlace } from '@/catalogue/places/clickedPlace';
import { registerProductClick } from '@/catalogue/products/registerProductClick';
import type { Id, PlaceProduct } from '@/records';
import { AnalyticsAdapter, logFirebaseEvent } from '@/services/analytics';
import { usePressGuard } from '@/services/hooks';
import { useScreenNavigation } from '@/services/navigation';
import type { PlaceRef } from '@/services/navigation/routeParams';
import { ENUM_PLACE_LIST_TYPE, Routes } from '@/services/navigation/routes';
import { useAppSelector } from '@/store';

export type ResultPress = {
  place: PlaceRef;
  tabName: 'PLACE' | 'PRODUTO';
  /** Opens above its place's page. */
  product?: PlaceProduct;
  /** From 1. */
  positionInList: number;
};

const SOURCE = 'BUSCA_GERAL';

function registerProductPress(product: PlaceProduct, positionInList: number, searchTerm: string): void {
  const { _id, place, nome, preco, precoAntigo, percentDesconto = 0, isPromocao, cashback = false } = product;
  AnalyticsAdapter.registerEvent('product_view', {
    placeId: place?._id,
    produtoId: _id,
    nome,
    preco,
    precoAntigo,
    clickSourceListPosition: positionInList,
    descontoPorcentagem: percentDesconto,
    isPromocao,
    cashback,
    where: SOURCE,
  });
  const list = { location: 'Busca', listType: 'Busca', listName: searchTerm, searchTerm };
  registerProductClick({ product, positionInList, ...list });
}

function registerPlacePress(place: PlaceRef, positionInList: number, searchTerm: string, municipioId?: Id): void {
  AnalyticsAdapter.trackEvent('Place Clicked', {
    location: 'BUSCA',
    positionInList,
    place: { ...clickedPlace(place), municipioId },
    listType: 'Busca',
    listName: searchTerm,
  });
  AnalyticsAdapter.registerEvent('brand_click', {
    placeId: place._id,
    municipioId,
    placeNomeExibicao: place.nomeExibicao,
    placeIsOpen: place.isAberto,
    placeEvaluation: place.notaAvaliacao,
    clickSourceList: SOURCE,
    clickSourceListPosition: positionInList,
    onlinePaymentIsAvailable: place.pagamentoOnlineIsAtivo,
    isExclusivo: place.isExclusivo,
    where: SOURCE,
  });
}

/** Opens a result at its place, and tells under which text it was found. */
export function useResultPress(searchTerm: string) {
  const navigation = useScreenNavigation();
  const municipioId = useAppSelector(({ location }) => location.destinoEntrega?.municipio?._id);
  const isRepeated = usePressGuard(600);

  return ({ place, product, positionInList }: ResultPress) => {
    if (isRepeated(product?._id ?? place._id)) return;
    navigation.navigate(Routes.placeProfile, {
      place,
      clickSourceList: SOURCE,
      product,
      searchTerm,
      listType: ENUM_PLACE_LIST_TYPE.GLOBAL_SEARCH,
      listName: searchTerm,
      positionInList,
    });
    if (product) registerProductPress(product, positionInList, searchTerm);
    else if (place.tagsCategoria) registerPlacePress(place, positionInList, searchTerm, municipioId);
  };
}

/** Each tab that comes on show counts as a search, with the text of that moment. */
export function useSearchRecord(isTabFocused: boolean, search: string): void {
  useEffect(() => {
    if (isTabFocused) logFirebaseEvent('search', { search, where: 'Tela de busca geral' });
  }, [isTabFocused]);
}
