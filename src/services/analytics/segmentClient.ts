/*
 * Creates, on import, the one Segment client that AnalyticsAdapter calls.
 */
import { SEGMENT_KEY } from '@/config/constants';
import { createSegmentClient } from '@/platform/analytics';

export const segmentClient = createSegmentClient({
  writeKey: SEGMENT_KEY ?? '',
  trackAppLifecycleEvents: true,
  debug: false,
});
