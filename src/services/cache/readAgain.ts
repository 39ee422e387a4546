import type { QueryFilters } from '@tanstack/react-query';
import { queryClient } from './queryClient';

/** Reads anew what a change has made out of date. A first reading that is under way may know nothing of it, and would stay. */
export const readAgain = (filters: QueryFilters): Promise<void> =>
  queryClient.cancelQueries(filters).then(() => queryClient.invalidateQueries(filters));
