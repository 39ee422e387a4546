import type { ReactElement } from 'react';
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { normalizeWidPx, WIDTH_SCREEN_PERCENT } from '@/config/theme';
import { useFlatListActivePage } from '@/services/hooks';
import { DotsPagination } from '../dotsPagination';

type Entry<Item> = { item: Item; index: number };

type CarouselProps<Item> = {
  data: Item[];
  renderItem: (entry: Entry<Item>) => ReactElement | null;
  /** Called with each page that becomes the active one. */
  onViewableItemsChangedCallback?: (entry: Entry<Item>) => void;
  dotStyle?: StyleProp<ViewStyle>;
};

/** One page per item, each as wide as the window, with a dot for every page. */
export function Carousel<Item extends { id: string | number }>({
  data,
  renderItem,
  onViewableItemsChangedCallback,
  dotStyle,
}: CarouselProps<Item>) {
  const { activePage, viewabilityConfigCallbackPairs } = useFlatListActivePage({ onViewableItemsChangedCallback });
  return (
    <View>
      <FlatList
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        data={data}
        keyExtractor={({ id }) => String(id)}
        getItemLayout={(_, index) => ({ length: pageWidth, offset: pageWidth * index, index })}
        renderItem={({ item, index }) => <View style={styles.page}>{renderItem({ item, index })}</View>}
        viewabilityConfigCallbackPairs={viewabilityConfigCallbackPairs}
        contentContainerStyle={styles.pages}
      />
      <DotsPagination numberOfDots={data.length} activeDot={activePage} dotStyle={dotStyle} style={styles.dots} />
    </View>
  );
}

const pageWidth = WIDTH_SCREEN_PERCENT(100);

const styles = StyleSheet.create({
  pages: { paddingVertical: normalizeWidPx(24) },
  page: { width: pageWidth },
  dots: { marginBottom: normalizeWidPx(20) },
});
