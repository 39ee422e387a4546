/*
 * Shows the consent checkbox with its sentence and a link to the policy. The parent owns
 * hasAccepted; box and sentence both call its toggle, while the link only opens the page and
 * leaves the consent as it is.
 */
import { StyleSheet, View } from 'react-native';
import { InputCheckbox, Text } from '@/_components';
import { PRIVACY_POLICY_URL } from '@/config/constants';
import { normalizeWidPx, tipografy } from '@/config/theme';
import { useAppDispatch } from '@/store';
import { openPage } from '@/store/actions/openPage';

type TermsAgreementProps = { hasAccepted: boolean; handleToggleTerms: () => void };

/**
 * Serves as the visible sentence and as the checkbox's label, so a screen reader hears the same
 * words.
 */
const AGREEMENT = 'Ao continuar, você está concordando com nossos termos de uso e políticas.';

export function TermsAgreement({ hasAccepted, handleToggleTerms }: TermsAgreementProps) {
  const dispatch = useAppDispatch();

  const seePrivacyTerms = () =>
    dispatch(openPage(PRIVACY_POLICY_URL, 'Erro ao acessar a política de privacidade, por favor, tente mais tarde.'));

  // The inner texts sit in one outer Text so that they wrap as a single paragraph with separate
  // touch targets.
  return (
    <View style={styles.row}>
      <InputCheckbox aria-label={AGREEMENT} selected={hasAccepted} onPress={handleToggleTerms} />
      <Text look="small" style={styles.text}>
        <Text onPress={handleToggleTerms} suppressHighlighting>
          {AGREEMENT}
        </Text>{' '}
        <Text color="newBrand" accessibilityRole="link" onPress={seePrivacyTerms} style={styles.link}>
          Ver termos e políticas
        </Text>
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(12), marginBottom: normalizeWidPx(16) },
  text: {
    flex: 1,
    lineHeight: tipografy.sizeMiniBody * 1.5,
  },
  link: { textDecorationLine: 'underline' },
});
