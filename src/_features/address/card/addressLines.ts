import { capitalize } from '@/helpers';
import type { DeliveryAddress } from '@/records';

export const streetLine = ({ logradouro, numero }: DeliveryAddress): string => capitalize(`${logradouro}, ${numero}`);

export const districtLine = ({ bairro, municipio }: DeliveryAddress): string =>
  `${capitalize(bairro)}, ${capitalize(municipio?.nome ?? '')}-${municipio?.uf?.toUpperCase() ?? ''}`;
