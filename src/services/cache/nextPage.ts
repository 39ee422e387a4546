import type { UseInfiniteQueryResult } from '@tanstack/react-query';

type PagedQuery = Pick<
  UseInfiniteQueryResult,
  'hasNextPage' | 'isFetchingNextPage' | 'isFetchNextPageError' | 'fetchNextPage'
>;

/**
 * What a list does at its end. A page that failed is asked for again by a press alone: with every scroll event the list would
 * send another request, and raise another notice.
 */
export function nextPageOf({ hasNextPage, isFetchingNextPage, ...query }: PagedQuery) {
  const hasFailed = query.isFetchNextPageError && !isFetchingNextPage;
  return {
    loadMore() {
      // Also while the loaded pages are being read again: a list reports its end only once, and would get no more.
      if (hasNextPage && !isFetchingNextPage && !hasFailed) query.fetchNextPage();
    },
    nextPage: { isLoading: isFetchingNextPage, hasFailed, onReload: () => void query.fetchNextPage() },
  };
}
