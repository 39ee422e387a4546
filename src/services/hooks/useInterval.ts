import { useEffect, useState } from 'react';

/** One repeating timer for a component: a new one takes the place of the last, and it ends when the component closes. */
export function useInterval() {
  const [interval] = useState(createInterval);
  useEffect(() => interval.clearSetInterval, [interval]);
  return interval;
}

function createInterval() {
  let timer: ReturnType<typeof setInterval> | undefined;
  const clearSetInterval = () => clearInterval(timer);
  const createSetInterval = (callback: () => void, period: number) => {
    clearSetInterval();
    timer = setInterval(callback, period);
  };
  return { createSetInterval, clearSetInterval };
}
