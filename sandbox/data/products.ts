import type { Database } from '../server/database.ts';

export type StoredProduct = { _id: string };

export function seedProducts(_db: Database): void {}
