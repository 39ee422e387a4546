/** Ids are the same after each reset: two digits for the kind, zeros, a decimal number. */
export const idOf = (kind: string, number: number): string => `${kind}${String(number).padStart(22, '0')}`;
