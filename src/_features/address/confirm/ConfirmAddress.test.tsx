import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { DeliveryAddress } from '@/records';
import { openMarketplace, openStore, signIn } from '@/testing/marketplace';
import { showScreen } from '@/testing/showScreen';
import { ConfirmAddress } from './ConfirmAddress';

test('an address that was asked for by somebody else goes to them, and does not become the current one', async () => {
  const marketplace = await openMarketplace();
  const store = openStore();
  const { _id } = await signIn(store, marketplace, '0001');
  const editedAddress = marketplace.db.addresses.find(({ usuarioId }) => usuarioId === _id);
  const callbackOnChangeAddress = jest.fn();
  const params = { editedAddress, fallbackRoute: 'carrinhoLista', callbackOnChangeAddress };
  showScreen(store, <ConfirmAddress />, params);
  await waitFor(() => expect(screen.getByLabelText('confirmar localização')).toBeEnabled());
  fireEvent.press(screen.getByLabelText('confirmar localização'));

  await waitFor(() => expect(callbackOnChangeAddress).toHaveBeenCalled());
  const [received] = callbackOnChangeAddress.mock.calls[0] as [DeliveryAddress];
  expect(received).toMatchObject({ _id: editedAddress?._id, distanceBetweenInitialFinalLatLong: 0 });
  expect(store.getState().location.destinoEntrega).toBeNull();
  await marketplace.close();
});
