import { useSyncExternalStore } from 'react';

const closers = new Set<() => void>();
const listeners = new Set<() => void>();

const tell = () => {
  for (const listener of listeners) listener();
};

/** Registers how an open window closes; returns the function that takes it off the list. */
export function rememberWindow(close: () => void): () => void {
  closers.add(close);
  tell();
  return () => {
    closers.delete(close);
    tell();
  };
}

/** Asks every open dialog and sheet to close, as the back key does: for what opens beneath them and has to be seen. */
export function closeWindows(): void {
  for (const close of [...closers].reverse()) close();
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Whether the person has a dialog or sheet before them. */
export const useIsWindowOpen = (): boolean => useSyncExternalStore(subscribe, () => closers.size > 0);
