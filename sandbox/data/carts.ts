import type { Database } from '../server/database.ts';

export type StoredCart = { _id: string };

export function seedCarts(_db: Database): void {}
