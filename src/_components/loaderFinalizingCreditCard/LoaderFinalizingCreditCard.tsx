import { StyleSheet, View } from 'react-native';
import { colors } from '@/config/theme';
import { Animation } from '@/platform/animation';

/** Covers its parent while something is being sent that must not be pressed again. */
export function LoaderFinalizingCreditCard() {
  return (
    <View accessible role="progressbar" aria-label="Carregando" style={styles.cover}>
      <Animation source={require('@/assets/animations/courier.json')} autoPlay loop style={StyleSheet.absoluteFill} />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: '100%',
    height: '100%',
    backgroundColor: colors.brand20,
  },
});
