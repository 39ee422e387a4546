/*
 * Checks the text helpers and the validation of addresses, mostly as tables of an input and what
 * it must become. The error messages are written out here, so a new wording in the validation has
 * to be repeated in these tests.
 */
import type { DeliveryAddress } from '@/records';
import { maskPostalCode, normalizeAddressNumber, shortenMiddle, titleCase } from './addressTexts';
import { isUsableAddress, validateAddress, validateAddressForm } from './validation';

const address: DeliveryAddress = {
  logradouro: 'Rua Recife',
  numero: 'SEM NÚMERO',
  bairro: 'Barra',
  cep: '40140120',
  municipioId: 'c1',
  municipio: { _id: 'c1', nome: 'Salvador', uf: 'BA' },
  latitudeLongitude: { latitude: -13, longitude: -38.5 },
};

// The two flags are the results of validateAddress and isUsableAddress, in that order. Coordinates
// matter only to the second, which does not accept them as texts; a missing street, city or state
// fails both.
test.each([
  ['complete', {}, true, true],
  ['without coordinates', { latitudeLongitude: undefined }, true, false],
  ['with a coordinate as text', { latitudeLongitude: { latitude: '-13', longitude: -38.5 } }, true, false],
  ['with an empty street', { logradouro: '' }, false, false],
  ['without its city', { municipio: undefined }, false, false],
  ['in a city without a state', { municipio: { _id: 'c1', nome: 'Salvador' } }, false, false],
])('an address %s', (_, change, isComplete, isUsable) => {
  const changed = { ...address, ...change } as DeliveryAddress;
  expect([validateAddress(changed), isUsableAddress(changed)]).toEqual([isComplete, isUsable]);
});

const FORGOTTEN = 'Você esqueceu de preencher aqui.';
const filled = {
  street: 'Rua Recife',
  addressNumber: '12',
  isWithoutNumber: false,
  postalCode: '40140-120',
  neighborhood: 'Barra',
  referencePoint: 'Portão azul',
};

test('every field left empty has its message', () => {
  const empty = {
    street: '',
    addressNumber: '',
    isWithoutNumber: true,
    postalCode: '',
    neighborhood: '',
    referencePoint: '',
  };
  // With the box ticked a missing number is no error, so `addressNumber` has no message here. The
  // second expectation unticks the box and adds it.
  const withoutNumber = {
    street: FORGOTTEN,
    postalCode: FORGOTTEN,
    neighborhood: FORGOTTEN,
    referencePoint: 'Ajude o entregador adicionando um ponto de referência',
  };
  expect(validateAddressForm(empty)).toEqual(withoutNumber);
  expect(validateAddressForm({ ...empty, isWithoutNumber: false })).toEqual({
    ...withoutNumber,
    addressNumber: 'Obrigatório',
  });
});

// Digits are what counts, although the message speaks of characters: "40140-12" is eight
// characters long with its dash and still not whole.
test.each([
  ['40140-120', true],
  ['40140120', true],
  ['40140-12', false],
  ['4014012', false],
])('the postal code %s is whole: %s', (postalCode, isWhole) => {
  const errors = isWhole ? {} : { postalCode: 'O CEP deve possuir 8 caracteres' };
  expect(validateAddressForm({ ...filled, postalCode })).toEqual(errors);
});

// Separators are removed first, then up to eight leading digits are kept. The dash comes with the
// sixth digit, so five digits stay without one and deleting back to them is not blocked by it.
test.each([
  ['40140120', '40140-120'],
  ['40140-1209', '40140-120'],
  ['40140', '40140'],
  ['401401', '40140-1'],
  ['4014a0120', '4014'],
  ['40.140 120', '40140-120'],
  ['', ''],
])('the postal code %s is written %s', (typed, written) => expect(maskPostalCode(typed)).toBe(written));

// "DE" is capitalised only as the first word. The rows in capitals also need the rest of each
// longer word to be lowered, "RUA" to "Rua".
test.each([
  ['RUA DE SAO JOAO', 'Rua de Sao Joao'],
  ['DE JESUS', 'De Jesus'],
  ['avenida água e luz', 'Avenida Água e Luz'],
])('%s is shown as %s', (stored, shown) => expect(titleCase(stored)).toBe(shown));

// "1234567" has a digit before its last character and is cut to six. "ABCDEF1" has none there, so
// just the new digit is refused, while "ABCDEFGH" may go on. In "Nº 5" the sign and the blank are
// dropped.
test.each([
  ['123456', '123456'],
  ['1234567', '123456'],
  ['ABCDEF1', 'ABCDEF'],
  ['ABCDEFGH', 'ABCDEFGH'],
  ['12-B', '12-B'],
  ['Nº 5', 'N5'],
])('the house number %s becomes %s', (typed, kept) => expect(normalizeAddressNumber(typed)).toBe(kept));

// With a length of 30 the end gets 10 characters and the start 20. The start "Rua Direita do
// Santo" loses its last word, which might have been cut, and the end " Carmo, 96" loses what
// stands before its first word break, here just the blank.
test.each([
  ['Rua Recife, 12', 'Rua Recife, 12'],
  ['Rua Direita do Santo Antônio Além do Carmo, 96', 'Rua Direita do… Carmo, 96'],
])('%s fits as %s', (street, shown) => expect(shortenMiddle(street, 30)).toBe(shown));
