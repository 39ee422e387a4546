import { navigate } from '@/services/navigation';
import { ADDRESSES_STACK_ROUTES, Routes } from '@/services/navigation/routes';

/** The choice of the delivery address, which leads back to the home. */
export const openEntregarOndeModal = (): void =>
  navigate(Routes.entregarOnde, {
    screen: ADDRESSES_STACK_ROUTES.WHERE_TO_DELIVER,
    params: { fallbackRoute: Routes.placeLista },
  });
