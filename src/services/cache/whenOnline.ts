import { onlineManager } from '@tanstack/react-query';

/** Settles as soon as the phone is in a network. */
export const whenOnline = (): Promise<void> =>
  new Promise((done) => {
    if (onlineManager.isOnline()) {
      done();
      return;
    }
    const stop = onlineManager.subscribe((isOnline) => {
      if (!isOnline) return;
      stop();
      done();
    });
  });
