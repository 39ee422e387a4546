import { useEffect } from 'react';
import { backKey } from '@/platform/backKey';
import { device } from '@/platform/device';
import { navigationRef } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { store } from '@/store';

/** On phones the navigation container answers the key first; a browser's form of it knows no key. */
const goBackInBrowser = (): boolean => {
  if (device.os !== 'web' || !navigationRef.isReady() || !navigationRef.canGoBack()) return false;
  navigationRef.goBack();
  return true;
};

/** Where there is nowhere to go back to, the key leaves the app, but only from the home list. */
export function useBackKey(): void {
  useEffect(() => {
    const subscription = backKey.addListener(() => {
      if (goBackInBrowser()) return true;
      if (store.getState().nav.screenAtual?.routeName !== Routes.placeLista) return true;
      backKey.exitApp();
      return false;
    });
    return () => subscription.remove();
  }, []);
}
