import { queryClient, useQuery } from '@/services/cache';
import { listOf } from '@/services/dataOf';
import { Requests } from '@/services/requests';
import { type AppThunk, useAppDispatch } from '@/store';
import { sendError } from '@/store/actions/errorActions';

const KEY = ['RECENT_SEARCHES'];

/** Loads the recent searches. When the server gives none, those that were held stay. */
const loadRecentSearches = (): AppThunk<Promise<string[]>> => async (dispatch) => {
  const held = queryClient.getQueryData<string[]>(KEY);
  try {
    const { r, data } = await Requests.getProductsSearchHistory();
    return r ? listOf(data) : (held ?? []);
  } catch (failure) {
    const step = 'event: "SearchRecommendationsModal.getRecentSearches()" ';
    dispatch(sendError(`${step}\n${(failure as Error).message}`, 64));
    if (!held) throw failure;
    return held;
  }
};

/** What the person searched for lately, read again each time that it is shown. */
export function useRecentSearches(isShown: boolean) {
  const dispatch = useAppDispatch();
  return useQuery({ queryKey: KEY, queryFn: () => dispatch(loadRecentSearches()), enabled: isShown });
}
