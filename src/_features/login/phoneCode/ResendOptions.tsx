import { StyleSheet, View } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';

type ResendOptionsProps = {
  /** Above 0 no code can be asked for. */
  secondsLeft: number;
  /** A code was asked for: until the countdown starts again there is nothing to press. */
  wasAsked: boolean;
  isCodeSent: boolean;
  onSmsPress: () => void;
  /** Without it the code comes by SMS alone. */
  onWhatsappPress?: () => void;
};

export function ResendOptions({ secondsLeft, wasAsked, isCodeSent, onSmsPress, onWhatsappPress }: ResendOptionsProps) {
  if (wasAsked && !isCodeSent) return null;
  if (wasAsked) {
    return (
      <Text face="montserratMedium" size="sizeBody" color="newBrandGreen" style={styles.sent}>
        Código enviado via SMS
      </Text>
    );
  }

  const isDisabled = secondsLeft > 0;
  const buttonColor = isDisabled ? 'defaultGray20' : 'newBrand';
  return (
    <View style={styles.block}>
      <Text face="montserratMedium" size="sizeBody" style={styles.countdown}>
        {isDisabled ? `Reenviar em ${secondsLeft} ${secondsLeft === 1 ? 'segundo' : 'segundos'}` : ''}
      </Text>
      <Text
        face="montserratMedium"
        size="sizeBody"
        color={isDisabled ? 'defaultGray20' : 'defaultGray50'}
        style={styles.question}
      >
        O código não chegou?
      </Text>
      <Touchable disabled={isDisabled} onPress={onSmsPress} style={styles.button}>
        <Icon name="mail-outline" size={normalizeWidPx(22)} color={colors[buttonColor]} />
        <Text look="name" color={buttonColor}>
          Reenviar via SMS
        </Text>
      </Touchable>
      {onWhatsappPress && (
        <Touchable disabled={isDisabled} onPress={onWhatsappPress} style={styles.button}>
          <Icon set="fontAwesome" name="whatsapp" size={normalizeWidPx(22)} color={colors[buttonColor]} />
          <Text look="name" color={buttonColor}>
            Reenviar via WhatsApp
          </Text>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center' },
  countdown: { textAlign: 'center', minHeight: normalizeWidPx(18), marginTop: normalizeWidPx(12) },
  question: { textAlign: 'center', marginTop: normalizeWidPx(32), marginBottom: normalizeWidPx(8) },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(10),
    minHeight: 44,
    paddingHorizontal: normalizeWidPx(16),
  },
  sent: { textAlign: 'center', marginTop: normalizeWidPx(20) },
});
