import { act, renderHook, waitFor } from '@testing-library/react-native';
import { queryClient } from '@/services/cache';
import { LOCATION_ACTIONS } from '@/store/actionTypes';
import { FEIRA, signedInStore } from '@/store/testing/signedInStore';
import { inApp } from '@/testing/inApp';
import { openMarketplace } from '@/testing/marketplace';
import { useFreeDeliveryProducts, useRecommendedProducts } from './homeProducts';

test.each([
  ['recommended', useRecommendedProducts, '/produtos/app/products-by-tag'],
  ['delivered for free', useFreeDeliveryProducts, '/produtos/app/free-delivery'],
])('products that are %s go with their address', async (_name, useProducts, path) => {
  const sandbox = await openMarketplace();
  sandbox.rules.add({ path, body: [{ _id: 'of Barra' }] });
  const { store } = signedInStore(sandbox);
  const { result } = renderHook(useProducts, inApp(store));
  await waitFor(() => expect(result.current.products).toEqual([{ _id: 'of Barra' }]));

  const choose = (payload: object) =>
    act(() => store.dispatch({ type: LOCATION_ACTIONS.SET_DESTINO_ENTREGA, payload }));
  sandbox.rules.add({ path, body: [{ _id: 'of Feira' }], delayMs: 300 });
  choose(FEIRA);
  expect(result.current).toEqual({ products: [], isLoading: true });
  await waitFor(() => expect(result.current.products).toEqual([{ _id: 'of Feira' }]));

  sandbox.log.clear();
  choose({});
  expect(result.current).toEqual({ products: [], isLoading: false });
  expect(sandbox.log.list()).toEqual([]);
  queryClient.clear();
  await sandbox.close();
});
