import { type AnalyticsParams, firebaseAnalytics } from '@/platform/analytics';
import { registerEventOnDatabase } from './databaseEvents';
import { logFirebaseEvent } from './firebaseEvents';
import { segmentClient } from './segmentClient';

/** Only `registerEvent` waits for the person's leave to be tracked; the others always send. */
export const AnalyticsAdapter = {
  registerEvent: logFirebaseEvent,
  registerScreenView: (screenName: string) => firebaseAnalytics.logScreenView({ screen_name: screenName }),
  trackEvent: (event: string, properties?: AnalyticsParams) => segmentClient.track(event, properties),
  trackScreen: (screenName: string, properties?: AnalyticsParams) => segmentClient.screen(screenName, properties),
  identifyUser: (userId: string, traits?: AnalyticsParams) => segmentClient.identify(userId, traits),
  /** Forgets the person at a log-out. */
  reset: () => segmentClient.reset(),
  registerEventOnDatabase,
};
