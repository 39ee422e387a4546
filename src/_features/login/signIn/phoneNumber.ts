import { maskDigits, removeNoNumeric } from '@/helpers';

/** The end of the text is an area code and a mobile number. Anything may stand before, so test digits alone. */
export const phoneNumberRegex = /\d{2}[\s)]*9?\d{5}[\s-]?\d{4}(?:$|\n)/;

export const PHONE_PATTERN = '(99) 9 9999-9999';

const NUMBER_LENGTH = 11;

/** Phones fill in their own number with the country code before it. */
const withoutCountryCode = (digits: string) =>
  digits.length > NUMBER_LENGTH && digits.startsWith('55') ? digits.slice(2) : digits;

export const maskPhoneNumber = (text: string): string =>
  maskDigits(PHONE_PATTERN, withoutCountryCode(removeNoNumeric(text)));

export const isMobileNumber = (digits: string): boolean => phoneNumberRegex.test(digits) && digits[2] === '9';

/** What is wrong with a number that has all its digits. */
export const phoneNumberError = (digits: string): string | undefined =>
  digits.length >= NUMBER_LENGTH && !isMobileNumber(digits) ? 'Número de telefone inválido' : undefined;
