import { capitalize } from '@/helpers';
import type { DeliveryAddress, PlaceAddress } from '@/records';

export const streetOf = ({ logradouro, numero }: DeliveryAddress | PlaceAddress): string =>
  `${capitalize(logradouro ?? '')}, ${capitalize(numero ?? '')}`;

export function districtOf(address: DeliveryAddress | PlaceAddress): string {
  const city = address.municipio?.nome ?? ('municipioNome' in address ? address.municipioNome : '');
  return `${capitalize(address.bairro ?? '')} - ${capitalize(city ?? '')}`;
}
