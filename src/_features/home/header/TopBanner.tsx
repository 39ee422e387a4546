import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';

type TopBannerProps = {
  onPress: () => void;
  /** A spinner takes the content's place. */
  isLoading: boolean;
  children: ReactNode;
};

/** A strip across the screen that can be pressed. */
export function TopBanner({ onPress, isLoading, children }: TopBannerProps) {
  return (
    <Touchable disabled={isLoading} onPress={onPress} style={styles.strip}>
      {isLoading ? <ActivityIndicator size="small" color={colors.brand20} style={styles.spinner} /> : children}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(12),
    height: normalizeWidPx(70),
    paddingLeft: normalizeWidPx(10),
    backgroundColor: colors.lightVioletThree,
  },
  spinner: { flex: 1 },
});
