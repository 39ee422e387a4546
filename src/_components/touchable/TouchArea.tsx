import { type Insets, StyleSheet, View } from 'react-native';

type Slop = Insets | number | null | undefined;

/** Browsers know no hit slop: this see-through area, laid into a control, takes the touches around it. */
export const TouchArea = ({ hitSlop }: { hitSlop: Slop }) =>
  hitSlop != null && <View style={[styles.slop, reach(hitSlop)]} />;

/** How far the touches around an icon of that size count, so that a finger meets it. */
export const slopAround = (iconSize: number): number => Math.max(0, (44 - iconSize) / 2);

function reach(slop: Insets | number): Insets {
  const sides = typeof slop === 'number' ? { top: slop, right: slop, bottom: slop, left: slop } : slop;
  return {
    top: -(sides.top ?? 0),
    right: -(sides.right ?? 0),
    bottom: -(sides.bottom ?? 0),
    left: -(sides.left ?? 0),
  };
}

const styles = StyleSheet.create({
  slop: { position: 'absolute' },
});
