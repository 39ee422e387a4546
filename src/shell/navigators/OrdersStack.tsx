import { useEffect } from 'react';
import { lazyScreen } from '@/_components/lazyScreen';
import { type ScreensOf, StackOfScreens } from '@/_components/stackOfScreens';
import { ORDERS_STACK_ROUTES } from '@/services/navigation/routes';

const MeuPedidoScreen = lazyScreen(() => import('@/_features/orders/screen/MeuPedidoScreen'), 'MeuPedidoScreen');
const MeusPedidosScreen = lazyScreen(() => import('@/_features/orders/list/MeusPedidosScreen'), 'MeusPedidosScreen');
const MeuPedidoAjudaScreen = lazyScreen(
  () => import('@/_features/orderHelp/topics/MeuPedidoAjudaScreen'),
  'MeuPedidoAjudaScreen',
);
const LastOrderOngoingScreen = lazyScreen(
  () => import('@/_features/orders/list/LastOrderOngoingScreen'),
  'LastOrderOngoingScreen',
);

const ORDERS_STACK_SCREENS: ScreensOf<'pedidos'> = {
  [ORDERS_STACK_ROUTES.ORDERS_LIST]: MeusPedidosScreen,
  [ORDERS_STACK_ROUTES.ORDER_DETAILS]: MeuPedidoScreen,
  [ORDERS_STACK_ROUTES.ORDER_DETAILS_HELP]: MeuPedidoAjudaScreen,
  [ORDERS_STACK_ROUTES.LAST_ORDER_ONGOING]: LastOrderOngoingScreen,
};

export function OrdersStack() {
  // The list leads to an order's screen: loaded now, it opens at once.
  useEffect(() => void MeuPedidoScreen.preload(), []);
  return <StackOfScreens screens={ORDERS_STACK_SCREENS} options={{ gestureEnabled: true }} />;
}
