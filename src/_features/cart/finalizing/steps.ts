import { SIGLA_DINHEIRO } from '@/config/constants';
import type { CartOrder } from '../order';

/** What the person is asked next on the way from the cart to an order. */
export type NextStep =
  | 'soldOut'
  | 'slot'
  | 'payment'
  | 'address'
  /** No question: the server has to say first whether the place delivers there. */
  | 'addressCheck'
  | 'change'
  | 'lacking'
  | 'confirm';

/** Their order matters: a question about the address is no use to somebody who finds no hour for the delivery. */
export function nextStep({
  slot,
  payment,
  bill,
  isDelivery,
  address,
  isAddressConfirmed,
  changeValue,
  place,
}: CartOrder): NextStep {
  const isAddressMissing = isDelivery && !address;
  if (slot === 'soldOut') return 'soldOut';
  // Without an address the cart shows no hours to choose from.
  if (slot === 'due') return isAddressMissing ? 'address' : 'slot';
  if (Object.keys(payment).length === 0 && bill.total !== 0) return 'payment';
  if (isAddressMissing) return 'address';
  if (isDelivery && !isAddressConfirmed) return 'addressCheck';
  if (payment.sigla === SIGLA_DINHEIRO && changeValue === undefined) return 'change';
  return afterChange(place);
}

export const afterChange = ({ isSeparatorActive }: CartOrder['place']): NextStep =>
  isSeparatorActive ? 'lacking' : 'confirm';
