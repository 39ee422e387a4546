import './randomIds';
import { getAnalytics, logEvent, logScreenView, setUserId } from '@react-native-firebase/analytics';
import { getApps, initializeApp } from '@react-native-firebase/app';
import { createClient } from '@segment/analytics-react-native';
import { AppEventsLogger, Settings } from 'react-native-fbsdk-next';
import type { FacebookEvents, FirebaseAnalytics, SegmentClient, SegmentOptions } from './types';

export type * from './types';

/**
 * A build without a Firebase configuration sends nothing there, and an event that Firebase refuses is dropped silently.
 */
function withFirebase(send: (analytics: ReturnType<typeof getAnalytics>) => unknown): void {
  if (getApps().length === 0) return;
  new Promise((resolve) => resolve(send(getAnalytics()))).catch(() => {});
}

export const firebaseAnalytics: FirebaseAnalytics = {
  async initialise(config) {
    if (getApps().length === 0) await initializeApp(config as Parameters<typeof initializeApp>[0]);
  },
  logEvent: (name, params) => withFirebase((analytics) => logEvent(analytics, name, params)),
  logScreenView: (params) => withFirebase((analytics) => logScreenView(analytics, params)),
  setUserId: (id) => withFirebase((analytics) => setUserId(analytics, id)),
};

export function createSegmentClient(options: SegmentOptions): SegmentClient {
  const client = createClient(options);
  return Object.assign(client, {
    setAnonymousId: (anonymousId: string) => void client.userInfo.set((person) => ({ ...person, anonymousId })),
  });
}

export const facebookEvents: FacebookEvents = {
  logEvent(name, params) {
    // On an iPhone this service takes no event before it is started, and nothing else starts it. A second start changes
    // nothing.
    Settings.initializeSDK();
    AppEventsLogger.logEvent(name, params as Record<string, string | number>);
  },
};
