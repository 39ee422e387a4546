import { type ComponentProps, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { PlaceRecord } from '@/records';
import { useAppDispatch, useAppSelector } from '@/store';
import { setPlaceListIndex } from '@/store/actions/placeActions';
import { RowWindow, type RowWindowHandle } from '../rowWindow/RowWindow';
import { COLUMNS, ROW_HEIGHT, ROW_MARGIN } from './measures';
import { PlaceListaItem } from './PlaceListaItem';

export type PlaceListaHandle = { flatList: Pick<RowWindowHandle, 'scrollToOffset'> };

type ListProps = Pick<
  ComponentProps<typeof RowWindow>,
  | 'ListHeaderComponent'
  | 'ListEmptyComponent'
  | 'ListFooterComponent'
  | 'refreshControl'
  | 'onScroll'
  | 'contentContainerStyle'
  | 'style'
>;

type PlaceListaProps = ListProps & {
  ref?: Ref<PlaceListaHandle>;
  places: PlaceRecord[];
  /** Positions count from 1, over everything that the grid shows. */
  onPlacePress: (place: PlaceRecord, positionInList: number) => void;
  /** Called near the end. The owner decides whether there is more to load, and answers false to be asked again. */
  carregarMaisPlaces?: () => unknown;
  /** Leaves out the places that have yet to open. */
  isListaPersonalizada?: boolean;
  isFavoritoItem?: boolean;
  /** Leaves out the places that are offered for a first order, which otherwise lead the grid. */
  firstOrderPlaceShouldNotAppear?: boolean;
  /** The grid is off the screen, or is being reloaded: its tiles may move. */
  canMove?: boolean;
};

/**
 * The places for a first order stand before all others. If they arrive when the others are on show already, they would
 * move every tile: then they wait until `canMove`.
 */
function useFirstOrderPlaces(hasOthers: boolean, canMove: boolean): PlaceRecord[] {
  const offered = useAppSelector(({ places }) => places.firstOrderPlace);
  const [shown, setShown] = useState(offered);
  const [areOthersStanding, setAreOthersStanding] = useState(hasOthers);
  if (shown !== offered && (!areOthersStanding || canMove || offered.length <= shown.length)) setShown(offered);
  if (areOthersStanding !== hasOthers) setAreOthersStanding(hasOthers);
  return shown;
}

/** Places as tiles, three in a row. */
export function PlaceLista({
  ref,
  places,
  onPlacePress,
  carregarMaisPlaces,
  isListaPersonalizada = false,
  isFavoritoItem = false,
  firstOrderPlaceShouldNotAppear = false,
  canMove = false,
  ...list
}: PlaceListaProps) {
  const dispatch = useAppDispatch();
  const firstOrderPlaces = useFirstOrderPlaces(places.length > 0, canMove);
  const listed = isListaPersonalizada ? places.filter(({ isEmBreve }) => !isEmBreve) : places;
  const flatList = useRef<RowWindowHandle>(null);
  useImperativeHandle(ref, () => ({ flatList: { scrollToOffset: (to) => flatList.current?.scrollToOffset(to) } }));

  const openPlace = (place: PlaceRecord, index: number) => {
    dispatch(setPlaceListIndex(index));
    onPlacePress(place, index + 1);
  };

  return (
    <RowWindow
      ref={flatList}
      items={firstOrderPlaceShouldNotAppear ? listed : [...firstOrderPlaces, ...listed]}
      columns={COLUMNS}
      rowHeight={ROW_HEIGHT}
      rowStyle={styles.row}
      renderItem={(place, index) => (
        <PlaceListaItem
          place={place}
          onPress={(pressed) => openPlace(pressed, index)}
          isFavoritoItem={isFavoritoItem}
          styleContainerPlace={styles.tile}
        />
      )}
      onEndReached={carregarMaisPlaces}
      {...list}
    />
  );
}

const styles = StyleSheet.create({
  row: { right: ROW_MARGIN, left: ROW_MARGIN },
  tile: { width: `${100 / COLUMNS}%` },
});
