import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { GeneralError, NextPage, PageWrapper } from '@/_components';
import { clickedPlace } from '@/catalogue/places/clickedPlace';
import { PlaceLista } from '@/catalogue/places/PlaceLista';
import { PlacesLoadingSkeleton } from '@/catalogue/places/PlacesLoadingSkeleton';
import { LISTA_TIPO } from '@/config/constants';
import type { Id, PlaceRecord } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { usePressGuard } from '@/services/hooks';
import { useScreenNavigation } from '@/services/navigation';
import type { PlaceListType } from '@/services/navigation/routes';
import { Routes } from '@/services/navigation/routes';
import { useNavigateToPlace } from '@/services/navigation/useNavigateToPlace';
import { ListName, NoPlacesInList } from './listParts';
import { usePlacesOfList } from './queries/placesOfList';

type PlaceListaPersonalizadaModalProps = {
  /** "CUPOM": the places of `promotionalCampaignId`. */
  listaTipo: string;
  listaNome: string;
  listaId?: string;
  listType?: PlaceListType | (string & {});
  promotionalCampaignId?: Id;
  clickSource?: string;
  onClose: () => void;
  /** For the places of a campaign: leads from a place's profile back to where the list was opened. */
  onPlaceGoBack?: () => void;
};

/** The content of a window that its owner opens and closes: the places of one list, above whatever is open. */
export function PlaceListaPersonalizadaModal({
  listaTipo,
  listaNome,
  listaId = '',
  listType = '',
  promotionalCampaignId = '',
  clickSource = '',
  onClose,
  onPlaceGoBack,
}: PlaceListaPersonalizadaModalProps) {
  const { places, isLoading, isError, loadMore, nextPage, reload } = usePlacesOfList({
    listaTipo,
    listaId,
    promotionalCampaignId,
  });
  const navigation = useScreenNavigation();
  const { navigateToPlace } = useNavigateToPlace();
  const isRepeated = usePressGuard(1500);
  useEffect(() => AnalyticsAdapter.trackScreen('PlaceCustomList', { listType, listTitle: listaNome }), []);

  const openPlace = (place: PlaceRecord, positionInList: number) => {
    if (isRepeated(place._id)) return;
    const list = { listName: listaNome, listType, positionInList };
    const location = clickSource.toUpperCase();
    AnalyticsAdapter.trackEvent('Place Clicked', { location, place: clickedPlace(place), ...list });
    const params = { place, clickSourceList: listType, categoryInitials: listaId, ...list };
    if (promotionalCampaignId) {
      navigation.returnTo(Routes.placeLista);
      navigateToPlace({ ...params, goBack: onPlaceGoBack });
    } else {
      navigateToPlace(params);
    }
  };

  return (
    <PageWrapper barTitle="Estabelecimentos" chevronDirection="left" onChevronPress={onClose}>
      {isError && <GeneralError buttonText="recarregar" onButtonPress={reload} />}
      {isLoading && (
        <View style={styles.waiting}>
          <ListName>{listaNome}</ListName>
          <PlacesLoadingSkeleton rows={7} />
        </View>
      )}
      {!isError && !isLoading && (
        <PlaceLista
          places={places}
          onPlacePress={openPlace}
          carregarMaisPlaces={loadMore}
          isListaPersonalizada
          firstOrderPlaceShouldNotAppear={listaTipo === LISTA_TIPO.CUPOM || listaTipo === LISTA_TIPO.CASHBACK_ATIVO}
          ListHeaderComponent={() => <ListName>{listaNome}</ListName>}
          ListEmptyComponent={() => (
            <NoPlacesInList text="Nenhum estabelecimento foi encontrado no endereço selecionado." />
          )}
          ListFooterComponent={() => <NextPage {...nextPage} />}
        />
      )}
    </PageWrapper>
  );
}

const styles = StyleSheet.create({
  waiting: { flex: 1, overflow: 'hidden' },
});
