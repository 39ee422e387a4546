import type { Sandbox } from '../sandbox/server/index.ts';

export const MARKET_CATEGORIES = 100;
const PRODUCTS = 2000;

/** The copies share the pictures of so few products that a browser keeps all of them in its memory. */
const MODELS = 12;

/** Gives a market a real one's size: more categories, filled with copies of what it sells. */
export function fillMarket({ db }: Sandbox, placeId: string): void {
  const goods = db.products.where((product) => product.placeId === placeId && product.status === 'ATIVO');
  for (let category = 1; category <= MARKET_CATEGORIES; category += 1) {
    const categoryId = db.nextId('b2');
    const nome = `Corredor ${category}`;
    db.productCategories.set(categoryId, { _id: categoryId, placeId, nome, parentId: null, isExclusive: false });
    for (let shelf = 0; shelf < PRODUCTS / MARKET_CATEGORIES; shelf += 1) {
      const model = goods[(category + shelf) % MODELS]!;
      const _id = db.nextId('d1');
      db.products.set(_id, { ...model, _id, produtoCategoriaId: categoryId, isPromocao: false });
    }
  }
}
