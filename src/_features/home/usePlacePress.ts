import { useRef } from 'react';
import { checkCategoriesSiglaAndReturnId } from '@/helpers';
import type { Id, PlaceRecord } from '@/records';
import { AnalyticsAdapter, logFirebaseEvent } from '@/services/analytics';
import type { PlaceListType } from '@/services/navigation/routes';
import { useNavigateToPlace } from '@/services/navigation/useNavigateToPlace';

export type PlacePress = {
  place: PlaceRecord;
  clickSourceList: string;
  /** From 1. */
  positionInList: number;
  listType: PlaceListType;
  listName: string;
};

/** A second press on the same place within this time is part of the first. */
const DOUBLE_PRESS = 1500;

function registerPlaceClick({ place, clickSourceList, positionInList, listType, listName }: PlacePress): void {
  if (!place.tagsCategoria) return;
  const { _id, nomeExibicao, aceitaPedidosFechado, isAberto, municipioId, precoEntrega, pagamentoOnlineIsAtivo } =
    place;
  AnalyticsAdapter.trackEvent('Place Clicked', {
    location: clickSourceList === 'LISTA_INICIAL' ? 'Home' : clickSourceList,
    positionInList,
    place: {
      _id,
      nomeExibicao,
      aceitaPedidosFechado,
      isAberto,
      municipioId,
      precoEntrega,
      pagamentoOnlineIsAtivo,
      isExclusivo: place.isExclusivo ?? false,
    },
    listName,
    listType,
  });
  logFirebaseEvent('brand_click', {
    brand: nomeExibicao,
    category: checkCategoriesSiglaAndReturnId(place.tagsCategoria),
    pagamentoOnlineIsAtivo,
  });
}

/** Opens a place from one of the home's lists. */
export function usePlacePress() {
  const { navigateToPlace } = useNavigateToPlace();
  const lastOpened = useRef<{ id: Id; at: number }>(null);

  return (press: PlacePress) => {
    registerPlaceClick(press);
    const id = press.place._id;
    const now = Date.now();
    const last = lastOpened.current;
    if (last?.id === id && now - last.at < DOUBLE_PRESS) return;
    lastOpened.current = { id, at: now };
    navigateToPlace(press);
  };
}
