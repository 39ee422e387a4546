import { inQuietMoment } from '../quietMoment';

/** Nobody waits for what is told to the services. */
export const sendAnalytics = inQuietMoment;
