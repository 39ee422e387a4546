import { useEffect } from 'react';
import { appState } from '@/platform/appState';
import { updates } from '@/platform/updates';

/** Looks for newer scripts each time the app comes back to the front; what was found then is installed the next time. */
export function useUpdatesOnResume() {
  useEffect(() => {
    let isReady = false;
    let wasAway = false;
    const subscription = appState.addChangeListener(async (state) => {
      if (state === 'background') wasAway = true;
      // An iPhone counts as active anew after each of the system's questions. Nobody has left then, and a restart would
      // take the screen away.
      if (state !== 'active' || !wasAway) return;
      wasAway = false;
      try {
        if (isReady) await updates.install();
        else isReady = await updates.download();
      } catch {
        // The running scripts stay; the next return tries again.
      }
    });
    return () => subscription.remove();
  }, []);
}
