import { crashReports } from '@/platform/crashReports';
import { device } from '@/platform/device';
import { type PermissionResult, permissions } from '@/platform/permissions';
import { LOCATION_RATIONALE } from '@/store/actions/locationActions';

const reporting = (method: string, ask: () => Promise<PermissionResult>) => () =>
  ask().catch((failure: unknown) => {
    crashReports.captureException(failure, { tags: { method } });
    throw failure;
  });

export const isAllowed = (answer: PermissionResult): boolean => answer === 'granted' || answer === 'limited';

/** Never asks the person. An iPhone asks by itself when the position is wanted, so there nothing speaks against trying. */
export const checkLocationPermission = reporting('checkLocationPermission', async () =>
  device.os === 'ios' ? 'granted' : permissions.check('location'),
);

export const requestLocationPermission = reporting('requestLocationPermission', () =>
  permissions.request('location', LOCATION_RATIONALE),
);
