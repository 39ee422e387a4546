import { useEffect, useRef } from 'react';
import { registerProductClick } from '@/catalogue/products/registerProductClick';
import type { Id, PlaceProduct } from '@/records';
import { AnalyticsAdapter, logFirebaseEvent } from '@/services/analytics';
import { useScreenNavigation } from '@/services/navigation';
import type { PlaceRef } from '@/services/navigation/routeParams';
import { ENUM_PLACE_LIST_TYPE, Routes } from '@/services/navigation/routes';
import { useAppSelector } from '@/store';

export type ResultPress = {
  place: PlaceRef;
  tabName: 'PLACE' | 'PRODUTO';
  /** Opens at its place. */
  product?: PlaceProduct;
  /** From 1. */
  positionInList: number;
};

const SOURCE = 'BUSCA_GERAL';
/** A second press on the same result within this time is part of the first. */
const DOUBLE_PRESS = 600;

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
  const { _id, nomeExibicao, aceitaPedidosFechado, isAberto, precoEntrega, pagamentoOnlineIsAtivo, isExclusivo } =
    place;
  AnalyticsAdapter.trackEvent('Place Clicked', {
    location: 'BUSCA',
    positionInList,
    place: {
      _id,
      nomeExibicao,
      aceitaPedidosFechado,
      isAberto,
      municipioId,
      precoEntrega,
      pagamentoOnlineIsAtivo,
      isExclusivo: isExclusivo ?? false,
    },
    listType: 'Busca',
    listName: searchTerm,
  });
  AnalyticsAdapter.registerEvent('brand_click', {
    placeId: _id,
    municipioId,
    placeNomeExibicao: nomeExibicao,
    placeIsOpen: isAberto,
    placeEvaluation: place.notaAvaliacao,
    clickSourceList: SOURCE,
    clickSourceListPosition: positionInList,
    onlinePaymentIsAvailable: pagamentoOnlineIsAtivo,
    isExclusivo,
    where: SOURCE,
  });
}

/** Opens a result at its place, and tells under which text it was found. */
export function useResultPress(searchTerm: string) {
  const navigation = useScreenNavigation();
  const municipioId = useAppSelector(({ location }) => location.destinoEntrega?.municipio?._id);
  const lastOpened = useRef<{ id: Id; at: number }>(null);

  return ({ place, product, positionInList }: ResultPress) => {
    const id = product?._id ?? place._id;
    const now = Date.now();
    const last = lastOpened.current;
    if (last?.id === id && now - last.at < DOUBLE_PRESS) return;
    lastOpened.current = { id, at: now };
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
