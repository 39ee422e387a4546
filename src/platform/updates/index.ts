import * as ExpoUpdates from 'expo-updates';
import type { Updates } from './types';

export const updates: Updates = {
  async download() {
    if (!ExpoUpdates.isEnabled) return false;
    const { isAvailable } = await ExpoUpdates.checkForUpdateAsync();
    return isAvailable && (await ExpoUpdates.fetchUpdateAsync()).isNew;
  },
  install: () => ExpoUpdates.reloadAsync(),
};
