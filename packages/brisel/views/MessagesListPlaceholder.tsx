import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Shimmer, Skeleton } from '@/_components';
import { WIDTH_SCREEN } from '@/config/theme';
import { toPx } from '../theme/theme';

const BUBBLES = 12;
const WIDEST = Math.min(Math.max(WIDTH_SCREEN - 100, 300), WIDTH_SCREEN - 40);

const drawBubbles = () =>
  Array.from({ length: BUBBLES }, () => ({
    isSent: Math.random() < 0.5,
    width: WIDEST * (0.35 + Math.random() * 0.65),
  }));

/** Stands where messages will be. */
export function MessagesListPlaceholder() {
  const [bubbles] = useState(drawBubbles);
  return (
    <Shimmer style={styles.list}>
      {bubbles.map(({ isSent, width }, index) => (
        <Skeleton
          key={index}
          width={width}
          height={56}
          borderRadius={toPx(12)}
          style={{
            alignSelf: isSent ? 'flex-end' : 'flex-start',
            marginBottom: toPx(index === 0 || isSent === bubbles[index - 1]?.isSent ? 4 : 24),
          }}
        />
      ))}
    </Shimmer>
  );
}

const styles = StyleSheet.create({
  list: { flexDirection: 'column-reverse', overflow: 'hidden' },
});
