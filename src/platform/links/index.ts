import * as Linking from 'expo-linking';
import branch from 'react-native-branch';
import type { BranchLinkParams, Links } from './types';

export type * from './types';

/** Android's part of the service reports this error whenever the person comes back to the app. Nothing has failed. */
const IS_NO_NEWS = 'Session initialization already happened';

export const links: Links = {
  skipCachedEvents: () => branch.skipCachedEvents(),
  subscribe: (listener) =>
    branch.subscribe(({ error, params }) => {
      if (!error?.includes(IS_NO_NEWS)) listener({ error, params: params as BranchLinkParams | undefined });
    }),
  getInitialURL: () => Linking.getInitialURL(),
  subscribeURL(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
  async createShareLink({ title, description, imageUrl, params: { $canonical_identifier = title, ...data } }) {
    const page = await branch.createBranchUniversalObject($canonical_identifier, {
      title,
      contentDescription: description,
      contentImageUrl: imageUrl,
      locallyIndex: true,
      contentMetadata: { customMetadata: data },
    });
    const { url } = await page.generateShortUrl({ feature: 'share', channel: 'RNApp' });
    page.release();
    return url;
  },
};
