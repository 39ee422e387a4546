import { offer } from '../phone';
import type { AppStateMonitor, AppStateStatus } from './types';

export type * from './types';

let current: AppStateStatus = 'active';
const changeListeners = new Set<(state: AppStateStatus) => void>();

function set(state: AppStateStatus): void {
  if (state === current) return;
  current = state;
  for (const listener of [...changeListeners]) listener(state);
}

if (typeof document !== 'undefined') {
  document.addEventListener('visibilitychange', () => set(document.hidden ? 'background' : 'active'));
}

offer('appState', { set });

export const appState: AppStateMonitor = {
  get currentState() {
    return current;
  },
  addChangeListener(listener) {
    changeListeners.add(listener);
    return { remove: () => void changeListeners.delete(listener) };
  },
};
