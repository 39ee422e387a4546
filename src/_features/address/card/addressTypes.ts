import type { IconName } from '@/_components';
import type { PlaceAddressType } from '@/records';

/** In the order in which they are offered. */
export const ENUM_PLACE_ADDRESS_TYPE = { HOME: 'CASA', WORK: 'TRABALHO', OTHER: 'OUTRO' } as const satisfies Record<
  string,
  PlaceAddressType
>;

export const ADDRESS_TYPE_LABELS: Record<PlaceAddressType, string> = {
  CASA: 'Casa',
  TRABALHO: 'Trabalho',
  OUTRO: 'Outro',
};

export const ADDRESS_TYPE_ICONS: Record<PlaceAddressType, IconName> = {
  CASA: 'home',
  TRABALHO: 'work',
  OUTRO: 'place',
};
