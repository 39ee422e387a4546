import type { AppThunk } from '@/store';
import { getCarrinho } from '@/store/actions/cartActions';
import { setDestinoEntrega } from '@/store/actions/locationActions';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import { fetchCountPedidosCorrentes } from '@/store/actions/orderActions';
import { selectDeliveryAddress } from '@/store/selectors';

/**
 * After a guest signed in to buy, their address becomes one of the person's, and the open place shows the person's own cart.
 * Resolves to whether the purchase can go on.
 */
export const goOnWithPurchase = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const address = selectDeliveryAddress(getState());
  const placeId = getState().places.place?._id;
  try {
    if (address) {
      // The address screens come along with their request: whoever only signs in does not load them.
      const { postSaveAddress } = await import('@/_features/address/queries/savedAddresses');
      const saved = await postSaveAddress(address);
      dispatch(setDestinoEntrega(saved)).catch(() => {
        // What it tells the server is only statistics.
      });
    }
    return true;
  } catch {
    dispatch(showGeneralErrorModal('Um erro inesperado ocorreu. Por favor, tente novamente mais tarde.'));
    return false;
  } finally {
    dispatch(getCarrinho(placeId));
    // The home, which else asks for it, has long been open.
    dispatch(fetchCountPedidosCorrentes());
  }
};
