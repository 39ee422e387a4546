/*
 * Ties each collection name to the type of record it holds and fills a database by running the
 * seeders one after another. The keys of Stored are the names used on db, such as db.coupons. A
 * new collection needs a key here, and a new seeder must come after those whose records it looks
 * up.
 */
import type { Database } from '../server/database.ts';
import type { StoredCampaign } from './campaigns.ts';
import { seedCampaigns } from './campaigns.ts';
import type { StoredCard } from './cards.ts';
import { seedCards } from './cards.ts';
import { seedCarts } from './cartSeeds.ts';
import type { StoredCart } from './carts.ts';
import type { StoredCashbackEntry } from './cashback.ts';
import { seedCashback } from './cashback.ts';
import type { StoredChat } from './chats.ts';
import { seedChats } from './chats.ts';
import type { StoredCoupon } from './coupons.ts';
import { seedCoupons } from './coupons.ts';
import type { StoredFidelityCard } from './fidelityCards.ts';
import { seedFidelityCards } from './fidelityCards.ts';
import type { StoredOrder } from './orders.ts';
import { seedOrders } from './orders.ts';
import type { StoredProductCategory } from './productCategories.ts';
import type { StoredProduct } from './products.ts';
import { seedProducts } from './products.ts';
import type { StoredBanner, StoredCategory, StoredCity, StoredPlace, StoredSwitchFile } from './town.ts';
import { seedTown } from './town.ts';
import type { StoredAddress, StoredUser } from './users.ts';
import { seedUsers } from './users.ts';

/** What each collection keeps: the record that the app reads, and what only the server knows. */
export type Stored = {
  users: StoredUser;
  /**
   * Cities, like addresses, categories and banners, have no call of their own in seedEverything.
   */
  cities: StoredCity;
  addresses: StoredAddress;
  places: StoredPlace;
  categories: StoredCategory;
  productCategories: StoredProductCategory;
  products: StoredProduct;
  carts: StoredCart;
  orders: StoredOrder;
  coupons: StoredCoupon;
  cashback: StoredCashbackEntry;
  cards: StoredCard;
  chats: StoredChat;
  campaigns: StoredCampaign;
  fidelityCards: StoredFidelityCard;
  banners: StoredBanner;
  switchFiles: StoredSwitchFile;
};

/** In this order, since later families point at earlier ones. */
export function seedEverything(db: Database): void {
  seedTown(db);
  seedUsers(db);
  seedProducts(db);
  seedCarts(db);
  seedOrders(db);
  // Coupons and fidelity cards build the ids of people and places with idOf instead of looking
  // them up, so their numbers must agree with those used by seedTown and seedUsers.
  seedCoupons(db);
  seedCashback(db);
  seedFidelityCards(db);
  seedCards(db);
  seedChats(db);
  seedCampaigns(db);
}
