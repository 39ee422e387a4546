import type { InfiniteData, UseInfiniteQueryResult } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';

type PagedQuery = Pick<
  UseInfiniteQueryResult<InfiniteData<unknown>>,
  'data' | 'hasNextPage' | 'isFetching' | 'isFetchingNextPage' | 'isFetchNextPageError' | 'fetchNextPage'
>;

/**
 * What a list does at its end. A page that failed is asked for again by a press alone: with every scroll event the list would
 * send another request, and raise another notice.
 */
export function useNextPage({ data, hasNextPage, isFetching, isFetchingNextPage, ...query }: PagedQuery) {
  const hasFailed = query.isFetchNextPageError && !isFetchingNextPage;
  const pageCount = data?.pages.length ?? 0;
  /** How many pages there were when the list reported its end, which it does once. */
  const endedAfter = useRef(0);
  const loadMore = () => {
    endedAfter.current = pageCount;
    if (hasNextPage && !isFetching && !hasFailed) query.fetchNextPage({ cancelRefetch: false });
  };
  // Pages that are read again hold the next one up, and drop it where it was under way.
  useEffect(() => {
    if (endedAfter.current === pageCount) loadMore();
    else endedAfter.current = 0;
  });
  return {
    loadMore,
    // The next page is also on its way while it waits for those before it.
    nextPage: { isLoading: isFetching && hasNextPage, hasFailed, onReload: () => void query.fetchNextPage() },
  };
}
