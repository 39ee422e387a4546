/*
 * Draws a tinted notice with a message and a button that calls onRetry. It keeps no state, so
 * whoever renders it decides when it appears and goes.
 */
import { StyleSheet, View } from 'react-native';
import { Button, Text } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';

type CityFailureProps = { onRetry: () => void };

/** The form stays as it is filled; without its city the address can't go on. */
export const CityFailure = ({ onRetry }: CityFailureProps) => (
  <View style={styles.notice}>
    <Text look="label" color="defaultGray50" accessibilityLiveRegion="polite" style={styles.text}>
      Não conseguimos carregar os bairros da cidade.
    </Text>
    <Button colorScheme="transparentPurple" textOne="tentar de novo" onPress={onRetry} />
  </View>
);

/**
 * There is padding above and at the sides but none below, where the button closes the notice with
 * its own height.
 */
const styles = StyleSheet.create({
  notice: {
    paddingTop: normalizeWidPx(12),
    paddingHorizontal: normalizeWidPx(12),
    borderRadius: normalizeWidPx(8),
    backgroundColor: colors.newBrandRedWithOpacity,
  },
  text: {
    textAlign: 'center',
  },
});
