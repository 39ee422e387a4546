import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/_components';
import { HEIGHT_SCREEN_PERCENT, normalizeWidPx } from '@/config/theme';

type EmptyStateProps = { drawing: ReactNode; title: string; text: string; children?: ReactNode };

/** Stands where places would: why there are none, and what the person can do. */
export const EmptyState = ({ drawing, title, text, children }: EmptyStateProps) => (
  <View style={styles.area}>
    {drawing}
    <Text look="title" color="brand20" style={styles.title}>
      {title}
    </Text>
    <Text style={styles.text}>{text}</Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  area: {
    flexGrow: 1,
    minHeight: HEIGHT_SCREEN_PERCENT(65),
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(16),
    padding: normalizeWidPx(32),
  },
  title: {
    textAlign: 'center',
  },
  text: {
    textAlign: 'center',
  },
});
