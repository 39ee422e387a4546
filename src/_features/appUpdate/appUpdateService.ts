import { device } from '@/platform/device';
import { opener } from '@/platform/opener';
import { settings } from '@/platform/settings';
import { storeUpdate } from '@/platform/storeUpdate';
import { iOSCheckIfUpdateIsAvailable } from './appStoreLookup';

const isAndroid = device.os === 'android';

const androidCheckIfUpdateIsAvailable = (): Promise<unknown> => storeUpdate.checkUpdate();

/** Whether the phone's store offers another version; every failure means no. */
export async function checkAppUpdate(): Promise<boolean> {
  try {
    if (isAndroid) return Boolean(await androidCheckIfUpdateIsAvailable());
    return (await iOSCheckIfUpdateIsAvailable()).updateIsAvailable;
  } catch {
    return false;
  }
}

async function redirectToAppStore(trackId: number | undefined): Promise<void> {
  const page = `${settings.APP_STORE_URL}/app/id${trackId}?mt=8`;
  const inStoreApp = page.replace(/^https?/, 'itms-apps');
  const hasStoreApp = device.os === 'ios' && (await opener.canOpenURL(inStoreApp).catch(() => false));
  await opener.openURL(hasStoreApp ? inStoreApp : page);
}

export const googlePlayPage = (): string =>
  `${settings.GOOGLE_PLAY_APP_URL}?id=${encodeURIComponent(device.bundleId)}&hl=pt_BR`;

async function iOSPromptUserForUpdateApp(): Promise<void> {
  const { updateIsAvailable, trackId } = await iOSCheckIfUpdateIsAvailable();
  if (updateIsAvailable) await redirectToAppStore(trackId);
}

async function androidStartUpdate(): Promise<void> {
  try {
    await storeUpdate.startUpdate();
  } catch {
    await opener.openURL(googlePlayPage());
  }
}

/** Hands the person over to the store; where that fails, everything stays as it was. */
export function startAppUpdate(): void {
  const start = isAndroid ? androidStartUpdate : iOSPromptUserForUpdateApp;
  start().catch(() => {});
}
