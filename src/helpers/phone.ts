import { maskDigits, removeNoNumeric } from './digits';

/** "(79) 9 9999-9999", with or without the country code in the number. */
export function phoneLabel(phone: string | null | undefined): string | null {
  if (!phone) return null;
  const all = removeNoNumeric(phone);
  // 55 is also an area code, so only the length tells whether the country code is there.
  const hasCountryCode = all.startsWith('55') && (all.length === 12 || all.length === 13);
  const digits = hasCountryCode ? all.slice(2) : all;
  const pattern = digits.length === 11 ? '(99) 9 9999-9999' : '(99) 9999-9999';
  return maskDigits(pattern, digits) + digits.slice(removeNoNumeric(pattern).length);
}

/** The form in which the server keeps a Brazilian phone number. */
export const normalizeNumeroCelular = (phone: string): string => `55${removeNoNumeric(phone)}`;
