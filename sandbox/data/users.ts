import type { Database } from '../server/database.ts';

export type StoredAddress = { _id: string };
export type StoredUser = { _id: string; token: string };

export function seedUsers(_db: Database): void {}
