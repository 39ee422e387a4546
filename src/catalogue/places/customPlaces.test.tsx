import { act, renderHook, waitFor } from '@testing-library/react-native';
import { phone } from '@/platform/phone';
import { queryClient, useInfiniteQuery } from '@/services/cache';
import { setApiClientBearerToken } from '@/services/http';
import { inApp } from '@/testing/inApp';
import { sharedMarketplace } from '@/testing/marketplace';
import { customPlacesQuery, refreshCustomPlaces } from './customPlaces';

const marketplace = sharedMarketplace();

beforeAll(() => setApiClientBearerToken('user-0001'));
afterAll(() => queryClient.clear());
beforeEach(() => {
  queryClient.clear();
  phone.records.crashReports = [];
});

const URL = '/api/places/app/pagined-tag-busca-v2';
const list = { url: URL, municipioId: 'c1', bairro: '', tagBusca: 'FIDELITY_CARD', limit: 21, latitude: -12.5 };
const places = (count: number) => ({ data: Array.from({ length: count }, (_, at) => ({ _id: String(at) })) });

test('a place list is asked for page by page, until one comes short', async () => {
  for (const count of [21, 21, 4]) marketplace.rules.add({ path: URL, body: places(count) });
  const { result } = renderHook(() => useInfiniteQuery(customPlacesQuery(list)), inApp());
  for (const pages of [1, 2, 3]) {
    await waitFor(() => expect(result.current.data?.pages).toHaveLength(pages));
    if (result.current.hasNextPage) act(() => void result.current.fetchNextPage());
  }
  expect(result.current.hasNextPage).toBe(false);
  const query = { municipioId: 'c1', tagBusca: 'FIDELITY_CARD', limit: '21', latitude: '-12.5' };
  expect(marketplace.log.list().map((request) => request.query)).toEqual([
    { ...query, offset: '0' },
    { ...query, offset: '21' },
    { ...query, offset: '42' },
  ]);
});

test('a refused page fails, and is reported once', async () => {
  marketplace.rules.add({ path: URL, body: { r: false } });
  const { result } = renderHook(() => useInfiniteQuery(customPlacesQuery(list)), inApp());
  await waitFor(() => expect(result.current.isError).toBe(true));
  expect(phone.records.crashReports).toEqual([expect.objectContaining({ message: 'event: getCustomPlaces \n ' })]);
});

test('a list on show is read again in full, and the others when they are opened next', async () => {
  for (const count of [21, 4, 2]) marketplace.rules.add({ path: URL, body: places(count) });
  const show = (tagBusca: string) =>
    renderHook(() => useInfiniteQuery({ ...customPlacesQuery({ ...list, tagBusca }), refetchOnMount: false }), inApp());
  const { result } = show('OPEN');
  await waitFor(() => expect(result.current.hasNextPage).toBe(true));
  act(() => void result.current.fetchNextPage());
  await waitFor(() => expect(result.current.data?.pages).toHaveLength(2));
  const closed = show('CLOSED');
  await waitFor(() => expect(closed.result.current.data?.pages).toHaveLength(1));
  closed.unmount();

  marketplace.log.clear();
  for (const count of [21, 5]) marketplace.rules.add({ path: URL, body: places(count) });
  act(() => refreshCustomPlaces());
  expect(result.current.isLoading).toBe(false);
  await waitFor(() => expect(result.current.data?.pages.flat()).toHaveLength(26));
  marketplace.rules.add({ path: URL, body: places(3) });
  const { result: opened } = show('CLOSED');
  await waitFor(() => expect(opened.current.data?.pages.flat()).toHaveLength(3));
  expect(marketplace.log.list().map(({ query }) => [query.tagBusca, query.offset])).toEqual([
    ['OPEN', '0'],
    ['OPEN', '21'],
    ['CLOSED', '0'],
  ]);
});
