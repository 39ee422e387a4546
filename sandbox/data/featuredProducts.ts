/*
 * Marks products as first purchase, free delivery, seasonal or recommended until the lists of two
 * cities reach their sizes. Each list pairs a test with the change that makes it true, so marks
 * already on the menu count towards the size. The marks are set directly on the objects that
 * db.products hands out, with no write afterwards, and places and products must be there before it
 * runs.
 */
import type { Id } from '../../src/records/common';
import type { Database } from '../server/database.ts';
import { idOf } from '../server/ids.ts';
import type { StoredProduct } from './products.ts';

const RECOMMENDED = 'AI_RECOMMENDED_PRODUCTS';

/**
 * The old price always ends up above the current one: 24 gives ceil(28.8) + 0.9 = 29.9.
 */
const cheaper = (product: StoredProduct): void => {
  product.precoAntigo = Math.ceil(product.preco * 1.2) + 0.9;
};

type FeaturedList = { holds: (product: StoredProduct) => boolean; add: (product: StoredProduct) => void };

const LISTS = {
  firstPurchase: {
    holds: (product) => product.isFirstPurchase === true,
    add(product) {
      product.isFirstPurchase = true;
      cheaper(product);
    },
  },
  freeDelivery: {
    holds: (product) => product.hasFreeDelivery === true,
    add(product) {
      product.hasFreeDelivery = true;
    },
  },
  seasonal: {
    holds: (product) => product.isSazonal === true,
    add(product) {
      product.isSazonal = true;
      cheaper(product);
    },
  },
  recommended: {
    holds: ({ serverOnly }) => serverOnly.searchTags.includes(RECOMMENDED),
    add: ({ serverOnly }) => serverOnly.searchTags.push(RECOMMENDED),
  },
} satisfies Record<string, FeaturedList>;

/** How many products of a city each list holds. */
const SIZES: Record<Id, Record<keyof typeof LISTS, number>> = {
  [idOf('c1', 1)]: { firstPurchase: 14, freeDelivery: 15, seasonal: 16, recommended: 46 },
  [idOf('c1', 2)]: { firstPurchase: 6, freeDelivery: 5, seasonal: 4, recommended: 12 },
};

/** Places whose menu stays as it is written, offers included. */
const KEEP_THEIR_MENU = [1, 9].map((number) => idOf('b1', number));

/** Fills the lists that span places: one product of each place in turn, until a list is long enough. */
export function seedFeaturedProducts(db: Database): void {
  for (const [cityId, sizes] of Object.entries(SIZES)) {
    const placeIds = db.places.where((place) => place.municipioId === cityId && !place.isEmBreve).map(({ _id }) => _id);
    const inCity = db.products.where((product) => placeIds.includes(product.placeId));
    // Shared by the lists of one city, so a product gets at most one mark from this function. The
    // lists choose in the order of LISTS, firstPurchase first.
    const taken = new Set<Id>();
    for (const [name, { holds, add }] of Object.entries(LISTS)) {
      // With 14 wanted and 3 already marked, 11 are missing; zero or less skips the rounds.
      let missing = sizes[name as keyof typeof LISTS] - inCity.filter(holds).length;
      // A round takes at most one product from each place, so a place adds no more than 5 to a
      // list. If suitable products run out, the list stays shorter.
      for (let round = 0; round < 5 && missing > 0; round++) {
        for (const placeId of placeIds) {
          if (missing <= 0) break;
          if (KEEP_THEIR_MENU.includes(placeId)) continue;
          const next = inCity.find(
            (product) =>
              product.placeId === placeId &&
              product.status === 'ATIVO' &&
              !product.isPromocao &&
              product.preco >= 10 &&
              !taken.has(product._id),
          );
          if (!next) continue;
          add(next);
          taken.add(next._id);
          missing -= 1;
        }
      }
    }
  }
}
