import { StyleSheet, View } from 'react-native';
import { colors, normalizeWidPx } from '@/config/theme';
import { ButtonMain } from '@/legacy-components';
import { Text } from '../text';

type RefusalProps = { text: string; isReloading?: boolean; onReload: () => void };

/** An error page with the server's own words, for a request that it has refused with a reason. */
export const Refusal = ({ text, isReloading = false, onReload }: RefusalProps) => (
  <View style={styles.page}>
    <Text style={styles.text}>{text}</Text>
    <ButtonMain secundary textFirst="recarregar" loading={isReloading} onPress={onReload} />
  </View>
);

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(24),
    padding: normalizeWidPx(24),
    backgroundColor: colors.white,
  },
  text: { textAlign: 'center' },
});
