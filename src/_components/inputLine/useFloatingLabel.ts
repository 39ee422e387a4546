import { useState } from 'react';
import { Animated, Platform } from 'react-native';
import { normalizeWidPx } from '@/config/theme';

/** A field's label that lies in the line or stands above it, and glides between the two. */
export function useFloatingLabel(startsUp: boolean, duration: number) {
  const [isUp, setIsUp] = useState(startsUp);
  const [progress] = useState(() => new Animated.Value(startsUp ? 1 : 0));

  function move(up: boolean) {
    if (up === isUp) {
      return;
    }
    setIsUp(up);
    Animated.timing(progress, { toValue: up ? 1 : 0, duration, useNativeDriver: Platform.OS !== 'web' }).start();
  }

  return { isUp, progress, move };
}

/** Where a raised label stands over a field of that height. On a narrow phone it must not sink into the text. */
export const heightAboveLine = (fieldHeight: number): number => Math.max(fieldHeight, normalizeWidPx(fieldHeight));
