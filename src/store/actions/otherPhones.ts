import { refreshPersonal, whenOnline } from '@/services/cache';
import { latestOnly } from '@/services/latest';
import { isRouteOpen } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import type { AppThunk } from '@/store';
import { selectPlaceCart, selectSignedInUsuario } from '../selectors';
import { isKnown } from '../slices/placeCart';
import { followUsuario } from './auth/refresh';
import { followLostCart } from './cart/lostCart';
import { wishForCart } from './cart/queue';
import { loadAvailableBalance } from './cashbackActions';
import { followSavedAddress } from './location/savedAddress';
import { fetchCountPedidosCorrentes } from './orderActions';

const looks = latestOnly();

/**
 * The person has come back to the app, and may have used their account on another phone meanwhile: what the app knows
 * of it is read anew, as soon as there is a network. What can't be read stays.
 */
export const catchUpWithOtherPhones = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const look = looks.begin();
  await whenOnline();
  const { notification, places } = getState();
  const usuario = selectSignedInUsuario(getState());
  const { finalizingScreen, carrinhoFinalizandoResult } = notification;
  const hasFailed = finalizingScreen === 'FINALIZACAO_CARRINHO' && carrinhoFinalizandoResult === false;
  // An order that is on its way keeps what it was confirmed with. After one that has failed everything is read: it may
  // stand all the same.
  if (!look.isCurrent() || !usuario || (finalizingScreen !== '' && !hasFailed)) return;
  refreshPersonal();
  dispatch(followUsuario());
  dispatch(followSavedAddress());
  dispatch(fetchCountPedidosCorrentes());
  const { openCartPlaceId: placeId = '' } = places;
  const cart = selectPlaceCart(placeId)(getState());
  const isCartOpen = isRouteOpen(Routes.carrinhoLista, placeId);
  if (isCartOpen) {
    dispatch(followLostCart(placeId));
    // An open cart stays as the person has read it, with its coupon and balance, also below another screen: its sum would
    // change without a word. The last look before the order tells what is new.
    if (cart.status === 'ready' && cart.cart?.quantidadeProdutos) return;
  }
  // The cart at another place may lie below this one.
  const isBalanceFree = isCartOpen || !isRouteOpen(Routes.carrinhoLista);
  if (usuario.cashbackAtivo && isBalanceFree) dispatch(loadAvailableBalance()).catch(() => {});
  if (isKnown(cart)) dispatch(wishForCart(placeId, { kind: 'read', shouldFetchAddress: true }));
};
