import { getAddressElements } from '../helpers';
import { useGetAddressFromCoordinates } from './getAddressFromCoordinates';
import { useGetCurrentLocation } from './getCurrentLocation';

const NOWHERE = { latitude: 0, longitude: 0 };

/** The address at which the phone is, once the position may be asked and has been looked up. */
export function useLocatedAddress() {
  const location = useGetCurrentLocation();
  const { latitude, longitude } = location.data?.coords ?? NOWHERE;
  const lookup = useGetAddressFromCoordinates({ latitude, longitude }, { enabled: latitude !== 0 && longitude !== 0 });
  const found = lookup.data?.results?.[0];

  return {
    address: found && getAddressElements(found),
    isLocating: location.isLoading || lookup.isFetching,
    locate() {
      location.refetch();
      // The same position would not be looked up again by itself.
      if (lookup.isError) lookup.refetch({ cancelRefetch: false });
    },
  };
}
