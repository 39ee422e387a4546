import { useEffect } from 'react';
import { backKey } from '@/platform/backKey';
import { device } from '@/platform/device';
import { goBack, navigationRef } from '.';

/** On phones the navigation container answers the back key; in a browser this does. */
export function useBrowserBackKey(): void {
  useEffect(() => {
    if (device.os !== 'web') return;
    const subscription = backKey.addListener(() => {
      const canGoBack = Boolean(navigationRef.current?.isReady() && navigationRef.current.canGoBack());
      if (canGoBack) goBack();
      return canGoBack;
    });
    return () => subscription.remove();
  }, []);
}
