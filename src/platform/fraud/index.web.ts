/*
 * Stands in for the fraud collector in the browser: each call is only recorded, and the session
 * ids are counted up.
 */
import { record } from '../phone';
import type { ClearSale } from './types';

let sessions = 0;

export const ClearSaleService: ClearSale = {
  start: (appKey) => record('fraud', { call: 'start', appKey }),
  stop: (appKey) => record('fraud', { call: 'stop', appKey }),
  async generateSessionId(appKey) {
    // Counted before use, so the first id is "local-session-1".
    sessions += 1;
    record('fraud', { call: 'generateSessionId', appKey });
    return `local-session-${sessions}`;
  },
  collectDeviceInformation: (appKey, sessionId) =>
    record('fraud', { call: 'collectDeviceInformation', appKey, sessionId }),
};
