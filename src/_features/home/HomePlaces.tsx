import { StyleSheet } from 'react-native';
import { RefreshControl } from '@/_components';
import { PlaceLista } from '@/catalogue/places/PlaceLista';
import { normalizeWidPx } from '@/config/theme';
import type { PlaceRecord } from '@/records';
import { ENUM_PLACE_LIST_TYPE } from '@/services/navigation/routes';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/store';
import { nextPageFetchPlacesPagined } from '@/store/actions/placeListActions';
import { NoPlaces } from './emptyStates/NoPlaces';
import type { HomeBodyProps } from './HomeBody';
import { HomeHeader } from './header/HomeHeader';
import { MorePlaces } from './MorePlaces';
import { usePlacePress } from './usePlacePress';

/** One page at a time, for as long as pages with places come. */
const loadNextPage = (): AppThunk => (dispatch, getState) => {
  const { placesLoading, shouldNotFetchMorePlaces } = getState().places;
  if (!placesLoading && shouldNotFetchMorePlaces) dispatch(nextPageFetchPlacesPagined());
};

export function HomePlaces({ grid, onScroll, onRefresh, onSuggestPress }: HomeBodyProps) {
  const dispatch = useAppDispatch();
  const places = useAppSelector((state) => state.places.placesList);
  const onPlacePress = usePlacePress();

  const openPlace = (place: PlaceRecord, positionInList: number) =>
    onPlacePress({
      place,
      positionInList,
      clickSourceList: 'LISTA_INICIAL',
      listType: ENUM_PLACE_LIST_TYPE.TELA_INICIAL,
      listName: 'Geral',
    });
  const carregarMaisPlaces = () => dispatch(loadNextPage());

  return (
    <PlaceLista
      ref={grid}
      places={places}
      onPlacePress={openPlace}
      carregarMaisPlaces={carregarMaisPlaces}
      onScroll={onScroll}
      refreshControl={<RefreshControl refreshing={false} onRefresh={onRefresh} />}
      ListHeaderComponent={() => <HomeHeader onPlacePress={onPlacePress} />}
      ListEmptyComponent={() => <NoPlaces onSuggestPress={onSuggestPress} />}
      ListFooterComponent={() => <MorePlaces onLoadPress={carregarMaisPlaces} />}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  // The last row stands clear of the cashback bar.
  content: { paddingBottom: normalizeWidPx(60) },
});
