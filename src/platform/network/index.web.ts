import { offer } from '../phone';
import type { NetworkMonitor, NetworkState } from './types';

export type * from './types';

// Starts as connected, whatever the browser says: the page has just been loaded, and a marketplace on the same machine
// needs no network.
let type = 'wifi';
const listeners = new Set<(state: NetworkState) => void>();

const state = (): NetworkState => ({ type, isConnected: type === 'unknown' ? null : type !== 'none' });

function set(next: string): void {
  type = next;
  for (const listener of [...listeners]) listener(state());
}

if (typeof window !== 'undefined' && typeof window.addEventListener === 'function') {
  window.addEventListener('online', () => set('wifi'));
  window.addEventListener('offline', () => set('none'));
}

offer('network', { set });

export const network: NetworkMonitor = {
  fetch: async () => state(),
  addEventListener(listener) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
