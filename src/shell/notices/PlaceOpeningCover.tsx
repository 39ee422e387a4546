import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors } from '@/config/theme';

/** Covers the home list while a linked place is on its way. */
export const PlaceOpeningCover = () => (
  <View style={styles.cover}>
    <ActivityIndicator size="large" color={colors.newBrand} aria-label="Carregando" />
  </View>
);

const styles = StyleSheet.create({
  cover: { flex: 1, justifyContent: 'center', backgroundColor: colors.white },
});
