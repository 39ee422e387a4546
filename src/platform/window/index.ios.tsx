import { useLayoutEffect } from 'react';
import { type ModalProps, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { keyboard } from '../keyboard';

/**
 * iOS drops a modal window that opens beside another one, or while another one is leaving, and of two nested ones it shuts
 * the wrong one first. Layers above the app know no such rules.
 */
export function Window({ onRequestClose, testID, children }: ModalProps) {
  // Under a layer, the keyboard of the screen behind would stay up.
  useLayoutEffect(keyboard.dismiss, []);

  return (
    <FullWindowOverlay>
      <View onAccessibilityEscape={onRequestClose as () => void} style={styles.fill} testID={testID}>
        {children}
      </View>
    </FullWindowOverlay>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
