import type { DeliveryAddress } from '@/records';
import { localStorageItems } from '@/services/storage';
import type { AppThunk } from '@/store';
import { getEggCampaings } from '@/store/actions/eggActions';
import { emailModalMustBeShown } from '@/store/actions/navActions';
import { selectSignedInUsuario } from '@/store/selectors';

/** What the home list will ask of a signed-in person: their e-mail address, once, or else the next campaign's questions. */
export const offerEngagement =
  (address: DeliveryAddress): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const usuario = selectSignedInUsuario(getState());
    if (!usuario) return;
    if (!usuario.email) {
      const hasSeenQuestion = await localStorageItems.userHasSeenEmailModal.get(usuario._id).catch(() => null);
      dispatch(emailModalMustBeShown(!hasSeenQuestion));
      if (!hasSeenQuestion) return;
    }
    dispatch(getEggCampaings(address));
  };
