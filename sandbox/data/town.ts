import type { Database } from '../server/database.ts';

export type StoredBanner = { _id: string };
export type StoredCategory = { _id: string };
export type StoredCity = { _id: string };
export type StoredPlace = { _id: string };
export type StoredSwitchFile = { _id: string };

export function seedTown(_db: Database): void {}
