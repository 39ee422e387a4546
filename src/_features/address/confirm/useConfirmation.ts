import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { DeliveryAddress } from '@/records';
import { navigate } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { fetchEnderecosEntrega, setDestinoEntrega } from '@/store/actions/locationActions';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import { usePostSaveAddress } from '../queries/savedAddresses';
import type { AddressesStackParams, AddressFlow } from '../routeParams';

/** Takes the confirmed address to where it was wanted. A guest's stays on the phone, all others are saved first. */
export function useConfirmation({ fallbackRoute = Routes.placeLista, callbackOnChangeAddress }: AddressFlow) {
  const navigation = useNavigation<NavigationProp<AddressesStackParams>>();
  const dispatch = useAppDispatch();
  const isGuest = useAppSelector(({ auth }) => auth.visitanteLogado);

  const handOver = (address: DeliveryAddress) => {
    if (callbackOnChangeAddress) callbackOnChangeAddress(address);
    else
      dispatch(setDestinoEntrega(address)).catch(() => {
        // The address is set; what failed is its record on the server.
      });
  };
  const { mutate: save, isPending: isSaving } = usePostSaveAddress({
    onSuccess(saved) {
      handOver(saved);
      dispatch(fetchEnderecosEntrega());
      // Whoever went back meanwhile stays where they are.
      if (navigation.isFocused()) navigate(fallbackRoute);
    },
    onError() {
      dispatch(showGeneralErrorModal('Um erro inesperado ocorreu. Por favor, tente novamente mais tarde.'));
    },
  });

  const confirm = (address: DeliveryAddress) => {
    if (!isGuest) {
      save(address);
      return;
    }
    handOver(address);
    navigate(fallbackRoute);
  };
  return { confirm, isSaving };
}
