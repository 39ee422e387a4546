/*
 * Keeps delivery addresses and answers questions about cities and positions on the map. Saving
 * runs from the city to the form's faults to ownership, and writes the record only when these have
 * passed. Reading, changing and deleting search among the addresses of the person who asks, so an
 * id of somebody else is simply not found. Map questions are handed to the shared lookups after
 * their query text has been turned into numbers or defaults. Certain inputs make a route fail, so
 * that a client can be tried against errors.
 */
import type { AddressLocation, DeliveryAddress, Municipio } from '../../src/records/address';
import { autocomplete, details, geocode, locate } from '../data/map/lookups.ts';
import { deliveryQuote } from '../data/placeRecord.ts';
import type { StoredCity } from '../data/town.ts';
import { addressesOf, addressRecord, type StoredAddress, type StoredUser } from '../data/users.ts';
import type { Database } from '../server/database.ts';
import { fail, json, ok, type Reply, type Route, refuse } from '../server/router.ts';
import { digitsOf, plainText } from '../server/text.ts';
import { personRoute } from './personRoute.ts';

/**
 * Also turns away NaN, which is what Number gives for text that is no number.
 */
const isNumber = (value: unknown): value is number => typeof value === 'number' && Number.isFinite(value);

/**
 * Returns the first fault in the order of the form, or null. The postal code is counted by its
 * digits, so 40140-120 and 40140120 both pass.
 */
function addressFault(address: Partial<DeliveryAddress>): string | null {
  const { logradouro, numero, bairro, cep, latitudeLongitude } = address;
  if (!logradouro?.trim() || !numero?.trim() || !bairro?.trim()) return 'Preencha a rua, o número e o bairro';
  if (digitsOf(cep).length !== 8) return 'CEP inválido';
  const isPlaced = isNumber(latitudeLongitude?.latitude) && isNumber(latitudeLongitude.longitude);
  return isPlaced ? null : 'Confirme a posição no mapa';
}

/** Saves a new address, or the changes to one of the person's own. */
function saveAddress(db: Database, user: StoredUser, sent: Partial<DeliveryAddress>): Reply {
  const city = db.cities.get(sent.municipioId ?? sent.municipio?._id ?? '');
  const fault = city ? addressFault(sent) : 'Cidade não encontrada';
  // The fault is set whenever the city is missing; testing the city again is what lets the
  // compiler treat it as present below.
  if (!city || fault) return refuse(fault ?? '');
  const known = sent._id ? addressesOf(db, user._id).find(({ _id }) => _id === sent._id) : undefined;
  if (sent._id && !known) return refuse('Endereço não encontrado');
  // These three belong to a cart, not to the address.
  const { precoEntrega: _, precoAntigo: __, isDisponivel: ___, ...members } = sent as DeliveryAddress;
  // The sent members come first so that the ones below win: owner, postal code and city are set
  // here whatever the body says. A change keeps its id, and a new id is drawn only for a new
  // address. The record is built from what was sent, so a member left out of a change is gone
  // afterwards.
  const saved: StoredAddress & DeliveryAddress = {
    ...members,
    _id: known?._id ?? db.nextId('a2'),
    usuarioId: user._id,
    cep: digitsOf(sent.cep),
    municipioId: city._id,
    municipio: { _id: city._id, nome: city.nome, uf: city.uf },
    mapboxTypeAddress: sent.addressType ? undefined : sent.mapboxTypeAddress,
  };
  db.addresses.set(saved._id, saved);
  return ok(addressRecord(saved));
}

const savedAddresses: Route[] = [
  personRoute('GET', '/usuarios/enderecosEntrega/:userId', ({ user }, db) =>
    json(addressesOf(db, user._id).map(addressRecord)),
  ),
  personRoute('POST', '/usuarios/endereco-entrega-v3', ({ body, user }, db) => saveAddress(db, user, body ?? {})),
  personRoute('POST', '/usuarios/enderecos-entrega/:userId', () => ok()),
  personRoute('DELETE', '/usuarios/enderecos-entrega/:addressId', ({ params, user }, db) => {
    const own = addressesOf(db, user._id).find(({ _id }) => _id === params.addressId);
    if (!own) return refuse('Endereço não encontrado');
    db.addresses.delete(own._id);
    return ok();
  }),
  personRoute('GET', '/api/places/app/enderecos-entrega', ({ query, user }, db) => {
    const place = db.places.get(query.placeId ?? '');
    if (!place) return refuse('Estabelecimento não encontrado');
    // Each address gets its own quote from the place, and those out of its reach are left out.
    const reached = addressesOf(db, user._id).filter((address) => deliveryQuote(place, address).isDisponivel);
    return ok(reached.map(addressRecord));
  }),
];

/**
 * Takes off the postal code range and the centre, which serve the lookups here and are not part of
 * the reply.
 */
const cityRecord = ({ serverOnly: _, ...city }: StoredCity): Municipio => city;

/** Finds the city by its name where one was sent: a postal code may be missing or cut short. */
function findCity(db: Database, { cep, nome, uf }: Record<string, string>): Reply {
  const code = digitsOf(cep);
  // Checked before the search, so it fails even when a city name is sent along.
  if (code === '99999999') return fail();
  // With a name, the state narrows the search only if given. Without one, the code needs its full
  // eight digits and must lie within the city's range, both ends included.
  const city = db.cities.find((one) =>
    nome
      ? plainText(one.nome) === plainText(nome) && (!uf || one.uf === uf.toUpperCase())
      : code.length === 8 &&
        Number(code) >= one.serverOnly.postalCodes[0] &&
        Number(code) <= one.serverOnly.postalCodes[1],
  );
  // A city that is not found still gets a normal reply, repeating the name asked for and marked as
  // not served.
  const unknown: Municipio = { _id: '', nome: nome ?? '', uf: uf ?? '', bairros: [], isServicoDisponivel: false };
  return json(city ? cityRecord(city) : unknown);
}

const lookups: Route[] = [
  { method: 'GET', path: '/municipios/app', access: 'guest', handle: ({ query }, db) => findCity(db, query) },
  {
    method: 'GET',
    path: '/usuarios/localizacao-by-endereco',
    access: 'guest',
    handle({ query }, db) {
      if (query.street?.includes('ERRO')) return fail();
      const city = db.cities.find(({ nome }) => plainText(nome) === plainText(query.city ?? ''));
      // When the address itself cannot be located, the centre of the city stands in; the refusal
      // is left for a city that is unknown too.
      const position = locate(query.city ?? '', query) ?? city?.serverOnly.center;
      if (!position) return refuse('Endereço não encontrado');
      // Exactness hangs on the house number alone: "200" gives ROOFTOP, while "S/N" or nothing
      // gives GEOMETRIC_CENTER.
      const isExact = /\d/.test(query.house ?? '');
      // Longitude goes first here, the other way round from the latlng text that geocode takes.
      const location: AddressLocation = {
        center: [position.longitude, position.latitude],
        place_type: [isExact ? 'ROOFTOP' : 'GEOMETRIC_CENTER'],
      };
      return ok(location);
    },
  },
  {
    method: 'GET',
    path: '/util/google-maps/geocode',
    access: 'guest',
    handle({ query }) {
      // A missing latlng splits into one empty text, which gives latitude 0 and no longitude, so
      // the reply is an empty result list.
      const [latitude, longitude] = (query.latlng ?? '').split(',').map(Number);
      return json(isNumber(latitude) && isNumber(longitude) ? geocode({ latitude, longitude }) : { results: [] });
    },
  },
  {
    method: 'GET',
    path: '/util/google-maps/place/autocomplete',
    access: 'guest',
    handle: ({ query: { input = '' } }) => (plainText(input) === 'erro' ? fail() : json(autocomplete(input))),
  },
  {
    method: 'GET',
    path: '/util/google-maps/place/details',
    access: 'guest',
    handle: ({ query }) => json(details(query.placeid ?? '')),
  },
];

const interest: Route[] = [
  { method: 'POST', path: '/usuarios/locate', access: 'guest', handle: () => ok() },
  { method: 'POST', path: '/usuarios/registra/tarvo-cidade', access: 'guest', handle: () => ok() },
];

export const addressRoutes: Route[] = [...savedAddresses, ...lookups, ...interest];
