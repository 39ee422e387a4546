import { StyleSheet, Text, View } from 'react-native';
import { Icon, Touchable } from '@/_components';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';

type ResendOptionsProps = {
  /** While there are any, nothing can be asked for. */
  secondsLeft: number;
  /** A code was asked for: until the countdown starts again there is nothing to press. */
  wasAsked: boolean;
  isCodeSent: boolean;
  onSmsPress: () => void;
  /** Without it the code comes by SMS alone. */
  onWhatsappPress?: () => void;
};

export function ResendOptions({ secondsLeft, wasAsked, isCodeSent, onSmsPress, onWhatsappPress }: ResendOptionsProps) {
  if (wasAsked) return isCodeSent ? <Text style={styles.sent}>Código enviado via SMS</Text> : null;

  const isDisabled = secondsLeft > 0;
  const buttonColor = isDisabled ? colors.defaultGray20 : colors.newBrand;
  return (
    <View style={styles.block}>
      <Text style={styles.countdown}>
        {isDisabled ? `Reenviar em ${secondsLeft} ${secondsLeft === 1 ? 'segundo' : 'segundos'}` : ''}
      </Text>
      <Text style={[styles.question, isDisabled && styles.disabled]}>O código não chegou?</Text>
      <Touchable disabled={isDisabled} onPress={onSmsPress} style={styles.button}>
        <Icon name="mail-outline" size={normalizeWidPx(22)} color={buttonColor} />
        <Text style={[styles.buttonText, { color: buttonColor }]}>Reenviar via SMS</Text>
      </Touchable>
      {onWhatsappPress && (
        <Touchable disabled={isDisabled} onPress={onWhatsappPress} style={styles.button}>
          <Icon set="fontAwesome" name="whatsapp" size={normalizeWidPx(22)} color={buttonColor} />
          <Text style={[styles.buttonText, { color: buttonColor }]}>Reenviar via WhatsApp</Text>
        </Touchable>
      )}
    </View>
  );
}

const { montserratMedium, montserratSemiBold } = tipografy.fontFamilies;

const line = { textAlign: 'center', fontFamily: montserratMedium, fontSize: tipografy.sizeBody } as const;

const styles = StyleSheet.create({
  block: { alignItems: 'center' },
  countdown: { ...line, minHeight: normalizeWidPx(18), marginTop: normalizeWidPx(12), color: colors.defaultGray70 },
  question: { ...line, marginTop: normalizeWidPx(32), marginBottom: normalizeWidPx(8), color: colors.defaultGray50 },
  disabled: { color: colors.defaultGray20 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(10),
    minHeight: 44,
    paddingHorizontal: normalizeWidPx(16),
  },
  buttonText: { fontFamily: montserratSemiBold, fontSize: tipografy.sizeSubTitle },
  sent: { ...line, marginTop: normalizeWidPx(20), color: colors.newBrandGreen },
});
