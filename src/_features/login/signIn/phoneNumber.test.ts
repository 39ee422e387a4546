/*
 * Checks the pattern, the mask and the validity rules against tables of inputs and results.
 */
import { isMobileNumber, maskPhoneNumber, phoneNumberError, phoneNumberRegex } from './phoneNumber';

// Only the end is anchored: 13 digits pass, a trailing space fails.
test.each([
  ['71900000001', true],
  ['5571900000001', true],
  ['(71) 90000-0001', true],
  ['7190000000', false],
  ['(71) 9 0000-0001', false],
  ['71900000001 ', false],
])('the pattern of a mobile number finds one at the end of "%s": %s', (text, answer) => {
  expect(phoneNumberRegex.test(text)).toBe(answer);
});

// Eleven digits starting with 55 keep it as their area code.
test.each([
  ['', ''],
  ['7', '(7'],
  ['(71', '(71'],
  ['(719', '(71) 9'],
  ['(71) ', '(71'],
  ['71900000001', '(71) 9 0000-0001'],
  ['(71) 9 0000-00012', '(71) 9 0000-0001'],
  ['+55 71 90000-0001', '(71) 9 0000-0001'],
  ['55900000001', '(55) 9 0000-0001'],
])('"%s" is shown as "%s"', (typed, shown) => {
  expect(maskPhoneNumber(typed)).toBe(shown);
});

// Ten digits are unfinished rather than wrong: no code, but no error either.
test.each([
  ['7190000000', false, undefined],
  ['71900000001', true, undefined],
  ['71800000001', false, 'Número de telefone inválido'],
])('%s can get a code: %s, and the field says %s', (digits, answer, error) => {
  expect(isMobileNumber(digits)).toBe(answer);
  expect(phoneNumberError(digits)).toBe(error);
});
