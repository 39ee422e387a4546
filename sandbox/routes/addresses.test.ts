/*
 * Checks the address, city and map routes by sending requests to a running sandbox. One sandbox
 * serves the whole file, so what a test saves stays there for the next; the last test therefore
 * compares counts with the one it started from and removes its own address. Requests go out as
 * person 0001 through a helper that returns the body, or through askAs where the status or another
 * person matters. The map tests feed one answer into the next question, which shows that the
 * lookups agree with each other.
 */
import type {
  AddressLocation,
  AutocompleteReply,
  DeliveryAddress,
  GeocodeReply,
  MapResult,
  Municipio,
  PlaceDetailsReply,
} from '../../src/records/address';
import type { ApiResponse } from '../../src/records/common';
import { idOf } from '../server/ids.ts';
import { type Sandbox, startSandbox } from '../server/index.ts';
import { askAs } from '../testing.ts';

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox();
});
afterAll(() => sandbox.close());

const ana = async <Body>(method: string, path: string, content?: unknown) =>
  (await askAs<Body>(sandbox, '0001', method, path, content)).body;
/**
 * URLSearchParams encodes the spaces and commas that searches and coordinates contain.
 */
const lookup = <Body>(path: string, query: Record<string, string>) =>
  ana<Body>('GET', `/util/google-maps/${path}?${new URLSearchParams(query)}`);

/**
 * Keys each part of a map result by its first type, so tests can name the part they want instead
 * of relying on its position.
 */
const partsOf = ({ address_components }: MapResult) =>
  Object.fromEntries(address_components.map(({ types: [type = ''], short_name }) => [type, short_name]));

test('a searched street is found on the map, in its city and neighbourhood, and back again', async () => {
  const { predictions = [] } = await lookup<AutocompleteReply>('place/autocomplete', { input: 'rua afonso celso 200' });
  const found = await Promise.all(
    predictions.map(({ place_id }) => lookup<PlaceDetailsReply>('place/details', { placeid: place_id })),
  );
  // The sixth suggestion leads to no details on purpose; the ones before it are the variants that
  // a client has to cope with.
  expect(found.map(({ status }) => status)).toEqual(['OK', 'OK', 'OK', 'OK', 'OK', 'NOT_FOUND']);
  const [whole, noCode, shortCode, building, elsewhere] = found.map(({ result }) => (result ? partsOf(result) : {}));
  expect(whole).toMatchObject({ route: 'Rua Afonso Celso', street_number: '200', political: 'Barra' });
  // The second result lacks a postal code and the third carries just its first five digits, so
  // neither gives a full eight.
  expect([noCode?.postal_code, shortCode?.postal_code]).toEqual([undefined, expect.stringMatching(/^\d{5}$/)]);
  // A building is found by being an establishment and has no street of its own.
  expect([building?.route, found[3]?.result?.types]).toEqual([undefined, expect.arrayContaining(['establishment'])]);
  expect(elsewhere?.administrative_area_level_2).toBe('Aracaju');

  const city = await ana<Municipio>('GET', '/municipios/app?cep=&nome=Salvador&uf=BA');
  expect(city).toMatchObject({ _id: idOf('c1', 1), isServicoDisponivel: true });
  // toEqual also fixes the order of the neighbourhoods.
  expect(city.bairros).toEqual(['Barra Avenida', 'Barra', 'Centro Histórico', 'Centro', 'Pituba']);

  const written = { city: 'Salvador', house: '200', postcode: '40140-100', state: 'BA', street: 'Rua Afonso Celso' };
  const query = new URLSearchParams({ ...written, neighborhood: 'Barra' });
  const place = await ana<ApiResponse<AddressLocation>>('GET', `/usuarios/localizacao-by-endereco?${query}`);
  // The house number holds a digit, which makes the position an exact one.
  expect(place.data?.place_type).toEqual(['ROOFTOP']);
  // The centre comes as longitude, latitude, but geocode wants latitude first: [-38.53, -13.01]
  // becomes "-13.01,-38.53". The copy is needed because reverse changes the array it is called on.
  const latlng = [...(place.data?.center ?? [])].reverse().join(',');
  const { results } = await lookup<GeocodeReply>('geocode', { latlng });
  expect(partsOf(results[0] as MapResult)).toMatchObject({ route: 'Rua Afonso Celso', street_number: '200' });
});

test('a postal code leads to its street', async () => {
  // Any street near this point will do: its own postal code becomes the search, and the first
  // suggestion must lead back to it.
  const street = partsOf((await lookup<GeocodeReply>('geocode', { latlng: '-13.0,-38.51' })).results[0] as MapResult);
  const reply = await lookup<AutocompleteReply>('place/autocomplete', { input: String(street.postal_code) });
  expect(reply.predictions?.[0]?.structured_formatting.main_text).toBe(`${street.route}, 120`);
});

// The first position lies far away on the northern half of the globe and still answers Barra,
// while the last yields no neighbourhood. The check in the body lets an empty result list count as
// undefined.
test.each([
  ['40.71,-74.0', 'Barra'],
  ['-13.0069,-38.5326', 'Barra'],
  ['-12.2733,-38.9738', 'Centro'],
  ['-0.5,-38.5', undefined],
])('the position %s lies in %s', async (latlng, bairro) => {
  const { results } = await lookup<GeocodeReply>('geocode', { latlng });
  expect(results[0] && partsOf(results[0]).political).toBe(bairro);
});

test('cities are told by name or postal code, unknown ones are not served', async () => {
  const city = (query: string) => ana<Municipio>('GET', `/municipios/app?${query}`);
  // No name is sent here, so the postal code alone must pick the city.
  expect(await city('cep=49010020')).toMatchObject({ nome: 'Aracaju', isServicoDisponivel: false });
  expect(await city('cep=44001000')).toMatchObject({ nome: 'Feira de Santana', isServicoDisponivel: true });
  // An unknown city is a normal reply that repeats the name, not an error.
  expect(await city('cep=01310100&nome=São Paulo&uf=SP')).toMatchObject({
    nome: 'São Paulo',
    isServicoDisponivel: false,
  });
  // This postal code is the one that makes the route fail, so that clients can try out a server
  // error.
  expect((await askAs(sandbox, '0001', 'GET', '/municipios/app?cep=99999999')).status).toBe(500);
});

test('an address is saved, changed and deleted by its owner alone', async () => {
  const list = () => ana<DeliveryAddress[]>('GET', `/usuarios/enderecosEntrega/${idOf('a1', 1)}`);
  const save = (address: Partial<DeliveryAddress>) =>
    ana<ApiResponse<DeliveryAddress>>('POST', '/usuarios/endereco-entrega-v3', address);
  const municipio = { _id: idOf('c1', 1), nome: 'Salvador', uf: 'BA' };
  const address: DeliveryAddress = {
    logradouro: 'Rua Recife',
    numero: '12',
    bairro: 'Barra',
    cep: '40140-120',
    municipioId: municipio._id,
    municipio,
    latitudeLongitude: { latitude: -13.008, longitude: -38.529 },
  };
  const before = (await list()).length;
  // Without a position on the map the address is refused.
  expect((await save({ ...address, latitudeLongitude: undefined })).r).toBe(false);
  // An id that is not among the person's own addresses is refused rather than saved as new.
  expect((await save({ ...address, _id: idOf('a2', 12) })).r).toBe(false);
  const saved = (await save(address)).data as DeliveryAddress;
  // The postal code is stored as digits alone, so 40140-120 comes back as 40140120.
  expect(saved).toMatchObject({ ...address, cep: '40140120', _id: expect.stringMatching(/^a2\d{22}$/) });
  expect((await save({ ...saved, alias: 'Praia' })).data).toMatchObject({ _id: saved._id, alias: 'Praia' });
  // Two saves have succeeded, but the second carried the id of the first, so the list has grown by
  // one.
  expect(await list()).toHaveLength(before + 1);
  await askAs(sandbox, '0004', 'DELETE', `/usuarios/enderecos-entrega/${saved._id}`);
  // Person 0004 asked for the deletion, and the address is still there.
  expect(await list()).toHaveLength(before + 1);
  await ana('DELETE', `/usuarios/enderecos-entrega/${saved._id}`);
  expect(await list()).toHaveLength(before);
});
