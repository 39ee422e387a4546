import { useDeferredValue, useEffect } from 'react';

/**
 * Does something as a screen opens that changes nothing in its first picture. An effect would run before that picture: the
 * toolkit ends everything that a press has set off before it lets the screen be drawn.
 */
export function useAfterPaint(action: () => void): void {
  const isPainted = useDeferredValue(true, false);
  useEffect(() => {
    if (isPainted) action();
  }, [isPainted]);
}
