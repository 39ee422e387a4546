import { queryClient } from './queryClient';

/** The `meta` of a query for what the person may change on another phone of theirs. */
export const PERSONAL = { isPersonal: true };

const personal = { predicate: ({ meta }: { meta?: Record<string, unknown> }) => meta?.isPersonal === true };

/** Reads again what is on show of that, and forgets the rest, so that it is read when it is shown next. */
export function refreshPersonal(): void {
  queryClient.removeQueries({ ...personal, type: 'inactive' });
  queryClient.invalidateQueries(personal);
}
