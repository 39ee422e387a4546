import { APP_VERSION } from '@/config/environment';
import { device } from '@/platform/device';

/** The line about the device that ends every text of the server's error log. */
export async function deviceLine(): Promise<string> {
  const { systemName, systemVersion, model } = device;
  const isEmulator = await device.isEmulator();
  return `app-version:${APP_VERSION} -- systemName: ${systemName} -- systemVersion: ${systemVersion} -- deviceModel: ${model} -- isEmulator: ${isEmulator}`;
}
