import type { Id } from '../../src/records/common';
import type { PlaceProduct, Variation } from '../../src/records/product';
import type { Database } from '../server/database.ts';
import { idOf } from '../server/ids.ts';
import { seedFeaturedProducts } from './featuredProducts.ts';
import { menuOf } from './menus/index.ts';
import type { Choice, Dish, Section } from './menus/menu.ts';
import { cdnImage } from './pictures/index.ts';
import { type Destination, placeRecord } from './placeRecord.ts';
import type { StoredPlace } from './town.ts';
import type { StoredUser } from './users.ts';

/** `serverOnly` is never sent, and `place` is added where a list needs it: `productRecord` gives what the app reads. */
export type StoredProduct = Omit<PlaceProduct, 'place' | 'suggestedProducts' | 'variacoes'> & {
  variacoes: Variation[];
  serverOnly: {
    /** The lists across places that hold it, besides those that its other members put it into. */
    searchTags: string[];
    suggestedProductIds: Id[];
    /** One unit for each order. */
    isLimited: boolean;
  };
};

/** Without its options, which only the product's own page needs. */
export function productRecord(db: Database, { serverOnly: _, variacoes, ...product }: StoredProduct): PlaceProduct {
  const category = product.produtoCategoriaId && db.productCategories.get(product.produtoCategoriaId);
  return { ...product, ...(category && { produtoCategoria: [{ nome: category.nome }] }) };
}

export const productPageRecord = (db: Database, product: StoredProduct): PlaceProduct => ({
  ...productRecord(db, product),
  variacoes: product.variacoes,
  suggestedProducts: suggestionsFor(db, [product]),
});

/** For lists that span places. */
export function productWithPlace(
  db: Database,
  product: StoredProduct,
  viewer: { user?: StoredUser | null; destination?: Destination },
): PlaceProduct {
  const place = db.places.get(product.placeId);
  return { ...productRecord(db, product), ...(place && { place: placeRecord(db, place, viewer) }) };
}

/** What goes with some products and is not among them. */
export function suggestionsFor(db: Database, products: StoredProduct[]): PlaceProduct[] {
  const known = new Set(products.map(({ _id }) => _id));
  const ids = new Set(products.flatMap(({ serverOnly }) => serverOnly.suggestedProductIds));
  return [...ids].flatMap((id) => {
    const suggested = db.products.get(id);
    return suggested && suggested.status === 'ATIVO' && !known.has(id) ? [productRecord(db, suggested)] : [];
  });
}

export const productsOf = (db: Database, placeId: Id): StoredProduct[] =>
  db.products.where((product) => product.placeId === placeId);

/** Infinity where the place does not count it: it has no number, or one below 0. */
export const stockOf = ({
  controlaEstoque,
  qtdEstoque,
}: Pick<PlaceProduct, 'controlaEstoque' | 'qtdEstoque'>): number =>
  controlaEstoque && typeof qtdEstoque === 'number' && qtdEstoque >= 0 ? qtdEstoque : Number.POSITIVE_INFINITY;

const variationFrom = (product: number, { opcoes, ...choice }: Choice, at: number): Variation => ({
  _id: idOf('d2', product * 100 + at),
  tipoCalculo: 'SOMA_TOTAL',
  status: 'ATIVO',
  ...choice,
  opcoes: opcoes.map(([nome, preco = 0, status = 'ATIVO'], option) => ({
    _id: idOf('d3', (product * 100 + at) * 100 + option),
    nome,
    preco,
    status,
  })),
});

function productFrom(placeId: Id, produtoCategoriaId: Id | undefined, number: number, dish: Dish): StoredProduct {
  const { choices = [], searchTags = [], suggests: _, isLimited = false, ...members } = structuredClone(dish);
  return {
    _id: idOf('d1', number),
    placeId,
    ...(produtoCategoriaId && { produtoCategoriaId }),
    status: 'ATIVO',
    imagem: cdnImage('produtos', dish.nome),
    ...members,
    variacoes: choices.map((choice, at) => variationFrom(number, choice, at)),
    serverOnly: { searchTags, suggestedProductIds: [], isLimited },
  };
}

function seedMenu(db: Database, place: StoredPlace): void {
  const first = Number(place._id.slice(2)) * 1000;
  let category = first;
  let product = first;
  const suggestions: [StoredProduct, string[]][] = [];

  const addSection = ({ nome, dishes = [], sections = [], isExclusive = false }: Section, parentId: Id | null) => {
    const categoryId = nome ? idOf('b2', ++category) : undefined;
    if (categoryId) {
      db.productCategories.set(categoryId, { _id: categoryId, placeId: place._id, nome, parentId, isExclusive });
    }
    for (const dish of dishes) {
      const added = productFrom(place._id, categoryId, ++product, dish);
      db.products.set(added._id, added);
      if (dish.suggests) suggestions.push([added, dish.suggests]);
    }
    for (const section of sections) addSection(section, categoryId ?? null);
  };
  for (const section of menuOf(first / 1000, place.tagsCategoria)) addSection(section, null);

  const menu = productsOf(db, place._id);
  for (const [suggesting, names] of suggestions) {
    suggesting.serverOnly.suggestedProductIds = menu.filter(({ nome }) => names.includes(nome)).map(({ _id }) => _id);
  }
}

export function seedProducts(db: Database): void {
  for (const place of db.places.all()) seedMenu(db, place);
  seedFeaturedProducts(db);
}
