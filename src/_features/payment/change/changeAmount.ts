import { moneyInputFormatToFloat, toCents } from '@/helpers';
import type { Reais } from '@/records';

/** Nothing typed yet; also what a field shows whose text holds no digit. */
export const NO_AMOUNT = '0,00';

type Read = {
  amount: Reais;
  /** How it compares with the price, where it is not above it. A text without digits is worth nothing. */
  fault?: 'inferior' | 'igual';
};

/** The cash that the person wants to hand over. */
export function readChangeAmount(typed: string, total: Reais): Read {
  const amount = moneyInputFormatToFloat(typed);
  if (Number.isNaN(amount) || toCents(amount) < toCents(total)) return { amount, fault: 'inferior' };
  return toCents(amount) === toCents(total) ? { amount, fault: 'igual' } : { amount };
}
