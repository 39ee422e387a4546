import type { DeliveryAddress, Id } from '@/records';
import type { RootState } from '@/store';

/** The parts of an address that requests about places send. Addresses of one area get the same answers. */
export type DeliveryArea = { municipioId: Id; bairro: string; latitude?: string; longitude?: string };

/** Some saved addresses hold their position as text. */
export const coordinate = (degrees: number | string | undefined): string | undefined =>
  degrees === undefined ? undefined : Number(degrees).toFixed(5);

export const coordinatesOf = ({ latitudeLongitude }: DeliveryAddress) => ({
  latitude: coordinate(latitudeLongitude?.latitude),
  longitude: coordinate(latitudeLongitude?.longitude),
});

/** Null without an address, and for one whose city has no id. */
export function selectDeliveryArea({ location }: RootState): DeliveryArea | null {
  const address = location.destinoEntrega;
  if (!address?.municipio?._id) return null;
  return { municipioId: address.municipio._id, bairro: address.bairro, ...coordinatesOf(address) };
}

const isSameArea = (one: DeliveryArea | null, other: DeliveryArea | null): boolean =>
  JSON.stringify(one) === JSON.stringify(other);

/** Whether deliveries still go to that area: otherwise what was asked for it is of no use any more. */
export const isCurrentArea = (state: RootState, area: DeliveryArea): boolean =>
  isSameArea(selectDeliveryArea(state), area);
