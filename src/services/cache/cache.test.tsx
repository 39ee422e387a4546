/*
 * Exercises the shared query cache and its hooks: network and app state, failed requests,
 * refreshing on focus or reconnection, paging, repeated reads and mutations. Some tests drive
 * TanStack Query's global managers, others run observers or hooks against the one exported
 * queryClient. That client outlives a single test, so queries have keys of their own or the cache
 * is cleared first.
 */
import { NavigationContext } from '@react-navigation/native';
import { focusManager, notifyManager, onlineManager, QueryClientProvider, QueryObserver } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ComponentProps, PropsWithChildren } from 'react';
import { device } from '@/platform/device';
import { phone } from '@/platform/phone';
import { pause } from '@/services/inTime';
import {
  onAppStateChange,
  queryClient,
  readAgain,
  useInfiniteQuery,
  useMutation,
  useNextPage,
  useRefreshOnFocus,
  useReloadOnReconnect,
} from '.';

const inCache = {
  wrapper: ({ children }: PropsWithChildren) => (
    <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
  ),
};

test('the cache follows the network', () => {
  // An empty subscription keeps onlineManager attached to its network source, which it lets go
  // with its last subscriber.
  const unsubscribe = onlineManager.subscribe(() => {});
  const { set } = phone.network as { set(type: string): void };
  const states = ['none', 'cellular', 'unknown', 'wifi'].map((type) => {
    set(type);
    return onlineManager.isOnline();
  });
  expect(states).toEqual([false, true, false, true]);
  unsubscribe();
});

test('a request that fails goes out once, and is known to have failed right then', async () => {
  const queryFn = jest.fn().mockRejectedValue(new Error('500'));
  const query = new QueryObserver(queryClient, { queryKey: ['broken'], queryFn });
  const unsubscribe = query.subscribe(() => {});
  // TanStack Query's default first retry comes after a second, so an error within 500 ms shows
  // that no such retry was awaited.
  await waitFor(() => expect(query.getCurrentResult().isError).toBe(true), { timeout: 500 });
  expect(queryFn).toHaveBeenCalledTimes(1);
  unsubscribe();
});

test('the cache knows when the app is in the background', () => {
  const os = jest.replaceProperty(device, 'os', 'android');
  const states = (['background', 'active', 'inactive', 'active'] as const).map((status) => {
    onAppStateChange(status);
    return focusManager.isFocused();
  });
  // Only active counts as focused; inactive gives false just as background does.
  expect(states).toEqual([false, true, false, true]);
  os.restore();
});

test('a screen asks again on each return, with its latest request, and at no other time', () => {
  const listeners: Record<string, () => void> = {};
  const navigation = {
    isFocused: () => true,
    addListener(event: string, listener: () => void) {
      listeners[event] = listener;
      return () => {};
    },
  } as unknown as ComponentProps<typeof NavigationContext.Provider>['value'];
  const wrapper = ({ children }: PropsWithChildren) => (
    <NavigationContext.Provider value={navigation}>{children}</NavigationContext.Provider>
  );
  const outdated = jest.fn();
  const latest = jest.fn();
  const { rerender } = renderHook((refetch: () => void) => useRefreshOnFocus(refetch), {
    wrapper,
    initialProps: outdated,
  });
  // Swaps the request without leaving the screen; a focus listener that held on to the first
  // function would call outdated.
  rerender(latest);
  expect(latest).not.toHaveBeenCalled();
  for (const event of ['blur', 'focus', 'blur', 'focus']) listeners[event]?.();
  expect(latest).toHaveBeenCalledTimes(2);
  expect(outdated).not.toHaveBeenCalled();
});

test('what failed without the cache is loaded again once the network is back, and what stands is not', () => {
  const reload = jest.fn();
  const { rerender } = renderHook(({ hasFailed }: { hasFailed: boolean }) => useReloadOnReconnect(hasFailed, reload), {
    initialProps: { hasFailed: true },
  });
  onlineManager.setOnline(false);
  expect(reload).not.toHaveBeenCalled();
  onlineManager.setOnline(true);
  expect(reload).toHaveBeenCalledTimes(1);
  // With nothing failed, the second loss and return of the network must leave the count at 1.
  rerender({ hasFailed: false });
  onlineManager.setOnline(false);
  onlineManager.setOnline(true);
  expect(reload).toHaveBeenCalledTimes(1);
});

let version = '';

function usePages() {
  const list = useInfiniteQuery({
    queryKey: ['pages'],
    queryFn: async ({ pageParam: page }) => {
      // Taken before the pause, so a page shows the version at the start of its request, not at
      // its end.
      const read = `${version} ${page}`;
      await pause(20);
      return read;
    },
    initialPageParam: 0,
    // Allows three pages: one loaded page gives parameter 1, two give 2, three give undefined,
    // which ends the list.
    getNextPageParam: (_last, pages) => (pages.length < 3 ? pages.length : undefined),
  });
  return { ...list, ...useNextPage(list) };
}

test.each(['before', 'while'])('a list whose end came near %s it was read again goes on', async (moment) => {
  // Both runs share the key pages, and the second must not begin with what the first one read.
  queryClient.clear();
  version = 'old';
  const { result } = renderHook(usePages, inCache);
  const pages = () => result.current.data?.pages;
  await waitFor(() => expect(pages()).toEqual(['old 0']));
  version = 'new';
  const steps = [() => result.current.loadMore(), () => void result.current.refetch()];
  // Each step has its own act, so the second starts while the first is still in its 20 ms pause.
  // Either order must end with both pages in the new version.
  for (const step of moment === 'before' ? steps : steps.reverse()) await act(async () => step());
  expect(result.current.nextPage.isLoading).toBe(true);
  await waitFor(() => expect(pages()).toEqual(['new 0', 'new 1']));
});

test('what changed during the first reading of a list is in it, and no screen says meanwhile that there is none', async () => {
  let reply = (_list: string[]) => {};
  // The promise's executor runs at once, so reply is already its resolver when the test calls it.
  // The first read stays open until then; the second is answered immediately.
  const replies = [new Promise<string[]>((done) => (reply = done)), Promise.resolve(['old', 'new'])];
  const list = new QueryObserver(queryClient, { queryKey: ['changed'], queryFn: () => replies.shift() });
  const seen: unknown[] = [];
  // As the components look at it.
  const look = notifyManager.batchCalls(() => {
    const { isFetching, data } = list.getCurrentResult();
    seen.push(isFetching ? 'is read' : data);
  });
  const unsubscribe = list.subscribe(look);
  void readAgain({ queryKey: ['changed'] });
  reply(['old']);
  await waitFor(() => expect(seen.at(-1)).toEqual(['old', 'new']));
  // Undefined would mean neither reading nor data, which a screen would take for an empty list.
  expect(seen).not.toContain(undefined);
  unsubscribe();
});

test('a screen that was left hears no more of a change that went well, and all the more of one that failed', async () => {
  const told = jest.fn();
  // Returns unmount, so the extra pair of brackets in two of the calls below leaves the screen
  // while its mutation is pending.
  const change = (mutationFn: () => Promise<string>) => {
    const { result, unmount } = renderHook(() => useMutation({ mutationFn, onSuccess: told, onError: told }), inCache);
    act(() => result.current.mutate());
    return unmount;
  };
  change(async () => 'stays');
  change(async () => 'leaves')();
  change(() => Promise.reject('fails'))();
  await waitFor(() => expect(told).toHaveBeenCalledTimes(2));
  expect(told.mock.calls.map(([outcome]) => outcome)).toEqual(expect.arrayContaining(['stays', 'fails']));
});
