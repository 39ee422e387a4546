import { useEffect, useState } from 'react';

/** The last value that has stayed the same for so many milliseconds, and whether a newer one still waits. */
export function useDebounce<Value>(value: Value, delay: number): [settled: Value, isWaiting: boolean] {
  const [settled, setSettled] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(value), delay);
    return () => clearTimeout(timer);
  }, [value, delay]);
  return [settled, settled !== value];
}
