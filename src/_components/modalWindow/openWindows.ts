import { useSyncExternalStore } from 'react';

const closers = new Set<() => void>();
const listeners = new Set<() => void>();

const tell = () => {
  for (const listener of listeners) listener();
};

/** Keeps a window's own way to close for as long as it is open; returns the function that forgets it. */
export function rememberWindow(close: () => void): () => void {
  closers.add(close);
  tell();
  return () => {
    closers.delete(close);
    tell();
  };
}

/** Asks every open dialog and sheet to close, as the back key does: something opens beneath that the person wants to see. */
export function closeWindows(): void {
  for (const close of [...closers].reverse()) close();
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Whether the person has a dialog or sheet before them. */
export const useIsWindowOpen = (): boolean => useSyncExternalStore(subscribe, () => closers.size > 0);
