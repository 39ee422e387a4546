import type { Id } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import type { AppThunk } from '@/store';
import { AUTH_ACTIONS } from '../../actionTypes';

/** The dialog that asks a guest to sign in; with `analytics`, what the guest wanted to buy is recorded. */
export const setIsLoginToPurchaseModalVisible =
  ({ isVisible, analytics }: { isVisible: boolean; analytics?: { productId: Id } }): AppThunk =>
  (dispatch, getState) => {
    dispatch({
      type: AUTH_ACTIONS.SET_IS_LOGIN_TO_PURCHASE_MODAL_VISIBLE,
      payload: { isLoginToPurchaseModalVisible: isVisible },
    });
    if (!analytics) return;
    const { places, location } = getState();
    AnalyticsAdapter.registerEventOnDatabase('VISITANTE_ADD_PRODUTO', {
      placeId: places.place?._id ?? null,
      municipioId: location.destinoEntrega?.municipio?._id,
      produtoId: analytics.productId,
    });
  };
