/*
 * Shows the favourite places, or an invitation to add some, and opens a place on a press. The
 * list, its loading flag and its failure flag live in the store; this screen asks for loads and
 * picks a view from the three. Loads start on mounting, on a changed address, on a reconnect after
 * a failure, on return and on the person's request. Places that are already there stay visible
 * when a later load fails.
 */
import { useEffect, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { GeneralError, RefreshControl, RefreshFailure } from '@/_components';
import { AddressMissing, EmptyState } from '@/catalogue/EmptyState';
import { useListAddress } from '@/catalogue/listAddress';
import { PlaceLista } from '@/catalogue/places/PlaceLista';
import { PlacesLoadingSkeleton } from '@/catalogue/places/PlacesLoadingSkeleton';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { NavigationBarComponent, StatusBarComponent } from '@/legacy-components';
import type { PlaceRecord } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { useReloadOnReconnect, useReloadOnReturn } from '@/services/cache';
import { usePressGuard } from '@/services/hooks';
import { ENUM_PLACE_LIST_TYPE } from '@/services/navigation/routes';
import { useNavigateToPlace } from '@/services/navigation/useNavigateToPlace';
import { useAppDispatch, useAppSelector } from '@/store';
import { getPlacesFavoritos } from '@/store/actions/placeActions';

/** The person's favourite places that deliver to the current address. */
export function PlaceListaFavoritosScreen() {
  useEffect(() => AnalyticsAdapter.registerScreenView('FavoritosScreen'), []);
  // A guest gets the empty state directly. The list component isn't mounted then, so none of its
  // loads start.
  const isGuest = useAppSelector(({ auth }) => auth.visitanteLogado);
  return (
    <View style={styles.screen}>
      <StatusBarComponent />
      <NavigationBarComponent title="Favoritos" />
      {isGuest ? <NoFavourites /> : <Favourites />}
    </View>
  );
}

/**
 * The hooks stand before the early returns, because React needs them in the same order at each
 * render.
 */
function Favourites() {
  const dispatch = useAppDispatch();
  const places = useAppSelector((state) => state.places.placesFavoritos);
  const isLoading = useAppSelector((state) => state.places.placesFavoritosLoading);
  const isNotLoaded = useAppSelector((state) => state.places.placesFavoritosFailed);
  const address = useListAddress();
  const { navigateToPlace } = useNavigateToPlace();
  const isRepeated = usePressGuard(1500);

  const getFavoritos = () => dispatch(getPlacesFavoritos());
  // Passes the failure flag, so a reconnect matters only for a list that didn't load.
  useReloadOnReconnect(isNotLoaded, getFavoritos);
  useReloadOnReturn(() => dispatch(getPlacesFavoritos(true)));
  // A new address has emptied the list. A layout effect asks for the new one before an empty list is drawn, which would
  // say that there are no favourites.
  const addressKey = JSON.stringify(address);
  // Compares the address by its content: an equal address in a new object has the same key and
  // asks for nothing. It runs on mounting too, which makes it the first load.
  useLayoutEffect(() => {
    getFavoritos();
  }, [addressKey]);

  // The guard is asked with the place's id before anything else, so a quick second press doesn't
  // open the same place twice.
  const openPlace = (place: PlaceRecord) => {
    if (isRepeated(place._id)) return;
    navigateToPlace({
      place,
      clickSourceList: 'FAVORITOS',
      listType: ENUM_PLACE_LIST_TYPE.FAVORITOS_LIST,
      listName: 'Favoritos',
    });
  };

  // Comes before the check of the address, so the skeleton also shows while a load runs without
  // one.
  if (isLoading) {
    return (
      <View style={styles.waiting}>
        <PlacesLoadingSkeleton rows={7} />
      </View>
    );
  }
  if (!address) return <AddressMissing />;
  // The full error page is only for an empty list. With places in hand, the failure appears as a
  // header above them.
  if (isNotLoaded && places.length === 0) return <GeneralError buttonText="recarregar" onButtonPress={getFavoritos} />;
  // The refresh control needs no spinner of its own, since a load that sets the loading flag
  // replaces the whole list with the skeleton.
  return (
    <PlaceLista
      places={places}
      onPlacePress={openPlace}
      isFavoritoItem
      // Undefined without a failure: below a header the list draws only one row until it has measured how many fit.
      ListHeaderComponent={
        isNotLoaded ? () => <RefreshFailure onReload={getFavoritos} style={styles.outdated} /> : undefined
      }
      ListEmptyComponent={NoFavourites}
      refreshControl={<RefreshControl refreshing={false} onRefresh={getFavoritos} />}
      contentContainerStyle={styles.places}
    />
  );
}

/**
 * Serves guests as the whole content, and signed-in people as the list's empty view.
 */
const NoFavourites = () => (
  <EmptyState
    icon="favorite"
    title="Seus favoritos aparecerão aqui"
    text="Na tela do estabelecimento, aperte no coração para favoritar"
  />
);

/**
 * The waiting view cuts off skeleton rows that don't fit on the screen.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  waiting: { flex: 1, overflow: 'hidden', paddingTop: normalizeWidPx(10) },
  outdated: { marginHorizontal: PAGE_EDGE },
  places: { paddingTop: normalizeWidPx(10), paddingBottom: normalizeWidPx(80) },
});
