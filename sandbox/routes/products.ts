/*
 * Answers product lists, searches, market sections and product pages. Lists across places start
 * from what is on sale in the city, apply a filter, cut a page and attach the place to each
 * product; lists within one place start from its own products or categories. Nearly everything
 * just reads the database. The exceptions are the two searches across places, which store the text
 * on the user, from where the history route returns it.
 */
import type { Id } from '../../src/records/common';
import type {
  PlaceCategoriesPage,
  PlaceCategory,
  PlaceProduct,
  PlaceSearchResult,
  PlacesSearchPage,
  ProductCategory,
  ProductsSearchPage,
} from '../../src/records/product';
import { type Destination, placeRecord } from '../data/placeRecord.ts';
import {
  categoriesOf,
  placeCategoryRecord,
  productCategoryRecord,
  productsIn,
  subcategoriesOf,
} from '../data/productCategories.ts';
import {
  productPageRecord,
  productRecord,
  productsOf,
  productWithPlace,
  type StoredProduct,
} from '../data/products.ts';
import type { StoredUser } from '../data/users.ts';
import type { Database } from '../server/database.ts';
import { pageOf } from '../server/paging.ts';
import { type Call, fail, json, ok, type Reply, type Route, refuse } from '../server/router.ts';
import { plainText } from '../server/text.ts';

/**
 * An absent or empty value leaves its key out, instead of setting it to undefined.
 */
const destinationOf = ({ municipioId, bairro }: Call['query']): Destination => ({
  ...(municipioId && { municipioId }),
  ...(bairro && { bairro }),
});

/** Products on sale in the city that the query names. */
const onSaleIn = (db: Database, { municipioId }: Call['query']): StoredProduct[] =>
  db.products.where((product) => {
    // A product whose place is not found is dropped by the `isAtivo` check below, even when the
    // query names no city and `isInCity` is true for every product.
    const place = db.places.get(product.placeId);
    const isInCity = !municipioId || place?.municipioId === municipioId;
    return isInCity && product.status === 'ATIVO' && place?.isAtivo === true && !place.isEmBreve;
  });

/** A list that spans places. */
function showcase(db: Database, { query, user }: Call, holds: (product: StoredProduct) => boolean): PlaceProduct[] {
  // The filter runs before the cut, so a page is full as long as enough products match.
  const found = onSaleIn(db, query).filter(holds);
  return pageOf(found, query).map((product) =>
    productWithPlace(db, product, { user, destination: destinationOf(query) }),
  );
}

/**
 * 'PRIMEIRA_COMPRA' is decided by the product's flag alone. For other tags the product's own tags
 * come first, then those of its place, which count just for products on promotion.
 */
function hasTag(db: Database, product: StoredProduct, tag = ''): boolean {
  if (tag === 'PRIMEIRA_COMPRA') return product.isFirstPurchase === true;
  if (product.serverOnly.searchTags.includes(tag)) return true;
  // A banner that shows products shows what its places have on offer.
  return product.isPromocao === true && !!db.places.get(product.placeId)?.serverOnly.searchTags.includes(tag);
}

/**
 * Words may stand in any order and inside longer words. `words` must have gone through `plainText`
 * already, since just the text is converted here. An empty list matches every text, so a caller
 * that wants no results for an empty search has to check for it.
 */
const includesEvery = (text: string, words: string[]): boolean => {
  const plain = plainText(text);
  return words.every((word) => plain.includes(word));
};

/**
 * Accepts unknown values because a body field need not be a string; undefined gives an empty list.
 * Splitting blank text yields an empty string, which the filter removes, as it would match
 * everything.
 */
const wordsOf = (text: unknown): string[] =>
  plainText(String(text ?? ''))
    .split(/\s+/)
    .filter(Boolean);

/**
 * Name and description are searched as one text, so one word may be found in the name and another
 * in the description.
 */
const matches = ({ nome, descricao }: StoredProduct, words: string[]): boolean =>
  includesEvery(`${nome} ${descricao ?? ''}`, words);

/** Texts whose number of results is fixed, so that the end of a list can be tried out. */
const PRODUCTS_FOUND = new Map([
  ['suco', 42],
  ['nada', 0],
]);
/**
 * These numbers are upper limits: they cut a longer result and do not fill up a shorter one. With
 * 'loja', 42 places are found just if the city has that many.
 */
const PLACES_FOUND = new Map([
  ['loja', 42],
  ['nada', 0],
]);

/**
 * The newest search comes first and ten are kept. A repeated one moves to the front: 'acai' added
 * to ['nada', 'acai'] gives ['acai', 'nada']. Texts are compared exactly, so the same word with
 * and without accents makes two entries. Guests and blank searches leave no trace.
 */
function remember(user: StoredUser | null, search: string): void {
  if (!user || !search) return;
  const { serverOnly } = user;
  serverOnly.searchHistory = [search, ...serverOnly.searchHistory.filter((one) => one !== search)].slice(0, 10);
}

function searchProducts(call: Call, db: Database): Reply {
  const { query, user } = call;
  const search = (query.search ?? '').trim();
  // Must come before the check for 'erro', since a failed search belongs in the history too.
  remember(user, search);
  const text = plainText(search);
  if (text === 'erro') return fail();
  // For a text that is not in `PRODUCTS_FOUND` the limit is undefined, and `slice` then keeps the
  // whole list.
  const found = onSaleIn(db, query)
    .filter((product) => matches(product, wordsOf(search)))
    .slice(0, PRODUCTS_FOUND.get(text));
  const page: ProductsSearchPage = {
    products: pageOf(found, query).map((product) =>
      productWithPlace(db, product, { user, destination: destinationOf(query) }),
    ),
    totalCount: found.length,
  };
  return ok(page);
}

function searchPlaces({ query, user }: Call, db: Database): Reply {
  const search = (query.search ?? '').trim();
  remember(user, search);
  const text = plainText(search);
  if (text === 'erro') return fail();
  const words = wordsOf(search);
  // Built once, so that each place needs a lookup and not a pass over all products. Product names
  // count here, but descriptions do not.
  const selling = new Set(
    onSaleIn(db, query)
      .filter((product) => includesEvery(product.nome, words))
      .map(({ placeId }) => placeId),
  );
  const found = db.places
    .where((place) => {
      if (query.municipioId && place.municipioId !== query.municipioId) return false;
      const about = `${place.nomeExibicao} ${place.descricao ?? ''} ${place.serverOnly.keywords}`;
      // Every place is a shop.
      return text === 'loja' || includesEvery(about, words) || selling.has(place._id);
    })
    .slice(0, PLACES_FOUND.get(text));
  const page: PlacesSearchPage = {
    places: pageOf(found, query).map((place) => placeRecord(db, place, { user, destination: destinationOf(query) })),
    totalCount: found.length,
  };
  return ok(page);
}

function searchInPlace({ body }: Call, db: Database): Reply {
  const words = wordsOf(body?.busca);
  // The first word is enough to fail here, whereas the other searches need 'erro' to be the whole
  // text.
  if (words[0] === 'erro') return fail();
  const placeId = String(body?.placeId ?? '');
  // Without this check an empty search would return the whole place, because `includesEvery`
  // accepts an empty list of words.
  const found = words.length ? productsOf(db, placeId).filter((product) => matches(product, words)) : [];
  const categories = words.length ? categoriesOf(db, placeId).filter(({ nome }) => includesEvery(nome, words)) : [];
  const result: PlaceSearchResult = {
    produtos: found.slice(0, Number(body?.limit) || undefined).map((product) => productRecord(db, product)),
    categorias: categories.map((category) => productCategoryRecord(db, category)),
  };
  return json(result);
}

/** What a person orders most at a market; somebody new there sees what everybody takes home. */
function mostPurchased({ query, user }: Call, db: Database): Reply {
  const placeId = query.placeId ?? '';
  const bought = new Map<Id, number>();
  for (const order of db.orders.where((one) => one.usuarioId === user?._id && one.placeId === placeId)) {
    // Counts order lines, not quantities: five units in one line add one.
    for (const { produtoId } of order.produtos) bought.set(produtoId, (bought.get(produtoId) ?? 0) + 1);
  }
  const products = productsOf(db, placeId).filter(({ status }) => status === 'ATIVO');
  // `filter` has made a new array, so sorting in place does not touch `products`.
  const own = products
    .filter(({ _id }) => bought.has(_id))
    .sort((one, other) => (bought.get(other._id) ?? 0) - (bought.get(one._id) ?? 0));
  const popular = products.filter(({ serverOnly }) => serverOnly.searchTags.includes('MAIS_PEDIDOS'));
  // The popular products replace an empty list but do not top up a short one: a person with one
  // earlier product still on sale sees that one alone.
  const list: PlaceProduct[] = pageOf(own.length ? own : popular, query).map((product) => productRecord(db, product));
  return json(list);
}

/**
 * Guests are let in on each of these routes, so a handler must cope with a null user.
 */
const get = (path: string, handle: Route['handle']): Route => ({ method: 'GET', path, access: 'guest', handle });

/** A list of one place's products that a flag picks. */
const flagged = (path: string, holds: (product: StoredProduct) => boolean, reply: (body: PlaceProduct[]) => Reply) =>
  get(path, ({ params, query }, db) => {
    // The status is not looked at, so products that are out of stock are listed too.
    const found = productsOf(db, params.placeId ?? '').filter(holds);
    return reply(pageOf(found, query).map((product) => productRecord(db, product)));
  });

export const productRoutes: Route[] = [
  get('/produtos/:productId/place/:placeId', ({ params }, db) => {
    const product = db.products.get(params.productId ?? '');
    // Covers an unknown product as well as one of another place: undefined differs from the id in
    // the path. Past this line the product exists, which the cast relies on.
    if (product?.placeId !== params.placeId) return refuse('Produto não encontrado');
    return ok(productPageRecord(db, product as StoredProduct));
  }),
  get('/produtos/app/recommendations-same-subcategory', ({ query }, db) => {
    const neighbours = productsOf(db, query.placeId ?? '').filter(
      ({ _id, produtoCategoriaId, status }) =>
        produtoCategoriaId === query.produtoCategoriaId && _id !== query.produtoId && status === 'ATIVO',
    );
    const list: PlaceProduct[] = neighbours.slice(0, 10).map((product) => productRecord(db, product));
    return json(list);
  }),
  get('/produtos/place/:placeId/venda/categorias', ({ params }, db) => {
    const list: ProductCategory[] = categoriesOf(db, params.placeId ?? '').map((one) => productCategoryRecord(db, one));
    return json(list);
  }),
  flagged('/produtos/place/:placeId/venda/promocao', ({ isPromocao }) => isPromocao === true, json),
  flagged('/produtos/place/:placeId/venda/sazonal', ({ isSazonal }) => isSazonal === true, json),
  flagged(
    '/produtos/first-purchase-products-place/:placeId',
    ({ isFirstPurchase, isFirstPurchaseInPlace }) => isFirstPurchase === true || isFirstPurchaseInPlace === true,
    ok,
  ),
  get('/produtos/place/:placeId/market', ({ params, query }, db) => {
    // With a category its subcategories are shown; without one, the categories of the place that
    // have no parent.
    const level = query.categoriaId
      ? subcategoriesOf(db, query.categoriaId)
      : categoriesOf(db, params.placeId ?? '').filter(({ parentId }) => parentId === null);
    const sections: PlaceCategory[] = level.map((one) => placeCategoryRecord(db, one, Number(query.limitProducts)));
    return ok(sections);
  }),
  get('/produtos/place/:placeId/categoria/:categoryId', ({ params, query }, db) => {
    const found = productsIn(db, params.categoryId ?? '');
    const list: PlaceProduct[] = pageOf(found, query).map((product) => productRecord(db, product));
    // The body is a bare array, so the header carries the number of products before paging.
    return json(list, { 'x-total-count': String(found.length) });
  }),
  get('/produto-categorias/places/:placeId/unique-base-place', ({ params, query }, db) => {
    // Splits the top categories into two groups that do not overlap: `showAsList=true` gives the
    // exclusive ones, and another value or none gives the rest.
    const found = categoriesOf(db, params.placeId ?? '').filter(
      ({ parentId, isExclusive }) => parentId === null && isExclusive === (query.showAsList === 'true'),
    );
    const page: PlaceCategoriesPage = {
      categories: pageOf(found, query).map((category) => placeCategoryRecord(db, category)),
    };
    return json(page);
  }),
  { method: 'POST', path: '/produtos/buscar/produto-e-categoria-venda', access: 'guest', handle: searchInPlace },
  get('/produtos/search', searchProducts),
  get('/produtos/search/places', searchPlaces),
  get('/produtos/search/history', ({ user }) => {
    const texts: string[] = user?.serverOnly.searchHistory ?? [];
    return ok(texts);
  }),
  get('/api/places/app/sazonal', (call, db) => json(showcase(db, call, ({ isSazonal }) => isSazonal === true))),
  get('/produtos/app/products-by-tag', (call, db) =>
    json(showcase(db, call, (product) => hasTag(db, product, call.query.tagBusca))),
  ),
  get('/produtos/app/free-delivery', (call, db) =>
    json(showcase(db, call, ({ hasFreeDelivery }) => hasFreeDelivery === true)),
  ),
  get('/produtos/app/most-purchased', mostPurchased),
];
