import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { FlatListInstance, ListViewToken } from 'react-native';
import { useInterval } from '@/services/hooks';
import type { HomeBanner } from '@/store/slices/banners';

/** Milliseconds. */
const PERIOD = 3000;
const PAUSE_AFTER_TOUCH = 2000;

type AutoPlay = { flatListRef: RefObject<FlatListInstance | null>; list: HomeBanner[] };

/** Moves a carousel on by itself, and pauses while the person moves it. */
export function useHandleBannerAutoPlaySlider({ flatListRef, list }: AutoPlay) {
  const [activeDot, setActiveDot] = useState(0);
  const { createSetInterval, clearSetInterval } = useInterval();
  const isPaused = useRef(false);
  const resuming = useRef<ReturnType<typeof setTimeout>>(undefined);

  const goOn = useEffectEvent(() => {
    const next = (activeDot + 1) % list.length;
    setActiveDot(next);
    flatListRef.current?.scrollToIndex({ index: next, animated: true });
  });

  const startAutoPlaySlider = () => {
    isPaused.current = false;
    clearSetInterval();
    if (list.length > 1) createSetInterval(() => goOn(), PERIOD);
  };
  const stopAutoPlaySlider = () => {
    isPaused.current = true;
    clearTimeout(resuming.current);
    clearSetInterval();
  };
  const restartAutoPlaySlider = () => {
    // A phone also calls this after the carousel's own moves, which have not paused it.
    if (!isPaused.current) return;
    clearTimeout(resuming.current);
    resuming.current = setTimeout(startAutoPlaySlider, PAUSE_AFTER_TOUCH);
  };

  const start = useEffectEvent(startAutoPlaySlider);
  useEffect(() => {
    start();
    return () => clearTimeout(resuming.current);
  }, [list]);

  // `FlatList` throws when it gets other pairs while it is on show.
  const [viewabilityConfigCallbackPairs] = useState(() => [
    {
      viewabilityConfig: { itemVisiblePercentThreshold: 100 },
      onViewableItemsChanged({ viewableItems: [first] }: { viewableItems: ListViewToken[] }) {
        if (isPaused.current && typeof first?.index === 'number') setActiveDot(first.index);
      },
    },
  ]);

  // The list of another address may be shorter.
  const shownDot = Math.min(activeDot, Math.max(list.length - 1, 0));
  return { activeDot: shownDot, viewabilityConfigCallbackPairs, stopAutoPlaySlider, restartAutoPlaySlider };
}
