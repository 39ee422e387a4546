import { settings } from '@/platform/settings';
import type { BuildSettings } from '@/platform/settings/types';
import { HttpClient, type Reply } from '../http/client';

type Environment = BuildSettings['ENV'];

/** Milliseconds. Without an answer by then, the app goes on as if the file did not exist. */
const TIMEOUT = 3000;

/** What is read of a file's response. */
type SwitchFile = Pick<Response, 'json'>;

const files = new HttpClient();

/** A public file, read without the shared clients: neither a token nor a notice belongs to it. */
export async function fetchSwitchFile(name: string): Promise<SwitchFile> {
  const url = `${settings.SWITCH_BUCKET_URL}/${name}`;
  const { data } = (await files.request({ method: 'GET', url, timeout: TIMEOUT })) as Reply;
  return { json: async () => data };
}

const CASHBACK = 'users-can-view-cashback.json';
const BANNERS = 'new-banners-layout.json';

/**
 * Milliseconds. Whoever has waited so long for a file that does not come does without it, instead of asking once more.
 */
const PATIENCE = 1500;

/** Files that are asked for before anybody needs them. The first caller of a file gets the answer. */
const ahead = new Map<string, Promise<SwitchFile>>();

const fileOf = (name: string, environment: Environment) => (environment === 'PROD' ? name : `stg-${name}`);

function fetchSwitch(name: string, environment: Environment): Promise<SwitchFile> {
  const file = fileOf(name, environment);
  const underWay = ahead.get(file);
  ahead.delete(file);
  if (!underWay) return fetchSwitchFile(file);
  const askedAt = performance.now();
  return underWay.catch((failure) => {
    if (performance.now() - askedAt > PATIENCE) throw failure;
    return fetchSwitchFile(file);
  });
}

/** Asks for the files that the home's blocks wait for: they need neither the session nor the address. */
export function askAheadForHomeSwitches(environment: Environment): void {
  for (const name of [CASHBACK, BANNERS]) {
    const file = fileOf(name, environment);
    const reading = fetchSwitchFile(file);
    // The first caller of the file asks for it again.
    reading.catch(() => {});
    ahead.set(file, reading);
  }
}

/** Each yields the response, whose JSON body is a `RemoteSwitch`. */
export const remoteSwitchRequests = {
  getCashbackBucket: (environment: Environment) => fetchSwitch(CASHBACK, environment),
  getVerticalBannersBucket: (environment: Environment) => fetchSwitch(BANNERS, environment),
  getNupayAuthBucket: (environment: Environment) => fetchSwitch('nupay-pre-authorized-payment-v2.json', environment),
};
