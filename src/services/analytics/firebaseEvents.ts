/*
 * Sends events to Firebase when tracking is allowed, either at once through logFirebaseEvent or
 * deferred through sendFirebaseAnalytics, which can also store the event at the server.
 */
import { type AnalyticsParams, firebaseAnalytics } from '@/platform/analytics';
import { registerEventOnDatabase } from './databaseEvents';
import { sendAnalytics } from './sendAnalytics';
import { callService } from './serviceCalls';
import { getIsAuthorizedToSendAnalytics } from './trackingPermission';

export async function logFirebaseEvent(event: string, params?: AnalyticsParams): Promise<void> {
  if (await getIsAuthorizedToSendAnalytics()) callService(() => firebaseAnalytics.logEvent(event, params));
}

type FirebaseAnalyticsEvent = {
  event: string;
  params?: AnalyticsParams;
  /** Also keeps a copy at the marketplace's server, again only when tracking is allowed. */
  shouldSaveOnDB?: boolean;
};

export const sendFirebaseAnalytics = ({ event, params, shouldSaveOnDB }: FirebaseAnalyticsEvent): Promise<void> =>
  sendAnalytics({
    name: 'logFirebaseEvent',
    async run() {
      // Checked when the job runs rather than when it was queued, so a permission withdrawn in
      // between stops both the event and its copy.
      if (!(await getIsAuthorizedToSendAnalytics())) return;
      if (shouldSaveOnDB) registerEventOnDatabase(event.toUpperCase(), params);
      callService(() => firebaseAnalytics.logEvent(event, params));
    },
  });
