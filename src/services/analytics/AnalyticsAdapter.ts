/*
 * Puts the analytics senders behind one object. Its Firebase and Segment calls go through
 * callService, so they queue while service calls are held, whereas registerEventOnDatabase posts
 * straight away.
 */
import { type AnalyticsParams, firebaseAnalytics } from '@/platform/analytics';
import { registerEventOnDatabase } from './databaseEvents';
import { logFirebaseEvent } from './firebaseEvents';
import { segmentClient } from './segmentClient';
import { callService } from './serviceCalls';

/** Only `registerEvent` needs the person's consent to tracking; the others always send. */
export const AnalyticsAdapter = {
  registerEvent: logFirebaseEvent,
  registerScreenView: (screenName: string) =>
    callService(() => firebaseAnalytics.logScreenView({ screen_name: screenName })),
  // The client's method is called only inside the arrow function, so a held event reaches Segment
  // no sooner than releaseServiceCalls runs it.
  trackEvent: (event: string, properties?: AnalyticsParams) =>
    callService(() => segmentClient.track(event, properties)),
  trackScreen: (screenName: string, properties?: AnalyticsParams) =>
    callService(() => segmentClient.screen(screenName, properties)),
  identifyUser: (userId: string, traits?: AnalyticsParams) => callService(() => segmentClient.identify(userId, traits)),
  /** Forgets the person at a log-out. */
  reset: () => callService(() => segmentClient.reset()),
  registerEventOnDatabase,
};
