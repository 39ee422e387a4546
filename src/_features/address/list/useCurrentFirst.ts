import { useState } from 'react';
import type { DeliveryAddress, Id } from '@/records';
import { withFirst } from '../helpers/withFirst';

/** The current address leads the list as it arrives; a later choice moves no card under the person's finger. */
export function useCurrentFirst(addresses: DeliveryAddress[] | undefined, currentId: Id | undefined) {
  const [shown, setShown] = useState<{ source?: DeliveryAddress[]; addresses: DeliveryAddress[] }>({ addresses: [] });
  if (shown.source === addresses) return shown.addresses;
  const next = { source: addresses, addresses: withFirst(addresses ?? [], currentId) };
  setShown(next);
  return next.addresses;
}
