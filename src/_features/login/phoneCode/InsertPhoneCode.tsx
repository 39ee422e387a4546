import { useEffect, useRef, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, type TextInputInstance, View } from 'react-native';
import { BackArrow, Icon, Input, Loader, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import { phoneLabel } from '@/helpers';
import { checkIfIphoneModelIsIphoneXOrGreater } from '@/helpers/iphoneModel';
import { device } from '@/platform/device';
import { keyboard } from '@/platform/keyboard';
import { settings } from '@/platform/settings';
import { AnalyticsAdapter, logFirebaseEvent } from '@/services/analytics';
import { useRouteParams, useScreenNavigation } from '@/services/navigation';
import { ROOT_ROUTES, Routes } from '@/services/navigation/routes';
import { localStorageItems } from '@/services/storage';
import { useAppDispatch, useAppSelector } from '@/store';
import { setSafeAreaColor } from '@/store/actions/navActions';
import { selectSignedInUsuario } from '@/store/selectors';
import { GoToWhatsappModal } from './GoToWhatsappModal';
import { ResendOptions } from './ResendOptions';
import { useCodeCheck } from './useCodeCheck';
import { useNumberChange } from './useNumberChange';
import { useResendCode } from './useResendCode';
import { useSignInByCode } from './useSignInByCode';

const FOCUS_DELAY = 500;

export function InsertPhoneCode() {
  const dispatch = useAppDispatch();
  const navigation = useScreenNavigation();
  const { numeroCelular, isLoginToCompletePurchase = false, isUpdatingNumber } = useRouteParams(Routes.InsertPhoneCode);
  const userId = useAppSelector(selectSignedInUsuario)?._id;
  const changingUserId = isUpdatingNumber ? userId : undefined;
  const phoneNumber = usePhoneNumber(numeroCelular);
  const field = useRef<TextInputInstance>(null);
  const hasWhatsapp = Boolean(settings.SUPPORT_WHATSAPP_NUMBER);
  const [isWhatsappShown, setIsWhatsappShown] = useState(false);

  /** Leads back to where the number change began. */
  const openMenuScreen = (screen: 'usuarioMenu' | 'insertNewPhoneNumber') =>
    navigation.navigate(ROOT_ROUTES.MAIN, {
      screen: Routes.tabMainFlow,
      params: { screen: Routes.usuarioFlow, params: { screen } },
    });
  const focusField = () => field.current?.focus();
  const { outcomes, ...check } = useCodeCheck(focusField);
  const resend = useResendCode(phoneNumber, changingUserId);
  const { signIn, isSigningIn } = useSignInByCode({
    phoneNumber,
    isLoginToCompletePurchase,
    outcomes,
  });
  const { changeNumber, isChangingNumber } = useNumberChange({
    phoneNumber,
    outcomes,
    onChanged: () => openMenuScreen(Routes.usuarioMenu),
  });
  const isBusy = isSigningIn || isChangingNumber || resend.isResending;

  useEffect(() => {
    const timer = setTimeout(focusField, FOCUS_DELAY);
    dispatch(setSafeAreaColor(colors.white));
    AnalyticsAdapter.registerScreenView('InsertPhoneCode');
    AnalyticsAdapter.trackEvent('Auth Step Viewed', { step: 'SMS verification' });
    logFirebaseEvent('login', { step: '3' });
    return () => clearTimeout(timer);
  }, []);

  const updatePhoneCode = (text: string) => {
    const code = check.typeCode(text);
    if (!code) {
      resend.clearResendError();
      return;
    }
    if (check.hasTriedTooOften()) {
      navigation.goBack();
      return;
    }
    check.startCheck();
    if (changingUserId) changeNumber({ code, userId: changingUserId });
    else signIn(code);
  };

  const handleGoBack = () => {
    if (changingUserId) {
      openMenuScreen(Routes.insertNewPhoneNumber);
      return;
    }
    navigation.goBack();
    dispatch(setSafeAreaColor(colors.defaultGray70));
  };

  return (
    <View onStartShouldSetResponder={() => true} onResponderRelease={keyboard.dismiss} style={styles.screen}>
      <CodeScreenBar
        onBack={handleGoBack}
        onClose={changingUserId ? () => openMenuScreen(Routes.usuarioMenu) : undefined}
      />
      <Text look="title" accessibilityRole="header" style={styles.title}>
        Confirme o código
      </Text>
      <Text style={styles.text}>
        {'Enviamos um código via SMS para \no número '}
        <Text face="montserratSemiBold">{phoneLabel(phoneNumber)}</Text>
      </Text>
      <Text
        face="montserratMedium"
        accessibilityLiveRegion="polite"
        style={[styles.message, { color: check.stateColor }]}
      >
        {isBusy ? '' : check.message}
      </Text>
      <Input
        ref={field}
        aria-label="Código"
        placeholder="0 0 0 0"
        autoFocus
        autoComplete="one-time-code"
        keyboardType="numeric"
        maxLength={8}
        editable={!check.isAccepted}
        value={check.code}
        onChangeText={updatePhoneCode}
        error={resend.resendError}
        contentContainerStyle={styles.field}
        style={[styles.code, { borderColor: check.stateColor }]}
      />
      <KeyboardAvoidingView
        enabled={device.os === 'ios'}
        behavior="position"
        keyboardVerticalOffset={checkIfIphoneModelIsIphoneXOrGreater() ? 44 : 20}
      >
        {isBusy ? (
          <Loader size="small" style={styles.loader} />
        ) : (
          !check.isAccepted && (
            <ResendOptions
              secondsLeft={resend.secondsLeft}
              wasAsked={resend.wasAsked}
              isCodeSent={resend.isCodeSent}
              onSmsPress={() => {
                check.clearCheck();
                resend.requestReenviarCodigo();
              }}
              onWhatsappPress={hasWhatsapp && !changingUserId ? () => setIsWhatsappShown(true) : undefined}
            />
          )
        )}
      </KeyboardAvoidingView>
      <GoToWhatsappModal isVisible={isWhatsappShown} onClose={() => setIsWhatsappShown(false)} />
    </View>
  );
}

const { montserratBold } = tipografy.fontFamilies;

type CodeScreenBarProps = {
  onBack: () => void;
  /** Without it there is no cross. */
  onClose?: () => void;
};

const CodeScreenBar = ({ onBack, onClose }: CodeScreenBarProps) => (
  <View style={styles.bar}>
    <BackArrow size={normalizeWidPx(22)} onPress={onBack} />
    {onClose && (
      <Touchable aria-label="Fechar" onPress={onClose} style={styles.button}>
        <Icon name="close" size={normalizeWidPx(24)} color={colors.brand20} />
      </Touchable>
    )}
  </View>
);

/** The number that the code went to: the one that the screen was opened with, else the one that the phone remembers. */
function usePhoneNumber(given: string | undefined): string {
  const [stored, setStored] = useState('');
  useEffect(() => {
    if (given) return;
    localStorageItems.numeroCelular.get().then(
      (phone) => setStored(phone ?? ''),
      () => {},
    );
  }, [given]);
  return given ?? stored;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  title: {
    marginTop: normalizeWidPx(24),
    textAlign: 'center',
  },
  text: {
    marginTop: normalizeWidPx(12),
    textAlign: 'center',
    lineHeight: tipografy.sizeSubTitle * 1.5,
  },
  // Keeps its line while it is empty, so that nothing below it moves.
  message: {
    minHeight: normalizeWidPx(20),
    marginTop: normalizeWidPx(28),
    marginBottom: normalizeWidPx(8),
    textAlign: 'center',
  },
  field: { alignItems: 'center' },
  code: {
    width: normalizeWidPx(106),
    height: normalizeWidPx(44),
    padding: 0,
    textAlign: 'center',
    color: colors.newBrand,
    fontFamily: montserratBold,
    fontSize: tipografy.sizeBig,
  },
  loader: { minHeight: normalizeWidPx(48) },
  bar: { flexDirection: 'row', justifyContent: 'space-between', padding: normalizeWidPx(4) },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
