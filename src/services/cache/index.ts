export {
  type InfiniteData,
  infiniteQueryOptions,
  keepPreviousData,
  QueryClientProvider,
  queryOptions,
  skipToken,
  type UseInfiniteQueryOptions,
  type UseMutationOptions,
  type UseQueryOptions,
  useInfiniteQuery,
  useIsFetching,
  useQuery,
  useQueryClient,
} from '@tanstack/react-query';
export { onAppStateChange } from './onAppStateChange';
export { queryClient } from './queryClient';
export { readAgain } from './readAgain';
export { PERSONAL, refreshPersonal, refreshQueries } from './refresh';
export { useRefreshOnFocus } from './screenFocus';
export { useMutation } from './useMutation';
export { useNextPage } from './useNextPage';
export { useReloadOnReconnect } from './useReloadOnReconnect';
export { useReloadOnReturn } from './useReloadOnReturn';
export { whenOnline } from './whenOnline';
