import { navigate } from '.';
import type { AddressFlow } from './routeParams';
import { ADDRESSES_STACK_ROUTES, Routes } from './routes';

/** The choice of the delivery address, which leads to the home unless another way back is named. */
export const openEntregarOndeModal = (fallbackRoute: AddressFlow['fallbackRoute'] = Routes.placeLista): void =>
  navigate(Routes.entregarOnde, { screen: ADDRESSES_STACK_ROUTES.WHERE_TO_DELIVER, params: { fallbackRoute } });
