import { Platform, Share } from 'react-native';
import type { ShareSheet } from './types';

export type * from './types';

export const shareSheet: ShareSheet = {
  async share({ message, title, url }) {
    // Android's sheet takes no address beside the message.
    const text = url && Platform.OS === 'android' ? `${message.trimEnd()} ${url}` : message;
    const { action } = await Share.share({ message: text, title, url });
    return action === Share.sharedAction;
  },
};
