import type { Id } from '../../src/records/common';
import type { PlaceCategory, ProductCategory } from '../../src/records/product';
import type { Database } from '../server/database.ts';
import { cdnImage } from './pictures/index.ts';
import { productRecord, type StoredProduct } from './products.ts';

/** A category of one place's menu, of any level. */
export type StoredProductCategory = {
  _id: Id;
  placeId: Id;
  nome: string;
  parentId: Id | null;
  /** Stands above the other categories of a market. */
  isExclusive: boolean;
};

/** All levels, in the order of the menu. */
export const categoriesOf = (db: Database, placeId: Id): StoredProductCategory[] =>
  db.productCategories.where((category) => category.placeId === placeId);

export const subcategoriesOf = (db: Database, categoryId: Id): StoredProductCategory[] =>
  db.productCategories.where((category) => category.parentId === categoryId);

/** The products of a category and of everything below it. */
export function productsIn(db: Database, categoryId: Id): StoredProduct[] {
  const ids = new Set([categoryId]);
  for (const { _id, parentId } of db.productCategories.all()) if (parentId && ids.has(parentId)) ids.add(_id);
  return db.products.where(({ produtoCategoriaId }) => !!produtoCategoriaId && ids.has(produtoCategoriaId));
}

export function productCategoryRecord(db: Database, { _id, nome, parentId }: StoredProductCategory): ProductCategory {
  return {
    _id,
    nome,
    parentId: parentId ?? undefined,
    imagem: cdnImage('categorias', nome),
    cashbackAtivo: productsIn(db, _id).some((product) => product.cashback?.active),
  };
}

/** A section of a market, with the first products that fit on its shelf. */
export function placeCategoryRecord(db: Database, { _id, nome }: StoredProductCategory, limit = 0): PlaceCategory {
  const products = productsIn(db, _id);
  return {
    _id,
    title: nome,
    image: cdnImage('categorias', nome),
    sizeCategoryTree: subcategoriesOf(db, _id).length,
    productsCount: products.length,
    data: products.slice(0, limit).map((product) => productRecord(db, product)),
  };
}
