import { type ComponentRef, type ReactNode, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { HEIGHT_SCREEN } from '@/config/theme';

/** Points. A list that is scrolled less counts as standing at its top, where a reload may move its blocks. */
export const AT_TOP = 10;

type LateBlockProps = {
  isReady: boolean;
  /** Nobody is about to press what stands below, so the block may push it down. */
  canMove: boolean;
  children: ReactNode;
};

/**
 * A block that may be ready later than those below it. It appears at once where that is below the screen. Otherwise it
 * waits for `canMove`, so that nothing slides away under a finger that is about to press it.
 */
export function LateBlock({ isReady, canMove, children }: LateBlockProps) {
  const [isPlaced, setIsPlaced] = useState(isReady);
  const spot = useRef<ComponentRef<typeof View>>(null);
  if (isReady && !isPlaced && canMove) setIsPlaced(true);
  useEffect(() => {
    if (!isReady || isPlaced) return;
    spot.current?.measureInWindow((_left, top) => setIsPlaced(top >= HEIGHT_SCREEN));
  }, [isReady, isPlaced]);
  if (!isReady) return null;
  return isPlaced ? children : <View ref={spot} />;
}
