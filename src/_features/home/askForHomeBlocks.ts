import { FIDELITY_PLACES } from '@/_features/benefits/fidelity/fidelityPlaces';
import { listAddressOf } from '@/catalogue/listAddress';
import { customPlacesListOf, customPlacesQuery } from '@/catalogue/places/customPlaces';
import { productsByTagQuery } from '@/catalogue/products/productsByTag';
import { queryClient } from '@/services/cache';
import type { AppThunk } from '@/store';
import { selectDeliveryAddress } from '@/store/selectors';
import { verticalBannersQuery } from './banners/verticalBannersSwitch';
import { SCHEDULED_PLACES } from './benefits/scheduledPlaces';
import { FREE_DELIVERY, RECOMMENDED } from './header/homeProducts';

/** Asks for the home's own content together with its places, while the code of the home is still on its way. */
export const askForHomeBlocks = (): AppThunk => (dispatch, getState) => {
  const address = selectDeliveryAddress(getState());
  const listAddress = listAddressOf(address);
  if (!address || !listAddress) return;
  // Each block reads its answer, or its failure, from the cache when it shows.
  queryClient.prefetchQuery(verticalBannersQuery(address, dispatch));
  queryClient.prefetchInfiniteQuery(productsByTagQuery({ ...RECOMMENDED, ...listAddress }));
  queryClient.prefetchInfiniteQuery(productsByTagQuery({ ...FREE_DELIVERY, ...listAddress }));
  queryClient.prefetchInfiniteQuery(customPlacesQuery(customPlacesListOf(SCHEDULED_PLACES, listAddress)));
};

/** Called once there are places: a home without any shows no benefits. */
export const askForBenefits = (): AppThunk => (_dispatch, getState) => {
  const listAddress = listAddressOf(selectDeliveryAddress(getState()));
  if (listAddress)
    queryClient.prefetchInfiniteQuery(customPlacesQuery(customPlacesListOf(FIDELITY_PLACES, listAddress)));
};
