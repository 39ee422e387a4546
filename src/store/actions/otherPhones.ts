import { refreshPersonal, whenOnline } from '@/services/cache';
import { latestOnly } from '@/services/latest';
import { Routes } from '@/services/navigation/routes';
import type { AppThunk } from '@/store';
import { selectPlaceCart, selectSignedInUsuario } from '../selectors';
import { isKnown } from '../slices/placeCart';
import { followUsuario } from './auth/refresh';
import { followLostCart } from './cart/lostCart';
import { wishForCart } from './cart/queue';
import { loadAvailableBalance } from './cashbackActions';
import { followCoupons } from './couponActions';
import { followSavedAddress } from './location/savedAddress';
import { fetchCountPedidosCorrentes } from './orderActions';

const looks = latestOnly();

/**
 * The person looks at the app again, and may have used their account on another phone meanwhile: what the app keeps of it is
 * read anew. Nobody waits for that: it waits for a network itself, and what can't be read stays.
 */
export const catchUpWithOtherPhones = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const look = looks.begin();
  await whenOnline();
  const { nav, notification, places } = getState();
  const usuario = selectSignedInUsuario(getState());
  const { finalizingScreen, carrinhoFinalizandoResult } = notification;
  const hasFailed = finalizingScreen === 'FINALIZACAO_CARRINHO' && carrinhoFinalizandoResult === false;
  // What an order on its way was confirmed with stays as it is until the order is placed. One that has failed may stand by now.
  if (!look.isCurrent() || !usuario || (finalizingScreen !== '' && !hasFailed)) return;
  refreshPersonal();
  dispatch(followUsuario());
  dispatch(followSavedAddress());
  dispatch(fetchCountPedidosCorrentes());
  if (usuario.cashbackAtivo) dispatch(loadAvailableBalance()).catch(() => {});
  const { openCartPlaceId: placeId = '' } = places;
  const cart = selectPlaceCart(placeId)(getState());
  if (nav.screenAtual?.routeName === Routes.carrinhoLista) {
    dispatch(followLostCart(placeId));
    // A cart that somebody has before them stays as they read it, with its coupon: the look before the order tells what has
    // changed, where new prices would come in silence.
    if (cart.status === 'ready' && cart.cart?.quantidadeProdutos) return;
  }
  dispatch(followCoupons());
  if (isKnown(cart)) dispatch(wishForCart(placeId, { kind: 'read', shouldFetchAddress: true }));
};
