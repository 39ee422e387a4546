import { offer } from '../phone';
import type { PermissionName, PermissionResult, Permissions } from './types';

export type * from './types';

const played: Partial<Record<PermissionName, PermissionResult>> = {};

offer('permissions', {
  /** null hands the question back to the browser. */
  set(name: PermissionName, result: PermissionResult | null) {
    if (result) played[name] = result;
    else delete played[name];
  },
});

const ANSWERS: Record<string, PermissionResult> = { granted: 'granted', denied: 'blocked', prompt: 'denied' };

async function ask(name: PermissionName): Promise<PermissionResult> {
  if (typeof navigator === 'undefined' || !navigator.permissions) return 'unavailable';
  const status = await navigator.permissions.query({ name: name === 'location' ? 'geolocation' : 'notifications' });
  return ANSWERS[status.state] ?? 'unavailable';
}

/** A browser asks the person only when the position itself is read. */
const askByUse = (): Promise<PermissionResult> =>
  new Promise((resolve) => {
    navigator.geolocation.getCurrentPosition(
      () => resolve('granted'),
      ({ code }) => resolve(code === 1 ? 'blocked' : 'granted'),
    );
  });

export const permissions: Permissions = {
  check: async (name) => played[name] ?? ask(name),
  async request(name) {
    const known = played[name] ?? (await ask(name));
    return known === 'denied' && !played[name] && name === 'location' ? askByUse() : known;
  },
};
