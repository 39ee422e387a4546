import { type ComponentRef, type ReactNode, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { HEIGHT_SCREEN } from '@/config/theme';

/** Up to so many points a list counts as standing at its top, where a reload may push its blocks about. */
export const AT_TOP = 10;

type LateBlockProps = {
  isReady: boolean;
  /** Nobody is about to press what stands below: the block may push it away. */
  canMove: boolean;
  children: ReactNode;
};

/**
 * A block that is ready after its turn takes its place where nobody sees it, or waits until it can move others: what
 * stands below stays under the finger that is about to press it.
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
