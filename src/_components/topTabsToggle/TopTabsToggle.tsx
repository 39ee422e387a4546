import { type ReactNode, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { WIDTH_SCREEN, WIDTH_SCREEN_PERCENT } from '@/config/theme';
import { ToggleList, type ToggleSide } from './ToggleList';

type TopTabsToggleProps = {
  firstTabName: string;
  secondTabName: string;
  firstTab: ReactNode;
  secondTab: ReactNode;
  toggleTabsBackground?: string;
  toggleListCustomStyle?: StyleProp<ViewStyle>;
  /** Called when the other page is on show. */
  onSideChange?: (side: ToggleSide) => void;
  /** Leaves the other page alone on the screen, without header and paging. */
  isFirstTabDisabled?: boolean;
  isSecondTabDisabled?: boolean;
};

export function TopTabsToggle({ isFirstTabDisabled, isSecondTabDisabled, ...tabs }: TopTabsToggleProps) {
  if (isFirstTabDisabled) {
    return tabs.secondTab;
  }
  if (isSecondTabDisabled) {
    return tabs.firstTab;
  }
  return <TwoPages {...tabs} />;
}

/** Starts on the first page whenever both are on offer again. */
function TwoPages({
  firstTabName,
  secondTabName,
  firstTab,
  secondTab,
  toggleTabsBackground,
  toggleListCustomStyle,
  onSideChange,
}: Omit<TopTabsToggleProps, 'isFirstTabDisabled' | 'isSecondTabDisabled'>) {
  const [activeSide, setActiveSide] = useState<ToggleSide>('first');
  const pages = useRef<ScrollViewInstance>(null);

  const show = (side: ToggleSide) => {
    setActiveSide(side);
    onSideChange?.(side);
  };

  // The header follows the page on show, whether a press or a finger moved it.
  function handleScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const offset = nativeEvent.contentOffset.x;
    if (activeSide === 'first' && offset > WIDTH_SCREEN_PERCENT(80)) {
      show('second');
    } else if (activeSide === 'second' && offset < WIDTH_SCREEN_PERCENT(20)) {
      show('first');
    }
  }

  function handleToggleTab() {
    if (activeSide === 'first') {
      pages.current?.scrollToEnd({ animated: true });
    } else {
      pages.current?.scrollTo({ x: 0, animated: true });
    }
  }

  return (
    <View style={styles.container}>
      <ToggleList
        activeList={activeSide}
        handleToggle={handleToggleTab}
        firstList={firstTabName}
        secondList={secondTabName}
        background={toggleTabsBackground}
        containerCustomStyle={toggleListCustomStyle}
      />
      <ScrollView
        ref={pages}
        horizontal
        pagingEnabled
        onScroll={handleScroll}
        scrollEventThrottle={16}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        testID="tabs-scroll-view"
      >
        <View style={styles.page}>{firstTab}</View>
        <View style={styles.page}>{secondTab}</View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1 },
  // As high as the pager, in which each page scrolls by itself.
  page: { flexGrow: 1, flexShrink: 1, width: WIDTH_SCREEN },
});
