import { checkNewNumber, NOT_SENT, refusalText } from './newPhoneNumber';

test.each([
  ['71', '(71', '', false],
  ['719', '(71) 9', '', false],
  ['718', '(71) 8', 'Número Inválido', false],
  ['71900010002', '(71) 90001-0002', '', true],
  ['719000100029', '(71) 90001-0002', '', true],
  ['71900000001', '(71) 90000-0001', 'Número igual ao seu número atual', false],
])('%s shows as %s, with the error "%s"', (typed, phoneNumber, errorMsg, isValid) => {
  expect(checkNewNumber(typed, '5571900000001')).toEqual({ phoneNumber, errorMsg, isValid });
});

test.each([
  [['Número Inválido'], '(71) 90001-0002', 'Número inválido'],
  [['Número inválido'], '(07) 19000-1000', 'Número inválido. Retire o 0 (zero) do início.'],
  [['Já enviamos', 'um código'], '(71) 90001-0002', 'Enviamos um SMS agorinha...Segura aí 😁'],
  [['Limite diário', 'atingido'], '(71) 90001-0002', 'Limite diário - atingido'],
  [undefined, '(71) 90001-0002', NOT_SENT],
])('the refusal %j for %s reads "%s"', (errors, phoneNumber, text) => {
  expect(refusalText(errors, phoneNumber)).toBe(text);
});
