import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { StackOfScreens } from '@/_components/stackOfScreens';
import type { OrderStatus } from '@/records';
import { queryClient } from '@/services/cache';
import { getRouteOnShow, navigate, navigationRef, orderScreenParams } from '@/services/navigation';
import type { OrderParams } from '@/services/navigation/routeParams';
import { ORDERS_STACK_ROUTES, ROOT_ROUTES } from '@/services/navigation/routes';
import type { AppStore } from '@/store';
import { setShowPixModal } from '@/store/actions/navFlags';
import { inApp } from '@/testing/inApp';
import { openStore, sharedMarketplace, signIn } from '@/testing/marketplace';
import { MeuPedidoScreen } from './MeuPedidoScreen';

const Nothing = () => null;

const SCREENS = {
  [ORDERS_STACK_ROUTES.ORDERS_LIST]: Nothing,
  [ORDERS_STACK_ROUTES.ORDER_DETAILS]: MeuPedidoScreen,
  [ROOT_ROUTES.ORDER_PAYMENT]: Nothing,
};

const show = (store: AppStore) =>
  render(
    <NavigationContainer ref={navigationRef}>
      <StackOfScreens screens={SCREENS} />
    </NavigationContainer>,
    inApp(store),
  );

const sandbox = sharedMarketplace();
beforeEach(() => queryClient.clear());

const readings = () => sandbox.log.list({ path: '/pedidos/usuario/codigo/*' }).length;
const visit = (params?: Partial<OrderParams>) =>
  act(() =>
    navigate(ORDERS_STACK_ROUTES.ORDER_DETAILS, orderScreenParams({ pedido: { codigo: 'APRO01' }, ...params })),
  );

test('each visit that asks for the order again gets it, and the others do not load it', async () => {
  const store = openStore();
  await signIn(store, sandbox, '0001');
  show(store);
  visit({ refreshScreen: true, pedidoScreenMustReRender: true });
  await screen.findByText('Aprovado');
  expect(readings()).toBe(1);

  for (const expected of [2, 3]) {
    visit({ refreshScreen: true });
    await waitFor(() => expect(readings()).toBe(expected));
    expect(screen.getByText('Aprovado')).toBeTruthy();
  }
  visit();
  visit({ pedidoScreenMustReRender: true });
  await waitFor(() => expect(screen.queryByText('Aprovado')).toBeNull());
  await screen.findByText('Aprovado');
  expect(readings()).toBe(4);
});

test.each<[string, OrderStatus, string]>([
  ['opens above an order that waits for it', 'PAGAMENTO_PENDENTE', ROOT_ROUTES.ORDER_PAYMENT],
  ['stays away when the order has run out of time', 'CANCELADO_PAGAMENTO_EXPIRADO', ORDERS_STACK_ROUTES.ORDER_DETAILS],
])('the Pix code %s', async (_name, status, onShow) => {
  const order = sandbox.db.orders.find(({ codigo }) => codigo === 'PIXP01');
  if (order) order.status = status;
  const store = openStore();
  await signIn(store, sandbox, '0001');
  store.dispatch(setShowPixModal('PIXP01'));
  show(store);
  visit({ pedido: { codigo: 'PIXP01' } });
  await waitFor(() => expect(store.getState().notification.showPixModal).toBe(''));
  expect(getRouteOnShow()?.name).toBe(onShow);
});

test('the card of a place has its name, also on an order of which only the code was known', async () => {
  const order = sandbox.db.orders.find(({ codigo }) => codigo === 'APRO01');
  if (order) order.formaPagamento = 'CARTAO_PROPRIO_CREDITO';
  const place = sandbox.db.places.get(order?.placeId ?? '');
  const store = openStore();
  await signIn(store, sandbox, '0001');
  show(store);
  visit();
  const cardName = () => store.getState().system.formasPagamento.CARTAO_PROPRIO_CREDITO?.nome;
  await waitFor(() => expect(cardName()).toBe(`Cartão ${place?.nomeExibicao}`));
});

test('ways to pay that did not come are asked for again along with the order', async () => {
  const path = '/util/formas-pagamento-img';
  const store = openStore();
  await signIn(store, sandbox, '0001');
  sandbox.rules.add({ path, status: 500 });
  show(store);
  visit({ pedido: { codigo: 'APRO02' } });
  await screen.findByText('Aprovado');
  await waitFor(() => expect(sandbox.log.list({ path }).at(-1)?.status).toBe(500));
  visit({ pedido: { codigo: 'APRO02' }, refreshScreen: true });
  const { formaPagamento = '' } = sandbox.db.orders.find(({ codigo }) => codigo === 'APRO02') ?? {};
  await waitFor(() => expect(store.getState().system.formasPagamento).toHaveProperty(formaPagamento));
});

test('a guest finds the list in place of an order', async () => {
  sandbox.log.clear();
  const store = openStore();
  store.dispatch({ type: 'SET_VISITANTE_LOGADO', payload: true });
  show(store);
  visit();
  await waitFor(() => expect(getRouteOnShow()?.name).toBe(ORDERS_STACK_ROUTES.ORDERS_LIST));
  expect(sandbox.log.list()).toEqual([]);
});
