import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { Button, KeyboardFrame, PageWrapper, Text, TextField } from '@/_components';
import { CODE_UNDER_WAY } from '@/_features/login/queries/phoneCodes';
import { colors, normalizeWidPx, PAGE_EDGE, tipografy, touchHeight } from '@/config/theme';
import { normalizeNumeroCelular, removeNoNumeric } from '@/helpers';
import { keyboard } from '@/platform/keyboard';
import type { ApiResponse } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { useSending } from '@/services/hooks';
import { useRouteParams, useScreenNavigation } from '@/services/navigation';
import { ROOT_ROUTES, Routes } from '@/services/navigation/routes';
import { Requests } from '@/services/requests';
import { useAppDispatch, useAppSelector } from '@/store';
import { failureText, sendError } from '@/store/actions/errorActions';
import { selectSignedInUsuario } from '@/store/selectors';
import { BottomButton } from '../BottomButton';
import { checkNewNumber, NOT_SENT, refusalText, type TypedNumber } from './newPhoneNumber';

const FOCUS_DELAY = 500;

const NOTHING_TYPED: TypedNumber = { phoneNumber: '', errorMsg: '', isValid: false };

/** Takes the new number, to which the server then sends a code. */
export function InsertNewPhoneNumber() {
  const dispatch = useAppDispatch();
  const ownId = useAppSelector(selectSignedInUsuario)?._id;
  const { usuarioId = ownId } = useRouteParams(Routes.insertNewPhoneNumber);
  const currentNumber = useAppSelector(({ auth }) => auth.usuarioCellphone);
  const navigation = useScreenNavigation();
  const field = useRef<TextInputInstance>(null);
  const [typed, setTyped] = useState(NOTHING_TYPED);
  const { isSending, send } = useSending();
  const { phoneNumber, errorMsg, isValid } = typed;

  useEffect(() => {
    AnalyticsAdapter.registerScreenView('InsertNewPhoneNumber');
    const timer = setTimeout(() => field.current?.focus(), FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, []);

  const typeCode = () => {
    setTyped(NOTHING_TYPED);
    const params = { numeroCelular: removeNoNumeric(phoneNumber), isUpdatingNumber: true };
    navigation.navigate(ROOT_ROUTES.PHONE_CHANGE_CODE, { screen: Routes.insertPhoneCode, params });
  };

  const sendPhoneNumberRequest = async () => {
    if (!usuarioId) return;
    const numeroComDdi = normalizeNumeroCelular(phoneNumber);
    let response: ApiResponse | undefined;
    try {
      response = await Requests.updateNumber(numeroComDdi, usuarioId);
      if (!response.r) {
        setTyped({ ...typed, errorMsg: refusalText(response.errors, phoneNumber) });
        return;
      }
      typeCode();
    } catch (failure) {
      setTyped({ ...typed, errorMsg: NOT_SENT });
      const report = JSON.stringify({ numeroComDdi, response });
      dispatch(sendError(`InsertPhoneModal.sendPhoneNumberRequest(). ${failureText(failure)}${report}`, 28));
    }
  };

  const sendPhoneNumber = () => {
    keyboard.dismiss();
    setTyped({ ...typed, errorMsg: '' });
    send(sendPhoneNumberRequest);
  };

  return (
    <KeyboardFrame style={styles.page}>
      <PageWrapper barTitle="Mudar Número" capitalizeBarTitle={false} chevronDirection="left">
        <View onStartShouldSetResponder={() => true} onResponderRelease={keyboard.dismiss} style={styles.form}>
          <Text look="label">Número novo</Text>
          <View style={[styles.box, { borderColor: borderOf(typed) }]}>
            <Text size="sizeMiddleBig">🇧🇷</Text>
            <TextField
              ref={field}
              aria-label="Número novo"
              placeholder="(00) 00000-0000"
              placeholderTextColor={colors.defaultGray20}
              keyboardType="numeric"
              editable={!isSending}
              value={phoneNumber}
              onChangeText={(text) => setTyped(checkNewNumber(text, currentNumber))}
              style={styles.field}
            />
          </View>
          <Text look="small" color="newBrandRed" accessibilityLiveRegion="polite" numberOfLines={2}>
            {errorMsg}
          </Text>
          {/* An earlier request has sent the code, and nothing else leads to the screen where it is typed. */}
          {errorMsg === CODE_UNDER_WAY && (
            <Button colorScheme="transparentPurple" textOne="digitar o código" onPress={typeCode} />
          )}
        </View>
        <BottomButton text="Continuar" disabled={!isValid} loading={isSending} onPress={sendPhoneNumber} />
      </PageWrapper>
    </KeyboardFrame>
  );
}

function borderOf({ errorMsg, isValid }: TypedNumber): string {
  if (errorMsg) return colors.newBrandRed;
  return isValid ? colors.newBrandGreen : colors.defaultGray40;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  form: { flex: 1, gap: normalizeWidPx(8), padding: PAGE_EDGE },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(8),
    paddingHorizontal: normalizeWidPx(12),
    borderWidth: 1,
    borderRadius: normalizeWidPx(10),
  },
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: touchHeight(48),
    color: colors.defaultGray70,
    fontFamily: tipografy.fontFamilies.montserratMedium,
    fontSize: tipografy.sizeTitle01,
  },
});
