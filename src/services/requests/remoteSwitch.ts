import { settings } from '@/platform/settings';
import type { BuildSettings } from '@/platform/settings/types';

type Environment = BuildSettings['ENV'];

/** Milliseconds; what waits for a switch does without it then. */
const TIMEOUT = 3000;

/** A public file, read without the clients: neither a token nor a notice belongs to it. */
export function fetchSwitchFile(name: string): Promise<Response> {
  const patience = new AbortController();
  // Its body has to arrive in this time as well.
  setTimeout(() => patience.abort(), TIMEOUT);
  return fetch(`${settings.SWITCH_BUCKET_URL}/${name}`, { signal: patience.signal });
}

const fetchSwitch = (name: string, environment: Environment) =>
  fetchSwitchFile(environment === 'PROD' ? name : `stg-${name}`);

/** Each yields the raw response, whose JSON body is a `RemoteSwitch`. */
export const remoteSwitchRequests = {
  getCashbackBucket: (environment: Environment) => fetchSwitch('users-can-view-cashback.json', environment),
  getVerticalBannersBucket: (environment: Environment) => fetchSwitch('new-banners-layout.json', environment),
  getNupayAuthBucket: (environment: Environment) => fetchSwitch('nupay-pre-authorized-payment-v2.json', environment),
};
