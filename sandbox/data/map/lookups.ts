/*
 * Answers address searches from the sandbox's own list of streets, in the shape of replies from a
 * maps service. A position goes through `nearestAddress` to `resultFor`, which builds the address
 * that `geocode` and `details` return. Typed text goes through `bestStreets` to predictions whose
 * ids hold a kind, an index into `STREETS` and a house number; `details` rebuilds the address from
 * that id alone, so nothing is remembered between the two calls. `locate` goes the other way, from
 * a written address to a position.
 */
import type {
  AddressPrediction,
  AutocompleteReply,
  GeocodeReply,
  MapComponent,
  MapResult,
  PlaceDetailsReply,
} from '../../../src/records/address';
import type { LatitudeLongitude } from '../../../src/records/common';
import { plainText } from '../../server/text.ts';
import { LANDMARKS } from './features.ts';
import { nearestAddress, positionOf, STREETS, type Street, toPosition } from './streets.ts';

/**
 * Street, number and postal code keep their own type alone; the other parts made here are also
 * marked `political`.
 */
const component = (type: string, long_name: string, short_name = long_name): MapComponent => ({
  types: [type, 'political'].slice(0, ['route', 'street_number', 'postal_code'].includes(type) ? 1 : 2),
  long_name,
  short_name,
});

const withHyphen = (cep: string) => `${cep.slice(0, 5)}-${cep.slice(5)}`;

/** `postalCode`: whole, its first five digits, or none, as maps know it. */
function resultFor(street: Street, number: number | null, postalCode = withHyphen(street.cep)): MapResult {
  // Leaving out `postalCode` gives the street's whole code, while an empty string drops it from
  // both the text and the components. A `uf` other than SE is named Bahia, so a town in a third
  // state needs its name added below.
  const { name, bairro, town } = street;
  const door = number === null ? name : `${name}, ${number}`;
  const tail = [`${door} - ${bairro}`, `${town.nome} - ${town.uf}`, postalCode, 'Brasil'].filter(Boolean);
  return {
    address_components: [
      ...(number === null ? [] : [component('street_number', String(number))]),
      component('route', name),
      { types: ['political', 'sublocality', 'sublocality_level_1'], long_name: bairro, short_name: bairro },
      component('administrative_area_level_2', town.nome),
      component('administrative_area_level_1', town.uf === 'SE' ? 'Sergipe' : 'Bahia', town.uf),
      component('country', 'Brasil', 'BR'),
      ...(postalCode ? [component('postal_code', postalCode)] : []),
    ],
    formatted_address: tail.join(', '),
    types: ['street_address'],
  };
}

/** Without a street: people know the building, not the address. */
function landmarkResult(name: string): MapResult {
  const landmark = LANDMARKS.find((one) => one.name === name) ?? LANDMARKS[0];
  const found = landmark && nearestAddress(landmarkPosition(landmark));
  if (!landmark || !found) return { address_components: [], formatted_address: `${name}, Brasil`, types: [] };
  const { address_components, formatted_address } = resultFor(found.street, null);
  return {
    address_components: address_components.filter(({ types }) => types[0] !== 'route'),
    formatted_address: formatted_address.replace(found.street.name, landmark.name),
    types: ['point_of_interest', 'establishment'],
    name: landmark.name,
  };
}

/**
 * Every landmark's city needs at least one street: the cast hides a failed search, and reading
 * `.town` would then throw.
 */
const landmarkPosition = ({ city, at }: (typeof LANDMARKS)[number]): LatitudeLongitude =>
  toPosition((STREETS.find(({ town }) => town.city === city) as Street).town, at);

const IN_TOWN = 600;
const BARRA = STREETS.filter(({ bairro }) => bairro === 'Barra');

/** Off the town's map every position counts as the neighbourhood by the lighthouse, so that the app works anywhere. */
export function geocode(position: LatitudeLongitude): GeocodeReply {
  const { latitude } = position;
  // Latitude picks the kind of reply: -0.5 finds nothing, -1.5 gives a neighbourhood without a
  // street, and -12.9 or 40 gives a full address. The edges 0, -1 and -2 fall to nothing,
  // neighbourhood and full address.
  if (latitude <= 0 && latitude > -1) return { results: [] };
  const near = nearestAddress(position);
  const found = near && near.distance < IN_TOWN ? near : nearestAddress(position, BARRA);
  if (!found) return { results: [] };
  const result = resultFor(found.street, found.number);
  if (latitude > -1 || latitude <= -2) return { results: [result] };
  // Skips the house number and the route, which `resultFor` puts first whenever it is given a
  // number.
  const [, , ...area] = result.address_components;
  const { town, bairro } = found.street;
  return {
    results: [
      {
        address_components: area,
        formatted_address: `${bairro}, ${town.nome} - ${town.uf}, Brasil`,
        types: ['political'],
      },
    ],
  };
}

const wordsOf = (text: string): string[] =>
  plainText(text)
    .split(/[^a-z0-9]+/)
    .filter(Boolean);

const POSTAL_CODE = /\b\d{5}-?\d{3}\b/;

/** Streets with the typed postal code, or with most of the typed words, first. */
function bestStreets(text: string, city: number): Street[] {
  const words = wordsOf(text);
  const postalCode = POSTAL_CODE.exec(text)?.[0].replace('-', '');
  const score = ({ name, bairro, cep }: Street) => {
    // A matching postal code outranks any count of words. Otherwise a typed word counts if a word
    // of the street or neighbourhood starts with it, so "bar" matches "barra".
    if (cep === postalCode) return Number.POSITIVE_INFINITY;
    const known = wordsOf(`${name} ${bairro}`);
    return words.filter((word) => known.some((one) => one.startsWith(word))).length;
  };
  const streets = STREETS.filter(({ town }) => town.city === city);
  // Two infinite scores would subtract to NaN, hence the test for equality. Sorting happens on the
  // filtered copy; `STREETS` must keep its order because ids hold indexes into it.
  return streets.sort((a, b) => (score(a) === score(b) ? 0 : score(b) - score(a)));
}

/** What a prediction's id says about it: all a later request for its details knows. */
type Found = { kind: 'whole' | 'noPostalCode' | 'shortPostalCode' | 'gone'; street: number; number: number };

const idFor = ({ kind, street, number }: Found) => `${kind}.${street}.${number}`;

const prediction = (place_id: string, { formatted_address }: MapResult): AddressPrediction => {
  const [main = '', ...rest] = formatted_address.split(' - ');
  return { id: place_id, place_id, structured_formatting: { main_text: main, secondary_text: rest.join(' - ') } };
};

/** The typed street first; the others stand for what maps are like: codes missing or cut, places without a street. */
export function autocomplete(input: string): AutocompleteReply {
  if (plainText(input) === 'zzzz') return { predictions: [] };
  // The postal code is removed first, or the "678" of "12345-678" would pass for a house number.
  // No number, or 0, becomes 120.
  const number = Number(/\b\d{1,4}\b/.exec(input.replace(POSTAL_CODE, ''))?.[0]) || 120;
  const [first, second, third, fourth] = bestStreets(input, 1);
  const [elsewhere] = bestStreets(input, 4);
  if (!first || !second || !third || !fourth || !elsewhere) return { predictions: [] };
  // The text shown has the whole postal code for each kind; a missing or cut one appears once
  // `details` reads the id.
  const at = (kind: Found['kind'], street: Street) =>
    prediction(idFor({ kind, street: STREETS.indexOf(street), number }), resultFor(street, number));
  const words = wordsOf(input);
  // Words of up to three letters are ignored, and the rest must equal a whole word of the
  // landmark's name.
  const landmark =
    LANDMARKS.find(({ name }) => words.some((word) => word.length > 3 && wordsOf(name).includes(word))) ?? LANDMARKS[1];
  const { name = '' } = landmark ?? {};
  return {
    predictions: [
      at('whole', first),
      at('noPostalCode', second),
      at('shortPostalCode', third),
      prediction(`landmark.${name}`, landmarkResult(name)),
      at('whole', elsewhere),
      at('gone', fourth),
    ],
  };
}

export function details(placeId: string): PlaceDetailsReply {
  // A dot separates the parts, so a landmark's name must not contain one.
  const [kind, key = '', number = ''] = placeId.split('.');
  if (kind === 'landmark') return { status: 'OK', result: landmarkResult(key) };
  const street = STREETS[Number(key)];
  if (!street || kind === 'gone')
    return { status: 'NOT_FOUND', error_message: 'Este endereço não existe mais no mapa' };
  // `whole` is not in this table, so it yields undefined and `resultFor` falls back to the full
  // code.
  const postalCode = { noPostalCode: '', shortPostalCode: street.cep.slice(0, 5) }[kind ?? ''];
  return { status: 'OK', result: resultFor(street, Number(number), postalCode) };
}

/** Where a written address lies: on its street, at a landmark, or somewhere in the neighbourhood. */
export function locate(city: string, { street = '', house = '', neighborhood = '' }): LatitudeLongitude | null {
  const inCity = STREETS.filter(({ town }) => plainText(town.nome) === plainText(city));
  const isNamed = ({ name }: { name: string }) => plainText(street).startsWith(plainText(name));
  const landmark = LANDMARKS.find(isNamed);
  if (landmark) return landmarkPosition(landmark);
  const inBairro = inCity.filter(({ bairro }) => plainText(bairro) === plainText(neighborhood));
  // With no street in the neighbourhood the remainder is NaN, the lookup gives undefined and the
  // city's first street is used. Otherwise the length of the text picks a street, the same one
  // each time.
  const found =
    inBairro.find(isNamed) ?? inCity.find(isNamed) ?? inBairro[street.length % inBairro.length] ?? inCity[0];
  // A house that is not a plain number, such as "45A", lands halfway along: number 200 on a street
  // of 400 metres.
  return found ? positionOf(found, Number(house) || Math.round(found.length / 2)) : null;
}
