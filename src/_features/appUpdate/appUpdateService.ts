import { device } from '@/platform/device';
import { opener } from '@/platform/opener';
import { settings } from '@/platform/settings';
import { storeUpdate } from '@/platform/storeUpdate';
import { HttpClient, type Reply } from '@/services/http/client';
import { googlePlayPage } from '@/services/storePage';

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

type LookupReply = { resultCount: number; results: { version: string; trackId: number }[] };

type StoreVersion = { updateIsAvailable: boolean; trackId?: number };

type Lookup = { bundleId?: string; country?: string };

/** A client of its own: the reply handlers of the app's clients are for answers of the marketplace. */
const createInAppUpdateApi = () => {
  const client = new HttpClient();
  const headers = { 'Cache-Control': 'no-cache', 'Content-Type': 'application/json', Accept: 'application/json' };
  const lookup = { method: 'GET', baseURL: settings.STORE_LOOKUP_URL, url: 'lookup', timeout: 10_000, headers };
  return {
    getLatest: (bundleId: string, country: string) =>
      client.request({ ...lookup, params: { bundleId, country } }) as Promise<Reply<LookupReply>>,
  };
};

async function iOSCheckIfUpdateIsAvailable({
  bundleId = device.bundleId,
  country = 'br',
}: Lookup = {}): Promise<StoreVersion> {
  const { data } = await createInAppUpdateApi().getLatest(bundleId, country);
  const [app] = data.results;
  if (data.resultCount !== 1 || !app) return { updateIsAvailable: false };
  return { updateIsAvailable: app.version !== device.version, trackId: app.trackId };
}
