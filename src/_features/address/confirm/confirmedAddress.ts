import { distanceInMetres, type LatLng, type Region } from '@/platform/map';
import type { DeliveryAddress } from '@/records';

/** Degrees: about 380 metres. From further away nobody can point at a door. */
const FARTHEST = 0.0035;

/**
 * A phone shows more of the map upwards than sideways, so the smaller span counts: it is the one that was asked for.
 */
export const isFarAway = ({ latitudeDelta, longitudeDelta }: Region): boolean =>
  Math.min(latitudeDelta, longitudeDelta) > FARTHEST;

/** Five decimals are about one metre. */
const rounded = ({ latitude, longitude }: LatLng): LatLng => ({
  latitude: Number(latitude.toFixed(5)),
  longitude: Number(longitude.toFixed(5)),
});

/** The edited address at the pin; where the pin first stood is remembered through all later edits. */
export function confirmedAddress(
  edited: DeliveryAddress,
  street: string,
  { latitude, longitude }: LatLng,
): DeliveryAddress {
  const pin = { latitude, longitude };
  const { mapboxTypeAddress, ...address } = edited;
  return {
    ...address,
    ...(!edited.addressType && { mapboxTypeAddress }),
    logradouro: street,
    complemento: edited.complemento || '',
    latitudeLongitude: rounded(pin),
    initialLatLong: edited.initialLatLong ?? rounded(edited.latitudeLongitude),
    distanceBetweenInitialFinalLatLong: distanceInMetres(edited.initialLatLong ?? edited.latitudeLongitude, pin),
  };
}
