export { AnalyticsAdapter } from './AnalyticsAdapter';
export {
  FACEBOOK_EVENTS,
  facebookRegisterCompletedRecord,
  facebookRegisterPurchase,
  sendFacebookAnalytics,
} from './facebookEvents';
export { logFirebaseEvent, sendFirebaseAnalytics } from './firebaseEvents';
export { segmentClient } from './segmentClient';
export { sendAnalytics } from './sendAnalytics';
export { callService, holdServiceCalls, releaseServiceCalls } from './serviceCalls';
