import type { PaymentPage } from '@/catalogue/payments/paymentKinds';
import type { Pedido } from '@/records';
import type { RouteParams, RoutesIn } from '@/services/navigation/routeParams';
import { Routes } from '@/services/navigation/routes';
import { amountDueOf } from './details/orderPrices';

const page = <Name extends RoutesIn<'pedidoModalStack'>>(
  screen: Name,
  paramsOf: (order: Pedido, updateOrder: () => void) => RouteParams[Name],
) => ({
  screen,
  /** Goes with `ROOT_ROUTES.ORDER_PAYMENT`. */
  routeTo: (order: Pedido, updateOrder: () => void) => ({ screen, params: paramsOf(order, updateOrder) }),
});

/** The pages of the app on which an order that waits for its payment is paid. */
export const PAYMENT_PAGES = {
  pixPage: page(Routes.pixModal, (order) => ({
    pixData: { valorTotalPedido: amountDueOf(order), chavePagamento: order.chavePagamento },
  })),
  walletPage: page(Routes.paymentOpenDigitalWalletApp, (order, updateOrder) => ({
    orderTotalPrice: amountDueOf(order),
    order,
    updateOrder,
  })),
} satisfies Record<PaymentPage, unknown>;
