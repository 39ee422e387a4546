import { focusManager } from '@tanstack/react-query';
import type { AppStateStatus } from '@/platform/appState';
import { device } from '@/platform/device';

/** For phones: a browser tells the cache by itself. */
export function onAppStateChange(status: AppStateStatus): void {
  if (device.os !== 'web') focusManager.setFocused(status === 'active');
}
