/** Only the digits of a text or number. */
export const removeNoNumeric = (value: unknown): string => String(value).replace(/\D/g, '');

/** Writes a text's digits into a pattern such as "(99) 9 9999-9999", where each 9 stands for one; more than fit are dropped. */
export function maskDigits(pattern: string, text: string): string {
  const digits = removeNoNumeric(text);
  let used = 0;
  let masked = '';
  for (const sign of pattern) {
    if (used === digits.length) break;
    masked += sign === '9' ? digits[used++] : sign;
  }
  return masked;
}
