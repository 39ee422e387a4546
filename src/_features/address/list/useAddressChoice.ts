import type { DeliveryAddress } from '@/records';
import { returnTo, useScreenNavigation } from '@/services/navigation';
import type { AddressFlow } from '@/services/navigation/routeParams';
import { ADDRESSES_STACK_ROUTES, Routes } from '@/services/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { setDestinoEntrega } from '@/store/actions/locationActions';
import { selectSignedInUsuario } from '@/store/selectors';
import { isUsableAddress } from '../helpers/validation';
import { usePostSelectAddressAnalytic } from '../queries/savedAddresses';
import { offerEngagement } from './offerEngagement';

/** A complete address becomes the current one; any other is completed in the form first. */
export function useAddressChoice(flow: AddressFlow) {
  const navigation = useScreenNavigation();
  const dispatch = useAppDispatch();
  const userId = useAppSelector(selectSignedInUsuario)?._id;
  const { mutate: recordChoice } = usePostSelectAddressAnalytic();

  const editAddress = (address: DeliveryAddress) =>
    navigation.navigate(ADDRESSES_STACK_ROUTES.ADDRESS_FORM, { address, ...flow });

  const chooseAddress = async (address: DeliveryAddress) => {
    if (!isUsableAddress(address)) {
      editAddress(address);
      return;
    }
    // The campaign is still looked up for the city of the former address.
    await dispatch(offerEngagement(address));
    dispatch(setDestinoEntrega(address)).catch(() => {
      // The address is set; what failed is its record on the server.
    });
    if (userId) recordChoice({ address, userId });
    returnTo(flow.fallbackRoute ?? Routes.placeLista);
  };

  return { chooseAddress, editAddress };
}
