import { device } from '@/platform/device';
import { permissions } from '@/platform/permissions';
import { type Position, type PositionError, position } from '@/platform/position';
import { LocalStorageAdapter } from '@/services/storage';

const storage = new LocalStorageAdapter();

/** Holds "nao" after the phone's settings did not allow an exact position: the next attempt is content with less. */
const HIGH_ACCURACY_KEY = 'highAccuracy';
const SETTINGS_NOT_SATISFIED = 5;

/** What an Android phone says when it asks whether the app may know the position. */
export const LOCATION_RATIONALE = {
  title: 'Precisamos saber qual a sua localização',
  message: 'Vamos mostrar os estabelecimentos que atendem na sua região.',
};

export async function runGps(): Promise<Position> {
  const enableHighAccuracy = !(await storage.getItem(HIGH_ACCURACY_KEY));
  try {
    const fix = await position.getCurrentPosition({ enableHighAccuracy, timeout: 10000, maximumAge: 1000 });
    await storage.removeItem(HIGH_ACCURACY_KEY);
    return fix;
  } catch (failure) {
    if ((failure as PositionError).code === SETTINGS_NOT_SATISFIED) await storage.setItem(HIGH_ACCURACY_KEY, 'nao');
    else await storage.removeItem(HIGH_ACCURACY_KEY);
    throw failure;
  }
}

/** False, like a rejection, means that there is no position. */
export async function getLocation(askPermission: boolean): Promise<Position | false> {
  if (askPermission && device.os === 'android') {
    try {
      await permissions.request('location', LOCATION_RATIONALE);
    } catch {
      return false;
    }
  }
  return runGps();
}
