import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

/**
 * For what leads on from a screen by itself, after a wait or an answer: it waits until the screen is on show. So a
 * person who has opened something above it is not called back, and one who has left it is taken nowhere.
 */
export function useWhenOnShow(): (step: () => void) => void {
  const isOnShow = useIsFocused();
  const [waiting, setWaiting] = useState<{ step: () => void }>();

  useEffect(() => {
    if (!waiting || !isOnShow) return;
    setWaiting(undefined);
    waiting.step();
  }, [waiting, isOnShow]);

  return (step) => setWaiting({ step });
}
