import { feeText } from './feeText';

test.each([
  [0, 'grátis'],
  [5, 'R$ 5,00'],
  [undefined, ''],
  [-1, ''],
])('a delivery fee of %s reads "%s"', (fee, text) => {
  expect(feeText(fee)).toBe(text);
});
