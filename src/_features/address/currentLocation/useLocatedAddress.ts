import { getAddresElementsFromGooglePlaceDetails as getAddressElements } from '@/helpers';
import type { PositionError } from '@/platform/position';
import { useGetAddressFromCoordinates } from '../queries/maps';
import { useGetCurrentLocation } from './getCurrentLocation';

const NOWHERE = { latitude: 0, longitude: 0 };
const REFUSED: PositionError['code'] = 1;

/** The address at which the phone is, once the position may be asked and has been looked up. */
export function useLocatedAddress() {
  const location = useGetCurrentLocation();
  const { latitude, longitude } = location.data?.coords ?? NOWHERE;
  // Whoever waits can try again with a press.
  const lookup = useGetAddressFromCoordinates(
    { latitude, longitude },
    { enabled: latitude !== 0 && longitude !== 0, retry: false },
  );
  const found = lookup.data?.results?.[0];
  const hasNoFix = ((location.error as Partial<PositionError> | null)?.code ?? REFUSED) !== REFUSED;

  return {
    address: found && getAddressElements(found),
    isLocating: location.isLoading || lookup.isFetching,
    /** The position may be asked, but leads to no address. */
    isLost: hasNoFix || lookup.isError || (lookup.isSuccess && !found),
    locate() {
      location.refetch();
      // The same position would not be looked up again by itself.
      if (lookup.isError) lookup.refetch({ cancelRefetch: false });
    },
  };
}
