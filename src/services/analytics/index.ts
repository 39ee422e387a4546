export { AnalyticsAdapter } from './AnalyticsAdapter';
export { type AnalyticsJob, sendAnalytics } from './deferredJobs';
export {
  FACEBOOK_EVENTS,
  facebookRegisterAddToCart,
  facebookRegisterCompletedRecord,
  facebookRegisterPurchase,
  sendFacebookAnalytics,
} from './facebookEvents';
export { logFirebaseEvent, sendFirebaseAnalytics } from './firebaseEvents';
export { segmentClient } from './segmentClient';
export { callService, holdServiceCalls, releaseServiceCalls } from './serviceCalls';
export { getIsAuthorizedToSendAnalytics } from './trackingPermission';
