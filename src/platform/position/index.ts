import * as Location from 'expo-location';
import { Platform } from 'react-native';
import { askForLocation } from '../permissions/askForLocation';
import type { Position, PositionError, PositionService } from './types';

export type * from './types';

const failure = (code: PositionError['code'], message: string): PositionError => ({ code, message });

/** The location client's own error codes, in the terms of this service. */
function codeOf(error: unknown): PositionError['code'] {
  const code = String((error as { code?: string })?.code);
  if (code.includes('SETTINGS_UNSATISFIED')) return 5;
  if (code.includes('UNAUTHORIZED') || code.includes('PERMISSION')) return 1;
  return 2;
}

const lastKnown = (maxAge: number) => Location.getLastKnownPositionAsync({ maxAge }).catch(() => null);

export const position: PositionService = {
  async getCurrentPosition({ enableHighAccuracy, timeout, maximumAge }) {
    // On an iPhone the permission is asked for with the position; on Android the caller has asked before.
    if (Platform.OS === 'ios') await askForLocation();
    const recent = await lastKnown(maximumAge);
    if (recent) return recent as Position;
    const accuracy = enableHighAccuracy ? Location.Accuracy.High : Location.Accuracy.Balanced;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const late = new Promise<null>((resolve) => {
      timer = setTimeout(resolve, timeout, null);
    });
    const fix = Location.getCurrentPositionAsync({ accuracy }).catch((error: unknown) => {
      throw failure(codeOf(error), String((error as Error)?.message ?? error));
    });
    try {
      // Indoors an iPhone may look for a better position until the time is over. Then the one that it has found so far
      // will do.
      const found = (await Promise.race([fix, late])) ?? (await lastKnown(timeout + maximumAge));
      if (!found) throw failure(3, 'Location request timed out');
      return found as Position;
    } finally {
      clearTimeout(timer);
    }
  },
};
