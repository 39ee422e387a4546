import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, type Ref, useImperativeHandle, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, RefreshControlProps, StyleProp, ViewStyle } from 'react-native';
import type { PlaceRecord } from '@/records';
import { useAppDispatch, useAppSelector } from '@/store';
import { setPlaceListIndex } from '@/store/actions/placeActions';
import { gridRows, type PlaceRow } from './gridRows';
import { PlaceListaRow } from './PlaceListaRow';

export type PlaceListaHandle = { flatList: FlashListRef<PlaceRow> | null };

type PlaceListaProps = {
  ref?: Ref<PlaceListaHandle>;
  places: PlaceRecord[];
  /** Positions count from 1, over everything that the grid shows. */
  onPlacePress: (place: PlaceRecord, positionInList: number) => void;
  /** The end is near: the owner decides whether there is more to load. */
  carregarMaisPlaces?: () => void;
  ListHeaderComponent?: () => ReactElement | null;
  ListEmptyComponent?: () => ReactElement | null;
  ListFooterComponent?: () => ReactElement | null;
  isListaPersonalizada?: boolean;
  isFavoritoItem?: boolean;
  /** Leaves out the places that are offered for a first order, which otherwise lead the grid. */
  firstOrderPlaceShouldNotAppear?: boolean;
  refreshControl?: ReactElement<RefreshControlProps>;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  contentContainerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
};

const NONE: PlaceRecord[] = [];

/** Places as tiles, three in a row. */
export function PlaceLista({
  ref,
  places,
  onPlacePress,
  carregarMaisPlaces,
  ListHeaderComponent,
  ListEmptyComponent,
  ListFooterComponent,
  isListaPersonalizada = false,
  isFavoritoItem = false,
  firstOrderPlaceShouldNotAppear = false,
  ...list
}: PlaceListaProps) {
  const dispatch = useAppDispatch();
  const flatList = useRef<FlashListRef<PlaceRow>>(null);
  const firstOrderPlace = useAppSelector((state) =>
    firstOrderPlaceShouldNotAppear ? NONE : state.places.firstOrderPlace,
  );
  useImperativeHandle(ref, () => ({
    get flatList() {
      return flatList.current;
    },
  }));

  const openPlace = (place: PlaceRecord, index: number) => {
    dispatch(setPlaceListIndex(index));
    onPlacePress(place, index + 1);
  };

  return (
    <FlashList
      ref={flatList}
      data={gridRows(firstOrderPlace, places)}
      keyExtractor={({ key }) => key}
      renderItem={({ item }) => (
        <PlaceListaRow
          row={item}
          onPlacePress={openPlace}
          isListaPersonalizada={isListaPersonalizada}
          isFavoritoItem={isFavoritoItem}
        />
      )}
      ListHeaderComponent={ListHeaderComponent?.()}
      ListEmptyComponent={ListEmptyComponent?.()}
      ListFooterComponent={ListFooterComponent?.()}
      onEndReached={carregarMaisPlaces}
      onEndReachedThreshold={0.3}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      {...list}
    />
  );
}
