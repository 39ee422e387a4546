import type { Database } from '../server/database.ts';

export type StoredCampaign = { _id: string };
export type StoredCard = { _id: string };
export type StoredChat = { _id: string };
export type StoredCoupon = { _id: string };
export type StoredFidelityCard = { _id: string };

export function seedBenefits(_db: Database): void {}
