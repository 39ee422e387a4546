import { AppState } from 'react-native';
import type { AppStateMonitor, AppStateStatus } from './types';

export type * from './types';

const known = (state: string): AppStateStatus => (state === 'background' || state === 'inactive' ? state : 'active');

export const appState: AppStateMonitor = {
  get currentState() {
    return known(AppState.currentState ?? 'active');
  },
  addChangeListener: (listener) => AppState.addEventListener('change', (state) => listener(known(state))),
  // iOS has no focus event of its own: there, coming back to the front is the same moment.
  addFocusListener(listener) {
    const onFocus = AppState.addEventListener('focus', listener);
    const onActive = AppState.addEventListener('change', (state) => state === 'active' && listener());
    return {
      remove() {
        onFocus.remove();
        onActive.remove();
      },
    };
  },
};
