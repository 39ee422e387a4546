import { capitalizeFirstLetter } from '@/helpers';

/** The `numero` of an address that has none. */
export const WITHOUT_NUMBER_TEXT = 'SEM NÚMERO';

const NUMBER_LIMIT = 6;

/** "99999-999", as far as it is typed; a letter ends the code. */
export function maskPostalCode(text: string): string {
  const [digits = ''] = text.replace(/\W/g, '').match(/^\d{0,8}/) ?? [];
  return digits.length > 5 ? `${digits.slice(0, 5)}-${digits.slice(5)}` : digits;
}

/** Words of one or two letters ("de", "do") stay small, except at the start. */
export const titleCase = (text: string): string =>
  text
    .split(' ')
    .map((word, index) => (index === 0 || word.length > 2 ? capitalizeFirstLetter(word) : word.toLowerCase()))
    .join(' ');

const removeSpecialCharacters = (text: string): string => text.replace(/[^a-zA-Z0-9-]/g, '');

/** Cleans the field at every keystroke: a text with a digit is cut short, while words may go on. */
export function normalizeAddressNumber(text: string): string {
  const number = removeSpecialCharacters(text);
  if (number.length <= NUMBER_LIMIT) return number;
  const before = number.slice(0, -1);
  if (/\d/.test(before)) return number.slice(0, NUMBER_LIMIT);
  return /\d$/.test(number) ? before : number;
}

/**
 * Cuts a street in the middle, so that both its name and the number at its end stay. Phones do so only with a single
 * line. Type grows with the screen, so the same `length` fits on every phone.
 */
export function shortenMiddle(text: string, length: number): string {
  if (text.length <= length) return text;
  const end = Math.floor(length / 3);
  const start = text.slice(0, length - end).replace(/\s+\S*$/, '');
  return `${start}… ${text.slice(-end).replace(/^\S*\s+/, '')}`;
}
