import type { DeliveryAddress } from '../../src/records/address';
import type { CartProduct } from '../../src/records/cart';
import type { Reais } from '../../src/records/common';
import type { TaxServiceConfig } from '../../src/records/place';
import type { Database } from '../server/database.ts';
import { roundToCents } from '../server/money.ts';
import { deliveryQuote } from './placeRecord.ts';
import type { StoredPlace } from './town.ts';
import { addressesOf, addressRecord, type StoredAddress, type StoredUser } from './users.ts';

/** Some older addresses hold texts in place of a position. Carts don't offer them: nobody could find the door. */
const hasReadablePosition = ({ latitudeLongitude }: StoredAddress): boolean =>
  typeof latitudeLongitude?.latitude !== 'string' && typeof latitudeLongitude?.longitude !== 'string';

const isDeliveryFree = ({ entregaGratisAPartir }: StoredPlace, lines: CartProduct[]): boolean =>
  lines.some(({ hasFreeDelivery }) => hasFreeDelivery) ||
  (!!entregaGratisAPartir &&
    lines.reduce((sum, { precoTotal }) => sum + precoTotal, 0) >= entregaGratisAPartir - 0.001);

/** What a place charges for bringing these products to an address, and whether it goes there at all. */
export function deliveryOf(
  place: StoredPlace,
  address: StoredAddress,
  lines: CartProduct[],
): Pick<DeliveryAddress, 'precoEntrega' | 'precoAntigo'> & { isDisponivel: boolean } {
  const { isDisponivel, precoEntrega: fee = 0, precoAntigo } = deliveryQuote(place, address);
  if (!isDisponivel || !address.latitudeLongitude) return { isDisponivel: false };
  if (fee > 0 && isDeliveryFree(place, lines)) {
    return { precoEntrega: 0, precoAntigo: precoAntigo ?? fee, isDisponivel };
  }
  return { precoEntrega: fee, ...(precoAntigo && { precoAntigo }), isDisponivel };
}

/** The person's addresses, each with its delivery from this place. */
export const cartAddresses = (
  db: Database,
  user: StoredUser,
  place: StoredPlace,
  lines: CartProduct[],
): DeliveryAddress[] =>
  addressesOf(db, user._id)
    .filter(hasReadablePosition)
    .map((address) => ({ ...addressRecord(address), ...deliveryOf(place, address, lines) }));

/** A reduced delivery counts as free here, which is how the cart shows it. */
export const chargedDelivery = ({ precoEntrega = 0, precoAntigo = 0 }: Partial<DeliveryAddress>): Reais =>
  precoAntigo > precoEntrega ? 0 : precoEntrega;

/** `base`: the products, less a coupon, and the delivery. */
export function serviceFee(config: TaxServiceConfig | undefined, base: Reais): Reais {
  if (!config) return 0;
  const { type, value, configMinimumOrder: rule } = config;
  const isDue = !rule?.billingType || (rule.billingType === 'ABOVE' ? base > rule.value : base < rule.value);
  if (!isDue) return 0;
  return roundToCents(type === 'FIXED' ? value : (base * value) / 100);
}
