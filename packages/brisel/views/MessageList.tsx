import { type ComponentProps, useState } from 'react';
import { FlatList } from 'react-native';
import type { ChatMessageItem } from '@/records';
import { toPx } from '../theme/theme';
import { FOLLOWS_WITHIN, type MessageListProps, OLDEST_WITHIN, SEEN } from './messageListTypes';

type Viewability = ComponentProps<typeof FlatList<ChatMessageItem>>['viewabilityConfigCallbackPairs'];

export function MessageList({
  ref,
  messages,
  renderMessage,
  newestEnd,
  oldestEnd,
  onScroll,
  onOldestReached,
  onSeen,
}: MessageListProps) {
  // A list fails when it is given other pairs while it is on show.
  const [viewability] = useState<Viewability>(() => [
    {
      viewabilityConfig: { itemVisiblePercentThreshold: SEEN.share, minimumViewTime: SEEN.time },
      onViewableItemsChanged: ({ viewableItems }) => onSeen(viewableItems.map(({ item }) => item.mensagem._id)),
    },
  ]);

  return (
    <FlatList
      ref={ref as never}
      inverted
      data={messages}
      keyExtractor={({ mensagem }) => mensagem._id}
      renderItem={({ item, index }) => renderMessage(item, messages[index + 1])}
      ListHeaderComponent={newestEnd}
      ListFooterComponent={oldestEnd}
      maintainVisibleContentPosition={{ minIndexForVisible: 2, autoscrollToTopThreshold: FOLLOWS_WITHIN }}
      viewabilityConfigCallbackPairs={viewability}
      onScroll={({ nativeEvent }) => onScroll(nativeEvent.contentOffset.y)}
      scrollEventThrottle={32}
      onEndReached={onOldestReached}
      onEndReachedThreshold={OLDEST_WITHIN}
      keyboardDismissMode="interactive"
      keyboardShouldPersistTaps="handled"
      style={{ flexGrow: 0 }}
      contentContainerStyle={{ padding: toPx(8) }}
    />
  );
}
