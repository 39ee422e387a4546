import { inQuietMoment } from '../quietMoment';

/** What the services are told can wait until the app is idle. */
export const sendAnalytics = inQuietMoment;
