import { StyleSheet, View } from 'react-native';
import { BackArrow, Icon, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';

type CodeScreenBarProps = {
  onBack: () => void;
  /** Without it there is no cross. */
  onClose?: () => void;
};

export const CodeScreenBar = ({ onBack, onClose }: CodeScreenBarProps) => (
  <View style={styles.bar}>
    <BackArrow size={normalizeWidPx(22)} onPress={onBack} />
    {onClose && (
      <Touchable aria-label="Fechar" onPress={onClose} style={styles.button}>
        <Icon name="close" size={normalizeWidPx(24)} color={colors.brand20} />
      </Touchable>
    )}
  </View>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', justifyContent: 'space-between', padding: normalizeWidPx(4) },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
