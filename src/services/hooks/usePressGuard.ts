import { useRef } from 'react';

/**
 * Tells whether a press only repeats the one before: on the same thing, and within so many milliseconds. The phone's clock
 * may be set back between them, so it does not measure that time.
 */
export function usePressGuard(time: number): (id: string) => boolean {
  const lastTaken = useRef<{ id: string; at: number }>(null);
  return (id) => {
    const now = performance.now();
    const last = lastTaken.current;
    if (last?.id === id && now - last.at < time) return true;
    lastTaken.current = { id, at: now };
    return false;
  };
}
