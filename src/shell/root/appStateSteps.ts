import { type AppStateStatus, appState } from '@/platform/appState';
import { restartApp } from '@/platform/restart';
import { onAppStateChange } from '@/services/cache';
import appEventBus, { TD_EVENTS } from '@/services/events';
import type { AppStore } from '@/store';
import { catchUpWithOtherPhones } from '@/store/actions/otherPhones';
import { entrandoEmBackground, entrandoEmForeground } from '@/store/actions/systemActions';

const RESTART_AFTER_MINUTES = 500;
const MINUTE = 60_000;

/** Follows the app to the background and back; returns the function that stops it. */
export function followAppState(store: AppStore): () => void {
  let last: AppStateStatus | '' = '';
  let backgroundAt: number | null = null;

  const subscription = appState.addChangeListener((state) => {
    onAppStateChange(state);
    const returns = (last === 'inactive' || last === 'background') && state === 'active';
    if (returns) {
      // After so long, prices, opening hours and the session are worth a fresh start.
      if (backgroundAt !== null && Math.floor((Date.now() - backgroundAt) / MINUTE) >= RESTART_AFTER_MINUTES) {
        restartApp();
      }
      appEventBus.emit(TD_EVENTS.APP_FOREGROUND);
      store.dispatch(entrandoEmForeground());
      store.dispatch(catchUpWithOtherPhones());
    } else {
      store.dispatch(entrandoEmBackground());
      appEventBus.emit(TD_EVENTS.APP_BACKGROUND);
      backgroundAt = Date.now();
    }
    last = state;
  });
  return () => subscription.remove();
}
