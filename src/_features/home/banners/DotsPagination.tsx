import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { DotsPagination as RoundDots } from '@/_components';
import { normalizeWidPx } from '@/config/theme';

/** Bars in place of circles, the active one longer. */
export const DotsPagination = ({ dotStyle, activeDotStyle, ...dots }: ComponentProps<typeof RoundDots>) => (
  <RoundDots dotStyle={[styles.bar, dotStyle]} activeDotStyle={[styles.activeBar, activeDotStyle]} {...dots} />
);

const styles = StyleSheet.create({
  bar: { width: normalizeWidPx(10), height: normalizeWidPx(3), borderRadius: normalizeWidPx(4) },
  activeBar: { width: normalizeWidPx(24) },
});
