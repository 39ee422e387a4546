import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { DIMMEST, PERIOD } from './shimmer';

/** An animated view would drop the browser's own animation. */
export { View as ShimmeringView } from 'react-native';

// The browser animates by itself: a screen full of blocks costs the loading screen no script.
const { shimmer } = StyleSheet.create({
  shimmer: {
    animationKeyframes: { '0%': { opacity: 1 }, '50%': { opacity: DIMMEST }, '100%': { opacity: 1 } },
    animationDuration: `${PERIOD}ms`,
    animationTimingFunction: 'ease-in-out',
    animationIterationCount: 'infinite',
  } as ViewStyle,
});

export const useShimmer = (): StyleProp<ViewStyle> => shimmer;
