import { removeNoNumeric } from './digits';

/** Whole cents of an amount in reais: 1.005 × 100 alone would leave 100.49999999999999, and a cent less. */
export const toCents = (amount: number): number => Math.round(Number((amount * 100).toFixed(6)));

/** Sums of prices carry the noise of their fractions; whole cents can be compared. */
export const roundToCents = (amount: number): number => toCents(amount) / 100;

/** 1234.5 becomes "R$ 1.234,50". The text carries no sign, and is empty for an amount that is not known. */
export function moneyLabel(amount: number | null | undefined): string {
  if (amount == null || !Number.isFinite(amount)) return '';
  const digits = String(Math.abs(toCents(amount))).padStart(3, '0');
  const reais = digits.slice(0, -2).replace(/\B(?=(\d{3})+$)/g, '.');
  return `R$ ${reais},${digits.slice(-2)}`;
}

/** The text of a money field while a person types: "1250" becomes "12,50". */
export function moneyInputFormat(typed: string | number | null | undefined): string {
  if (!typed) return '0,00';
  const digits = removeNoNumeric(typed);
  if (!digits) return '';
  const cents = digits.replace(/^0+/, '').padStart(3, '0');
  const reais = cents.slice(0, -2).replace(/(\d)(\d{3})$/, '$1.$2');
  return `${reais},${cents.slice(-2)}`;
}

/** Reads a money field: "1.234,56" becomes 1234.56, a text without a number NaN. */
export function moneyInputFormatToFloat(typed: string | null | undefined): number {
  if (typed == null) return 0;
  return Number(Number.parseFloat(typed.replaceAll('.', '').replace(',', '.')).toFixed(2));
}
