import NetInfo from '@react-native-community/netinfo';
import type { NetworkMonitor } from './types';

export type * from './types';

export const network: NetworkMonitor = {
  fetch: () => NetInfo.fetch(),
  addEventListener: (listener) => NetInfo.addEventListener(listener),
};
