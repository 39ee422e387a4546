const closers = new Set<() => void>();

/** Keeps a window's own way to close for as long as it is open; returns the function that forgets it. */
export function rememberWindow(close: () => void): () => void {
  closers.add(close);
  return () => closers.delete(close);
}

/** Asks every open dialog and sheet to close, as the back key does: something opens beneath that the person wants to see. */
export function closeWindows(): void {
  for (const close of [...closers].reverse()) close();
}
