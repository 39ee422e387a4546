import { capitalize, joined } from '@/helpers';
import type { DeliveryAddress, PlaceAddress } from '@/records';

/** "SEM NÚMERO" gets small letters, like the name of the street; "12B" stays as it is. */
const houseNumber = (numero: string): string => (/\d/.test(numero) ? numero : capitalize(numero));

export const streetOf = ({ logradouro, numero }: DeliveryAddress | PlaceAddress): string =>
  joined(', ', capitalize(logradouro), houseNumber(numero ?? ''));

export function districtOf(address: DeliveryAddress | PlaceAddress): string {
  const city = address.municipio?.nome ?? ('municipioNome' in address ? address.municipioNome : '');
  return `${capitalize(address.bairro ?? '')} - ${capitalize(city ?? '')}`;
}
