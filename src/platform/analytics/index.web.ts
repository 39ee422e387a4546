import { record } from '../phone';
import type { AnalyticsParams, FacebookEvents, FirebaseAnalytics, SegmentClient, SegmentOptions } from './types';

export type * from './types';

const keep = (service: string, kind: string, name?: string | null, params?: AnalyticsParams) =>
  record('analytics', { service, kind, name, params });

export const firebaseAnalytics: FirebaseAnalytics = {
  initialise: async () => keep('firebase', 'initialise'),
  logEvent: (name, params) => keep('firebase', 'event', name, params),
  logScreenView: (params) => keep('firebase', 'screen', params.screen_name, params),
  setUserId: (id) => keep('firebase', 'user', id),
};

export const createSegmentClient = (_options: SegmentOptions): SegmentClient => ({
  track: (event, properties) => keep('segment', 'track', event, properties),
  screen: (name, properties) => keep('segment', 'screen', name, properties),
  identify: (userId, traits) => keep('segment', 'identify', userId, traits),
  reset: () => keep('segment', 'reset'),
  setAnonymousId: (id) => keep('segment', 'anonymousId', id),
});

export const facebookEvents: FacebookEvents = {
  logEvent: (name, params) => keep('facebook', 'event', name, params),
};
