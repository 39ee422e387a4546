import { clickedPlace } from '@/catalogue/places/clickedPlace';
import { checkCategoriesSiglaAndReturnId } from '@/helpers';
import type { PlaceRecord } from '@/records';
import { AnalyticsAdapter, logFirebaseEvent } from '@/services/analytics';
import { usePressGuard } from '@/services/hooks';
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

function registerPlaceClick({ place, clickSourceList, positionInList, listType, listName }: PlacePress): void {
  if (!place.tagsCategoria) return;
  AnalyticsAdapter.trackEvent('Place Clicked', {
    location: clickSourceList === 'LISTA_INICIAL' ? 'Home' : clickSourceList,
    positionInList,
    place: clickedPlace(place),
    listName,
    listType,
  });
  logFirebaseEvent('brand_click', {
    brand: place.nomeExibicao,
    category: checkCategoriesSiglaAndReturnId(place.tagsCategoria),
    pagamentoOnlineIsAtivo: place.pagamentoOnlineIsAtivo,
  });
}

/** Opens a place from one of the home's lists. */
export function usePlacePress() {
  const { navigateToPlace } = useNavigateToPlace();
  const isRepeated = usePressGuard(1500);

  return (press: PlacePress) => {
    registerPlaceClick(press);
    if (!isRepeated(press.place._id)) navigateToPlace(press);
  };
}
