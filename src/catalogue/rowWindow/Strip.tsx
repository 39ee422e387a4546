import {
  type ComponentRef,
  Fragment,
  type ReactElement,
  type Ref,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import { WIDTH_SCREEN } from '@/config/theme';

export type StripHandle = { scrollToIndex: (index: number) => void };

type StripProps<Item> = {
  ref?: Ref<StripHandle>;
  items: Item[];
  renderItem: (item: Item, index: number) => ReactElement | null;
  /** All are equally wide, so that nothing has to be measured. */
  itemWidth: number;
  gap?: number;
  /** What the items belong to. A list uses its rows again: with a new `id` the strip goes back to its beginning. */
  id?: string;
  /** Stands before the items, and is as wide as one. */
  first?: ReactElement | null;
  /** After the last item. */
  last?: ReactElement | null;
  'aria-label'?: string;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

/**
 * A row that scrolls sideways. Items are drawn as the person comes near them, for a list may hold a hundred such rows, of
 * which few are ever moved.
 *
 *     <Strip items={products} itemWidth={TILE} gap={10} renderItem={(product) => <ProductCard product={product} />} />
 */
export function Strip<Item extends { _id: string }>({
  ref,
  items,
  renderItem,
  itemWidth,
  gap = 0,
  id,
  first,
  last,
  contentContainerStyle,
  ...scroll
}: StripProps<Item>) {
  const step = itemWidth + gap;
  const onScreen = Math.ceil(WIDTH_SCREEN / step) - (first ? 1 : 0);
  const scrollView = useRef<ComponentRef<typeof ScrollView>>(null);
  const [drawn, setDrawn] = useState({ id, count: onScreen });
  if (drawn.id !== id) {
    setDrawn({ id, count: onScreen });
  }
  const offset = useRef(0);
  useLayoutEffect(() => {
    if (offset.current > 0) scrollView.current?.scrollTo({ x: 0, animated: false });
  }, [id]);

  const drawUpTo = (x: number) => {
    const count = Math.ceil((x + 2 * WIDTH_SCREEN) / step);
    if (drawn.count < items.length && count > drawn.count) setDrawn({ id, count });
  };
  useImperativeHandle(ref, () => ({
    scrollToIndex(index) {
      const x = Math.max(0, (index + (first ? 1 : 0)) * step + (itemWidth - WIDTH_SCREEN) / 2);
      drawUpTo(x);
      scrollView.current?.scrollTo({ x, animated: true });
    },
  }));

  const left = items.length - drawn.count;
  return (
    <ScrollView
      ref={scrollView}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      onScroll={({ nativeEvent }) => {
        offset.current = nativeEvent.contentOffset.x;
        drawUpTo(offset.current);
      }}
      scrollEventThrottle={16}
      contentContainerStyle={[{ gap }, contentContainerStyle]}
      {...scroll}
    >
      {first}
      {items.slice(0, drawn.count).map((item, index) => (
        <Fragment key={index}>{renderItem(item, index)}</Fragment>
      ))}
      {left > 0 ? <View style={{ width: left * step - gap }} /> : last}
    </ScrollView>
  );
}
