/*
 * Draws a centred row of round dots with one of them highlighted. It keeps no state: the owner
 * passes the position in again when it changes.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors, normalizeWidPx } from '@/config/theme';

type DotsPaginationProps = {
  numberOfDots: number;
  /** Index of the highlighted dot. */
  activeDot: number;
  /**
   * Goes on each dot, the highlighted one included, where `activeDotStyle` comes later and wins.
   */
  dotStyle?: StyleProp<ViewStyle>;
  activeDotStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
};

/**
 * Positions count from 0, so with 4 dots and `activeDot` 1 the second is highlighted. A value
 * outside 0 to 3 highlights none.
 */
export function DotsPagination({ numberOfDots, activeDot, dotStyle, activeDotStyle, style }: DotsPaginationProps) {
  return (
    <View testID="dots" style={[styles.row, style]}>
      {Array.from({ length: numberOfDots }, (_, index) => (
        <View key={index} style={[styles.dot, dotStyle, index === activeDot && [styles.activeDot, activeDotStyle]]} />
      ))}
    </View>
  );
}

/**
 * Half of it is the corner radius, which makes the square a circle.
 */
const size = normalizeWidPx(8);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: normalizeWidPx(20),
  },
  dot: {
    width: size,
    height: size,
    marginHorizontal: normalizeWidPx(3),
    borderRadius: size / 2,
    backgroundColor: colors.defaultGray90,
  },
  activeDot: { backgroundColor: colors.brand20 },
});
