import {
  type ComponentRef,
  type ReactElement,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
} from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type RefreshControlProps,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { HEIGHT_SCREEN } from '@/config/theme';
import type { PlaceRecord } from '@/records';
import { useAppDispatch, useAppSelector } from '@/store';
import { setPlaceListIndex } from '@/store/actions/placeActions';
import { RowWindow, type RowWindowHandle } from '../rowWindow/RowWindow';
import { COLUMNS, ROW_HEIGHT } from './measures';
import { PlaceListaItem } from './PlaceListaItem';

export type PlaceListaHandle = {
  flatList: { scrollToOffset: (to: { offset: number; animated?: boolean }) => void };
};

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
/** In screens. */
const NEAR_END = 0.3;

/** Places as tiles, three in a row; a thousand scroll like ten. */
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
  onScroll,
  ...scroll
}: PlaceListaProps) {
  const dispatch = useAppDispatch();
  const firstOrderPlace = useAppSelector((state) =>
    firstOrderPlaceShouldNotAppear ? NONE : state.places.firstOrderPlace,
  );
  const shown = firstOrderPlace.length > 0 ? [...firstOrderPlace, ...places] : places;

  const scrollView = useRef<ComponentRef<typeof ScrollView>>(null);
  const rowWindow = useRef<RowWindowHandle>(null);
  const headerHeight = useRef(0);
  const offset = useRef(0);
  const isEndReported = useRef(false);
  useImperativeHandle(ref, () => ({
    flatList: { scrollToOffset: (to) => scrollView.current?.scrollTo({ y: to.offset, animated: to.animated }) },
  }));

  const checkEnd = () => {
    const left = headerHeight.current + (shown.length / COLUMNS) * ROW_HEIGHT - offset.current - HEIGHT_SCREEN;
    const isNear = left < NEAR_END * HEIGHT_SCREEN;
    if (isNear && !isEndReported.current) carregarMaisPlaces?.();
    isEndReported.current = isNear;
  };
  const checkNewEnd = useEffectEvent(() => {
    isEndReported.current = false;
    checkEnd();
  });
  useEffect(() => checkNewEnd(), [shown.length]);

  const moveWindow = () => rowWindow.current?.follow(offset.current - headerHeight.current);
  const follow = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = event.nativeEvent.contentOffset.y;
    moveWindow();
    checkEnd();
    onScroll?.(event);
  };

  const openPlace = (place: PlaceRecord, index: number) => {
    dispatch(setPlaceListIndex(index));
    onPlacePress(place, index + 1);
  };
  const renderTile = (place: PlaceRecord, index: number) => (
    <PlaceListaItem
      place={place}
      onPress={(pressed) => openPlace(pressed, index)}
      isListaPersonalizada={isListaPersonalizada}
      isFavoritoItem={isFavoritoItem}
      styleContainerPlace={styles.tile}
    />
  );

  return (
    <ScrollView
      ref={scrollView}
      onScroll={follow}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      {...scroll}
    >
      <View
        onLayout={({ nativeEvent }) => {
          headerHeight.current = nativeEvent.layout.height;
          moveWindow();
        }}
      >
        {ListHeaderComponent?.()}
      </View>
      {shown.length === 0 && ListEmptyComponent?.()}
      <RowWindow ref={rowWindow} places={shown} renderTile={renderTile} />
      {ListFooterComponent?.()}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ tile: { width: `${100 / COLUMNS}%` } });
