import { StyleSheet, View } from 'react-native';
import { Text } from '@/_components';
import { normalizeWidPx } from '@/config/theme';

export const NoCards = () => (
  <View style={styles.texts}>
    <Text style={styles.centred}>Você ainda não cadastrou nenhum cartão.</Text>
    <Text style={styles.centred}>Seus cartões cadastrados ficarão aqui!</Text>
  </View>
);

const styles = StyleSheet.create({
  texts: { gap: normalizeWidPx(4), paddingVertical: normalizeWidPx(12) },
  centred: { textAlign: 'center' },
});
