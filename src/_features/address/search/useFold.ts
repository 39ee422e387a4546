import { useState } from 'react';
import { Animated, Easing } from 'react-native';
import { normalizeWidPx } from '@/config/theme';

const OPEN_HEIGHT = normalizeWidPx(300);

/** Lets the list under the field grow and shrink; folded away, it holds nothing that could be pressed. */
export function useFold() {
  const [maxHeight] = useState(() => new Animated.Value(0));
  const [isFolded, setIsFolded] = useState(true);

  const moveTo = (height: number) => {
    if (height > 0) setIsFolded(false);
    Animated.timing(maxHeight, {
      toValue: height,
      duration: 750,
      easing: Easing.bezier(0.25, 0.1, 0.25, 1),
      useNativeDriver: false,
    }).start(({ finished }) => finished && height === 0 && setIsFolded(true));
  };

  const opacity = maxHeight.interpolate({
    inputRange: [0, OPEN_HEIGHT / 3],
    outputRange: [0, 1],
    extrapolate: 'clamp',
  });
  return { isFolded, style: { maxHeight, opacity }, unfold: () => moveTo(OPEN_HEIGHT), fold: () => moveTo(0) };
}
