import { getAddresElementsFromGooglePlaceDetails as getAddressElements } from '@/helpers';
import type { MapResult, ParsedPlaceAddress } from '@/records';
import type { RouteParams } from '@/services/navigation/routeParams';
import type { KnownAddress } from './addressRules';

/** The id only stands in until the marketplace has named the city. */
const fromMap = ({ municipio: nome, uf, logradouro, ...elements }: ParsedPlaceAddress): KnownAddress => ({
  ...elements,
  uf,
  // What is left of a building's address may end in the dash that led to its neighbourhood.
  logradouro: logradouro.replace(/[\s-]+$/, ''),
  municipio: { nome, uf, _id: `${nome}-${uf}` },
});

/** A saved address as it is, or what the maps service knows about a place. */
export function addressToEdit(
  { address, addressElements }: RouteParams['ADDRESS_FORM'],
  found: MapResult | undefined,
): KnownAddress | undefined {
  if (address) return address;
  const elements = found ? getAddressElements(found) : addressElements;
  return elements && fromMap(elements);
}
