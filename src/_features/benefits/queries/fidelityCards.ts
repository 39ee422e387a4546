import { stringifyQueryString } from '@/helpers';
import type { FidelityCard, FidelityCardListStatus, FidelityCardRegulation, Id } from '@/records';
import { keepPreviousData, PERSONAL, useInfiniteQuery, useMutation, useNextPage } from '@/services/cache';
import { listOf } from '@/services/dataOf';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';

/** First in the key of every list of fidelity cards. After an order, which may have stamped one, all are forgotten. */
export const GET_FIDELITY_CARD_ACTIVE_LIST = 'GET_FIDELITY_CARD_ACTIVE_LIST';

const PAGE_SIZE = 30;

type FidelityCardPage = { userId: Id; status: FidelityCardListStatus; lastId?: Id };

const getFidelityCardActiveList = ({ userId, ...page }: FidelityCardPage): Promise<FidelityCard[]> =>
  apiClient
    .get<FidelityCard[]>(`/fidelity-cards/users/${userId}?${stringifyQueryString({ ...page, limit: PAGE_SIZE })}`)
    .then(({ data }) => listOf(data))
    .catch(handleResponseError({ methodPath: 'getFidelityCardActiveList' }));

/** The person's cards of one kind. What was loaded once is shown again as it is, until it is asked for or forgotten. */
export function useGetFidelityCardList({ userId = '', status }: { userId?: Id; status: FidelityCardListStatus }) {
  const query = useInfiniteQuery({
    queryKey: [GET_FIDELITY_CARD_ACTIVE_LIST, { userId, status }],
    queryFn: ({ pageParam }) => getFidelityCardActiveList({ userId, status, lastId: pageParam }),
    initialPageParam: undefined as Id | undefined,
    getNextPageParam: (lastPage) => (lastPage.length < PAGE_SIZE ? undefined : lastPage.at(-1)?._id),
    placeholderData: keepPreviousData,
    enabled: userId !== '',
    staleTime: 60_000,
    refetchOnMount: false,
    meta: PERSONAL,
  });
  const { data, isFetching, isFetchingNextPage, isFetchNextPageError } = query;
  return {
    pages: data?.pages ?? [],
    cards: data?.pages.flat() ?? [],
    /** The first page is loading, or all of them anew. */
    isLoading: isFetching && !isFetchingNextPage,
    isError: query.isError && !isFetchNextPageError,
    refresh() {
      // `refetch` would also send a query that is switched off.
      if (userId) query.refetch();
    },
    ...useNextPage(query),
  };
}

async function getFidelityCardRegulation(): Promise<FidelityCardRegulation> {
  const { data } = await apiClient.get<FidelityCardRegulation>('/fidelity-cards/regulation');
  if (!data?.url) throw new Error('Url not returned');
  return data;
}

/** The address of the full regulation, asked for at every press. */
export const useGetFidelityCardRegulation = () =>
  useMutation({
    mutationFn: () =>
      getFidelityCardRegulation().catch(handleResponseError({ methodPath: 'getFidelityCardRegulation' })),
  });
