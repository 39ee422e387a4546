import type { DeliveryAddress } from '@/records';
import { usePressGuard } from '@/services/hooks';
import { useScreenNavigation } from '@/services/navigation';
import type { AddressFlow } from '@/services/navigation/routeParams';
import { ADDRESSES_STACK_ROUTES, Routes } from '@/services/navigation/routes';
import { localStorageItems } from '@/services/storage';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/store';
import { getEggCampaings } from '@/store/actions/eggActions';
import { setDestinoEntrega } from '@/store/actions/locationActions';
import { emailModalMustBeShown } from '@/store/actions/navActions';
import { selectSignedInUsuario } from '@/store/selectors';
import { isUsableAddress } from '../helpers/validation';
import { usePostSelectAddressAnalytic } from '../queries/savedAddresses';

/** A complete address becomes the current one; any other is completed in the form first. */
export function useAddressChoice(flow: AddressFlow) {
  const navigation = useScreenNavigation();
  const dispatch = useAppDispatch();
  const userId = useAppSelector(selectSignedInUsuario)?._id;
  const { mutate: recordChoice } = usePostSelectAddressAnalytic();
  const isRepeated = usePressGuard(600);

  const editAddress = (address: DeliveryAddress) =>
    navigation.navigate(ADDRESSES_STACK_ROUTES.ADDRESS_FORM, { address, ...flow });

  const chooseAddress = async (address: DeliveryAddress) => {
    if (!isUsableAddress(address)) {
      editAddress(address);
      return;
    }
    if (isRepeated(address._id ?? '')) return;
    // Before the address changes, since the campaign is looked up for the city of the old one.
    await dispatch(offerEngagement(address));
    dispatch(setDestinoEntrega(address)).catch(() => {
      // The address is set; what failed is its record on the server.
    });
    if (userId) recordChoice({ address, userId });
    navigation.returnTo(flow.fallbackRoute ?? Routes.placeLista);
  };

  return { chooseAddress, editAddress };
}

/** Has the home list ask a signed-in person for their e-mail address, once, or else the next campaign's questions. */
const offerEngagement =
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
