import { openAppAddress } from '../links/index.web';
import { offer, record } from '../phone';
import type { Opener } from './types';

export type * from './types';

const refused = new Set<string>();

offer('opener', {
  /** Addresses that start like this find no app that could open them. */
  refuse: (prefix: string) => void refused.add(prefix),
  accept: (prefix: string) => void refused.delete(prefix),
});

const canOpen = (url: string): boolean => url !== '' && ![...refused].some((prefix) => url.startsWith(prefix));

export const opener: Opener = {
  async openURL(url) {
    record('opened', url);
    if (!canOpen(url)) throw new Error(`Nothing on this phone opens ${url}`);
    if (url.startsWith('tarvodelivery://')) openAppAddress(url);
    if (!/^https?:/i.test(url) || !globalThis.open) return;
    // With "noopener" the browser never says whether it let the window open.
    const page = globalThis.open(url, '_blank');
    if (!page) throw new Error(`The browser blocked the window of ${url}`);
    page.opener = null;
  },
  canOpenURL: async (url) => canOpen(url),
  async openSettings() {
    record('opened', 'app-settings:');
  },
};
