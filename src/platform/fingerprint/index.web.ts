/*
 * Plays the phone's fingerprint in the browser, with an outcome that can be switched to test
 * failure and silence.
 */
import { device } from '../device';
import { offer } from '../phone';
import type { GetFingerprint } from './types';
import { withinTenSeconds } from './withinTenSeconds';

let outcome: 'works' | 'fails' | 'silent' = 'works';

offer('fingerprint', {
  set(next: typeof outcome) {
    outcome = next;
  },
});

export const getFingerprint: GetFingerprint = async () => {
  if (outcome === 'fails') throw new Error('This device gives no fingerprint');
  // The promise for "silent" never settles, so only the time limit ends the wait.
  return outcome === 'silent' ? withinTenSeconds(new Promise<string>(() => {})) : device.getUniqueId();
};
