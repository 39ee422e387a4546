import { device } from '@/platform/device';
import { permissions } from '@/platform/permissions';

/** Older Androids let every app post notifications. */
const FIRST_API_LEVEL_THAT_ASKS = 33;

export async function requestPushNotificationsPermission(): Promise<boolean> {
  if (device.os === 'android' && device.apiLevel < FIRST_API_LEVEL_THAT_ASKS) return true;
  if ((await permissions.check('notifications')) === 'granted') return true;
  return (await permissions.request('notifications')) === 'granted';
}
