import { ScrollView, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import { ButtonMain } from '@/legacy-components';
import { ErrorIllustration } from './ErrorIllustration';
import { Oops } from './Oops';

type GeneralErrorProps = {
  buttonText: string;
  onButtonPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
};

/** The page that says that something failed, with the one way to try again. */
export function GeneralError({ buttonText, onButtonPress, containerStyle }: GeneralErrorProps) {
  return (
    <ScrollView style={[styles.page, containerStyle]} contentContainerStyle={styles.content}>
      <Oops />
      <Text style={styles.explanation}>Isso não era pra ter acontecido</Text>
      <ErrorIllustration />
      <Text style={styles.invitation}>Vamos tentar de novo? 💜</Text>
      <ButtonMain secundary textFirst={buttonText} onPress={onButtonPress} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(20),
    padding: normalizeWidPx(24),
  },
  explanation: {
    textAlign: 'center',
    fontFamily: tipografy.fontFamilies.montserratRegular,
    fontSize: tipografy.sizeSubTitle,
    color: colors.defaultGray70,
  },
  invitation: {
    textAlign: 'center',
    fontFamily: tipografy.fontFamilies.montserratBold,
    fontSize: tipografy.sizeTitle01,
    color: colors.brand20,
  },
});
