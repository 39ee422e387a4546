import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { colors, normalizeWidPx } from '@/config/theme';
import { ButtonMain } from '@/legacy-components';
import { Text } from '../text';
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
      <Text look="title" size="sizeTitle01" style={styles.invitation}>
        Vamos tentar de novo? 💜
      </Text>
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
  explanation: { textAlign: 'center' },
  invitation: { textAlign: 'center' },
});
