import { offer } from '../phone';
import type { AppStateMonitor, AppStateStatus } from './types';

export type * from './types';

let current: AppStateStatus = 'active';
const changeListeners = new Set<(state: AppStateStatus) => void>();
const focusListeners = new Set<() => void>();

function set(state: AppStateStatus): void {
  if (state === current) return;
  current = state;
  for (const listener of [...changeListeners]) listener(state);
  if (state === 'active') for (const listener of [...focusListeners]) listener();
}

const subscribe = <Listener>(listeners: Set<Listener>, listener: Listener) => {
  listeners.add(listener);
  return { remove: () => void listeners.delete(listener) };
};

if (typeof document !== 'undefined') {
  document.addEventListener('visibilitychange', () => set(document.hidden ? 'background' : 'active'));
}

offer('appState', { set });

export const appState: AppStateMonitor = {
  get currentState() {
    return current;
  },
  addChangeListener: (listener) => subscribe(changeListeners, listener),
  addFocusListener: (listener) => subscribe(focusListeners, listener),
};
