import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { DeliveryAddress } from '@/records';
import { QueryClientProvider, queryClient } from '@/services/cache';
import { openMarketplace, openStore, signIn } from '@/testing/marketplace';
import { ConfirmAddress } from './ConfirmAddress';

test('an address that was asked for by somebody else goes to them, and does not become the current one', async () => {
  const marketplace = await openMarketplace();
  const store = openStore();
  const { _id } = await signIn(store, marketplace, '0001');
  const editedAddress = marketplace.db.addresses.find(({ usuarioId }) => usuarioId === _id);
  const callbackOnChangeAddress = jest.fn();
  const params = { editedAddress, fallbackRoute: 'carrinhoLista', callbackOnChangeAddress };
  render(
    <Provider store={store}>
      <QueryClientProvider client={queryClient}>
        <NavigationContext.Provider
          value={{ isFocused: () => true, addListener: () => () => {}, navigate: () => {} } as never}
        >
          <NavigationRouteContext.Provider value={{ key: 'confirm', name: 'confirm', params }}>
            <ConfirmAddress />
          </NavigationRouteContext.Provider>
        </NavigationContext.Provider>
      </QueryClientProvider>
    </Provider>,
  );
  await waitFor(() => expect(screen.getByLabelText('confirmar localização')).toBeEnabled());
  fireEvent.press(screen.getByLabelText('confirmar localização'));

  await waitFor(() => expect(callbackOnChangeAddress).toHaveBeenCalled());
  const [received] = callbackOnChangeAddress.mock.calls[0] as [DeliveryAddress];
  expect(received).toMatchObject({ _id: editedAddress?._id, distanceBetweenInitialFinalLatLong: 0 });
  expect(store.getState().location.destinoEntrega).toBeNull();
  await marketplace.close();
});
