import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { NextPage, PageWrapper } from '@/_components';
import { AddressMissing } from '@/catalogue/EmptyState';
import { useListAddress } from '@/catalogue/listAddress';
import { clickedPlace } from '@/catalogue/places/clickedPlace';
import { useCustomPlaces } from '@/catalogue/places/customPlaces';
import { PlaceLista } from '@/catalogue/places/PlaceLista';
import { LISTA_TIPO } from '@/config/constants';
import type { PlaceRecord } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { useNextPage } from '@/services/cache';
import { navigate, useRouteParams } from '@/services/navigation';
import type { PlaceListParams } from '@/services/navigation/routeParams';
import { Routes } from '@/services/navigation/routes';
import { ListName, NoPlacesInList } from './listParts';

/** The lists without the places that are offered for a first order. */
const WITHOUT_FIRST_ORDER: string[] = [LISTA_TIPO.CUPOM, LISTA_TIPO.CASHBACK_ATIVO];

/** Every place of one list that delivers to the current address. */
export function PlaceListaPersonalizadaScreen() {
  const { listaNome, listaTipo, listaId, listType, clickSource } = useRouteParams(Routes.placeListaPersonalizada);
  const hasAddress = useListAddress() !== null;
  const query = useCustomPlaces({ listaTipo, listaId });
  const { loadMore, nextPage } = useNextPage(query);
  useEffect(() => AnalyticsAdapter.registerScreenView('PlaceListatPersonalizadaScreen'), []);

  const openPlace = (place: PlaceRecord, positionInList: number) => {
    const clickSourceList = clickSource.toUpperCase();
    const list = { categoryInitials: listaId, listName: listaNome, listType, positionInList };
    AnalyticsAdapter.trackEvent('Place Clicked', { location: clickSourceList, place: clickedPlace(place), ...list });
    navigate(Routes.placeProfile, { place, clickSourceList, viewAux: listaId, ...list });
  };

  return (
    <PageWrapper
      barTitle={listaNome}
      chevronDirection="left"
      loading={query.isLoading}
      error={query.isError && !query.data}
      handleReload={query.refetch}
    >
      {hasAddress ? (
        <>
          <PlaceCustomListAnalytic listType={listType} listaNome={listaNome} />
          <PlaceLista
            places={query.data?.pages.flat() ?? []}
            onPlacePress={openPlace}
            carregarMaisPlaces={loadMore}
            isListaPersonalizada
            firstOrderPlaceShouldNotAppear={WITHOUT_FIRST_ORDER.includes(listaTipo)}
            ListHeaderComponent={() => <ListName>{listaNome}</ListName>}
            ListEmptyComponent={() => <NoPlacesInList text="Nenhum estabelecimento foi encontrado ):" />}
            ListFooterComponent={() => <NextPage {...nextPage} />}
          />
        </>
      ) : (
        <AddressMissing />
      )}
    </PageWrapper>
  );
}

/** Records each time that the list comes on show. */
function PlaceCustomListAnalytic({ listType, listaNome }: Pick<PlaceListParams, 'listType' | 'listaNome'>) {
  const record = useCallback(
    () => void AnalyticsAdapter.trackScreen('PlaceCustomList', { listType, listTitle: listaNome }),
    [listType, listaNome],
  );
  useFocusEffect(record);
  return null;
}
