import { removeNoNumeric } from './digits';

/** "(79) 9 9999-9999", with or without the country code in the number. */
export function phoneLabel(phone: string | null | undefined): string | null {
  if (!phone) return null;
  const all = removeNoNumeric(phone);
  // 55 is also an area code, so only the length tells whether the country code is there.
  const hasCountryCode = all.startsWith('55') && (all.length === 12 || all.length === 13);
  const digits = hasCountryCode ? all.slice(2) : all;
  let used = 0;
  let label = '';
  for (const sign of digits.length === 11 ? '(99) 9 9999-9999' : '(99) 9999-9999') {
    if (used === digits.length) break;
    label += sign === '9' ? digits[used++] : sign;
  }
  return label + digits.slice(used);
}

/** The form in which the server keeps a Brazilian phone number. */
export const normalizeNumeroCelular = (phone: string): string => `55${removeNoNumeric(phone)}`;

/** The same for the countries that the phone field offers: "br" and "eua". */
export const normalizeNumeroCelularComDDI = (phone: string, country: string): string =>
  `${country === 'br' ? '55' : '1'}${removeNoNumeric(phone)}`;
