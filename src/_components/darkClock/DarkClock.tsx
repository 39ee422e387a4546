import { useEffect, useSyncExternalStore } from 'react';
import { StatusBar } from 'react-native';

let whitePages = 0;
const listeners = new Set<() => void>();

function count(change: 1 | -1) {
  whitePages += change;
  for (const listener of listeners) listener();
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Stands in a window that is white up to the top, where the app's white clock and battery could not be seen. */
export function DarkClock() {
  useEffect(() => {
    count(1);
    return () => count(-1);
  }, []);
  return <StatusBar barStyle="dark-content" animated />;
}

/** For screens: an iPhone asks the one below the window, and not the app's status bar. */
export const useIsClockDark = (): boolean => useSyncExternalStore(subscribe, () => whitePages > 0);
