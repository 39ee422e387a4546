import { dayjs } from '@/config/dates';
import { APP_VERSION } from '@/config/environment';
import { device } from '@/platform/device';
import type { CheckInInfo, LatitudeLongitude } from '@/records';
import { firstScreen } from '@/services/firstScreen';
import { Requests } from '@/services/requests';
import { LocalStorageAdapter } from '@/services/storage';
import type { AppThunk } from '@/store';
import { selectSignedInUsuario } from '../../selectors';
import { sendError } from '../errorActions';
import { loadLocationData } from '../location/destino';
import { getLocation } from '../location/position';
import { currentSession } from './session';

const storage = new LocalStorageAdapter();

/** Holds "nao" while the phone gives no position; screens that refresh the person then ask for none. */
export const NO_LOCATION_KEY = 'notLocation';
const NO_LOCATION = 'nao';

const NOWHERE: LatitudeLongitude = { latitude: 0, longitude: 0 };

async function locate(askLocationPermission: boolean): Promise<LatitudeLongitude> {
  const fix = await getLocation(askLocationPermission).catch(() => false as const);
  if (!fix) {
    await storage.setItem(NO_LOCATION_KEY, NO_LOCATION);
    return NOWHERE;
  }
  await storage.removeItem(NO_LOCATION_KEY);
  const { latitude, longitude } = fix.coords;
  return { latitude, longitude };
}

async function describeDevice(): Promise<Omit<CheckInInfo, 'latitude' | 'longitude'>> {
  const isEmulator = await device.isEmulator();
  return {
    uniqueId: await device.getUniqueId(),
    systemName: device.systemName,
    systemVersion: device.systemVersion,
    sdkVersion: device.os === 'android' ? String(device.apiLevel) : device.systemVersion,
    bundleId: device.bundleId,
    appVersion: device.version,
    appBundleVersion: APP_VERSION,
    timezone: dayjs().tz().format(),
    isEmulator,
    isTablet: device.isTablet,
    deviceModel: device.model,
  };
}

/** Tells the server where, and on which device, the person is. Nobody waits for it, so it comes after the first screen. */
export const checkIn =
  (askLocationPermission = false, noLocation?: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const session = currentSession();
    await firstScreen.stands;
    if (!session.isCurrent()) return;
    const getUsuarioId = () => selectSignedInUsuario(getState())?._id;
    let info: CheckInInfo;
    try {
      const about = await describeDevice();
      const { latitude, longitude } = noLocation === NO_LOCATION ? NOWHERE : await locate(askLocationPermission);
      const municipio = (await dispatch(loadLocationData()))?.municipio;
      info = { ...about, latitude, longitude };
      if (municipio) {
        info = { ...info, municipioId: municipio._id, municipioNome: municipio.nome, municipioUf: municipio.uf };
      }
    } catch {
      const report = JSON.stringify({ usuarioId: getUsuarioId() });
      dispatch(sendError(`AuthActions.checkIn() > Requests.userCheckIn().${report}`, 2));
      return;
    }
    if (!session.isCurrent()) return;
    try {
      await Requests.userCheckIn(info);
    } catch (failure) {
      const { message } = failure as Error;
      const report = JSON.stringify({ ...info, usuarioId: getUsuarioId() });
      dispatch(sendError(`AuthActions.checkIn() > Requests.userCheckIn(). ${message}\n${report}`, 1));
    }
  };
