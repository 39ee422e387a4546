/*
 * Draws a centred picture, a title, a hint and a button that calls onRetry. It keeps no state: the
 * parent swaps it for the form when there is an address to show.
 */
import { StyleSheet, View } from 'react-native';
import { Button, Text } from '@/_components';
import { NoAddressSvg } from '@/_components/svg';
import { normalizeWidPx } from '@/config/theme';

type LoadFailureProps = { onRetry: () => void };

/** Takes the form's place while nothing is known that could be edited. */
export const LoadFailure = ({ onRetry }: LoadFailureProps) => (
  <View style={styles.area}>
    <NoAddressSvg />
    <Text look="title" size="sizeTitle01" accessibilityLiveRegion="polite" style={styles.title}>
      Não conseguimos carregar este endereço
    </Text>
    <Text style={styles.text}>Tente de novo ou volte e escolha outro na busca.</Text>
    <Button textOne="tentar de novo" onPress={onRetry} style={styles.button} />
  </View>
);

/**
 * The area needs a parent with a height to fill, as flex: 1 takes what is there and centres within
 * it. It also centres its children sideways, which would shrink the button to its text; alignSelf:
 * 'stretch' gives it the full width.
 */
const styles = StyleSheet.create({
  area: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(12),
    padding: normalizeWidPx(24),
  },
  title: {
    textAlign: 'center',
  },
  text: {
    textAlign: 'center',
  },
  button: { alignSelf: 'stretch', marginTop: normalizeWidPx(12) },
});
