import {
  capitalize,
  capitalizeFirstLetter,
  checkCategoriesSiglaAndReturnId,
  compareVersions,
  discountPercentageLabel,
  humanizeDay,
  humanizePlaceOpenCloseTimeV2,
  numberLabel,
  phoneLabel,
  productWeightLabel,
  raiseInitials,
} from '.';

test('numbers, discounts and weights', () => {
  expect([numberLabel(4.5), numberLabel(0), numberLabel('25', 0), numberLabel(null), numberLabel(Number.NaN)]).toEqual([
    '4,5',
    '0,0',
    '25',
    null,
    null,
  ]);
  expect([discountPercentageLabel(10, 7.5), discountPercentageLabel(30, 20), discountPercentageLabel(8, 6.99)]).toEqual(
    ['-25%', '-33%', '-13%'],
  );
  expect([1, 1.5, 2.25, 0.5, 0.0125, 0.999, 0.4 + 0.7 + 0.1].map(productWeightLabel)).toEqual([
    '1kg',
    '1,5kg',
    '2,25kg',
    '500g',
    '13g',
    '999g',
    '1,2kg',
  ]);
});

test.each([
  ['5579991234567', '(79) 9 9123-4567'],
  ['+55 79 99123-4567', '(79) 9 9123-4567'],
  ['557932145678', '(79) 3214-5678'],
  ['7932145678', '(79) 3214-5678'],
  ['55991234567', '(55) 9 9123-4567'],
  ['5532145678', '(55) 3214-5678'],
  ['', null],
])('the phone number %s reads %s', (phone, label) => {
  expect(phoneLabel(phone)).toBe(label);
});

test('names written in capitals read like names', () => {
  expect(capitalize('RUA SÃO JOÃO')).toBe('Rua São João');
  expect(capitalize('RUA  Direita')).toBe('RUA  Direita');
  expect(capitalize(undefined)).toBeUndefined();
  expect([capitalizeFirstLetter('BEBIDAS GELADAS'), capitalizeFirstLetter('')]).toEqual(['Bebidas geladas', '']);
  expect(raiseInitials('BBQ house (água 2L)')).toBe('BBQ House (Água 2L)');
});

test.each([
  [{ isAberto: true, proximoFechamento: '23:00', proximaAbertura: '' }, 'Fecha às ', '23:00'],
  [{ isAberto: false, proximoFechamento: '', proximaAbertura: '18:00' }, 'Abre às ', '18:00'],
  [{ isAberto: false, proximoFechamento: '', proximaAbertura: 'QUA 18:00' }, 'Abre ', 'quarta-feira às 18:00'],
  [{ isAberto: false, proximoFechamento: '', proximaAbertura: '' }, 'Abre às ', '- Horário não definido'],
  [{ isAberto: true, proximaAbertura: '' }, 'Fecha às ', '- Horário não definido'],
])('opening hours %j', (place, message, hour) => {
  expect(humanizePlaceOpenCloseTimeV2(place)).toEqual({ message, hour });
  expect(humanizeDay('18:00')).toBe('18:00');
});

test.each([
  ['1.60.0', '1.59.9', 'GREATER'],
  ['1.9.0', '1.10.0', 'SMALLER'],
  ['1.59.0', '1.59.0.1', 'EQUAL'],
  ['1.59', '1.59.0', 'EQUAL'],
  ['1.59.0', undefined, 'ERROR'],
])('version %s against %s is %s', (a, b, result) => {
  expect(compareVersions(a, b)).toBe(result);
});

test('categories have analytics ids', () => {
  expect(checkCategoriesSiglaAndReturnId(['PIZZA', 'PET', 'BEBIDAS'])).toBe('10, 12');
});
