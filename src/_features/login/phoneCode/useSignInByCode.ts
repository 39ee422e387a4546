import { useRef, useState } from 'react';
import { colors } from '@/config/theme';
import type { Usuario } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { useScreenNavigation } from '@/services/navigation';
import { type AppThunk, useAppDispatch } from '@/store';
import { setClientsToken } from '@/store/actions/auth/clientHeaders';
import { ensureVisitanteToken, setTokenChecked, setUsuario } from '@/store/actions/authActions';
import { getCarrinho } from '@/store/actions/cartActions';
import { replaceDestinoEntrega } from '@/store/actions/locationActions';
import { setSafeAreaColor } from '@/store/actions/navActions';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import { fetchCountPedidosCorrentes } from '@/store/actions/orderActions';
import { selectDeliveryAddress, selectSignedInUsuario } from '@/store/selectors';
import { usePostLoginUser } from '../queries/phoneCodes';
import type { CodeOutcomes } from './useCodeCheck';

type SignInByCode = {
  phoneNumber: string;
  isLoginToCompletePurchase: boolean;
  outcomes: CodeOutcomes;
};

export function useSignInByCode({ phoneNumber, isLoginToCompletePurchase, outcomes }: SignInByCode) {
  const dispatch = useAppDispatch();
  const navigation = useScreenNavigation();
  const isSignedIn = useRef(false);
  const [isAdopting, setIsAdopting] = useState(false);

  const adopt = async (usuario: Usuario) => {
    setIsAdopting(true);
    setClientsToken(usuario.token);
    // For a person who came by a coupon link this also waits for their coupons.
    await dispatch(setUsuario(usuario, true));
    dispatch(setTokenChecked());
    const isReady = isLoginToCompletePurchase && (await dispatch(handleLoginToCompletePurchase()));
    setIsAdopting(false);
    if (isReady) navigation.goBack();
  };

  // Two checks of the same code may be under way. The first good answer signs the person in, and a later failure
  // changes nothing.
  const { mutate, isPending } = usePostLoginUser({
    onSuccess(usuario) {
      if (isSignedIn.current) return;
      dispatch(setSafeAreaColor(colors.newBrand));
      AnalyticsAdapter.trackEvent('Auth Step Completed', { step: 'SMS verification' });
      if (!usuario?.token) {
        outcomes.onEmpty();
        return;
      }
      isSignedIn.current = true;
      outcomes.onAccepted();
      adopt(usuario);
    },
    onError(failure, { loginCode }) {
      if (!isSignedIn.current) outcomes.onRejected(failure, 'incorreto', loginCode);
    },
  });

  const signIn = async (loginCode: string) => {
    const visitorToken = await dispatch(ensureVisitanteToken());
    if (!visitorToken) {
      outcomes.onEmpty();
      return;
    }
    mutate({ acceptedPrivacyPolicy: true, loginCode, phoneNumber: `55${phoneNumber}`, visitorToken });
  };

  return { signIn, isSigningIn: isPending || isAdopting };
}

/**
 * After a guest signed in to buy, their address becomes one of the person's, and the open place shows the person's own cart.
 * Resolves to whether the purchase can go on.
 */
const handleLoginToCompletePurchase = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const address = selectDeliveryAddress(getState());
  const placeId = getState().places.place?._id;
  try {
    if (address) {
      // Loaded here, since the address screens come along with this request: most sign-ins need neither.
      const { postSaveAddress } = await import('@/_features/address/queries/savedAddresses');
      const saved = await postSaveAddress(address, selectSignedInUsuario(getState())?._id ?? '');
      dispatch(replaceDestinoEntrega(address, saved));
    }
    return true;
  } catch {
    dispatch(showGeneralErrorModal('Um erro inesperado ocorreu. Por favor, tente novamente mais tarde.'));
    return false;
  } finally {
    dispatch(getCarrinho(placeId));
    // The home loads this count only when it opens, and it has long been open.
    dispatch(fetchCountPedidosCorrentes());
  }
};
