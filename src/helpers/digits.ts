/** Only the digits of a text or number. */
export const removeNoNumeric = (value: unknown): string => String(value).replace(/\D/g, '');
