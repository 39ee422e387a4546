import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/config/theme';
import appEventBus, { TD_EVENTS } from '@/services/events';
import { navigate } from '@/services/navigation';
import { ADDRESSES_STACK_ROUTES, Routes } from '@/services/navigation/routes';
import { useNavigateToPlace } from '@/services/navigation/useNavigateToPlace';
import { useAppDispatch, useAppSelector } from '@/store';
import { loadLocationData, setDestinoEntrega } from '@/store/actions/locationActions';
import { fetchPlacesData, nextPageFetchPlacesPagined, setPlacesLoading } from '@/store/actions/placeListActions';
import { DeliverySelectedAddressBar } from './addressBar/DeliverySelectedAddressBar';
import { PlaceLista } from './placeGrid/PlaceLista';

const openAddressChoice = () =>
  navigate(Routes.entregarOnde, {
    screen: ADDRESSES_STACK_ROUTES.WHERE_TO_DELIVER,
    params: { fallbackRoute: Routes.placeLista },
  });

export function PlaceListaScreen() {
  const dispatch = useAppDispatch();
  const { navigateToPlace } = useNavigateToPlace();
  const { placesList, placesLoading, shouldNotFetchMorePlaces } = useAppSelector(({ places }) => places);

  useEffect(() => {
    const subscription = appEventBus.addListener(TD_EVENTS.DESTINO_ENTREGA_FETCHED, () => dispatch(fetchPlacesData()));
    const openWithStoredAddress = async () => {
      const address = await dispatch(loadLocationData());
      await dispatch(setDestinoEntrega(address));
      if (address) return;
      dispatch(setPlacesLoading(false));
      openAddressChoice();
    };
    openWithStoredAddress().catch(() => {});
    return () => subscription.remove();
  }, [dispatch]);

  const loadMore = () => {
    if (!placesLoading && shouldNotFetchMorePlaces) dispatch(nextPageFetchPlacesPagined());
  };

  return (
    <View style={styles.screen}>
      <DeliverySelectedAddressBar onPress={openAddressChoice} />
      <PlaceLista
        places={placesList}
        onPlacePress={(place, positionInList) => navigateToPlace({ place, positionInList })}
        carregarMaisPlaces={loadMore}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.white } });
