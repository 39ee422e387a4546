import { CODE_UNDER_WAY } from '@/_features/login/queries/phoneCodes';
import { maskDigits, normalizeNumeroCelular } from '@/helpers';

const PATTERN = '(99) 99999-9999';
/** Position of the digit that every mobile number begins with, behind its area code. */
const FIRST_DIGIT = 5;

export type TypedNumber = { phoneNumber: string; errorMsg: string; isValid: boolean };

/** What the field shows for the typed text, and whether a code can be sent there. */
export function checkNewNumber(text: string, currentNumber: string): TypedNumber {
  const phoneNumber = maskDigits(PATTERN, text);
  const found = (errorMsg: string, isValid = false) => ({ phoneNumber, errorMsg, isValid });
  if (phoneNumber.length > FIRST_DIGIT && phoneNumber[FIRST_DIGIT] !== '9') return found('Número Inválido');
  if (phoneNumber.length !== PATTERN.length) return found('');
  if (normalizeNumeroCelular(phoneNumber) === currentNumber) return found('Número igual ao seu número atual');
  return found('', true);
}

export const NOT_SENT = 'Não foi possível enviar o código. Por favor, tente novamente mais tarde.';

/** Why the server sent no code: in the app's own words where it has some. */
export function refusalText(errors: string[] = [], phoneNumber: string): string {
  if (/inválido/i.test(errors.join(''))) {
    const hasZero = phoneNumber.startsWith('(0');
    return hasZero ? 'Número inválido. Retire o 0 (zero) do início.' : 'Número inválido';
  }
  const text = errors.join(' - ');
  return /enviamos|chegando/i.test(text) ? CODE_UNDER_WAY : text || NOT_SENT;
}
