import { StyleSheet, View } from 'react-native';
import { colors } from '@/config/theme';
import { Loader } from '../loader';

/** Stands where a screen will be, while its code is loaded. */
export const WaitingScreen = () => (
  <View style={styles.waiting}>
    <Loader />
  </View>
);

const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.white },
});
