import type { DateTime, Id, Reais } from '../../src/records/common';
import type { Database } from '../server/database.ts';

export type StoredCartLine = {
  _id: Id;
  produtoId: Id;
  quantidade: number;
  observacao: string;
  /** By variation. */
  optionIds: Record<Id, Id[]>;
  /** Prices as the person last saw them, by product and option: a later change is a difference to tell. */
  seenPrices: Record<Id, Reais>;
};

/** Names and prices are the products' own: `cartRecord` works out what the app reads. */
export type StoredCart = {
  _id: Id;
  usuarioId: Id;
  placeId: Id;
  /** The delivery address chosen for it. */
  addressId?: Id;
  lines: StoredCartLine[];
  updatedAt: DateTime;
};

export function seedCarts(_db: Database): void {}
