import type { Id } from '../../src/records/common';
import type { OrderListEntry, Pedido } from '../../src/records/order';
import type { Database } from '../server/database.ts';
import { unreadFromPlace } from './chats.ts';
import { anasOrders } from './orderSeeds/ana.ts';
import { orderFrom } from './orderSeeds/orderFrom.ts';
import { otherOrders } from './orderSeeds/others.ts';
import { ordersWithMissingProducts } from './orderSeeds/replacements.ts';
import { placeRecord } from './placeRecord.ts';
import type { StoredPlace } from './town.ts';

/** `serverOnly` is never sent and `place` is the place as it is now: `orderRecord` gives what the app reads. */
export type StoredOrder = Omit<Pedido, 'place' | 'usuarioId'> & {
  usuarioId: Id;
  serverOnly: {
    /** Placed in the app: its status changes by itself. */
    movesOn?: boolean;
    /** Taken off the person's list. */
    isRemoved?: boolean;
    /** The refusal that is sent in place of the order. */
    readErrors?: string[];
    cancelErrors?: string[];
    /** Sent with the confirmation of replacements, which makes it a failure. */
    confirmationMessage?: string;
    /** The place's answer to the evaluation. */
    placeReply?: string;
  };
};

/** Newest first. */
export const ordersOf = (db: Database, usuarioId: Id): StoredOrder[] =>
  db.orders
    .where((order) => order.usuarioId === usuarioId && !order.serverOnly.isRemoved)
    .sort((one, other) => other.createdAt.localeCompare(one.createdAt));

export const isInProgress = ({ status }: StoredOrder): boolean =>
  !['ENTREGUE', 'REJEITADO', 'CANCELADO', 'CANCELADO_PAGAMENTO_EXPIRADO'].includes(status);

/** In progress, or delivered without a word from the person. */
export const isCurrent = (order: StoredOrder): boolean =>
  isInProgress(order) || (order.status === 'ENTREGUE' && !order.usuarioRecebeu);

/** Wallet pages of this server are stored without its address, which changes with the port. */
const absolute = (link: string | undefined, origin: string) => (link?.startsWith('/') ? `${origin}${link}` : link);

export function orderRecord(db: Database, { serverOnly: _, ...order }: StoredOrder, origin: string): Pedido {
  const place = db.places.get(order.placeId) as StoredPlace;
  return {
    ...order,
    place: placeRecord(db, place, { user: db.users.get(order.usuarioId) }),
    chavePagamento: absolute(order.chavePagamento, origin),
    linkPagamento: absolute(order.linkPagamento, origin),
  };
}

/** What a row of the list shows. */
export function orderListEntry(db: Database, order: StoredOrder): OrderListEntry {
  const chat = order.chatId ? db.chats.get(order.chatId) : undefined;
  const { _id, codigo, status, placeId, precoProdutos, precoTotal, createdAt, formaPagamento, usuarioRecebeu } = order;
  return {
    _id,
    codigo,
    status,
    placeId,
    place: placeRecord(db, db.places.get(placeId) as StoredPlace, { user: db.users.get(order.usuarioId) }),
    precoProdutos,
    precoTotal,
    createdAt,
    formaPagamento,
    usuarioRecebeu,
    refundValue: order.refundValue,
    hasBriselAccess: order.hasBriselAccess,
    avaliacao: order.avaliacao,
    quantityOfUnreadMessages: chat?.status === 'ABERTO' ? unreadFromPlace(chat).length : 0,
  };
}

/** Keeps a copy, so that later changes of the place or its menu do not reach the order. */
export const addOrder = (db: Database, order: StoredOrder): StoredOrder =>
  db.orders.set(order._id, structuredClone(order));

export function seedOrders(db: Database): void {
  const seeds = [...anasOrders(db), ...ordersWithMissingProducts(db), ...otherOrders(db)];
  seeds.forEach((seed, index) => {
    const order = orderFrom(db, index + 1, seed);
    if (order) addOrder(db, order);
  });
}
