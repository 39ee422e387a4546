import { centsOf, typedAmount } from './typedAmount';

test('the amount grows from the right, and can be sent from its second digit on', () => {
  expect(['1', '0,015', '0,150', '1,504'].map(typedAmount)).toEqual([
    { amount: '0,01', canSend: false },
    { amount: '0,15', canSend: true },
    { amount: '1,50', canSend: true },
    undefined,
  ]);
  expect(centsOf('1,50')).toBe(150);
});

test.each([
  ['0,0', '0,00', false],
  ['2,0', '0,20', true],
  ['150', '1,50', true],
])('"%s", corrected or pasted, shows %s, to be sent: %s', (typed, amount, canSend) => {
  expect(typedAmount(typed)).toEqual({ amount, canSend });
});
