import { type ComponentType, lazy, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/config/theme';

// Loaded when it is first shown: the player and its pictures are 90 KB that the start of the app does not need. If they
// can't be loaded, only the moving picture is missing.
const Courier = lazy<ComponentType>(() => import('./Courier').catch(() => ({ default: () => null })));

/** Covers its parent while something is being sent that must not be pressed again. */
export function LoaderFinalizingCreditCard() {
  return (
    <View accessible role="progressbar" aria-label="Carregando" style={styles.cover}>
      <Suspense>
        <Courier />
      </Suspense>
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
