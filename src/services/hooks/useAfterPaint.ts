import { useDeferredValue, useEffect } from 'react';

/**
 * Runs an action once a new screen has been drawn for the first time. A plain effect would run before that: after a
 * press the toolkit runs all effects before it lets the screen be drawn.
 */
export function useAfterPaint(action: () => void): void {
  const isPainted = useDeferredValue(true, false);
  useEffect(() => {
    if (isPainted) action();
  }, [isPainted]);
}
