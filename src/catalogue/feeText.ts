import { moneyLabel } from '@/helpers';

/** What a delivery costs; nothing where no fee is known. */
export function feeText(fee: number | undefined): string {
  if (fee === 0) return 'grátis';
  return fee && fee > 0 ? moneyLabel(fee) : '';
}
