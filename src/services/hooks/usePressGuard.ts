import { useRef } from 'react';

/**
 * Tells whether a press counts: a second one on the same thing, within so many milliseconds, is part of the first. The
 * phone's clock may be set back between them, so it does not measure that time.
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
