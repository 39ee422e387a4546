import { StyleSheet, View } from 'react-native';
import { Button, Text } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';

type LoadFailureProps = {
  /** What is missing. */
  text: string;
  onReload: () => void;
};

/** Stands where a part of a page did not arrive, while the rest of it does its work. */
export const LoadFailure = ({ text, onReload }: LoadFailureProps) => (
  <View accessibilityLiveRegion="polite" style={styles.area}>
    <Text style={styles.text}>{text}</Text>
    <Button colorScheme="white" textOne="recarregar" onPress={onReload} style={styles.button} />
  </View>
);

const styles = StyleSheet.create({
  area: { alignItems: 'center', gap: normalizeWidPx(12), padding: normalizeWidPx(24), backgroundColor: colors.white },
  text: { textAlign: 'center' },
  button: { width: normalizeWidPx(180) },
});
