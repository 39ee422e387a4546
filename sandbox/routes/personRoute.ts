import type { StoredUser } from '../data/users.ts';
import type { Database } from '../server/database.ts';
import { type Call, fail, type Reply, type Route } from '../server/router.ts';

export type PersonCall = Call & { user: StoredUser };

/** A call of a signed-in person, who reaches nobody else's records by writing another `userId` into the path. */
export const personRoute = (
  method: Route['method'],
  path: string,
  handle: (call: PersonCall, db: Database) => Reply,
): Route => ({
  method,
  path,
  access: 'user',
  handle(call, db) {
    const { user } = call;
    const isOwn = user !== null && (call.params.userId ?? user._id) === user._id;
    return isOwn ? handle({ ...call, user }, db) : fail(403);
  },
});
