import { Linking } from 'react-native';
import type { Opener } from './types';

export type * from './types';

export const opener: Opener = {
  openURL: async (url) => {
    await Linking.openURL(url);
  },
  canOpenURL: (url) => Linking.canOpenURL(url),
  openSettings: () => Linking.openSettings(),
};
