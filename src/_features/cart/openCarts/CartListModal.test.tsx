import { act, render, screen, waitFor } from '@testing-library/react-native';
import { queryClient } from '@/services/cache';
import { logOut } from '@/store/actions/authActions';
import { setDestinoEntrega } from '@/store/actions/locationActions';
import { toggleCartListModal } from '@/store/actions/noticeActions';
import { BARRA } from '@/store/testing/signedInStore';
import { inApp } from '@/testing/inApp';
import { openStore, sharedMarketplace, signIn } from '@/testing/marketplace';
import { NotificationCartListModal } from './CartListModal';

const sandbox = sharedMarketplace();
afterEach(() => queryClient.clear());

test.each([
  ['shows them', {}, 'CART_LIST_MODAL'],
  ['is done with where there are none', { body: { r: true, data: { shoppingCarts: [], productTotalCount: 0 } } }, ''],
  ['says that they cannot be read', { status: 500, body: {} }, 'GENERAL_ERROR_MODAL'],
])('a link to the open carts %s', async (_case, rule, left) => {
  const store = openStore();
  await signIn(store, sandbox, '0001');
  await store.dispatch(setDestinoEntrega(BARRA));
  sandbox.rules.add({ path: '/carrinhos/latest-shopping-carts', ...rule });
  store.dispatch(toggleCartListModal({ openModal: true }));
  render(<NotificationCartListModal />, inApp(store));
  if (left === 'CART_LIST_MODAL') expect(await screen.findByText('Seus carrinhos')).toBeTruthy();
  await waitFor(() => expect(store.getState().notification.screen).toBe(left));

  // An expired session takes them away, and the next person finds none.
  await act(() => store.dispatch(logOut()));
  expect(store.getState().notification.screen).not.toBe('CART_LIST_MODAL');
});
