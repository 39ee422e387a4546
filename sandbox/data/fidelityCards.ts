/*
 * Keeps the cards that collect orders at a place towards a reward, and picks them by status. A
 * stored card holds its owner and place as ids; fidelityCardRecord replaces them with a full place
 * record on reading. The seeds join a hand-written list with cards computed for places that the
 * list leaves out.
 */
import type { FidelityCard, FidelityCardListStatus } from '../../src/records/benefits';
import type { Id } from '../../src/records/common';
import type { Database } from '../server/database.ts';
import { idOf } from '../server/ids.ts';
import { DAY, timeAt } from '../server/time.ts';
import { placeRecord } from './placeRecord.ts';

/** `fidelityCardRecord` gives what the app reads: the card with its place. */
export type StoredFidelityCard = Omit<FidelityCard, 'place'> & { usuarioId: Id; placeId: Id };

const IN_PROGRESS = 'IN_PROGRESS';
/**
 * Three lists cover four statuses, as FINISHED gathers expired and used cards alike. A list name
 * outside this table finds no cards, because fidelityCardsOf falls back to an empty array.
 */
const LISTS: Record<FidelityCardListStatus, string[]> = {
  COMPLETED: ['COMPLETED'],
  IN_PROGRESS: [IN_PROGRESS],
  FINISHED: ['EXPIRED', 'USED'],
};

export const fidelityCardsOf = (db: Database, usuarioId: Id, list: FidelityCardListStatus): StoredFidelityCard[] =>
  db.fidelityCards.where((card) => card.usuarioId === usuarioId && (LISTS[list] ?? []).includes(card.status));

/** The card that the next order at a place stamps. */
export const fidelityCardInProgress = (db: Database, usuarioId: Id, placeId: Id): StoredFidelityCard | undefined =>
  fidelityCardsOf(db, usuarioId, IN_PROGRESS).find((card) => card.placeId === placeId);

export function fidelityCardRecord(
  db: Database,
  { usuarioId, placeId, ...card }: StoredFidelityCard,
): FidelityCard | null {
  // A card whose place can't be found gives null, which callers have to handle.
  const place = db.places.get(placeId);
  return place ? { ...card, place: placeRecord(db, place, { user: db.users.get(usuarioId) }) } : null;
}

/**
 * `stamps` counts the orders collected and `of` those needed; `days` runs from the seeding and is
 * negative for a card that has already ended.
 */
type Seed = { place: number; status: string; stamps: number; of: number; reward: number; days: number };

const ANA: Seed[] = [
  { place: 8, status: 'COMPLETED', stamps: 5, of: 5, reward: 20, days: 11 },
  // The card was full before two of its five orders were removed.
  { place: 10, status: 'COMPLETED', stamps: 3, of: 5, reward: 25, days: 8 },
  { place: 16, status: 'COMPLETED', stamps: 4, of: 4, reward: 12, days: 13 },
  { place: 4, status: 'EXPIRED', stamps: 2, of: 5, reward: 18, days: -6 },
  { place: 3, status: 'USED', stamps: 4, of: 4, reward: 15, days: -20 },
];

/** Places without a card in the list above. Number 6 has yet to open. */
const STARTED_AT = Array.from({ length: 47 }, (_, index) => index + 1).filter(
  (number) => number !== 6 && !ANA.some((card) => card.place === number),
);

const OFFERS: [of: number, reward: number][] = [
  [5, 20],
  [4, 12],
  [8, 30],
  [6, 18],
];

/**
 * Cycles through OFFERS and keeps the stamps between 1 and of - 1, so a started card is never
 * full. Index 5 takes [4, 12], gets 1 + 5 % 3 = 3 stamps and ends 17 days after the seeding.
 */
const startedCard = (place: number, index: number): Seed => {
  const [of, reward] = OFFERS[index % OFFERS.length] as [number, number];
  return { place, status: IN_PROGRESS, stamps: 1 + (index % (of - 1)), of, reward, days: 12 + index };
};

export function seedFidelityCards(db: Database): void {
  // Person 1 gets at most one card in progress for each place, so fidelityCardInProgress, which
  // returns the first match, has a single answer here. Of the 40 places left after place 1, the
  // slice takes 30 and ten stay without a card.
  const seeds: [person: number, seed: Seed][] = [
    ...ANA.map((seed): [number, Seed] => [1, seed]),
    // The first one is the offer of place 1 itself.
    [1, { place: 1, status: IN_PROGRESS, stamps: 1, of: 3, reward: 15, days: 25 }],
    ...STARTED_AT.filter((place) => place !== 1)
      .slice(0, 30)
      .map((place, index): [number, Seed] => [1, startedCard(place, index)]),
    [6, { place: 1, status: 'COMPLETED', stamps: 3, of: 3, reward: 15, days: 14 }],
  ];
  seeds.forEach(([person, { place, status, stamps, of, reward, days }], index) => {
    const _id = idOf('f5', index + 1);
    // Order numbers move on by 10 for each card, so they don't overlap while a card has at most 10
    // stamps: the card at index 2 holds orders 8020 to 8023.
    db.fidelityCards.set(_id, {
      _id,
      usuarioId: idOf('a1', person),
      placeId: idOf('b1', place),
      qtOrdersToReward: of,
      ordersIds: Array.from({ length: stamps }, (_, stamp) => idOf('e1', 8000 + index * 10 + stamp)),
      rewardValue: reward,
      expirationDate: timeAt(db.seededAt, days * DAY),
      status,
    });
  });
}
