import { getAddresElementsFromGooglePlaceDetails as getAddressElements } from '@/helpers';
import { crashReports } from '@/platform/crashReports';
import { device } from '@/platform/device';
import { type PermissionResult, permissions } from '@/platform/permissions';
import type { Position, PositionError } from '@/platform/position';
import { type UseQueryOptions, useQuery } from '@/services/cache';
import { LOCATION_RATIONALE, runGps } from '@/store/actions/locationActions';
import { useGetAddressFromCoordinates } from '../queries/maps';

const NOWHERE = { latitude: 0, longitude: 0 };
const REFUSED: PositionError['code'] = 1;

/** The address at which the phone is. It is known once the app may ask for the position, and has looked it up. */
export function useLocatedAddress() {
  const location = useGetCurrentLocation();
  const { latitude, longitude } = location.data?.coords ?? NOWHERE;
  // A single attempt: the person is waiting, and can try again with a press.
  const lookup = useGetAddressFromCoordinates(
    { latitude, longitude },
    { enabled: latitude !== 0 && longitude !== 0, retry: false },
  );
  const found = lookup.data?.results?.[0];
  const hasNoFix = ((location.error as Partial<PositionError> | null)?.code ?? REFUSED) !== REFUSED;

  return {
    address: found && getAddressElements(found),
    isLocating: location.isLoading || lookup.isFetching,
    /** The app may ask for the position, but finds no address there. */
    isLost: hasNoFix || lookup.isError || (lookup.isSuccess && !found),
    locate() {
      location.refetch();
      // The same position would not be looked up again by itself.
      if (lookup.isError) lookup.refetch({ cancelRefetch: false });
    },
  };
}

async function getCurrentLocation(): Promise<Position> {
  if (!isAllowed(await checkLocationPermission())) throw new Error('Permissão de localização negada');
  return runGps();
}

const useGetCurrentLocation = (options?: Partial<UseQueryOptions<Position>>) =>
  useQuery({
    ...options,
    queryKey: ['GET_CURRENT_LOCATION_KEY'],
    queryFn: getCurrentLocation,
    staleTime: 30000,
    retry: false,
  });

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
