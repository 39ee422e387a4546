import { useEffect, useRef } from 'react';
import { appState } from '@/platform/appState';

/** Waits, once, for the person to come back from the phone's settings. */
export function useReturnFromSettings(onReturn: () => void) {
  const waiting = useRef<{ remove(): void }>(undefined);
  useEffect(() => () => waiting.current?.remove(), []);

  return () => {
    waiting.current?.remove();
    waiting.current = appState.addFocusListener(() => {
      waiting.current?.remove();
      onReturn();
    });
  };
}
