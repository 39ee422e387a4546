import { humanizeDay } from '@/helpers';
import type { PlaceRecord } from '@/records';

/** When a closed place delivers what is ordered now. */
export function placeClosedButAcceptsOrderMessage({ proximaAbertura }: Pick<PlaceRecord, 'proximaAbertura'>): string {
  if (!proximaAbertura) return 'na próxima abertura';
  const isOnAnotherDay = proximaAbertura.includes(' ');
  return isOnAnotherDay ? `a partir de ${humanizeDay(proximaAbertura)}` : `a partir das ${proximaAbertura}`;
}
