import { AppState } from 'react-native';
import type { AppStateMonitor, AppStateStatus } from './types';

export type * from './types';

const known = (state: string): AppStateStatus => (state === 'background' || state === 'inactive' ? state : 'active');

export const appState: AppStateMonitor = {
  get currentState() {
    return known(AppState.currentState ?? 'active');
  },
  addChangeListener: (listener) => AppState.addEventListener('change', (state) => listener(known(state))),
};
