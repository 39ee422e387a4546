import {
  type ComponentRef,
  Fragment,
  memo,
  type ReactElement,
  type Ref,
  startTransition,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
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
import { keyboard } from '@/platform/keyboard';
import {
  fillSpots,
  firstSpots,
  isGapSeen,
  measureRows,
  type RowHeight,
  type RowMeasures,
  rangeAt,
  wholeRowsAt,
} from './spots';

export type RowWindowHandle = {
  scrollToOffset: (to: { offset: number; animated?: boolean }) => void;
  /** Brings the item's row `viewOffset` below the list's upper edge, also one that was never drawn. */
  scrollToIndex: (to: { index: number; viewOffset?: number; animated?: boolean }) => void;
};

type RenderItem<Item> = (item: Item, index: number) => ReactElement | null;

type RowWindowProps<Item> = {
  ref?: Ref<RowWindowHandle>;
  items: Item[];
  renderItem: RenderItem<Item>;
  /** Points, since rows are not measured: one height for all, or a function that gets the first item of a row. */
  rowHeight: RowHeight<Item>;
  /** 1 gives rows as wide as the list. */
  columns?: number;
  /** Added to every row, for its margins. */
  rowStyle?: StyleProp<ViewStyle>;
  /**
   * Called once for the items there are, when less than a third of a screen is left below. An owner that can't load
   * just then returns false, and is called again when the list is next drawn or scrolled.
   */
  onEndReached?: () => unknown;
  /** Called each time that the end of the whole page comes near or into view. A list without items has none. */
  onEndInSight?: () => void;
  ListHeaderComponent?: () => ReactElement | null;
  /** Takes the place of the rows when there are no items. */
  ListEmptyComponent?: () => ReactElement | null;
  ListFooterComponent?: () => ReactElement | null;
  refreshControl?: ReactElement<RefreshControlProps>;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  /** Called with the items whose rows can be seen in full, whenever these change. */
  onViewableItemsChanged?: (items: Item[]) => void;
  onMomentumScrollBegin?: () => void;
  onMomentumScrollEnd?: () => void;
  /** For the area behind the rows, which can be seen where a row is not drawn yet. */
  rowsStyle?: StyleProp<ViewStyle>;
  'aria-label'?: string;
  contentContainerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
};

/** In screens. */
const NEAR_END = 0.3;
/** In heights of the list. */
const IN_SIGHT = 0.25;
/** How many rows fit below a header is known once it is measured. Until then this many are drawn. */
const ROWS_BELOW_HEADER = 1;

/**
 * A list that draws the rows around the screen and leaves room for the others: a thousand items scroll like ten.
 *
 *     <RowWindow items={products} rowHeight={120} renderItem={(product) => <ProductRow product={product} />} />
 *     <RowWindow items={places} columns={3} rowHeight={ROW_HEIGHT} renderItem={(place) => <PlaceListaItem ... />} />
 */
export function RowWindow<Item>({
  ref,
  items,
  renderItem,
  rowHeight,
  columns = 1,
  rowStyle,
  rowsStyle,
  onEndReached,
  onEndInSight,
  ListHeaderComponent,
  ListEmptyComponent,
  ListFooterComponent,
  onScroll,
  onViewableItemsChanged,
  ...scroll
}: RowWindowProps<Item>) {
  const measures = measureRows(items, columns, rowHeight);
  const { edges, spotCount, lowest } = measures;
  const expectedHeader = ListHeaderComponent ? HEIGHT_SCREEN - ROWS_BELOW_HEADER * lowest + 1 : 0;

  const scrollView = useRef<ComponentRef<typeof ScrollView>>(null);
  const rows = useRef<RowsHandle>(null);
  const headerHeight = useRef(expectedHeader);
  const offset = useRef(0);
  const height = useRef<number>(undefined);
  const pageHeight = useRef<number>(undefined);
  const isEndReported = useRef(false);
  const isPutOff = useRef(false);
  const isEndInSight = useRef(false);
  const wholeRows = useRef({ from: 0, to: 0 });
  useImperativeHandle(ref, () => ({
    scrollToOffset: (to) => scrollView.current?.scrollTo({ y: to.offset, animated: to.animated }),
    scrollToIndex({ index, viewOffset = 0, animated }) {
      const row = edges[Math.floor(index / columns)] ?? 0;
      scrollView.current?.scrollTo({ y: Math.max(0, headerHeight.current + row - viewOffset), animated });
    },
  }));

  const moveWindow = () => rows.current?.follow(offset.current - headerHeight.current);
  const checkEnd = () => {
    const left = headerHeight.current + edges.at(-1)! - offset.current - HEIGHT_SCREEN;
    const isNear = left < NEAR_END * HEIGHT_SCREEN;
    isPutOff.current = isNear && !isEndReported.current && onEndReached?.() === false;
    isEndReported.current = isNear && !isPutOff.current;
  };
  const lookForEnd = () => {
    // The heights are not known yet, or are 0, as a browser measures them beneath another screen.
    if (!height.current || !pageHeight.current || items.length === 0) return;
    const isInSight = pageHeight.current - offset.current - height.current < IN_SIGHT * height.current;
    if (isInSight && !isEndInSight.current) onEndInSight?.();
    isEndInSight.current = isInSight;
  };
  const reportWholeRows = () => {
    if (!onViewableItemsChanged) return;
    const { from, to } = wholeRowsAt(edges, offset.current - headerHeight.current, height.current ?? HEIGHT_SCREEN);
    if (from === wholeRows.current.from && to === wholeRows.current.to) return;
    wholeRows.current = { from, to };
    onViewableItemsChanged(items.slice(from * columns, to * columns));
  };
  const onOtherItems = useEffectEvent(() => {
    moveWindow();
    isEndReported.current = false;
    checkEnd();
    reportWholeRows();
  });
  useEffect(() => {
    if (isPutOff.current) checkEnd();
  });
  useEffect(() => onOtherItems(), [items.length, spotCount, edges.at(-1)]);

  const follow = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = event.nativeEvent.contentOffset.y;
    moveWindow();
    checkEnd();
    lookForEnd();
    onScroll?.(event);
    reportWholeRows();
  };

  return (
    <ScrollView
      ref={scrollView}
      onLayout={({ nativeEvent }) => {
        height.current = nativeEvent.layout.height;
        lookForEnd();
      }}
      onContentSizeChange={(_, pageHeightNow) => {
        pageHeight.current = pageHeightNow;
        lookForEnd();
      }}
      onScroll={follow}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      // Below a search field the first tap on a row counts, and scrolling puts the keyboard away from the rows.
      keyboardShouldPersistTaps="handled"
      {...keyboard.dismissOnDrag}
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
      {items.length === 0 ? (
        ListEmptyComponent?.()
      ) : (
        <Rows
          key={spotCount}
          ref={rows}
          items={items}
          renderItem={renderItem}
          columns={columns}
          measures={measures}
          expectedHeader={expectedHeader}
          rowStyle={rowStyle}
          rowsStyle={rowsStyle}
        />
      )}
      {ListFooterComponent?.()}
    </ScrollView>
  );
}

type RowsHandle = { follow: (scrolledPast: number) => void };

type RowsProps<Item> = Pick<RowWindowProps<Item>, 'items' | 'renderItem' | 'rowStyle' | 'rowsStyle'> & {
  ref: Ref<RowsHandle>;
  columns: number;
  measures: RowMeasures;
  expectedHeader: number;
};

/** A component of its own, so that the list's header is not drawn again while the person scrolls. */
function Rows<Item>({ ref, items, renderItem, columns, measures, expectedHeader, ...look }: RowsProps<Item>) {
  const { rowStyle, rowsStyle } = look;
  const { edges, spotCount } = measures;
  const [firstRange] = useState(() => rangeAt(measures, -expectedHeader));
  const [spots, setSpots] = useState(() => firstSpots(spotCount, firstRange));
  const range = useRef(firstRange);
  const frame = useRef(0);

  const fill = () => {
    cancelAnimationFrame(frame.current);
    frame.current = requestAnimationFrame(() => {
      const step = () => setSpots((shown) => fillSpots(shown, range.current));
      if (isGapSeen(spots, range.current)) step();
      // Rows off the screen may take several frames, and give way to the scrolling.
      else startTransition(step);
    });
  };
  useImperativeHandle(ref, () => ({
    follow(scrolledPast) {
      const next = rangeAt(measures, scrolledPast);
      const { from, to, seenTo } = range.current;
      if (next.from === from && next.to === to && next.seenTo === seenTo) return;
      range.current = next;
      fill();
    },
  }));
  // Runs again after each step, until one changes nothing.
  useEffect(() => {
    fill();
    return () => cancelAnimationFrame(frame.current);
  }, [spots]);

  return (
    <View style={[rowsStyle, { height: edges.at(-1) }]}>
      {spots.map((row, spot) => {
        const inRow = row < 0 ? [] : items.slice(row * columns, (row + 1) * columns);
        if (inRow.length === 0) return null;
        const top = edges[row]!;
        return (
          <Row
            key={spot}
            items={inRow}
            firstIndex={row * columns}
            top={top}
            height={edges[row + 1]! - top}
            renderItem={renderItem}
            rowStyle={rowStyle}
          />
        );
      })}
    </View>
  );
}

type RowProps<Item> = Pick<RowWindowProps<Item>, 'items' | 'renderItem' | 'rowStyle'> & {
  firstIndex: number;
  top: number;
  height: number;
};

function DrawnRow<Item>({ items, firstIndex, top, height, renderItem, rowStyle }: RowProps<Item>) {
  return (
    <View style={[styles.row, rowStyle, { height, transform: [{ translateY: top }] }]}>
      {items.map((item, column) => (
        <Fragment key={column}>{renderItem(item, firstIndex + column)}</Fragment>
      ))}
    </View>
  );
}

/** Only a row that got other items is drawn again. */
const Row = memo(
  DrawnRow,
  (before, { items, ...now }) =>
    items.length === before.items.length &&
    items.every((item, column) => item === before.items[column]) &&
    Object.entries(now).every(([name, value]) => value === before[name as keyof typeof now]),
) as typeof DrawnRow;

const styles = StyleSheet.create({
  row: { position: 'absolute', top: 0, right: 0, left: 0, flexDirection: 'row' },
});
