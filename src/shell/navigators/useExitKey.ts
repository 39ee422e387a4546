import { useLayoutEffect } from 'react';
import { backKey } from '@/platform/backKey';
import { Routes } from '@/services/navigation/routes';
import { store } from '@/store';

function onBackPress(): boolean {
  if (store.getState().nav.screenAtual?.routeName !== Routes.placeLista) return true;
  backKey.exitApp();
  return false;
}

/** Where there is nothing to go back to, the back key leaves the app, but only from the home list. */
export function useExitKey(): void {
  // The key asks the latest listener first. A layout effect runs before the ordinary effects of the navigators and
  // their screens, so this one is asked last.
  useLayoutEffect(() => {
    const subscription = backKey.addListener(onBackPress);
    return () => subscription.remove();
  }, []);
}
