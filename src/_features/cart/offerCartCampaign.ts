import { userHasSeenNewCartListModal } from '@/services/storage';
import type { AppThunk } from '@/store';
import { EGG_LIKE_DISLIKE_TYPES } from '@/store/actionTypes';
import { selectSignedInUsuario } from '@/store/selectors';

/** Brings up the question that a campaign keeps for whoever opens a cart and knows the list of carts. */
export const offerCartCampaign = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const usuario = selectSignedInUsuario(getState());
  if (!usuario) return;
  const knowsList = await userHasSeenNewCartListModal.get(usuario._id).catch(() => null);
  if (!knowsList || !getState().eggLikeDislike.showWhenOpenLittleCart) return;
  dispatch({ type: EGG_LIKE_DISLIKE_TYPES.SET_IS_LIKE_DISLIKE_MODAL_IS_VISIBLE, payload: true });
  dispatch({ type: EGG_LIKE_DISLIKE_TYPES.SET_SHOW_WHEN_OPEN_LITTLE_CART, payload: false });
};
