import { moneyInputFormat, moneyInputFormatToFloat, moneyLabel } from '.';

test.each([
  [0, 'R$ 0,00'],
  [0.05, 'R$ 0,05'],
  [0.1, 'R$ 0,10'],
  [19.9, 'R$ 19,90'],
  [999.99, 'R$ 999,99'],
  [1000, 'R$ 1.000,00'],
  [1234.5, 'R$ 1.234,50'],
  [1000000, 'R$ 1.000.000,00'],
  [-3, 'R$ 3,00'],
  [undefined, ''],
])('%s reais read %s', (amount, label) => {
  expect(moneyLabel(amount)).toBe(label);
});

test.each([
  ['5', '0,05'],
  ['1250', '12,50'],
  ['0,051', '0,51'],
  ['123456', '1.234,56'],
  ['1.234,56', '1.234,56'],
  ['12345678', '123.456,78'],
  ['1234567890', '12345.678,90'],
  ['0', '0,00'],
  [0, '0,00'],
  [null, '0,00'],
  ['abc', ''],
])('typing %s in a money field shows %s', (typed, shown) => {
  expect(moneyInputFormat(typed)).toBe(shown);
});

test.each([
  ['1.234,56', 1234.56],
  ['12,5', 12.5],
  ['', Number.NaN],
  [undefined, 0],
])('a money field of %s is read as %s', (typed, amount) => {
  expect(moneyInputFormatToFloat(typed)).toBe(amount);
});
