import { refreshPersonal } from '@/services/cache';
import type { AppThunk } from '@/store';
import { selectPlaceCart, selectSignedInUsuario } from '../selectors';
import { isKnown } from '../slices/placeCart';
import { followUsuario } from './auth/refresh';
import { wishForCart } from './cart/queue';
import { loadAvailableBalance } from './cashbackActions';
import { followCoupons } from './couponActions';
import { followSavedAddress } from './location/savedAddress';
import { fetchCountPedidosCorrentes } from './orderActions';

/**
 * The person looks at the app again, and may have used their account on another phone meanwhile: what the app keeps of it is
 * read anew. Nobody waits for that, and what can't be read stays.
 */
export const catchUpWithOtherPhones = (): AppThunk => (dispatch, getState) => {
  const { notification, places } = getState();
  const usuario = selectSignedInUsuario(getState());
  // What an order on its way was confirmed with stays as it is until the order is placed.
  if (!usuario || notification.finalizingScreen !== '') return;
  refreshPersonal();
  dispatch(followUsuario());
  dispatch(followSavedAddress());
  dispatch(followCoupons());
  dispatch(fetchCountPedidosCorrentes());
  if (usuario.cashbackAtivo) dispatch(loadAvailableBalance()).catch(() => {});
  const placeId = places.openCartPlaceId;
  if (placeId && isKnown(selectPlaceCart(placeId)(getState()))) {
    dispatch(wishForCart(placeId, { kind: 'read', shouldFetchAddress: true }));
  }
};
