import type { InvalidateQueryFilters } from '@tanstack/react-query';
import { queryClient } from './queryClient';

/** Reads anew what a change has made out of date. A first reading that is under way may know nothing of it, and would stay. */
export function readAgain(filters: InvalidateQueryFilters): Promise<void> {
  // Not waited for: between the two readings a screen would say that there is nothing.
  void queryClient.cancelQueries(filters);
  return queryClient.invalidateQueries(filters);
}
