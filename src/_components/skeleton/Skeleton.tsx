import { use } from 'react';
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors, normalizeWidPx } from '@/config/theme';
import { InsideShimmer, Shimmer } from './Shimmer';

type SkeletonProps = {
  width?: DimensionValue;
  height?: DimensionValue;
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
};

/** Stands where content will be once it has loaded, in its size. Many of them share a `Shimmer`. */
export function Skeleton({ width, height, borderRadius = normalizeWidPx(8), style }: SkeletonProps) {
  const Block = use(InsideShimmer) ? View : Shimmer;
  return <Block aria-hidden style={[styles.block, { width, height, borderRadius }, style]} />;
}

const styles = StyleSheet.create({
  block: { backgroundColor: colors.defaultGray30 },
});
