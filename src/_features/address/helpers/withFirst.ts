import type { DeliveryAddress, Id } from '@/records';

/** The address with that id leads, the others keep their order. */
export function withFirst(addresses: DeliveryAddress[], id: Id | undefined): DeliveryAddress[] {
  const first = id && addresses.find(({ _id }) => _id === id);
  return first ? [first, ...addresses.filter((address) => address !== first)] : addresses;
}
