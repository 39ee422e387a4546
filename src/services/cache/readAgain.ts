import type { InvalidateQueryFilters } from '@tanstack/react-query';
import { queryClient } from './queryClient';

/**
 * Reads again what a change has made out of date. A reading that is under way is dropped: the server may have answered
 * it before the change.
 */
export function readAgain(filters: InvalidateQueryFilters): Promise<void> {
  // Not awaited: the screen would say for a moment that there is nothing.
  void queryClient.cancelQueries(filters);
  return queryClient.invalidateQueries(filters);
}
