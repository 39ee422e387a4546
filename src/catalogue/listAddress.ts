import type { DeliveryAddress, Id } from '@/records';
import { useAppSelector } from '@/store';

/** What the server needs of an address to list places and products for it. */
export type ListAddress = { bairro: string; municipioId: Id; latitude: number; longitude: number };

/** Null for an address that still has to be completed. */
export function listAddressOf(address: DeliveryAddress | null): ListAddress | null {
  const { bairro, municipio, municipioId = municipio?._id, latitudeLongitude } = address ?? {};
  const { latitude, longitude } = latitudeLongitude ?? {};
  // Some saved addresses hold their position as text.
  if (!bairro || !municipioId || !Number(latitude) || !Number(longitude)) return null;
  return { bairro, municipioId, latitude: latitude as number, longitude: longitude as number };
}

export const useListAddress = (): ListAddress | null =>
  listAddressOf(useAppSelector(({ location }) => location.destinoEntrega));
