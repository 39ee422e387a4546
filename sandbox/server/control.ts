import { sendChatEvent } from '../routes/chatEvents.ts';
import { setOrderStatus } from '../routes/orderProgress.ts';
import { runShort } from '../routes/replacements.ts';
import { type Collection, type CollectionName, type Database, idOf, resetDatabase } from './database.ts';
import type { RequestLog, RuleBook } from './journal.ts';
import { json, type Reply, segments } from './router.ts';

type Control = {
  method: string;
  path: string;
  query: Record<string, string>;
  // biome-ignore lint/suspicious/noExplicitAny: typed by a person at the control desk
  body: any;
  db: Database;
  log: RequestLog;
  rules: RuleBook;
};

const KINDS: Partial<Record<CollectionName, string>> = {
  users: 'a1',
  cities: 'c1',
  addresses: 'a2',
  places: 'b1',
  categories: 'b2',
  products: 'd1',
  carts: 'c2',
  orders: 'e1',
  coupons: 'f1',
  cards: 'f2',
  chats: 'f3',
  campaigns: 'f4',
  fidelityCards: 'f5',
  banners: 'b3',
};

type AnyRecord = { _id?: string; codigo?: string; token?: string; name?: string } & Record<string, unknown>;

/** A record by its id, a bare number for a seeded id, an order's code, a person's four digits or a file's name. */
function findRecord(db: Database, name: CollectionName, key: string): [string, AnyRecord] | null {
  const collection = db[name] as unknown as Collection<AnyRecord>;
  if (name === 'users' && /^\d{4}$/.test(key)) {
    const user = collection.find((one) => one.token === `user-${key}`);
    return user ? [String(user._id), user] : null;
  }
  const id = /^\d+$/.test(key) && KINDS[name] ? idOf(KINDS[name], Number(key)) : key;
  const direct = collection.get(id);
  if (direct) return [id, direct];
  const other = collection.find((one) => one.codigo === key || one.name === key);
  return other ? [String(other._id ?? key), other] : null;
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Members are written one by one at every depth, so that one hint can change without the others; lists are replaced. */
function merge(record: Record<string, unknown>, changes: Record<string, unknown>): void {
  for (const [name, value] of Object.entries(changes)) {
    const held = record[name];
    if (isRecord(held) && isRecord(value)) merge(held, value);
    else record[name] = value;
  }
}

const notFound: Reply = { status: 404, body: { error: 'not found' } };

function dataReply({ method, body, db }: Control, [name, key]: string[]): Reply {
  if (!name || !(name in db)) return notFound;
  const collectionName = name as CollectionName;
  const collection = db[collectionName] as unknown as Collection<AnyRecord>;
  if (!key) {
    if (method !== 'POST') return json(collection.all());
    const record = { _id: db.nextId(KINDS[collectionName] ?? 'ff'), ...body };
    return json(collection.set(record._id, record));
  }
  const found = findRecord(db, collectionName, decodeURIComponent(key));
  if (!found) return notFound;
  const [id, record] = found;
  if (method === 'DELETE') collection.delete(id);
  if (method === 'PATCH' && isRecord(body)) merge(record, body);
  return json(record);
}

export function controlReply(control: Control): Reply {
  const { method, path, query, body, db, log, rules } = control;
  const [area, ...rest] = segments(path).slice(1);
  if (area === 'reset' && method === 'POST') {
    resetDatabase(db, body?.only);
    if (!body?.only) {
      rules.remove();
      log.clear();
    }
    return json({ r: true });
  }
  if (area === 'requests') {
    if (method === 'DELETE') {
      log.clear();
      return json({ r: true });
    }
    return json(log.list({ method: query.method, path: query.path, since: Number(query.since) || 0 }));
  }
  if (area === 'rules') {
    if (method === 'POST')
      return body?.path ? json({ id: rules.add(body) }) : { status: 400, body: { error: 'no path' } };
    if (method === 'DELETE') rules.remove(rest[0] ? Number(rest[0]) : undefined);
    return json(rules.all());
  }
  if (area === 'pushes') return json(db.pushes.filter(({ n }) => n > (Number(query.since) || 0)));
  if (area === 'data') return dataReply(control, rest);
  // What follows changes something, so it takes a POST: any page can have a browser send a GET, as for a picture.
  if (method !== 'POST') return notFound;
  if (area === 'orders' && rest[1] === 'status') {
    const [orderId] = findRecord(db, 'orders', rest[0] ?? '') ?? [];
    const order = db.orders.get(orderId ?? '');
    if (!order) return notFound;
    setOrderStatus(db, order, body?.status, body?.observacao);
    return json(order);
  }
  if (area === 'orders' && rest[1] === 'missing') {
    const [orderId] = findRecord(db, 'orders', rest[0] ?? '') ?? [];
    const order = db.orders.get(orderId ?? '');
    return order ? json({ r: runShort(db, order) }) : notFound;
  }
  if (area === 'chats' && rest[1] === 'events') {
    const [chatId] = findRecord(db, 'chats', rest[0] ?? '') ?? [];
    return chatId ? json({ r: sendChatEvent(db, chatId, body) }) : notFound;
  }
  return notFound;
}
