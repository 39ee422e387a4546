import { type ModalProps, StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { FullWindowOverlay } from 'react-native-screens';

/** iOS shows no modal window beside an open one, and what a notice has to say often concerns the dialog that is open. */
export const NoticeWindow = ({ visible, children }: ModalProps) =>
  visible && (
    <FullWindowOverlay>
      <Animated.View entering={FadeIn} style={styles.fill}>
        {children}
      </Animated.View>
    </FullWindowOverlay>
  );

const styles = StyleSheet.create({ fill: { flex: 1 } });
