import {
  getTrackingPermissionsAsync,
  type PermissionResponse,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency';
import { Platform } from 'react-native';
import type { Tracking, TrackingStatus } from './types';

export type * from './types';

const NAMES: Record<PermissionResponse['status'], TrackingStatus> = {
  granted: 'authorized',
  denied: 'denied',
  undetermined: 'not-determined',
};

/** Android has no such permission. */
const statusOf = async (ask: () => Promise<PermissionResponse>): Promise<TrackingStatus> =>
  Platform.OS === 'ios' ? NAMES[(await ask()).status] : 'unavailable';

export const tracking: Tracking = {
  getStatus: () => statusOf(getTrackingPermissionsAsync),
  requestPermission: () => statusOf(requestTrackingPermissionsAsync),
};
