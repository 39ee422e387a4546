import {
  calculateTaxService,
  emailValidation,
  encodeQueryData,
  getAddresElementsFromGooglePlaceDetails,
  isObjectEmpty,
  normalizeNumeroCelular,
  removeBrasilName,
  stringifyQueryString,
  validaCpf,
} from '.';

test.each([
  ['111.444.777-35', true],
  ['111444777351', true],
  ['111.444.777-3', false],
  ['111.444.777-36', false],
  ['111.444.777-45', false],
  ['111.111.111-11', false],
  [undefined, false],
])('the CPF %s is valid: %s', (cpf, valid) => {
  expect(validaCpf(cpf)).toBe(valid);
});

test.each([
  ['maria@gmail.com', true],
  ['Maria.Silva+casa@LOJA.com.br', true],
  ['maria@loja.online', true],
  ['maria@gmailcom', false],
  ['maria@gmail.c', false],
  ['maria gmail.com', false],
  ['maria@gmail.com ', false],
])('the e-mail address %s is valid: %s', (email, valid) => {
  expect(emailValidation(email)).toBe(valid);
});

describe('service fee', () => {
  const order = { subtotal: 50, deliveryPrice: 5 };
  const tenPercent = { type: 'PERCENTAGE', value: 10 } as const;

  test.each([
    ['a percentage', tenPercent, 5.5],
    ['an amount', { type: 'FIXED', value: 1.99 } as const, 1.99],
    ['an empty rule', { ...tenPercent, configMinimumOrder: {} }, 5.5],
    ['below a larger value', { ...tenPercent, configMinimumOrder: { value: 60, billingType: 'BELOW' as const } }, 5.5],
    ['above a larger value', { ...tenPercent, configMinimumOrder: { value: 60, billingType: 'ABOVE' as const } }, 0],
    ['above the very value', { ...tenPercent, configMinimumOrder: { value: 55, billingType: 'ABOVE' as const } }, 0],
    ['below the very value', { ...tenPercent, configMinimumOrder: { value: 55, billingType: 'BELOW' as const } }, 0],
  ])('%s', (_name, taxServiceConfig, fee) => {
    expect(calculateTaxService({ ...order, taxServiceConfig })).toBe(fee);
  });

  test('is rounded once: just below half a cent it goes down, at half a cent up', () => {
    const percent = (value: number) => ({ type: 'PERCENTAGE', value }) as const;
    expect(calculateTaxService({ subtotal: 16.02, deliveryPrice: 0, taxServiceConfig: percent(4.9) })).toBe(0.78);
    expect(calculateTaxService({ subtotal: 20.1, deliveryPrice: 0, taxServiceConfig: percent(5) })).toBe(1.01);
  });

  test('counts cents, and is nothing while a price is missing', () => {
    const above = { value: 0.3, billingType: 'ABOVE' } as const;
    const taxServiceConfig = { type: 'FIXED', value: 1, configMinimumOrder: above } as const;
    expect(calculateTaxService({ subtotal: 0.1, deliveryPrice: 0.2, taxServiceConfig })).toBe(0);
    expect(calculateTaxService({ subtotal: 50, taxServiceConfig })).toBe(0);
  });
});

test('queries leave out what is not set, and escape the rest', () => {
  expect(stringifyQueryString({ bairro: '', limit: 0, offset: null, all: false, cidade: undefined })).toBe(
    'limit=0&all=false',
  );
  expect(stringifyQueryString({ busca: 'pão & café', 'a b': 1 })).toBe('busca=p%C3%A3o%20%26%20caf%C3%A9&a%20b=1');
  expect(encodeQueryData({ name: '', color: '#fff' })).toBe('name=&color=%23fff');
});

describe('an address from the maps service', () => {
  const component = (type: string, long_name: string, short_name = long_name) => ({
    long_name,
    short_name,
    types: [type, 'political'],
  });
  const town = [
    component('sublocality_level_1', 'Centro'),
    component('administrative_area_level_2', 'Aracaju'),
    component('administrative_area_level_1', 'Sergipe', 'SE'),
  ];

  test('a street', () => {
    const address = getAddresElementsFromGooglePlaceDetails({
      address_components: [
        component('street_number', '120'),
        component('route', 'Rua Laranjeiras', 'R. Laranjeiras'),
        ...town,
      ],
      formatted_address: 'R. Laranjeiras, 120 - Centro, Aracaju - SE, Brasil',
      types: ['street_address'],
      name: 'R. Laranjeiras, 120',
    });
    expect(address).toEqual({
      municipio: 'Aracaju',
      uf: 'SE',
      cep: '',
      numero: '120',
      logradouro: 'R. Laranjeiras',
      bairro: 'Centro',
      referencia: '',
      enderecoLabel: 'R. Laranjeiras, 120 - Centro, Aracaju - SE',
    });
  });

  test.each([
    ['with a postal code', ', 49010-000', [component('postal_code', '49010-000')], 'Padaria Real, '],
    ['without one', '', [], 'Padaria Real, '],
  ])('an establishment without a street, %s', (_name, cep, postalCode, logradouro) => {
    const address = getAddresElementsFromGooglePlaceDetails({
      address_components: [...town, ...postalCode],
      formatted_address: `Padaria Real, Centro, Aracaju - SE${cep}, Brasil`,
      types: ['bakery', 'establishment'],
      name: 'Padaria Real',
    });
    expect(address).toMatchObject({ logradouro, referencia: 'Padaria Real' });
  });

  test('the country is dropped at the end alone', () => {
    expect(['Rua A, BRASIL', 'Rua A, Brasil, 10', ''].map(removeBrasilName)).toEqual([
      'Rua A',
      'Rua A, Brasil, 10',
      '',
    ]);
  });
});

test('phone numbers as the server keeps them', () => {
  expect(normalizeNumeroCelular('(79) 9 9123-4567')).toBe('5579991234567');
});

test('a missing record is empty', () => {
  expect([undefined, {}, { a: undefined }].map(isObjectEmpty)).toEqual([true, true, false]);
});
