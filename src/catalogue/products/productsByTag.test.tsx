import { act, renderHook, waitFor } from '@testing-library/react-native';
import { queryClient } from '@/services/cache';
import { setApiClientBearerToken } from '@/services/http';
import { inApp } from '@/testing/inApp';
import { sharedMarketplace } from '@/testing/marketplace';
import { idOf } from '../../../sandbox/server/ids';
import { getProductsByTag, type ProductsByTagParams, useGetProductsByTag } from './productsByTag';

const marketplace = sharedMarketplace();

beforeAll(() => {
  setApiClientBearerToken('user-0001');
  queryClient.setDefaultOptions({ queries: { retry: false } });
});
afterAll(() => queryClient.clear());

const PLACE = idOf('b1', 1);
const address = { municipioId: 'c1', bairro: '', latitude: '-12.99710', longitude: 0 };
const sentAddress = { municipioId: 'c1', latitude: '-12.9971' };

test.each<[ProductsByTagParams, string, Record<string, string>]>([
  [{ requestName: 'tarvoDesconto', ...address }, '/api/places/app/sazonal', sentAddress],
  [
    { requestName: 'freeDelivery', ...address, limit: 15 },
    '/produtos/app/free-delivery',
    { ...sentAddress, limit: '15' },
  ],
  [
    { requestName: 'productsByTag', ...address, tagBusca: 'PRIMEIRA_COMPRA', offset: 0 },
    '/produtos/app/products-by-tag',
    { ...sentAddress, tagBusca: 'PRIMEIRA_COMPRA', offset: '0' },
  ],
  [
    { requestName: 'productsFromLastOrders', ...address, placeId: PLACE, limit: 5, offset: 5 },
    '/produtos/app/most-purchased',
    { placeId: PLACE, limit: '5' },
  ],
  [
    { requestName: 'placePromotionalProducts', placeId: PLACE, limit: 10, offset: 0 },
    `/produtos/place/${PLACE}/venda/promocao`,
    { limit: '10', offset: '0' },
  ],
])('%j asks its own address', async (params, path, query) => {
  await getProductsByTag(params);
  expect(marketplace.log.list().map((request) => [request.path, request.query])).toEqual([[path, query]]);
});

test('a paged list goes on until a page comes short', async () => {
  const params = {
    requestName: 'productsByTag',
    tagBusca: 'AI_RECOMMENDED_PRODUCTS',
    municipioId: 'c1',
    offset: 0,
  } as const;
  for (const count of [21, 21, 4]) {
    const body = Array.from({ length: count }, (_, at) => ({ _id: String(at) }));
    marketplace.rules.add({ path: '/produtos/app/products-by-tag', body });
  }
  const { result } = renderHook(() => useGetProductsByTag(params), inApp());
  for (const pages of [1, 2, 3]) {
    await waitFor(() => expect(result.current.data?.pages).toHaveLength(pages));
    if (result.current.hasNextPage) act(() => void result.current.fetchNextPage());
  }
  expect(result.current.hasNextPage).toBe(false);
  expect(marketplace.log.list().map(({ query }) => query.offset)).toEqual(['0', '21', '42']);
});

test('other lists have one page, however long', async () => {
  const body = Array.from({ length: 60 }, (_, at) => ({ _id: String(at) }));
  marketplace.rules.add({ path: '/produtos/app/free-delivery', body });
  const { result } = renderHook(() => useGetProductsByTag({ requestName: 'freeDelivery' }), inApp());
  await waitFor(() => expect(result.current.data?.pages).toEqual([body]));
  expect(result.current.hasNextPage).toBe(false);
});

test('a reply that is no list is a failure, not an empty list', async () => {
  marketplace.rules.add({ path: '/api/places/app/sazonal', body: { r: true, data: [] } });
  const { result } = renderHook(() => useGetProductsByTag({ requestName: 'tarvoDesconto' }), inApp());
  await waitFor(() => expect(result.current.error).toEqual(new Error('Products should be an array')));
});
