/*
 * Draws a sheet whose height follows its content: the inner view reports its measured height, and
 * the outer one moves to it with a transition.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { colors, normalizeWidPx } from '@/config/theme';

export const SHEET_MIN_HEIGHT = normalizeWidPx(244);
export const SHEET_CORNERS = 20;

const growth = { transitionProperty: 'height', transitionDuration: 250, transitionTimingFunction: 'ease-out' } as const;

/** White paper at the lower edge, that grows and shrinks with what lies on it. */
export function Sheet({ children }: { children: ReactNode }) {
  // Undefined until the first layout, so the sheet starts at its natural height.
  const [height, setHeight] = useState<number>();
  // The measured view must stay the inner one, since the outer view's height is what is being
  // animated.
  return (
    <Animated.View style={[styles.sheet, growth, { height }]}>
      <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)} style={styles.content}>
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    overflow: 'hidden',
    borderTopLeftRadius: SHEET_CORNERS,
    borderTopRightRadius: SHEET_CORNERS,
    backgroundColor: colors.white,
  },
  content: { minHeight: SHEET_MIN_HEIGHT, padding: normalizeWidPx(16) },
});
