import { offer } from '../phone';
import type { Tracking, TrackingStatus } from './types';

export type * from './types';

let status: TrackingStatus = 'unavailable';

offer('tracking', {
  set(next: TrackingStatus) {
    status = next;
  },
});

export const tracking: Tracking = {
  getStatus: async () => status,
  requestPermission: async () => status,
};
