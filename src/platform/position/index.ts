import * as Location from 'expo-location';
import { Platform } from 'react-native';
import { askForLocation } from '../permissions/askForLocation';
import type { PositionError, PositionService } from './types';

export type * from './types';

const failure = (code: PositionError['code'], message: string): PositionError => ({ code, message });

/** The location client's own error codes, in the terms of this service. */
function codeOf(error: unknown): PositionError['code'] {
  const code = String((error as { code?: string })?.code);
  if (code.includes('SETTINGS_UNSATISFIED')) return 5;
  if (code.includes('UNAUTHORIZED') || code.includes('PERMISSION')) return 1;
  return 2;
}

export const position: PositionService = {
  async getCurrentPosition({ enableHighAccuracy, timeout, maximumAge }) {
    // On an iPhone the permission is asked for with the position; on Android the caller has asked before.
    if (Platform.OS === 'ios') await askForLocation();
    const recent = await Location.getLastKnownPositionAsync({ maxAge: maximumAge }).catch(() => null);
    if (recent) return recent as Awaited<ReturnType<PositionService['getCurrentPosition']>>;
    const accuracy = enableHighAccuracy ? Location.Accuracy.High : Location.Accuracy.Balanced;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const late = new Promise<never>((_, reject) => {
      timer = setTimeout(() => reject(failure(3, 'Location request timed out')), timeout);
    });
    const fix = Location.getCurrentPositionAsync({ accuracy }).catch((error: unknown) => {
      throw failure(codeOf(error), String((error as Error)?.message ?? error));
    });
    try {
      return (await Promise.race([fix, late])) as Awaited<ReturnType<PositionService['getCurrentPosition']>>;
    } finally {
      clearTimeout(timer);
    }
  },
};
