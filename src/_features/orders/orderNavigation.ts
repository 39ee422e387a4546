import { navigateNestedNavigator, orderScreenParams, useScreenNavigation } from '@/services/navigation';
import type { OrderParams, RouteParams } from '@/services/navigation/routeParams';
import { ORDERS_STACK_ROUTES, Routes } from '@/services/navigation/routes';

type SuggestionsParams = RouteParams['orderSuggestions'];

/** Opens an order above the orders list, from a screen. */
export function useNavigateToOrder() {
  const navigation = useScreenNavigation();
  return {
    navigateToOrder: (params: OrderParams) =>
      navigation.navigate(Routes.pedidos, {
        screen: ORDERS_STACK_ROUTES.ORDER_DETAILS,
        params: orderScreenParams(params),
        initial: false,
      }),
  };
}

export function useNavigateToOrderSuggestions() {
  const navigation = useScreenNavigation();
  return {
    navigateToOrderSuggestions: (params: SuggestionsParams) =>
      navigation.navigate(Routes.orderRoutes, { screen: Routes.orderSuggestions, params }),
  };
}

/** The same for what belongs to no screen, such as a notice above all of them. */
export const useRootNavigationToOrderSuggestions = () => ({
  navigateToOrderSuggestions: (params: SuggestionsParams) =>
    navigateNestedNavigator(Routes.orderRoutes, params, Routes.orderSuggestions),
});
