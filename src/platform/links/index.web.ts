import { offer, record } from '../phone';
import type { BranchLinkParams, LinkEvent, Links } from './types';

export type * from './types';

const eventListeners = new Set<(event: LinkEvent) => void>();
const urlListeners = new Set<(url: string) => void>();

const open = (params: BranchLinkParams): void => {
  for (const listener of [...eventListeners]) listener({ params });
};

/** One of the app's own addresses was pressed, on the phone or in the app itself. */
export const openAppAddress = (url: string): void => {
  for (const listener of [...urlListeners]) listener(url);
};

offer('links', { open, openURL: openAppAddress });

/**
 * Pages that the app opened in other tabs send the person back through this channel, and wait for an answer from a
 * running app.
 */
function hearOtherPages(): void {
  const channel = new BroadcastChannel('phone-links');
  channel.onmessage = ({ data }) => {
    if (data?.['+clicked_branch_link'] !== true) return;
    channel.postMessage('heard');
    open(data);
  };
}

if (typeof document !== 'undefined') hearOtherPages();

const startMember = (name: string): string | null => new URLSearchParams(globalThis.location?.search ?? '').get(name);

/** Told once, to the first listener, like the link that starts a phone's app. */
let startLink = startMember('link');

export const links: Links = {
  skipCachedEvents: () => {},
  subscribe(listener) {
    eventListeners.add(listener);
    const link = startLink;
    startLink = null;
    if (link) queueMicrotask(() => listener({ params: JSON.parse(link) }));
    return () => void eventListeners.delete(listener);
  },
  getInitialURL: async () => startMember('url'),
  subscribeURL(listener) {
    urlListeners.add(listener);
    return () => void urlListeners.delete(listener);
  },
  async createShareLink(link) {
    record('sharedLinks', link);
    const params = { '+clicked_branch_link': true, ...link.params };
    return `${globalThis.location?.origin ?? ''}/_app/?link=${encodeURIComponent(JSON.stringify(params))}`;
  },
};
