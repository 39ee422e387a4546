import axios from 'axios';
import { device } from '@/platform/device';
import { settings } from '@/platform/settings';

type LookupReply = { resultCount: number; results: { version: string; trackId: number }[] };

export type StoreVersion = { updateIsAvailable: boolean; trackId?: number };

type Lookup = { bundleId?: string; country?: string };

/** The store is not the marketplace's server: its answers pass none of the app's reply handlers. */
const createInAppUpdateApi = () => {
  const client = axios.create({
    baseURL: settings.STORE_LOOKUP_URL,
    timeout: 10_000,
    headers: { 'Cache-Control': 'no-cache', 'Content-Type': 'application/json', Accept: 'application/json' },
  });
  return {
    getLatest: (bundleId: string, country: string) =>
      client.get<LookupReply>('lookup', { params: { bundleId, country } }),
  };
};

export async function iOSCheckIfUpdateIsAvailable({
  bundleId = device.bundleId,
  country = 'br',
}: Lookup = {}): Promise<StoreVersion> {
  const { data } = await createInAppUpdateApi().getLatest(bundleId, country);
  const [app] = data.results;
  if (data.resultCount !== 1 || !app) return { updateIsAvailable: false };
  return { updateIsAvailable: app.version !== device.version, trackId: app.trackId };
}
