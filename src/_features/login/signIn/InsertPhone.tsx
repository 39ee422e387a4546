/*
 * Takes a mobile number and the consent to the terms, then has a sign-in code sent. The field's
 * raw text is the only copy of the number that is kept; mask, digits and validity are derived from
 * it at each render. On submit the consent is checked before the digits go to useCodeRequest,
 * which gets the guest's token, sends the request and opens the code screen.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackArrow, Button, Icon, Input, Text } from '@/_components';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import { removeNoNumeric } from '@/helpers';
import { keyboard } from '@/platform/keyboard';
import { AnalyticsAdapter, logFirebaseEvent } from '@/services/analytics';
import { useAppDispatch } from '@/store';
import { checkVisitanteToken } from '@/store/actions/authActions';
import { panelTexts } from './panelTexts';
import { isMobileNumber, maskPhoneNumber, PHONE_PATTERN, phoneNumberError } from './phoneNumber';
import { TermsAgreement } from './TermsAgreement';
import { useCodeRequest } from './useCodeRequest';

type InsertPhoneProps = {
  /**
   * When true, the back arrow is left out, so onGoBack is not called.
   */
  isLoginToCompletePurchase: boolean;
  onGoBack: () => void;
};

const PHONE_STEP = 'Login with your phone number';
const TERMS_STEP = 'Accept privacy policy';
/**
 * Milliseconds without a change before the typed text is recorded.
 */
const TYPING_PAUSE = 1000;

/**
 * The number and the terms lie on one panel, so both steps count as viewed together, once per
 * mount.
 */
function useEntryAnalytics(): void {
  useEffect(() => {
    AnalyticsAdapter.registerScreenView('InsertPhoneModal');
    AnalyticsAdapter.trackEvent('Auth Step Viewed', { step: PHONE_STEP });
    AnalyticsAdapter.trackEvent('Auth Step Viewed', { step: TERMS_STEP });
    logFirebaseEvent('login', { step: '2' });
  }, []);
}

/** Records what was typed once the person pauses. */
function useTypingAnalytics(typed: string | undefined): void {
  useEffect(() => {
    if (typed === undefined) return;
    const timer = setTimeout(() => {
      const context = { traits: { phone: typed } };
      AnalyticsAdapter.trackEvent('Profile Information Inputed', { location: 'login', input: 'phone number', context });
    }, TYPING_PAUSE);
    // A further change or leaving the panel cancels the pending record. Two changes 400 ms apart
    // give one event, with the later text.
    return () => clearTimeout(timer);
  }, [typed]);
}

/**
 * SignIn mounts this only while the phone entry is open, so going back forgets both number and
 * consent.
 */
export function InsertPhone({ isLoginToCompletePurchase, onGoBack }: InsertPhoneProps) {
  const dispatch = useAppDispatch();
  // Undefined means untouched, which keeps the analytics quiet; an emptied field is '' and does
  // get recorded.
  const [typed, setTyped] = useState<string>();
  const [hasAccepted, setHasAccepted] = useState(false);
  const [termsMessage, setTermsMessage] = useState('');
  // typeEarlierCode exists only after the failure that says a code is under way. It opens the code
  // screen for the number of that request, not for what the field holds now.
  const { requestCode, isRequesting, failureText, typeEarlierCode } = useCodeRequest(isLoginToCompletePurchase);

  // requestCode awaits ensureVisitanteToken itself, so submit need not wait for this to finish.
  useEffect(() => {
    dispatch(checkVisitanteToken());
  }, [dispatch]);
  useEntryAnalytics();
  useTypingAnalytics(typed);

  // Digits are read back from the masked text, so a country code is already gone: "+55 71
  // 90000-0001" becomes "(71) 9 0000-0001" and then "71900000001".
  const phone = maskPhoneNumber(typed ?? '');
  const digits = removeNoNumeric(phone);
  const isFull = phone.length === PHONE_PATTERN.length;

  const handleToggleTerms = () => {
    setHasAccepted(!hasAccepted);
    setTermsMessage('');
    // hasAccepted still holds the value from before the toggle, so the event is sent on ticking
    // and not on unticking.
    if (!hasAccepted) AnalyticsAdapter.trackEvent('Auth Step Completed', { step: TERMS_STEP, answer: 'Accepted' });
  };

  const submit = () => {
    // Covers the wait for the token as well as the request itself, so a second press does not ask
    // for another code.
    if (isRequesting) return;
    keyboard.dismiss();
    // The button is enabled by the number alone, so a press without consent gets here and is
    // answered with the reason.
    if (!hasAccepted) {
      setTermsMessage('Você precisa concordar com os termos e políticas para continuar');
      return;
    }
    // Sent before the outcome is known: it tells of a valid submit, not of a code that was sent.
    AnalyticsAdapter.trackEvent('Auth Step Completed', { step: PHONE_STEP, answer: digits });
    // Goes without "55", which requestCode adds: "71900000001" is sent as "5571900000001".
    requestCode(digits);
  };

  const { title, subtitle } = panelTexts(isLoginToCompletePurchase);
  return (
    <View
      // A touch beside the controls closes the keyboard, also where the panel lies in a dialog.
      onStartShouldSetResponder={() => true}
      onResponderRelease={keyboard.dismiss}
    >
      {!isLoginToCompletePurchase && <BackArrow onPress={onGoBack} style={styles.back} />}
      <Text look="title" accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <Text face="montserratMedium" color="newBrand" style={styles.subtitle}>
        {subtitle}
      </Text>
      <Input
        label="entre com seu telefone"
        placeholder={PHONE_PATTERN}
        autoFocus
        autoComplete="tel"
        textContentType="telephoneNumber"
        keyboardType="numeric"
        // A number that the phone fills in may come with its country code.
        maxLength={isFull ? PHONE_PATTERN.length : undefined}
        value={phone}
        onChangeText={setTyped}
        error={phoneNumberError(digits)}
        contentContainerStyle={styles.field}
        labelStyle={styles.label}
        style={styles.phone}
      />
      {[termsMessage, failureText].filter(Boolean).map((text) => (
        <Text
          look="label"
          color="feedbackErrorMedium"
          key={text}
          accessibilityLiveRegion="polite"
          style={styles.message}
        >
          {text}
        </Text>
      ))}
      {typeEarlierCode && (
        <Button colorScheme="transparentPurple" textOne="digitar o código" onPress={typeEarlierCode} />
      )}
      <TermsAgreement hasAccepted={hasAccepted} handleToggleTerms={handleToggleTerms} />
      <Button
        textOne="Enviar código por SMS"
        leftIcon={<Icon name="mail-outline" size={normalizeWidPx(20)} color={colors.white} />}
        disabled={!isMobileNumber(digits)}
        loading={isRequesting}
        onPress={submit}
      />
    </View>
  );
}

const { montserratBold } = tipografy.fontFamilies;

const styles = StyleSheet.create({
  back: {
    position: 'absolute',
    zIndex: 1,
    top: normalizeWidPx(-2),
    left: normalizeWidPx(-10),
  },
  title: {
    marginTop: normalizeWidPx(8),
    textAlign: 'center',
  },
  subtitle: {
    marginTop: normalizeWidPx(4),
    textAlign: 'center',
  },
  field: { alignItems: 'center', marginVertical: normalizeWidPx(20) },
  label: { textAlign: 'center' },
  phone: {
    alignSelf: 'stretch',
    textAlign: 'center',
    color: colors.newBrand,
    fontFamily: montserratBold,
    fontSize: tipografy.sizeExtraBig,
  },
  message: {
    marginBottom: normalizeWidPx(12),
    textAlign: 'center',
  },
});
