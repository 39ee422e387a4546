import { Children, type ComponentRef, type ReactNode, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Shimmer, Skeleton } from '@/_components';
import { SectionHeader } from '@/catalogue/SectionHeader';
import { normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import appEventBus, { TD_EVENTS } from '@/services/events';
import { useFirstScreenStands } from '@/services/firstScreen';
import { useIsScreenDrawn } from '@/services/hooks';

/**
 * How many entries are drawn at once. Those beyond the screen's edge wait for the places below, or until somebody moves
 * the row.
 */
const FITTING = 6;

/** A row that scrolls sideways, and returns to its start when "Início" is pressed on the home. */
export function SidewaysStrip({ children }: { children: ReactNode }) {
  const [isMoved, setIsMoved] = useState(false);
  const isDrawn = useIsScreenDrawn();
  const isStanding = useFirstScreenStands();
  const isWhole = (isDrawn && isStanding) || isMoved;
  const row = useRef<ComponentRef<typeof ScrollView>>(null);

  useEffect(() => {
    const subscription = appEventBus.addListener(TD_EVENTS.SCROLL_TOP_CATEGORIA_LIST, () =>
      row.current?.scrollTo({ x: 0, animated: true }),
    );
    return () => subscription.remove();
  }, []);

  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      onScroll={() => setIsMoved(true)}
      scrollEventThrottle={100}
      style={styles.strip}
      contentContainerStyle={styles.row}
    >
      {/* `toArray` gives the entries of the short row and of the whole one the same keys: none is drawn anew. */}
      {Children.toArray(children).slice(0, isWhole ? undefined : FITTING)}
    </ScrollView>
  );
}

type SectionTitleProps = { strong: string; text?: string };

export const SectionTitle = ({ strong, text }: SectionTitleProps) => (
  <SectionHeader boldTitle={strong} regularTitle={text} style={styles.title} />
);

const ENTRIES = Array.from({ length: FITTING }, (_, index) => index);
const SIZE = normalizeWidPx(70);

/** A strip that is being loaded, with room for the name below each entry. */
export const StripSkeleton = ({ nameHeight }: { nameHeight: number }) => (
  <Shimmer style={[styles.row, styles.unmoved]}>
    {ENTRIES.map((entry) => (
      <Skeleton key={entry} width={SIZE} height={SIZE} borderRadius={SIZE / 2} style={{ marginBottom: nameHeight }} />
    ))}
  </Shimmer>
);

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0 },
  row: { gap: normalizeWidPx(10), paddingHorizontal: PAGE_EDGE, paddingVertical: normalizeWidPx(6) },
  unmoved: { flexDirection: 'row', overflow: 'hidden' },
  title: {
    height: normalizeWidPx(24),
    marginTop: normalizeWidPx(12),
    marginBottom: normalizeWidPx(8),
  },
});
