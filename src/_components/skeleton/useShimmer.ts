import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { DIMMEST, PERIOD } from './shimmer';

export const ShimmeringView = Animated.View;

export function useShimmer() {
  const [opacity] = useState(() => new Animated.Value(1));

  useEffect(() => {
    const fadeTo = (toValue: number) =>
      Animated.timing(opacity, {
        toValue,
        duration: PERIOD / 2,
        easing: Easing.inOut(Easing.sin),
        useNativeDriver: true,
      });
    const shimmer = Animated.loop(Animated.sequence([fadeTo(DIMMEST), fadeTo(1)]));
    shimmer.start();
    return () => shimmer.stop();
  }, [opacity]);

  return { opacity };
}
