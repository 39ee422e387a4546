import type { Id } from '../../src/records/common';
import type { Pedido } from '../../src/records/order';
import type { Database } from '../server/database.ts';

/** `serverOnly` is never sent and `place` is the place as it is now: `orderRecord` gives what the app reads. */
export type StoredOrder = Omit<Pedido, 'place' | 'usuarioId'> & {
  usuarioId: Id;
  serverOnly: {
    /** Taken off the person's list. */
    isRemoved?: boolean;
    /** Answered instead of the order. */
    readErrors?: string[];
    cancelErrors?: string[];
    /** Sent with the confirmation of replacements, which makes it a failure. */
    confirmationMessage?: string;
    /** The place's answer to the evaluation. */
    placeReply?: string;
  };
};

export function seedOrders(_db: Database): void {}
