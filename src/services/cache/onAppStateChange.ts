import { focusManager } from '@tanstack/react-query';
import type { AppStateStatus } from '@/platform/appState';
import { device } from '@/platform/device';

/** Tells the cache whether the app is in front. In a browser the cache finds that out by itself. */
export function onAppStateChange(status: AppStateStatus): void {
  if (device.os !== 'web') focusManager.setFocused(status === 'active');
}
