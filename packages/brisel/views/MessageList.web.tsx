import { type CSSProperties, useEffect, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import type { Id } from '@/records';
import { toPx } from '../theme/theme';
import { FOLLOWS_WITHIN, type MessageListProps, OLDEST_WITHIN, SEEN } from './messageListTypes';

/**
 * The toolkit's own list draws itself upside down in a browser and loses its place when messages come in. A reversed column
 * starts at its lower end by itself, and older messages grow it upwards.
 */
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
  const list = useRef<HTMLDivElement>(null);
  /** What the person is reading, and where it stands; nothing while the newest message is near. */
  const held = useRef<{ row: Element; top: number }>(undefined);
  /** While the list scrolls to where it was sent, it holds no message in its place. */
  const isTravelling = useRef(false);
  const observer = useRef<IntersectionObserver>(undefined);

  useImperativeHandle(ref, () => ({
    scrollToOffset({ offset, animated }) {
      if (list.current?.scrollTop === -offset) return;
      isTravelling.current = true;
      held.current = undefined;
      list.current?.scrollTo({ top: -offset, behavior: animated ? 'smooth' : 'instant' });
    },
  }));

  const handleScroll = () => {
    const element = list.current;
    if (!element) return;
    const { scrollHeight, clientHeight } = element;
    // In a reversed column `scrollTop` is 0 at the lower end and negative above it.
    const distance = -element.scrollTop;
    held.current = distance > FOLLOWS_WITHIN && !isTravelling.current ? lowestInView(element) : undefined;
    onScroll(distance);
    if (scrollHeight - clientHeight - distance < clientHeight * OLDEST_WITHIN) onOldestReached();
  };

  const handleScrollEnd = () => {
    isTravelling.current = false;
    handleScroll();
  };

  useLayoutEffect(() => {
    const { row, top = 0 } = held.current ?? {};
    const moved = (row?.getBoundingClientRect().top ?? top) - top;
    // Also the smallest step would end a scrolling that is under way.
    if (Math.abs(moved) >= 1) list.current?.scrollBy({ top: moved });
  });

  const newestId = messages[0]?.mensagem._id;
  useLayoutEffect(() => {
    if (!held.current) list.current?.scrollTo({ top: 0 });
  }, [newestId]);

  useEffect(() => {
    const element = list.current;
    if (!element) return;
    observer.current ??= watchSeen(element, onSeen);
    for (const row of rowsOf(element)) observer.current.observe(row);
  }, [messages]);
  useEffect(() => () => observer.current?.disconnect(), []);

  return (
    <div ref={list} onScroll={handleScroll} onScrollEnd={handleScrollEnd} style={styles.list}>
      {newestEnd}
      {messages.map((item, index) => (
        <div key={item.mensagem._id} data-message={item.mensagem._id} style={styles.row}>
          {renderMessage(item, messages[index + 1])}
        </div>
      ))}
      {oldestEnd}
    </div>
  );
}

const rowsOf = (list: Element) => [...list.querySelectorAll<HTMLElement>('[data-message]')];

function lowestInView(list: Element) {
  const { bottom } = list.getBoundingClientRect();
  const row = rowsOf(list).find((one) => one.getBoundingClientRect().top < bottom);
  return row && { row, top: row.getBoundingClientRect().top };
}

function watchSeen(list: Element, onSeen: (ids: Id[]) => void): IntersectionObserver {
  const inViewSince = new Map<Id, number>();
  let told = '';

  const tell = () => {
    const ids = [...inViewSince.keys()].filter((id) => performance.now() - (inViewSince.get(id) ?? 0) >= SEEN.time);
    if (ids.join() === told) return;
    told = ids.join();
    onSeen(ids);
  };

  const note = (entries: IntersectionObserverEntry[]) => {
    for (const { target, intersectionRatio } of entries) {
      const id = (target as HTMLElement).dataset.message ?? '';
      if (intersectionRatio * 100 < SEEN.share) inViewSince.delete(id);
      else if (!inViewSince.has(id)) inViewSince.set(id, performance.now());
    }
    setTimeout(tell, SEEN.time + 10);
  };
  return new IntersectionObserver(note, { root: list, threshold: SEEN.share / 100 });
}

const styles: Record<'list' | 'row', CSSProperties> = {
  list: {
    display: 'flex',
    flexDirection: 'column-reverse',
    flexShrink: 1,
    minHeight: 0,
    padding: toPx(8),
    overflowY: 'auto',
    overscrollBehavior: 'contain',
    // The browser's own way to hold the place would move it a second time.
    overflowAnchor: 'none',
  },
  row: { flexShrink: 0 },
};
