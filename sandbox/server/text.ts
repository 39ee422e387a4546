/** Without accents and in lower case, so that "acai" finds "Açaí". */
export const plainText = (text: string): string => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase().trim();

export const digitsOf = (text: unknown): string => String(text ?? '').replace(/\D/g, '');
