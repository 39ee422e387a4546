import { type DimensionValue, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { colors, normalizeWidPx } from '@/config/theme';
import { ShimmeringView, useShimmer } from './useShimmer';

type SkeletonProps = {
  width?: DimensionValue;
  height?: DimensionValue;
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
};

/** Stands where content will be once it has loaded, in its size. */
export function Skeleton({ width, height, borderRadius = normalizeWidPx(8), style }: SkeletonProps) {
  const shimmer = useShimmer();
  return <ShimmeringView aria-hidden style={[styles.block, { width, height, borderRadius }, shimmer, style]} />;
}

const styles = StyleSheet.create({
  block: { backgroundColor: colors.defaultGray30 },
});
