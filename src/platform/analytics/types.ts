export type AnalyticsParams = Record<string, unknown>;

export interface FirebaseAnalytics {
  /** Fails when the configuration is unusable; does nothing when an app exists. */
  initialise(config: Record<string, string>): Promise<void>;
  logEvent(name: string, params?: AnalyticsParams): void;
  logScreenView(params: { screen_name: string }): void;
  setUserId(id: string | null): void;
}

export interface SegmentClient {
  track(event: string, properties?: AnalyticsParams): void;
  screen(name: string, properties?: AnalyticsParams): void;
  identify(userId: string, traits?: AnalyticsParams): void;
  reset(): void;
  setAnonymousId(id: string): void;
}

export type SegmentOptions = { writeKey: string; trackAppLifecycleEvents: boolean; debug: boolean };

export interface FacebookEvents {
  logEvent(name: string, params?: AnalyticsParams): void;
}
// index exports: firebaseAnalytics, createSegmentClient({writeKey, trackAppLifecycleEvents, debug}), facebookEvents.
// Browser: all kept in window.phone.records.analytics {service, kind, name, params}
