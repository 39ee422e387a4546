import type { Database } from '../server/database.ts';

export type StoredOrder = { _id: string };

export function seedOrders(_db: Database): void {}
