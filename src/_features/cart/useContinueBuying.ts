import type { PlaceRecord } from '@/records';
import { useScreenNavigation } from '@/services/navigation';
import type { CartParams } from '@/services/navigation/routeParams';
import { Routes } from '@/services/navigation/routes';
import { useNavigateToPlace } from '@/services/navigation/useNavigateToPlace';

/**
 * Leads back to the place's products. They lie below the cart, unless it was opened from a list of carts or from an
 * order.
 */
export function useContinueBuying(
  { isLatestShoppingCartsVisible, comesFromMyOrderScreen }: CartParams,
  place: PlaceRecord,
) {
  const navigation = useScreenNavigation();
  const { navigateToPlace } = useNavigateToPlace();
  return () => {
    if (isLatestShoppingCartsVisible) navigateToPlace({ place, clickSourceList: 'CARRINHO' });
    else if (comesFromMyOrderScreen) {
      navigation.navigate(Routes.placeLista);
      navigateToPlace({ place, clickSourceList: 'REPETIR_PEDIDO' });
    } else navigation.goBack();
  };
}
