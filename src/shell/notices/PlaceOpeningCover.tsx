import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { DarkClock } from '@/_components';
import { WINDOW_TITLE } from '@/_components/modalWindow';
import { colors } from '@/config/theme';

/** Covers the home list while a linked place is on its way. */
export const PlaceOpeningCover = () => (
  <View style={styles.cover}>
    <DarkClock />
    <ActivityIndicator id={WINDOW_TITLE} size="large" color={colors.newBrand} aria-label="Carregando" />
  </View>
);

const styles = StyleSheet.create({
  cover: { flex: 1, justifyContent: 'center', backgroundColor: colors.white },
});
