import { moneyInputFormat, removeNoNumeric } from '@/helpers';

const LONGEST_AMOUNT = '9,99'.length;

/** What the field shows after a change, and whether that can be an answer; nothing when it takes no more digits. */
export function typedAmount(typed: string): { amount: string; canSend: boolean } | undefined {
  const amount = moneyInputFormat(typed);
  if (amount.length > LONGEST_AMOUNT) return undefined;
  // An amount of one digit is not finished yet.
  return { amount, canSend: centsOf(amount) > 0 && removeNoNumeric(typed).length > 1 };
}

export const centsOf = (amount: string): number => Number(removeNoNumeric(amount));
