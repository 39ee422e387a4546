import { screen } from '@testing-library/react-native';
import { LOCATION_ACTIONS } from '@/store/actionTypes';
import { signedInStore } from '@/store/testing/signedInStore';
import { openMarketplace } from '@/testing/marketplace';
import { showScreen } from '@/testing/showScreen';
import { ProductsList } from './ProductsList';

test('without an address products that depend on one are not called missing', async () => {
  const sandbox = await openMarketplace();
  const { store } = signedInStore(sandbox);
  store.dispatch({ type: LOCATION_ACTIONS.SET_DESTINO_ENTREGA, payload: null });
  const list = { listName: 'Entrega grátis', requestName: 'freeDelivery', clickSourceList: 'FREE_DELIVERY' };
  showScreen(store, <ProductsList />, { list });
  expect(screen.getByText('escolher endereço')).toBeTruthy();
  expect(screen.queryByText('Nenhum produto por aqui')).toBeNull();
  await sandbox.close();
});
