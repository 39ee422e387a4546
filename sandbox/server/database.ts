import { type Stored, seedEverything } from '../data/index.ts';
import { idOf } from './ids.ts';

export { idOf };

export type CollectionName = keyof Stored;

/** One family of records, in the order in which they were added. */
export class Collection<Item> {
  private items = new Map<string, Item>();

  get(key: string): Item | undefined {
    return this.items.get(key);
  }

  set(key: string, item: Item): Item {
    this.items.set(key, item);
    return item;
  }

  delete(key: string): boolean {
    return this.items.delete(key);
  }

  clear(): void {
    this.items.clear();
  }

  all(): Item[] {
    return [...this.items.values()];
  }

  where(test: (item: Item) => boolean): Item[] {
    return this.all().filter(test);
  }

  find(test: (item: Item) => boolean): Item | undefined {
    return this.all().find(test);
  }

  get size(): number {
    return this.items.size;
  }
}

/** To a person's phone: about one of their orders, or about what they have won. */
type SentPush = { n: number; usuarioId: string; launchURL?: string; additionalData?: object };

/** A phone that was off while more than these were sent never gets the older ones. */
const PUSHES_KEPT = 100;

export type Database = { [Name in CollectionName]: Collection<Stored[Name]> } & {
  /** When the data was last seeded, in milliseconds; every seeded time is an offset from it. */
  seededAt: number;
  /** Milliseconds between two statuses of an order placed in the app; 0 = never. */
  orderPaceMs: number;
  /** Called with every event that a chat channel should carry. */
  announce: (channel: string, event: string, data: unknown) => void;
  /** Cuts every connection that carries chats; for so many milliseconds none stands again. */
  cutChats: (ms: number) => void;
  /** The latest, oldest first. The control desk or a test hands them to the app. */
  pushes: SentPush[];
  sendPush: (push: Omit<SentPush, 'n'>) => void;
  sendOrderPush: (usuarioId: string, codigo: string) => void;
  /** A new id of a kind, for records created while running. */
  nextId(kind: string): string;
  /** Whether a payment's nonce is new: it serves one attempt, whatever comes of it. */
  spendNonce(nonce: string): boolean;
};

export function createDatabase(orderPaceMs: number, countFrom: number): Database {
  const counters = new Map<string, number>();
  const spentNonces = new Set<string>();
  const names: CollectionName[] = [
    'users',
    'cities',
    'addresses',
    'places',
    'categories',
    'productCategories',
    'products',
    'carts',
    'orders',
    'coupons',
    'cashback',
    'cards',
    'chats',
    'campaigns',
    'fidelityCards',
    'banners',
    'switchFiles',
  ];
  const db = {
    seededAt: Date.now(),
    orderPaceMs,
    announce: () => {},
    cutChats: () => {},
    pushes: [] as SentPush[],
    sendPush(push: Omit<SentPush, 'n'>) {
      const n = (db.pushes.at(-1)?.n ?? countFrom) + 1;
      db.pushes = [...db.pushes, { n, ...push }].slice(-PUSHES_KEPT);
    },
    sendOrderPush: (usuarioId: string, codigo: string) =>
      db.sendPush({ usuarioId, launchURL: `tarvodelivery://${usuarioId}/pedido/${codigo}` }),
    nextId(kind: string) {
      const next = (counters.get(kind) ?? 900000) + 1;
      counters.set(kind, next);
      return idOf(kind, next);
    },
    spendNonce(nonce: string) {
      const isNew = !spentNonces.has(nonce);
      spentNonces.add(nonce);
      return isNew;
    },
  } as unknown as Database;
  for (const name of names) Object.assign(db, { [name]: new Collection() });
  resetDatabase(db);
  return db;
}

/** Puts everything, or only the named families, back to how it was seeded. */
export function resetDatabase(db: Database, only?: string[]): void {
  const seededAt = Date.now();
  const scratch = { seededAt } as unknown as Database;
  const names = Object.keys(db).filter(
    (name) => (db as Record<string, unknown>)[name] instanceof Collection,
  ) as CollectionName[];
  for (const name of names) Object.assign(scratch, { [name]: new Collection() });
  seedEverything(scratch);
  for (const name of names) {
    if (only && !only.includes(name)) continue;
    Object.assign(db, { [name]: scratch[name] });
  }
  db.seededAt = seededAt;
}
