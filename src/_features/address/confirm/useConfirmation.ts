import type { DeliveryAddress } from '@/records';
import { returnTo, useScreenNavigation } from '@/services/navigation';
import type { AddressFlow } from '@/services/navigation/routeParams';
import { Routes } from '@/services/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { fetchEnderecosEntrega, setDestinoEntrega } from '@/store/actions/locationActions';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import { usePostSaveAddress } from '../queries/savedAddresses';

/** Takes the confirmed address to where it was wanted. A guest's stays on the phone, all others are saved first. */
export function useConfirmation({ fallbackRoute = Routes.placeLista, callbackOnChangeAddress }: AddressFlow) {
  const navigation = useScreenNavigation();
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
      if (navigation.isFocused()) returnTo(fallbackRoute);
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
    returnTo(fallbackRoute);
  };
  return { confirm, isSaving };
}
