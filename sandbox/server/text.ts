/** Without accents and in lower case, so that "acai" finds "Açaí". */
export const plainText = (text: string): string => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase().trim();

export const digitsOf = (text: unknown): string => String(text ?? '').replace(/\D/g, '');

/** Whether the two last digits follow from the others. */
export function isCpf(text: unknown): boolean {
  const digits = [...digitsOf(text)].map(Number);
  if (digits.length !== 11 || digits.every((digit) => digit === digits[0])) return false;
  return [9, 10].every((length) => {
    const sum = digits.slice(0, length).reduce((total, digit, at) => total + digit * (length + 1 - at), 0);
    return ((sum * 10) % 11) % 10 === digits[length];
  });
}
