export { AnalyticsAdapter } from './AnalyticsAdapter';
export { sendAnalytics } from './deferredJobs';
export {
  FACEBOOK_EVENTS,
  facebookRegisterCompletedRecord,
  facebookRegisterPurchase,
  sendFacebookAnalytics,
} from './facebookEvents';
export { logFirebaseEvent, sendFirebaseAnalytics } from './firebaseEvents';
export { segmentClient } from './segmentClient';
export { callService, holdServiceCalls, releaseServiceCalls } from './serviceCalls';
