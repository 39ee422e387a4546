import { useRef, useState } from 'react';

/** Runs an action of the person's. While it lasts, another press sends nothing. */
export function useOneAtATime(action: () => Promise<void>): [run: () => Promise<void>, isRunning: boolean] {
  const isStarted = useRef(false);
  const [isRunning, setIsRunning] = useState(false);
  const run = async () => {
    if (isStarted.current) return;
    isStarted.current = true;
    setIsRunning(true);
    await action();
    isStarted.current = false;
    setIsRunning(false);
  };
  return [run, isRunning];
}
