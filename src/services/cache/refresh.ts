import type { QueryFilters } from '@tanstack/react-query';
import { queryClient } from './queryClient';

/** Reads again what is on show of these queries, and forgets the rest, so that it is read when it is shown next. */
export function refreshQueries(filters: QueryFilters): void {
  queryClient.removeQueries({ ...filters, type: 'inactive' });
  queryClient.invalidateQueries(filters);
}

/** The `meta` of a query for what the person may change on another phone of theirs. */
export const PERSONAL = { isPersonal: true };

export const refreshPersonal = (): void => refreshQueries({ predicate: ({ meta }) => meta?.isPersonal === true });
