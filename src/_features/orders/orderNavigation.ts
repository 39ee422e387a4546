import { navigateNestedNavigator, openOrderAboveList, useScreenNavigation } from '@/services/navigation';
import type { RouteParams } from '@/services/navigation/routeParams';
import { Routes } from '@/services/navigation/routes';

type SuggestionsParams = RouteParams['orderSuggestions'];

/** Opens an order above the orders list. */
export const useNavigateToOrder = () => ({ navigateToOrder: openOrderAboveList });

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
