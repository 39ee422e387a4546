/*
 * Checks the rules that turn a known address into form values and those back into an address to
 * save. One saved address is the base of most cases, and the table rows override just the fields
 * they are about. The last test compares a whole edited address, so a field that gets lost or
 * added shows up there.
 */
import type { DeliveryAddress } from '@/records';
import { editedAddress, initialValues, keptPosition, matchNeighborhood, trimmed } from './addressRules';

const city = { _id: 'c1', nome: 'Salvador', uf: 'BA' };
const saved: DeliveryAddress = {
  _id: 'a1',
  alias: 'Minha casa',
  logradouro: 'Rua Recife',
  numero: '45',
  bairro: 'Barra',
  cep: '40140130',
  municipioId: 'c1',
  municipio: city,
  latitudeLongitude: { latitude: -13.00831, longitude: -38.5276 },
  addressType: 'ROOFTOP',
};

/**
 * The order matters: "Barra Avenida" stands before "Barra", so the row "Barra" passes only while
 * an equal name wins over an earlier one that contains it. "centr" equals none and takes the first
 * that contains it, "Centro Histórico".
 */
const BAIRROS = ['Barra Avenida', 'Barra', 'Centro Histórico', 'Centro', 'Pituba'];

test.each([
  ['Barra', 'Barra'],
  ['CENTRO HISTORICO', 'Centro Histórico'],
  ['avenida', 'Barra Avenida'],
  ['centr', 'Centro Histórico'],
  ['Itapuã', ''],
  ['', ''],
])('the neighbourhood "%s" is the city\'s "%s"', (typed, name) => expect(matchNeighborhood(typed, BAIRROS)).toBe(name));

// The first object changes the known address before the form is filled from it, the second changes
// only what is typed. "Sem Número" fills the form with an empty number, which differs from the
// known text, so the position is dropped.
test.each([
  ['an untouched address', {}, {}, true],
  ['another neighbourhood and nickname', {}, { neighborhood: 'Pituba', alias: 'Praia' }, true],
  ['another street', {}, { street: 'Rua Afonso Celso' }, false],
  ['another number', {}, { addressNumber: '47' }, false],
  ['an address without number', { numero: 'Sem Número' }, {}, false],
  ['a position of unknown precision', { addressType: undefined }, {}, false],
  ['coordinates as texts', { latitudeLongitude: { latitude: '-13', longitude: '-38' } }, {}, false],
])('with %s the known position stays: %s', (_, known, typed, isKept) => {
  const address = { ...saved, ...known } as DeliveryAddress;
  expect(keptPosition(address, { ...initialValues(address), ...typed }) !== null).toBe(isKept);
});

// A known code with eight digits wins over the typed one and is saved without its dash. A shorter
// or missing one gives way to the typed text, which keeps its dash.
test.each([
  ['40140130', '99999-999', '40140130'],
  ['40140-130', '99999-999', '40140130'],
  ['40140', '40140-130', '40140-130'],
  [undefined, '40140-130', '40140-130'],
])('arrived with the postal code %s and typed as %s, it is saved as %s', (cep, postalCode, result) => {
  const address = { ...saved, cep };
  expect(editedAddress(address, { ...initialValues(address), postalCode }, city, saved).cep).toBe(result);
});

test('what the form holds goes into the address, blanks around it do not', () => {
  const typed = { ...initialValues(saved), isWithoutNumber: true, alias: '  ', referencePoint: ' Portão azul ' };
  const position = { latitudeLongitude: { latitude: -13, longitude: -38 }, addressType: 'GEOMETRIC_CENTER' };
  // The blank nickname is trimmed to nothing, so the saved one must disappear as a key:
  // toStrictEqual would not accept it as undefined either.
  const { alias: _, ...others } = saved;
  expect(editedAddress(saved, trimmed(typed), city, position)).toStrictEqual({
    ...others,
    ...position,
    numero: 'SEM NÚMERO',
    referencia: 'Portão azul',
    complemento: '',
    tipoLocal: 'CASA',
  });
});
