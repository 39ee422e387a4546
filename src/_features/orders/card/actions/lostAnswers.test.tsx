import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { StackOfScreens } from '@/_components/stackOfScreens';
import type { OrderStatus } from '@/records';
import { queryClient } from '@/services/cache';
import { SMALL_CHANGE } from '@/services/http/lostReply';
import { getRouteOnShow, navigate, navigationRef, orderScreenParams } from '@/services/navigation';
import { ORDERS_STACK_ROUTES, Routes } from '@/services/navigation/routes';
import { inApp } from '@/testing/inApp';
import { openStore, sharedMarketplace, signIn } from '@/testing/marketplace';
import { resetDatabase } from '../../../../../sandbox/server/database';
import { askAs } from '../../../../../sandbox/testing';
import { MeuPedidoScreen } from '../../screen/MeuPedidoScreen';

const { ORDERS_LIST, ORDER_DETAILS } = ORDERS_STACK_ROUTES;
const Nothing = () => null;
const SCREENS = { [ORDERS_LIST]: Nothing, [ORDER_DETAILS]: MeuPedidoScreen, [Routes.carrinhoLista]: Nothing };

const sandbox = sharedMarketplace();
beforeEach(() => {
  jest.replaceProperty(SMALL_CHANGE, 'looksAfter', [1, 1, 1]);
  resetDatabase(sandbox.db);
});

const minutesAgo = (minutes: number) => new Date(Date.now() - minutes * 60_000).toISOString();

type OrderState = { status: OrderStatus; usuarioRecebeu?: boolean };

async function openOrder(state: OrderState) {
  const order = sandbox.db.orders.find(({ codigo }) => codigo === 'APRO01');
  if (!order) throw new Error('The order is missing');
  Object.assign(order, { createdAt: minutesAgo(11), horarioEntregue: minutesAgo(5), usuarioRecebeu: false, ...state });
  const store = openStore();
  await signIn(store, sandbox, '0001');
  queryClient.clear();
  render(
    <NavigationContainer ref={navigationRef}>
      <StackOfScreens screens={SCREENS} />
    </NavigationContainer>,
    inApp(store),
  );
  act(() => navigate(ORDER_DETAILS, orderScreenParams({ pedido: { codigo: 'APRO01' } })));
  return { order, store };
}

/** The last two: what an order shows once the server has done it, and the screen on which the person is then. */
test.each<[string, string, OrderState, object, string]>([
  [
    'Cancelar o pedido',
    '/pedidos/usuario/cancelar',
    { status: 'AGUARDANDO_APROVACAO' },
    { canceladoUsuario: true },
    ORDER_DETAILS,
  ],
  ['Recebi o pedido', '/pedidos/usuario/entregar', { status: 'ENTREGUE' }, { usuarioRecebeu: true }, ORDER_DETAILS],
  [
    'Não recebi o pedido',
    '/pedidos/usuario/nao-entregue',
    { status: 'ENTREGUE' },
    { usuarioNaoRecebeu: true },
    ORDER_DETAILS,
  ],
  [
    'Repetir o pedido',
    '/carrinhos/repetir-pedido',
    { status: 'ENTREGUE', usuarioRecebeu: true },
    {},
    Routes.carrinhoLista,
  ],
  [
    'Remover pedido',
    '/pedidos/usuario/*/usuario-remover-pedido',
    { status: 'ENTREGUE', usuarioRecebeu: true },
    { serverOnly: expect.objectContaining({ isRemoved: true }) },
    ORDERS_LIST,
  ],
])('"%s" counts although its answer is lost', async (label, path, state, done, route) => {
  const { order, store } = await openOrder(state);
  sandbox.rules.add({ path, drop: 'done' });
  fireEvent.press(await screen.findByText(label));
  const yes = screen.queryByText('sim');
  if (yes) fireEvent.press(yes);
  await waitFor(() => {
    expect(order).toMatchObject(done);
    expect(getRouteOnShow()?.name).toBe(route);
    expect(screen.queryByText('sim')).toBeNull();
  });
  expect(store.getState().notification.screen).toBe('');
  screen.unmount();
});

test('an order that may not be repeated says why, though the cart holds its products from before', async () => {
  const { order, store } = await openOrder({ status: 'ENTREGUE', usuarioRecebeu: true });
  const repeat = await screen.findByText('Repetir o pedido');
  const REPEAT = '/carrinhos/repetir-pedido';
  expect((await askAs(sandbox, '0001', 'POST', REPEAT, { pedidoId: order._id })).body.r).toBe(true);
  sandbox.rules.add({ path: REPEAT, body: { r: false, errors: ['Estamos fechados'] } });
  fireEvent.press(repeat);
  await waitFor(() => expect(store.getState().notification.generalErrorMsg).toBe('Estamos fechados'));
  expect(getRouteOnShow()?.name).toBe(ORDER_DETAILS);
  screen.unmount();
});
