import type { GestureResponderEvent } from 'react-native';
import { getRouteOnShow } from '@/services/navigation';

/** Milliseconds between the starts of two taps that a person means as one. */
const DOUBLE_TAP = 400;
/** How far apart the two may be. */
const REACH = 30;

type Touch = { at: number; x: number; y: number; screen?: string };

let last: Touch | undefined;

/**
 * A double tap is meant for the screen that its first half met. Where that has opened another one, Android hands the second
 * half to whatever lies there now, while the new screen is still on its way in.
 */
function isStray({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent): boolean {
  const before = last;
  last = { at: performance.now(), x, y, screen: getRouteOnShow()?.key };
  if (!before || before.screen === last.screen || last.at - before.at > DOUBLE_TAP) return false;
  return Math.hypot(x - before.x, y - before.y) < REACH;
}

/** For the root view, which takes such a touch itself. */
export const strayPresses = { onStartShouldSetResponderCapture: isStray };
