import type { Id } from '../../src/records/common';
import type { PlaceProduct, Variation } from '../../src/records/product';
import type { Database } from '../server/database.ts';

/** `serverOnly` is never sent, and `place` is added where a list needs it: `productRecord` gives what the app reads. */
export type StoredProduct = Omit<PlaceProduct, 'place' | 'suggestedProducts' | 'variacoes'> & {
  variacoes: Variation[];
  serverOnly: {
    /** Lists across places that hold it, besides those that follow from its members. */
    searchTags: string[];
    suggestedProductIds: Id[];
    /** One unit for each order. */
    isLimited: boolean;
  };
};

export function seedProducts(_db: Database): void {}
