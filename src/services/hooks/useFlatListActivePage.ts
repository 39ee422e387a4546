import { useEffect, useRef, useState } from 'react';
import type { ListViewToken } from 'react-native';

type VisibleItem<Item> = ListViewToken & { item: Item; index: number };

type ActivePageOptions<Item> = { onViewableItemsChangedCallback?: (item: VisibleItem<Item>) => void };

/** The page on show of a list that is swiped page by page. */
export function useFlatListActivePage<Item>({ onViewableItemsChangedCallback }: ActivePageOptions<Item> = {}) {
  const [activePage, setActivePage] = useState(0);
  const latestCallback = useRef(onViewableItemsChangedCallback);
  useEffect(() => {
    latestCallback.current = onViewableItemsChangedCallback;
  });

  // A list fails when it is given other pairs while it is on show.
  const [viewabilityConfigCallbackPairs] = useState(() => [
    {
      viewabilityConfig: { itemVisiblePercentThreshold: 50 },
      onViewableItemsChanged({ viewableItems: [first] }: { viewableItems: ListViewToken[] }) {
        if (typeof first?.index !== 'number') return;
        setActivePage(first.index);
        latestCallback.current?.(first as VisibleItem<Item>);
      },
    },
  ]);

  return { activePage, viewabilityConfigCallbackPairs };
}
