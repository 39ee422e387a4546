import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { backKey } from '@/platform/backKey';
import { tracking } from '@/platform/tracking';
import { AnalyticsAdapter } from '@/services/analytics';
import { LOGIN_STACK_ROUTES } from '@/services/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import {
  checkVisitanteToken,
  enterAsGuest as enterApp,
  setClearGuestAuth,
  setIsLoginToPurchaseModalVisible,
} from '@/store/actions/authActions';
import { desvincularOneSignal } from '@/store/actions/systemActions';
import { useScreenBackKey } from '../useScreenBackKey';
import { InsertPhone } from './InsertPhone';
import { SignInOptions } from './SignInOptions';

type SignInProps = {
  /** Called when the phone entry opens and closes. */
  onChangeInsertingNumber?: (isInserting: boolean) => void;
  /** A guest signs in because of what they want to buy. */
  isLoginToCompletePurchase?: boolean;
};

export function SignIn({ onChangeInsertingNumber, isLoginToCompletePurchase = false }: SignInProps) {
  const dispatch = useAppDispatch();
  const [isInsertingNumber, setIsInsertingNumber] = useState(false);
  // A guest who has chosen to enter gets in as soon as there is a token.
  const isWaitingToEnter = useAppSelector(({ auth }) => auth.visitanteLogado && !auth.visitante);
  const isTokenUnderWay = useAppSelector(({ auth }) => auth.loadingVisitanteToken);

  // The sign-in screen has nothing behind it, so there the back key leaves the app.
  const isOnSignInScreen = useRoute().name === LOGIN_STACK_ROUTES.LOGIN_SCREEN;
  useScreenBackKey(() => {
    if (isOnSignInScreen) backKey.exitApp();
    return isOnSignInScreen;
  });

  useEffect(() => {
    dispatch(checkVisitanteToken());
    dispatch(desvincularOneSignal());
    AnalyticsAdapter.registerScreenView('NewLoginScreen');
    tracking.requestPermission().catch(() => {
      // Without an answer nothing is tracked.
    });
  }, [dispatch]);

  const showPhoneEntry = (isShown: boolean) => {
    setIsInsertingNumber(isShown);
    onChangeInsertingNumber?.(isShown);
  };

  const handleLoginPress = () => {
    // Signing in needs a guest's token as well. Somebody who had chosen to enter as a guest would get in with it.
    if (isWaitingToEnter) dispatch(setClearGuestAuth());
    showPhoneEntry(true);
    if (isLoginToCompletePurchase) AnalyticsAdapter.registerEventOnDatabase('VISITANTE_ENTRAR_COM_TELEFONE');
  };

  const enterAsGuest = () => {
    if (!isLoginToCompletePurchase) {
      dispatch(enterApp());
      return;
    }
    AnalyticsAdapter.registerEventOnDatabase('VISITANTE_QUERO_ME_CADASTRAR_DEPOIS');
    dispatch(setIsLoginToPurchaseModalVisible({ isVisible: false }));
  };

  return isInsertingNumber ? (
    <InsertPhone isLoginToCompletePurchase={isLoginToCompletePurchase} onGoBack={() => showPhoneEntry(false)} />
  ) : (
    <SignInOptions
      isLoginToCompletePurchase={isLoginToCompletePurchase}
      isEntering={isWaitingToEnter && isTokenUnderWay}
      onPhonePress={handleLoginPress}
      onLaterPress={enterAsGuest}
    />
  );
}
