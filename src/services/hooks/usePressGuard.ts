import { useRef } from 'react';

/** Tells a second press on the same thing within so many milliseconds, which is part of the first. */
export function usePressGuard(time: number): (id: string) => boolean {
  const lastTaken = useRef<{ id: string; at: number }>(null);
  return (id) => {
    const now = Date.now();
    const last = lastTaken.current;
    if (last?.id === id && now - last.at < time) return true;
    lastTaken.current = { id, at: now };
    return false;
  };
}
