import { removeNoNumeric } from './digits';

/** The digit that must follow the given ones: their sum, weighted from their count + 1 down to 2, modulo 11. */
function checkDigit(digits: string): string {
  const sum = [...digits].reduce((total, digit, index) => total + Number(digit) * (digits.length + 1 - index), 0);
  const rest = sum % 11;
  return String(rest < 2 ? 0 : 11 - rest);
}

export function validaCpf(cpf: string | null | undefined): boolean {
  if (cpf == null) return false;
  const digits = removeNoNumeric(cpf);
  // The check digits of eleven equal digits fit, but nobody has such a number.
  if (digits.length < 11 || /^(\d)\1+$/.test(digits)) return false;
  return digits[9] === checkDigit(digits.slice(0, 9)) && digits[10] === checkDigit(digits.slice(0, 10));
}

export const emailValidation = (email: string): boolean => /^[a-z0-9._%+-]+@[a-z0-9.-]+\.[a-z]{2,}$/i.test(email);
