import { record } from '../phone';
import type { ShareSheet } from './types';

export type * from './types';

export const shareSheet: ShareSheet = {
  async share({ message, title, url }) {
    record('shared', { message, title, url });
    if (!globalThis.navigator?.share) return true;
    return navigator.share({ text: message, title, url }).then(
      () => true,
      () => false,
    );
  },
};
