const LONGEST = 30_000;

/** Milliseconds before the next try, after so many failures in a row: a server in trouble gets longer breaks. */
export const beforeNextTry = (failures: number): number => Math.min(1000 * 2 ** (failures - 1), LONGEST);
