/*
 * Checks the product routes by sending requests to one sandbox that all the tests share. The
 * expected lengths and totals depend on the stored data, so adding or removing products,
 * categories or places there can change them. Most requests go out as '0001'; the test that reads
 * the search history uses '0002', which keeps searches made by the other tests out of it.
 */
import type { PlaceCategoriesPage, PlaceCategory, PlaceProduct, PlaceSearchResult } from '../../src/records/product';
import { idOf } from '../server/ids.ts';
import { type Sandbox, startSandbox } from '../server/index.ts';
import { askAs } from '../testing.ts';

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox();
});
afterAll(() => sandbox.close());

const SALVADOR = `municipioId=${idOf('c1', 1)}&bairro=Barra`;
/**
 * Drops the status, so a failed request shows up as a body that does not match.
 */
const get = async <Body>(path: string) => (await askAs<Body>(sandbox, '0001', 'GET', path)).body;
const place = (number: number) => idOf('b1', number);

// The last column holds the length of each page in turn: [21, 21, 4] means three requests, at
// offsets 0, 21 and 42. A row with one length sends no paging of its own.
it.each([
  ['most purchased', `/produtos/app/most-purchased?limit=5&placeId=${place(17)}`, [4]],
  ['first purchase', `/produtos/app/products-by-tag?tagBusca=PRIMEIRA_COMPRA&${SALVADOR}`, [14]],
  ['free delivery', `/produtos/app/free-delivery?${SALVADOR}`, [15]],
  ['seasonal', `/api/places/app/sazonal?${SALVADOR}`, [16]],
  ['recommended', `/produtos/app/products-by-tag?tagBusca=AI_RECOMMENDED_PRODUCTS&${SALVADOR}`, [21, 21, 4]],
])('the %s products fill their pages', async (_, path, lengths) => {
  const ids = new Set<string>();
  for (const [at, length] of lengths.entries()) {
    const paging = lengths.length > 1 ? `&limit=21&offset=${at * 21}` : '';
    const products = await get<PlaceProduct[]>(path + paging);
    expect(products).toHaveLength(length);
    for (const { _id } of products) ids.add(_id);
  }
  // Lengths alone would not reveal a product that comes on two pages. The ids must add up to 21 +
  // 21 + 4 = 46 different ones.
  expect(ids.size).toBe(lengths.reduce((sum, one) => sum + one, 0));
});

it.each([
  { kind: 'products', path: '/produtos/search', text: 'suco' },
  { kind: 'places', path: '/produtos/search/places', text: 'loja' },
])('42 $kind are found for "$text", in two full pages and an empty one', async ({ kind, path, text }) => {
  // Offset 42 is the first one past the end: the list is empty there, but the total must still be
  // 42.
  for (const [offset, length] of [
    [0, 21],
    [21, 21],
    [42, 0],
  ]) {
    const { data } = await get<{ data: Record<string, unknown> }>(
      `${path}?search=${text}&limit=21&offset=${offset}&${SALVADOR}`,
    );
    expect(data).toMatchObject({ totalCount: 42, [kind]: { length } });
  }
});

it('a search needs no accents, is remembered, and finds nothing or fails on demand', async () => {
  const search = (text: string) => askAs(sandbox, '0002', 'GET', `/produtos/search?search=${text}&${SALVADOR}`);
  const found = (await search('acai')).body.data as { products: PlaceProduct[] };
  expect(found.products[0]?.place?.nomeExibicao).toBeDefined();
  expect((await search('nada')).body.data).toMatchObject({ totalCount: 0 });
  expect((await search('erro')).status).toBe(500);
  const history = await askAs<{ data: string[] }>(sandbox, '0002', 'GET', '/produtos/search/history');
  // The newest text comes first, and 'erro' is among them although its request failed, because a
  // search is stored before it is answered.
  expect(history.body.data.slice(0, 3)).toEqual(['erro', 'nada', 'acai']);
});

describe('a market', () => {
  const sections = async (number: number, categoryId = '') =>
    (
      await get<{ data: PlaceCategory[] }>(
        `/produtos/place/${place(number)}/market?limitProducts=7${categoryId && `&categoriaId=${categoryId}`}`,
      )
    ).data;

  it('shows at most seven products of a category, and all of it by pages', async () => {
    const top = await sections(17);
    // Each section holds six or seven products, and both lengths must occur.
    expect(new Set(top.map(({ data }) => data.length))).toEqual(new Set([6, 7]));
    const [groceries] = top;
    const below = await sections(17, groceries?._id);
    // `productsCount` is the full count, not cut by `limitProducts`. The third category has 31,
    // which the pages below split into 15, 15 and 1.
    expect(below.map(({ productsCount }) => productsCount)).toEqual([15, 14, 31, 0, 9, 8]);
    const page = (offset: number) =>
      get<PlaceProduct[]>(`/produtos/place/${place(17)}/categoria/${below[2]?._id}?limit=15&offset=${offset}`);
    expect([(await page(0)).length, (await page(15)).length, (await page(30)).length]).toEqual([15, 15, 1]);
  });

  it('has its offers, and a grid of categories with a few above it', async () => {
    const offers = await get<PlaceProduct[]>(`/produtos/place/${place(17)}/venda/promocao`);
    // A product that is out of stock stays among the offers.
    expect([offers.length, offers.filter(({ status }) => status === 'EM_FALTA').length]).toEqual([20, 1]);
    const grid = async (query: string) =>
      (await get<PlaceCategoriesPage>(`/produto-categorias/places/${place(18)}/unique-base-place?${query}`)).categories
        .length;
    // The grid has 21 + 5 = 26 categories, and the two above it are not part of them.
    expect(await grid('showAsList=false&limit=21&offset=0')).toBe(21);
    expect(await grid('showAsList=false&limit=21&offset=21')).toBe(5);
    // A limit of 0 must not empty the page: both categories come back.
    expect(await grid('showAsList=true&limit=0&offset=0')).toBe(2);
    const rice = { placeId: place(18), busca: 'arroz', limit: 200 };
    const { body } = await askAs<PlaceSearchResult>(
      sandbox,
      '0001',
      'POST',
      '/produtos/buscar/produto-e-categoria-venda',
      rice,
    );
    expect(body).toMatchObject({ produtos: { length: 7 }, categorias: [{ nome: 'Arroz e feijão' }] });
  });
});
