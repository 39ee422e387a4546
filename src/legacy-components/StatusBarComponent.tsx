/*
 * Renders an absolutely positioned strip, which takes no room in the layout, on iOS when
 * `isIphoneX()` is false, and nothing elsewhere.
 */
import { Platform, StyleSheet, View } from 'react-native';
import { colors, isIphoneX, WIDTH_SCREEN } from '@/config/theme';
import { IOS } from './barMeasures';

export function StatusBarComponent() {
  if (Platform.OS !== 'ios' || isIphoneX()) {
    return null;
  }
  return <View style={styles.strip} />;
}

const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: WIDTH_SCREEN,
    height: IOS.statusBar.height,
    backgroundColor: colors.brand20,
  },
});
