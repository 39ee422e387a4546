import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DarkClock, DialogWarning, Input, Loader, ModalWindow, Text } from '@/_components';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import { maskDigits, removeNoNumeric } from '@/helpers';
import { appState } from '@/platform/appState';
import { keyboard } from '@/platform/keyboard';
import { useSending } from '@/services/hooks';
import { isRequestFailure } from '@/services/http/client';
import { sendOnce } from '@/services/http/lostReply';
import { useRouteParams } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { Requests } from '@/services/requests';
import { useAppDispatch, useAppSelector } from '@/store';
import { logOut } from '@/store/actions/authActions';
import { sendError } from '@/store/actions/errorActions';
import { selectSignedInUsuario } from '@/store/selectors';
import { DeleteAccountButton } from './DeleteAccountButton';
import { DeleteAccountStep } from './DeleteAccountStep';
import { useExclusionCode } from './useExclusionCode';

const CODE_LENGTH = 4;
const MOST_REFUSALS = 10;

/** "(71) ***** - 0001": enough to know the phone by. */
const maskedNumber = (celular: string) => `(${celular.slice(2, 4)}) ***** - ${celular.slice(-4)}`;

/** The fourth digit of the code deletes the account. */
export function DeleteAccountCodeSmsScreen() {
  const dispatch = useAppDispatch();
  const { _id: usuarioId = '', token = '' } = useAppSelector(selectSignedInUsuario) ?? {};
  // The number in the person's record may still be the one that they signed in with.
  const celular = useAppSelector(({ auth }) => auth.usuarioCellphone);
  const { reasonForDeletion, typedReasonForDeletion = '' } = useRouteParams(Routes.deleteAccountSmsCode);
  const { secondsToResend, isResending, isResendConfirmed, failureText, handleResendCodePress } =
    useExclusionCode(celular);
  const [code, setCode] = useState('');
  const [errorText, setErrorText] = useState('');
  const [refusals, setRefusals] = useState(0);
  const [isDeleted, setIsDeleted] = useState(false);
  const { isSending: isDeleting, send } = useSending();
  const hasTriedTooOften = refusals === MOST_REFUSALS;
  const isOver = isDeleted || hasTriedTooOften;
  const leave = () => dispatch(logOut());

  // A person who leaves the app instead of closing the last dialog is signed out too.
  useEffect(() => {
    if (!isOver) return;
    const subscription = appState.addChangeListener(() => dispatch(logOut()));
    return () => subscription.remove();
  }, [isOver]);

  const deleteAccount = async (exclusionCode: string) => {
    try {
      const { r, errors } = await sendOnce(
        () =>
          Requests.deleteAccount({
            usuarioId,
            exclusionCode,
            exclusionMotivation: reasonForDeletion,
            exclusionMotivationOpenText: typedReasonForDeletion,
          }),
        () => isAccountGone(token),
      );
      if (r) {
        setIsDeleted(true);
        return;
      }
      setRefusals((count) => count + 1);
      setErrorText(errors?.join(', ') || 'Código inválido');
    } catch (failure) {
      setErrorText('Um erro inesperado ocorreu. Por favor, tente novamente.');
      const event = 'event: "DeleteAccountCodeSmsScreen.deleteAccount()" ';
      dispatch(sendError(`${event}\nmessage: ${(failure as Error).message}`, 68));
    }
  };

  const handleResendPress = () => {
    // The error was about the code that the new one replaces.
    setErrorText('');
    handleResendCodePress();
  };

  const handleExclusionCodeChange = (text: string) => {
    if (isDeleting || isOver) return;
    const digits = removeNoNumeric(text).slice(0, CODE_LENGTH);
    setCode(maskDigits('9 9 9 9', digits));
    if (digits === removeNoNumeric(code)) return;
    setErrorText('');
    if (digits.length === CODE_LENGTH) {
      keyboard.dismiss();
      send(() => deleteAccount(digits));
    }
  };

  return (
    <DeleteAccountStep
      step={3}
      title="Confirme o código"
      footer={
        <>
          <ResendStatus seconds={secondsToResend} isResendConfirmed={isResendConfirmed} />
          <DeleteAccountButton
            textOne="reenviar código"
            disabled={secondsToResend > 0}
            loading={isResending}
            onPress={handleResendPress}
          />
        </>
      }
    >
      <Text accessibilityLiveRegion="polite" color={failureText ? 'newBrandRed' : undefined}>
        {failureText ? 'Não conseguimos enviar' : 'Enviamos'} um código via SMS para o número{' '}
        <Text face="montserratSemiBold">{maskedNumber(celular)}</Text>
      </Text>
      <Text>{failureText || 'Por favor, confirme o código que enviamos para continuar com a exclusão de conta'}</Text>
      <Text face="montserratBold">{'Atenção, após inserção do código a sua\nconta será excluída imediatamente.'}</Text>
      <Input
        aria-label="Código"
        placeholder="0 0 0 0"
        keyboardType="numeric"
        autoComplete="one-time-code"
        value={code}
        onChangeText={handleExclusionCodeChange}
        error={errorText}
        style={styles.code}
      />
      <ModalWindow visible={isDeleting} animationType="fade" aria-label="Aguarde, por favor">
        <View style={styles.processing}>
          <DarkClock />
          <Loader style={styles.loader} />
          <Text look="title">Aguarde, por favor</Text>
          <Text style={styles.centered}>A sua solicitação de exclusão está sendo processada</Text>
        </View>
      </ModalWindow>
      <DialogWarning
        testID="logout-modal"
        visible={isDeleted}
        handleClose={leave}
        title="Conta excluída"
        description="Você será deslogado do app"
        primaryButton={{ textOne: 'Conta excluída', onPress: leave }}
      />
      <DialogWarning
        testID="logout-modal"
        visible={hasTriedTooOften}
        position="center"
        handleClose={leave}
        title="O limite de tentativas foi atingido."
        description="Você será redirecionado para a tela de login."
        primaryButton={{ textOne: 'Confirmar', onPress: leave }}
      />
    </DeleteAccountStep>
  );
}

/** The account is gone if its session, which was good a moment ago, no longer counts. */
async function isAccountGone(token: string): Promise<boolean> {
  const check = Requests.getUsuarioByToken(token, { isTokenCheck: true });
  return check.then(
    () => false,
    (refusal) => isRequestFailure(refusal) && refusal.response?.status === 401,
  );
}

function ResendStatus({ seconds, isResendConfirmed }: { seconds: number; isResendConfirmed: boolean }) {
  if (seconds < 1) return null;
  if (isResendConfirmed) {
    return (
      <Text look="small" color="success20" accessibilityLiveRegion="polite" style={styles.centered}>
        Código reenviado!
      </Text>
    );
  }
  return (
    <Text look="small" style={styles.centered}>
      {`Reenviar código em ${seconds} segundo${seconds === 1 ? '' : 's'}`}
    </Text>
  );
}

const styles = StyleSheet.create({
  centered: { textAlign: 'center' },
  code: { textAlign: 'center', fontFamily: tipografy.fontFamilies.montserratBold, fontSize: tipografy.sizeBig },
  processing: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(16),
    padding: normalizeWidPx(24),
    backgroundColor: colors.white,
  },
  loader: { flex: 0 },
});
