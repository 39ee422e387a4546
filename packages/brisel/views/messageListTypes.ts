import type { ReactElement, Ref } from 'react';
import type { ChatMessageItem, Id } from '@/records';

/** Offsets count from the newest message. */
export type MessageListHandle = { scrollToOffset(to: { offset: number; animated?: boolean }): void };

export type MessageListProps = {
  ref: Ref<MessageListHandle>;
  /** Newest first; the newest is drawn at the bottom. */
  messages: ChatMessageItem[];
  /** `older` stands above it. */
  renderMessage: (item: ChatMessageItem, older: ChatMessageItem | undefined) => ReactElement;
  /** Below the newest and above the oldest message. */
  newestEnd: ReactElement | undefined;
  oldestEnd: ReactElement | undefined;
  /** How far the newest message is scrolled away. */
  onScroll: (distance: number) => void;
  onOldestReached: () => void;
  /** Called with the messages that the person has seen. The list keeps the function that it is first given. */
  onSeen: (ids: Id[]) => void;
};

/** A message counts as seen when so much of it (in hundredths) was on the screen for so long (in milliseconds). */
export const SEEN = { share: 90, time: 200 };
/** Nearer to the newest message than this, the list follows it. */
export const FOLLOWS_WITHIN = 100;
/** Older messages are wanted when less than this part of the list's height is left above. */
export const OLDEST_WITHIN = 0.25;
