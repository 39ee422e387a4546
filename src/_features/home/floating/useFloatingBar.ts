import { useRef, useState } from 'react';
import { Animated, Easing, type NativeScrollEvent, type NativeSyntheticEvent, Platform } from 'react-native';
import { TAB_BAR_HEIGHT } from '@/config/theme';

const NEAR_TOP = 50;
/** Points. A resting finger scrolls less. */
const SMALLEST_MOVE = 10;

/**
 * The bar at the screen's lower edge leaves while the person scrolls down, and comes back on the way up; the button that
 * leads to the top stands there whenever the bar does not.
 */
export function useFloatingBar() {
  const [position] = useState(() => new Animated.Value(-(TAB_BAR_HEIGHT + 11)));
  const [isScrollToTopShown, setIsScrollToTopShown] = useState(false);
  const state = useRef<'DOWN' | 'UP' | undefined>(undefined);
  const lastOffset = useRef(0);

  const moveTo = (toValue: number) =>
    Animated.timing(position, {
      toValue,
      duration: 300,
      easing: Easing.linear,
      useNativeDriver: Platform.OS !== 'web',
    }).start();

  const showContainerCashback = () => {
    setIsScrollToTopShown(false);
    moveTo(0);
    state.current = 'DOWN';
  };

  const hideContainerCashback = () => {
    setIsScrollToTopShown(true);
    moveTo(-(TAB_BAR_HEIGHT + 21));
    state.current = 'UP';
  };

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const offset = nativeEvent.contentOffset.y;
    if (offset < NEAR_TOP) {
      if (state.current === 'DOWN') return;
      showContainerCashback();
    }
    const moved = offset - lastOffset.current;
    lastOffset.current = offset;
    if (Math.abs(moved) < SMALLEST_MOVE) return;
    if (moved > 0 && state.current === 'DOWN') hideContainerCashback();
    if (moved < 0 && state.current === 'UP') showContainerCashback();
  };

  return { position, isScrollToTopShown, showContainerCashback, onScroll };
}
