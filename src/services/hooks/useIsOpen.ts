import { useEffect, useRef } from 'react';

/** Tells, after an answer has come, whether the screen that asked is still there. */
export function useIsOpen(): () => boolean {
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  return () => isOpen.current;
}
